using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>The steps of <see cref="LudoMivelAAADuelPanelAuthoredPolish"/> that make texts readable.</summary>
static class DuelPanelColors
{
    static readonly Color
        TextOnYellow = Color.Hex("#0D0B02"), BrandYellow = Color.Hex("#FFD52A"), EmptyMuted = Color.Hex("#918E84"),
        SectionLabel = Color.Hex("#D4CFC2"), BodyMuted = Color.Hex("#B8B3A6"), CreamOnDark = Color.Hex("#F8F0DF");

    static readonly string[]
        Actions = ["DuelFindMatchButton", "DuelRulesGotItButton"],
        RuleCards = ["DuelRulesSheetCoreCard", "DuelRulesSheetSkipCard", "DuelRulesSheetRefundCard"],
        Cards = ["DuelChooseEntryCard", "DuelPrizeCard", .. RuleCards],
        Sections = ["DuelChooseEntryLabel", "PrizePreviewTitle", .. RuleCards.Select(card => card + "Label")],
        Headlines = ["DuelPanelHeaderTitleText", "DuelPanelHeaderKicker", "HeroTitle", "PanelTitle", "PanelSub"],
        Notes = ["DuelEntryEmptyText", "HeroSub", "PrizePreviewSub", "RulesBody"];

    public static void PolishYellowCtaContrast(Node panel)
    {
        foreach (var button in panel.EachNamed(Actions)) PolishYellowButton(button);
        var root = panel.FirstBelow("DuelFunctionalRoot", "DuelPanelChrome") ?? panel;
        foreach (var label in root.AllBelow<Label>(inactive: true))
        {
            if (label.Text.Word() is not ("find match" or "got it")) continue;
            EvenYellow(label.Node.Parent ?? label.Node);
            Darken(label);
        }
        foreach (var face in root.AllBelow<Picture>(inactive: true))
            if (IsYellowAccent(face) && face.Node.Name.HoldsAny("Button")) PolishYellowButton(face.Node);
    }

    public static void PolishSectionAndBodyContrast(Node panel)
    {
        foreach (var label in TextsOf(panel, Sections)) label.Color = SectionLabel;
        foreach (var label in TextsOf(panel, Headlines))
            if (label.Color is { A: < 0.01f } or { R: > 0.85f, G: > 0.8f, B: > 0.65f }) label.Color = CreamOnDark;
        foreach (var title in TextsOf(panel, "HeroTitle"))
            (title.Wrap, title.Overflow, title.FontStyle) = (true, TextOverflow.Free, FontStyle.Bold);

        foreach (var label in panel.EachNamed(Cards).SelectMany(card => card.AllBelow<Label>(inactive: true)))
        {
            var name = label.Node.Name;
            if (label.IsUnder(Actions) || name is "Index" or "Icon" or "Glyph" or "BigSymbol") continue;
            if (name.HoldsAny("Label") && !name.HoldsAny("Value"))
                label.Color = label.Color is { R: > 0.9f, G: > 0.7f, B: < 0.4f } ? label.Color : SectionLabel;
            else if (label.Color is { A: > 0.5f, R: > 0.55f and < 0.85f, G: > 0.5f, B: > 0.45f })
                label.Color = BodyMuted;
        }
    }

    public static void PolishEmptyAndNotes(Node panel)
    {
        foreach (var label in TextsOf(panel, Notes))
        {
            if (!label.IsUnder("DuelModeHero", "DuelRulesSheetHero")) label.Color = EmptyMuted;
            else if (label.Color is { A: < 0.01f } or { R: > 0.95f, G: > 0.95f, B: > 0.95f }) label.Color = BodyMuted;
            (label.Wrap, label.Overflow) = (true, TextOverflow.Free);
        }
    }

    static void PolishYellowButton(Node button)
    {
        EvenYellow(button);
        if ((button.Maybe<Label>("DuelRulesGotItButtonText") ?? button.MaybeChild("Label")?.Get<Label>()
            ?? button.GetBelow<Label>(inactive: true)) is not { } label) return;
        Darken(label);
        if (button.Get<LayoutHint>() is not { } hint) return;
        hint.RaiseHeight(Scaled(48));
        var estimate = Math.Max(label.Size, 12) * label.Text.Length * 0.62f;
        hint.PreferredWidth = Math.Max(hint.PreferredWidth, Math.Max(label.PreferredWidth, estimate) + 2 * Scaled(16));
        hint.MinWidth = Math.Max(hint.MinWidth, hint.PreferredWidth);
    }

    static bool IsYellowAccent(Picture face) => face.Color is { A: > 0.08f, R: > 0.75f, G: > 0.65f, B: < 0.45f };

    static void EvenYellow(Node node)
    {
        if (node.Get<Picture>() is { } face && IsYellowAccent(face)) face.Color = BrandYellow;
    }

    static void Darken(Label label)
    {
        (label.Color, label.FontStyle) = (TextOnYellow, FontStyle.Bold);
        label.CutToOneLine();
    }

    static IEnumerable<Label> TextsOf(Node panel, params string[] names) =>
        panel.EachNamed(names).Select(node => node.GetBelow<Label>(inactive: true)).OfType<Label>();
}
