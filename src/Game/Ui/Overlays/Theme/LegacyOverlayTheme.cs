/*
 * Restyles pop-up cards and sheets found below a node, while the theme is switched on. ApplyTree
 * asks OverlayCandidates for them and gives each its face, text colours, inner cards and buttons,
 * then lets its OverlayKind, if it has one, place the parts. StyleSurface and StyleChoice dress
 * single nodes under the same switch, and RefreshFittedTypography only sizes texts again for the
 * card's present width. The switch is read once and kept until Reset.
 */
namespace LudoMivel.Game;

/// <summary>Gives the overlays that no screen owns the look of the newer screens, once each.</summary>
public static class LegacyOverlayTheme
{
    public static readonly Color Gold = Color.Hex("#FFDA79"), Muted = Color.Hex("#CDD9E9");

    static readonly PerRun<bool?> isOn = new(() => null);

    public static bool Enabled => isOn.Value ??= OverlayPolishSettings.IsThemeOn;

    public static void Reset() => isOn.Value = null;

    public static void ApplyTree(Node? root)
    {
        // Wants is asked again in the loop, because dressing one overlay can give a nested
        // candidate a face and so settle it.
        if (root == null || !Enabled || OverlayCandidates.Below(root) is not { } found) return;
        // The known ones first: they give their inner cards a face, which then need no pass of their own.
        foreach (var overlay in found.OrderBy(overlay => !OverlayCandidates.IsKnown(overlay)))
            if (OverlayCandidates.Wants(overlay)) Apply(overlay);
    }

    public static void StyleSurface(Node? node)
    {
        if (node != null && Enabled) OverlayFaces.Face(node);
    }

    public static void StyleChoice(Button? button, bool selected)
    {
        if (button != null && Enabled) OverlayFaces.Dress(button, selected, danger: false);
    }

    public static void RefreshFittedTypography(Box? card)
    {
        if (card != null) OverlayKind.Of(card.Node)?.SizeTexts(card.Node, ScaleOf(card));
    }

    /// <summary>
    /// Relative to a width of 900: 450 gives 0.5, 300 stops at 0.45, and a width of 1 or less gives
    /// 1.
    /// </summary>
    static float ScaleOf(Box card) => card.Width > 1 ? Math.Max(card.Width / 900, 0.45f) : 1;

    static void Apply(Node root)
    {
        var kind = OverlayKind.Of(root);
        var presentation = root.Add<OverlayPanelPresentation>();
        // A kind without a height, such as the banner, is not fitted here.
        if (kind is { Height: > 0 })
        {
            (presentation.PreferredHeight, presentation.Fits) = (kind.Height, true);
            presentation.Fit();
        }
        OverlayFaces.Face(root, danger: root.Name.Contains("Delete", StringComparison.OrdinalIgnoreCase));
        root.MaybeChild(OverlayFaces.SharedBorder)?.Get<Graphic>()?.Enabled = false;
        var scale = ScaleOf(root.Box);
        root.AllBelow<Label>(inactive: true).ForEach(Ink);
        foreach (var picture in root.AllBelow<Picture>(inactive: true))
            if (picture.Node != root && IsInnerCard(picture)) OverlayFaces.Face(picture.Node);
        // Faces come before LayOut, since the language page looks up its buttons' surfaces; the
        // typography pass comes last and takes tabs too.
        var buttons = root.AllBelow<Button>(inactive: true);
        foreach (var button in buttons)
            if (!IsTab(button.Node, root) && button.Node.GetAbove<InputField>(inactive: true) is null)
                OverlayFaces.ButtonStyle(button, scale);
        kind?.LayOut(root, scale);
        buttons.ForEach(LudoMivelButtonTypography.Apply);
    }

    static void Ink(Label text)
    {
        if (AppVisualTypography.IsIcon(text)) return;
        AppVisualTypography.Apply(text);
        // The first match wins, so a name with both "bonus" and "title" turns white, and an
        // unmatched one keeps its colour.
        text.Color = text.Node.Name.ToLowerInvariant() switch
        {
            var name when name == "playername" || name.HoldsAny("title", "heading") => Color.White,
            var name when name == "kicker" || name.HoldsAny("bonus", "champion", "eyebrow") => Gold,
            var name when name.HoldsAny("message", "body", "detail", "hint") => Muted,
            _ => text.Color,
        };
    }

    static bool IsInnerCard(Picture picture) => picture.Color.A > 0.45f && picture.Get<Button>() is null
        && picture.Node.GetAbove<InputField>(inactive: true) is null && picture.Node.Name.ToLowerInvariant() is var name
        && !name.HoldsAny("avatar", "flag", "icon", "spinner", "fill", "check", "toggle", "knob")
        && (name is "statuspill" or "status" || name.EndsInAny("card", "row", "note"));

    /// <summary>
    /// Looks at the button's own name, then from the button up to but not including the overlay.
    /// </summary>
    static bool IsTab(Node button, Node root) => button.Name.Contains("Tab", StringComparison.OrdinalIgnoreCase)
        || button.SelfAndAbove().TakeWhile(above => above != root).Any(above => above.Name.HoldsAny("Tabs"));
}
