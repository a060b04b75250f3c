/*
 * Restyles an existing logout card or browsers' screen in place: it finds the parts by name and
 * gives them a place in shares of their parent, a raised surface and fitted text. Apply runs on
 * enabling and in each late update, but beyond the safe-area fit it works only when the node's
 * revision has changed. The logout flag picks one of two layouts, which share the same small
 * helpers. Those helpers take null and pass it on, so a layout can name a part that is absent.
 */
using static LudoMivel.Game.Legacy.PlacingByHand;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Places and paints the logout card or the browsers' screen by the names of their parts. Pages of
/// <see cref="DesignWords"/> replaced it; shown in "Legacy.Settings.Logout" and "Legacy.Settings.BrowserCards".
/// </summary>
[Single, Order(64000)]
public sealed class SettingsOverlayPresentation : Component
{
    static readonly Color White = Color.Hex("#F6F9FF"), Muted = Color.Hex("#B8CDE3"), Gold = Color.Hex("#FFD975");

    // The last holds for all further cards.
    static readonly float[] CardHeights = [310, 670, 330, 480];

    /// <summary>
    /// Picks the layout: the logout card when true, the browsers' screen when false.
    /// </summary>
    public bool logout;

    /// <summary>
    /// Null until the first pass, so that pass is made whatever the revision is.
    /// </summary>
    int? dressedRevision;

    protected override void OnEnable() => Apply();

    protected override void OnLateUpdate() => Apply();

    void Apply()
    {
        HomePrototypeLayout.PhysicalSafe(Box);
        if (dressedRevision == Node.Revision) return;
        if (logout) Logout();
        else Browsers();
        // The revision is read again after the work, so that changes made by the dressing itself
        // do not count as new ones in the next frame.
        dressedRevision = Node.Revision;
    }

    /// <summary>
    /// Hands back the node and not the surface, so that calls can be nested; null comes back as
    /// null.
    /// </summary>
    static Node? Skin(Node? node, bool gold = false)
    {
        PlacingByHand.Skin<SettingsOverlaySurface>(node, nameof(SettingsOverlaySurface), gold);
        return node;
    }

    static void Font(Node? node, float size, Color color, bool wrap = true)
    {
        // Text may shrink by 6 but not below 18: size 43 goes down to 37, size 20 only to 18.
        var least = Math.Max(size - 6, 18);
        if (node?.Get<PlainLabel>() is { } plain)
            (plain.Color, plain.BestFit, plain.MinSize, plain.MaxSize, plain.Wrap, plain.CutsLines) =
                (color, true, least, size, wrap, true);
        // A label with an AppTextStyle keeps that style; the plain labels above have no such
        // exception.
        if (node?.Get<Label>() is not { } text || node.Get<AppTextStyle>() is not null) return;
        AppVisualTypography.Apply(text);
        (text.Color, text.AutoSize, text.MinSize, text.MaxSize, text.Wrap, text.Overflow) =
            (color, true, least, size, wrap, TextOverflow.Cut);
    }

    static void ButtonSkin(Node? node, bool primary = false)
    {
        foreach (var text in Below<TextGraphic>(Skin(node, primary))) Font(text, 25, primary ? Color.Black : White);
        if (node?.Get<Button>() is not { } button) return;
        // The button's own picture was made clear by Skin, so the pressed tint has to go to the
        // surface. Skin has also created this child, which is why it is taken without a check.
        button.TargetGraphic = node.Child(nameof(SettingsOverlaySurface))!.Get<Graphic>();
        button.Colors = button.Colors with
        {
            Normal = Color.White,
            Hover = Color.White,
            Pressed = new(0.85f, 0.85f, 0.85f),
        };
        LudoMivelButtonTypography.Apply(button);
    }

    /// <summary>
    /// Takes in inactive parts too, and gives an empty list for a null node, so callers can loop
    /// without a check.
    /// </summary>
    static List<Node> Below<T>(Node? node) where T : Component =>
        node?.AllBelow<T>(inactive: true).ConvertAll(part => part.Node) ?? [];

    static void Stack(Node node, Padding padding, float spacing)
    {
        if (node.Stacking(spacing) is { } column) column.Padding = padding;
    }

    static void Card(Node card, float height)
    {
        Stack(Skin(card)!.FixedHeight(height), new(30, 30, 24, 26), 12);
        // Skin has just moved the surface to index 0, so only a line right after it, at index 1,
        // turns gold; the later ones are muted.
        foreach (var line in card.Children.Where(line => line.Get<PlainLabel>() is not null))
            if (line.SiblingIndex < 2) Font(line, 25, Gold);
            else Font(line, 26, Muted);
        foreach (var button in Below<Button>(card)) ButtonSkin(button, button.Name.Contains("REVIEW CONNECTION"));
    }

    Node? F(string name) => Node.MaybeBelow(name);

    void Logout()
    {
        // Without a card nothing else is touched, and since Apply still notes the revision, the
        // next try waits for a change.
        if (Skin(P(F("Card"), 0.055f, 0.35f, 0.89f, 0.3f)) is null) return;
        Font(P(F("Eyebrow"), 0.055f, 0.79f, 0.89f, 0.12f), 25, Gold);
        Font(P(F("Title"), 0.055f, 0.59f, 0.89f, 0.17f), 43, White);
        Font(P(F("Body"), 0.055f, 0.3f, 0.89f, 0.24f), 29, Muted);
        P(F("Buttons"), 0.055f, 0.07f, 0.89f, 0.19f);
        foreach (var isLogout in (bool[])[false, true])
        {
            // Cancel covers 0 to 0.475 of the row and logout 0.525 to 1, which leaves a gap of
            // 0.05; both take the full height.
            var button = P(F(isLogout ? "LogoutButton" : "CancelButton"), isLogout ? 0.525f : 0, 0, 0.475f);
            ButtonSkin(button, isLogout);
            // Comes after ButtonSkin because that sets every text in the button to 25, and this
            // label needs 30.
            Font(P(button?.MaybeChild("Label"), 0.05f, 0.1f, 0.9f, 0.8f), 30, isLogout ? Color.Black : White);
            LudoMivelButtonTypography.Apply(button?.Get<Button>());
            button?.MaybeChild("FA7ActionIcon")?.Active = false;
        }
        F("Scrim")?.Get<Picture>()?.Color = AppVisualPalette.ModalScrim;
        F("Scrim")?.MoveFirst();
    }

    void Browsers()
    {
        Skin(Node);
        var header = Skin(P(F("Header"), 0.045f, 0.875f, 0.91f, 0.1f));
        // The first button goes to the left end; any further one is placed at the right end.
        foreach (var (i, button) in Below<Button>(header).Index())
            ButtonSkin(P(button, i == 0 ? 0.025f : 0.845f, 0.18f, 0.13f, 0.64f));
        var titles = Below<PlainLabel>(P(header?.MaybeChild("Titles"), 0.18f, 0.12f, 0.64f, 0.76f));
        // The two titles are told apart by their order alone; a missing one gives null, which P
        // and Font pass over.
        Font(P(titles.ElementAtOrDefault(0), 0, 0.35f, 1, 0.65f), 42, White);
        Font(P(titles.ElementAtOrDefault(1), 0, 0, 1, 0.3f), 20, Gold);

        P(F("Scroll"), 0.045f, 0.14f, 0.91f, 0.715f);
        if (F("Content") is { } content)
        {
            // With the width delta at 0 the content is as wide as its parent; its height is kept.
            content.Box.HangFromTop().SizeDelta = content.Box.SizeDelta with { X = 0 };
            Stack(content, new(0, 0, 8, 20), 24);
            // Heights go by position among the rounded cards: the first gets 310, and a fifth gets
            // 480 like the fourth.
            foreach (var (i, card) in content.Children.Where(child => child.Name == "RoundedCard").Index())
                Card(card, CardHeights[Math.Min(i, CardHeights.Length - 1)]);
        }
        foreach (var text in Below<PlainLabel>(Skin(F("ConnectionStatus"))?.FixedHeight(66)))
        {
            Font(P(text, 0.035f, 0.08f, 0.93f, 0.84f), 25, Gold, wrap: false);
            text.Get<PlainLabel>()!.Align = TextAlign.Center;
        }
        foreach (var text in Below<PlainLabel>(Skin(F("PairingCodeInput"))))
            Font(P(text, 0.045f, 0.1f, 0.91f, 0.8f), 28, White, wrap: false);
        F("PairingCodeInput")?.Get<InputField>()?.Placeholder?.Color = Muted;

        var footer = Skin(P(F("FixedFooter"), 0.045f, 0.025f, 0.91f, 0.1f));
        // Only a label directly in the footer is wanted here, as the search also brings up the one
        // inside the button, which ButtonSkin handles.
        Font(P(Below<PlainLabel>(footer).Find(text => text.Parent == footer), 0.035f, 0.52f, 0.93f, 0.44f), 21, Gold);
        ButtonSkin(P(Below<Button>(footer).FirstOrDefault(), 0.025f, 0.06f, 0.95f, 0.43f));
    }
}
