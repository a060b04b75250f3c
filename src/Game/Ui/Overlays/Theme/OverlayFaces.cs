/*
 * Puts a drawn surface behind a node's contents and switches off the look of its own picture and
 * shadows. Face does this for a node and can be called again, as it reuses the surface child;
 * Dress adds label colours and fonts for a button, and ButtonStyle first works out the button's
 * role from its name and fill. OverlaySurfaceState keeps the role and paints it. Read a picture's
 * colour before calling Face, which clears it.
 */
namespace LudoMivel.Game;

/// <summary>The drawn faces that the overlay theme puts in place of an overlay's own pictures.</summary>
static class OverlayFaces
{
    public const string Surface = "OverlayReferenceSurface", SharedBorder = "LudoMivelSharedPopupBorder";

    public static HomeReferenceSurface Face(Node node, bool primary = false, bool danger = false)
    {
        var face = node.MaybeChild(Surface) ?? node.Filled(Surface).Loose();
        face.MoveFirst();
        var surface = face.GetOrAdd<HomeReferenceSurface>();
        (surface.Depth, surface.Radius, surface.Shadow, surface.TakesHits) = (primary ? 0.55f : 0.45f, 28, 0, false);
        node.Get<Picture>()?.Color = Color.Clear;
        foreach (var effect in node.All<Shadow>()) effect.Enabled = false;
        var state = face.GetOrAdd<OverlaySurfaceState>();
        (state.Surface, state.Primary, state.Danger, state.Button) = (surface, primary, danger, node.Get<Button>());
        state.Paint();
        return surface;
    }

    public static void Dress(Button button, bool primary, bool danger)
    {
        (button.TargetGraphic, button.ShowsState) = (Face(button.Node, primary, danger), false);
        foreach (var text in button.Node.AllBelow<Label>(inactive: true)
            .Where(text => !AppVisualTypography.IsIcon(text)))
        {
            LudoMivelButtonTypography.ApplyFont(text);
            (text.Color, text.IgnoreTagColors) = (primary ? Color.Black : Color.White, primary);
        }
    }

    public static void ButtonStyle(Button button, float scale)
    {
        // Read before Dress clears the picture; without a picture, black leaves the choice to the
        // name.
        var (name, fill) = (button.Node.Name.ToLowerInvariant(), button.Get<Picture>()?.Color ?? Color.Black);
        // A fill of red 0.8, green 0.2, blue 0.2 is danger, since 0.8 exceeds 0.34; red 0.9, green
        // 0.7, blue 0.2 is not, and can be primary.
        var danger = name.HoldsAny("delete")
            || (!name.HoldsAny("quit", "leave") && fill is { R: > 0.4f, B: < 0.5f } && fill.R > 1.7f * fill.G);
        var primary = !danger && !name.HoldsAny("cancel", "close", "notnow", "back", "edit", "stay")
            && (fill is { R: > 0.5f, G: > 0.35f, B: < 0.55f } || name == "viewbutton"
                || name.HoldsAny("confirm", "continue", "okay", "deposit", "accept", "apply", "retry"));
        button.Get<LudoMivelAAAPanelInteractiveFX>()?.Enabled = false;
        Dress(button, primary, danger);

        var texts = button.Node.AllBelow<Label>(inactive: true).FindAll(text => !text.Text.IsBlank());
        // Only a narrow close button whose texts have at most two characters, such as "X", becomes
        // a drawn cross; one reading "Close" keeps its words.
        if (!name.HoldsAny("close") || button.Box.Width > 180 || texts is []
            || texts.Exists(text => text.Text.Trim().Length > 2))
            return;
        SquareClose(button.Node, Math.Clamp(CloseCross.CanvasSide * scale, 88, CloseCross.CanvasSide));
        foreach (var text in texts) text.Enabled = false;
        button.Node.Crossed();
    }

    public static void Sign(Node node, HomeIcon.Kind kind, Color color) =>
        node.Add<HomeReferenceIcon>(icon => (icon.Shows, icon.Color, icon.TakesHits) = (kind, color, false));

    /// <summary>Its centre stays where it is.</summary>
    public static void SquareClose(Node? button, float side)
    {
        if (button == null) return;
        // Taken before the anchor and size change, and put back after them.
        var centre = button.Box.ToScreen(button.Box.Rect.Center);
        if (button.Get<LayoutHint>() is not null) button.Box.FixSquare(side);
        button.Box.At(Anchor.Right, Vector2.Zero, new(side), Anchor.Middle).ScreenPosition = centre;
        button.Parent?.Get<RowGroup>()?.ExpandHeight = false;
    }
}
