/*
 * Restyles the drawer for adding a payout account in dark and gold, working on nodes that exist
 * already. Apply checks that it has the right drawer, then goes through frame, header, fields and
 * action bar, with StyleField and StyleCaptions handling one field at a time.
 * LudoMivelWalletDrawerPremiumV3 calls it again about every 0.08 seconds, so the steps set fixed
 * values and find their own ornaments by name instead of building on the last result. Fields that
 * are hidden in one pass get their look in a later one, once they are shown.
 */
using static LudoMivel.Game.Legacy.WalletDrawerWords;
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>The drawer on which a payout account is added, in dark and gold.</summary>
static class AddAccountDrawerLook
{
    static readonly Color Typed = Color.Hex("#FFF9EB"), Bright = Color.Hex("#F0B400");

    /// <summary>
    /// Captions are fallbacks for StyleCaptions. The bank and mobile variants of a field share one,
    /// since they ask for the same thing.
    /// </summary>
    static readonly (string Name, string Caption)[] Fields =
    [
        ("WalletAccountPrototypeTypeField", "ACCOUNT TYPE"), ("WalletDrawerBankDropdownField", "BANK NAME"),
        ("WalletDrawerBankNameInputField", "BANK NAME"), ("WalletDrawerAccountNameInputField", "ACCOUNT NAME"),
        ("WalletDrawerAccountNumberInputField", "ACCOUNT NUMBER"), ("WalletDrawerMobileNameInputField", "ACCOUNT NAME"),
        ("WalletDrawerMobileNumberInputField", "ACCOUNT NUMBER"),
    ];

    public static void Apply(Node drawer)
    {
        // The caller picks sheets by node name alone, so the title has to tell whether this one
        // adds an account. A drawer below a NativeWalletAccountView is left untouched, as is one
        // without an "Inner" child.
        if (drawer.GetAbove<NativeWalletAccountView>(inactive: true) is not null
            || drawer.Maybe<Label>("WalletAccountSheetTitle") is not { } title
            || !title.Text.HoldsAny("add withdrawal account") || drawer.MaybeChild("Inner") is not { } inner) return;
        drawer.Docked(0.74f, least: 500, most: room => room - Wf(20));
        drawer.Lacquered(Color.Hex("#0B0B0A"), new(1, 0.66f, 0, 0.68f), 1.5f).Sunk(Shade(0.82f), 4)
            .Get<Picture>()?.TakesHits = true;
        drawer.Crowned("WalletDrawerPremium", 128);
        drawer.Ornament("WalletDrawerPremiumHeaderBar", Bright)
            .At(Anchor.TopLeft, new(Wf(16), -Wf(42)), new(Wf(3), Wf(50)), Anchor.TopLeft);
        var grabber = drawer.FirstBelow("WalletAccountSheetGrabberPill", "WalletAccountSheetGrabber");
        grabber?.Get<Picture>()?.Color = Color.Hex("#E2B21F");
        grabber?.Box.SizeDelta = new(Wf(56), Wf(5));
        Gild(title, Cream, 8.8f, Font.Bold, 0.5f);
        var subtitle = drawer.FirstBelow("WalletAccountPrototypeSubtitle", "WalletAccountSheetSubtitle")?.Get<Label>();
        Gild(subtitle, new(0.78f, 0.75f, 0.68f), 5.8f, Font.Regular);
        subtitle?.Wrap = true;
        if (inner.Get<ColumnGroup>() is { } column) (column.Padding, column.Spacing) = (new(53, 53, 37, 47), Wf(12));
        // Inactive fields are skipped, which keeps the work to the variant on screen; after a
        // switch, the next pass styles the other one.
        foreach (var (name, caption) in Fields)
            if (drawer.MaybeBelow(name) is { IsActive: true } field) StyleField(field, caption);
        if (drawer.MaybeBelow("WalletAccountSheetActions") is { Active: true } bar) StyleActions(bar);
        GildButton(drawer.MaybeBelow("WalletAccountSheetCancelButton"));
        GildButton(drawer.MaybeBelow("WalletAccountSheetSaveButton"), isPrimary: true);
    }

    static void StyleActions(Node bar)
    {
        var face = bar.FixedHeight(Wf(72)).GetOrAdd<Picture>();
        (face.Color, face.TakesHits) = (new(0.045f, 0.043f, 0.035f, 0.98f), false);
        bar.Ornament("WalletPremiumActionDivider", new(0.95f, 0.68f, 0, 0.32f), behind: true)
            .HangFromTop().Put(Vector2.Zero, new(0, Wf(1)));
        // Last among its siblings, the bar is drawn over the fields.
        bar.MoveLast();
    }

    static void StyleField(Node field, string caption)
    {
        var (input, dropdown) = (field.GetBelow<InputField>(inactive: true), field.GetBelow<DropDown>(inactive: true));
        // A typed one has a higher box under its caption.
        field.NoLowerThan(input is null ? 66 : 76).GetOrAdd<LayoutHint>().FlexibleHeight = 0;
        // The first target graphic found decides. The field's own picture is used only if neither
        // control names one, and a graphic that is no Picture leaves the face unstyled.
        if ((input?.TargetGraphic ?? dropdown?.TargetGraphic ?? field.Get<Picture>()) is Picture face)
        {
            face.TakesHits = true;
            // Two shadows need two slots; without slot 1 the second call would overwrite the first
            // shadow.
            face.Node.Lacquered(Color.Hex("#171611"), new(0.92f, 0.65f, 0, 0.78f))
                .Sunk(new(0.3f, 0.2f, 0, 0.82f), 2.1f).Sunk(Shade(0.52f), 4.1f, slot: 1);
        }
        // Leaves 22 of the row's least height of 76 for the caption.
        input?.Node.FixedHeight(Wf(54));
        Gild(input?.Label, Typed, 7.4f);
        Gild(input?.Placeholder as Label, new(0.72f, 0.69f, 0.62f, 0.92f), 7);
        Gild(dropdown?.Caption, Typed, 7.4f, Font.Regular);
        GildControl(input);
        GildControl(dropdown);
        foreach (var picture in dropdown?.Node.AllBelow<Picture>(inactive: true) ?? [])
            if (picture.Node.Name.HoldsAny("arrow", "chevron")) picture.Color = Bright;
        StyleCaptions(field, caption);
    }

    static void StyleCaptions(Node field, string caption)
    {
        // Labels inside an input or dropdown hold typed or chosen text, so they must not be taken
        // for captions.
        var labels = field.AllBelow<Label>(inactive: true).FindAll(text => text.Node.Name.HoldsAny("label")
            && text.Node.GetAbove<InputField>(inactive: true) is null
            && text.Node.GetAbove<DropDown>(inactive: true) is null);
        foreach (var label in labels)
        {
            (label.Node.Active, label.Text) = (true, label.Text.Or(caption));
            Gild(label, Amber, 5.4f, Font.Bold, 1.4f);
        }
        // The badge stands in only where no caption label exists. Its name must not contain
        // "label", or the next pass would count it as the field's own caption.
        if (labels.Count > 0) return;
        field.EnsureChild("WalletPremiumFieldBadge").Loose().Lettered(caption, Wf(5.2f), Amber, TextAlign.Left, 1.2f)
            .Box.At(Anchor.TopLeft, new(Wf(2), -Wf(2)), new(Wf(120), Wf(11)), Anchor.TopLeft);
    }
}
