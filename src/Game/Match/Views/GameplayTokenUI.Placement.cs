namespace LudoMivel.Game;

public sealed partial class GameplayTokenUI
{
    const float GlideSeconds = 0.06f;

    Vector2? restingAt;
    Node? defaultParent;
    int defaultSiblingIndex = -1;
    bool isPromotedToOverlay;

    /// <summary>Puts the token on a cell at once.</summary>
    public void MoveToAnchor(Node? anchor)
    {
        if (anchor == null) return;
        restingAt = null;
        Box.LocalPosition = CellPosition(anchor);
        Box.Scale = baseRootScale;
        TakeCellSize(anchor);
    }

    /// <summary>
    /// The same beside the cell's middle, for tokens that share it; the offset is in units of the design.
    /// </summary>
    public void MoveToAnchorWithOffset(Node? anchor, float offsetX, float offsetY)
    {
        if (anchor == null) return;
        MoveToAnchor(anchor);
        Box.ScreenPosition += new Vector2(offsetX, offsetY) * (Node.GetAbove<Canvas>(inactive: true)?.ScaleFactor ?? 1);
    }

    /// <summary>
    /// The same in units of the board, for a token at rest: one that stands near glides there, any other is put there.
    /// </summary>
    public void SettleAt(Node anchor, Vector2 offset)
    {
        TakeCellSize(anchor);
        var place = CellPosition(anchor) + OnBoard(offset);
        restingAt = place;
        if (Vector2.Distance(Box.LocalPosition, place) > cellSize) Box.LocalPosition = place;
    }

    void Glide()
    {
        if (restingAt is not { } place || Box.LocalPosition == place) return;
        var rest = Box.LocalPosition - place;
        Box.LocalPosition = rest.LengthSquared() < 0.05f
            ? place
            : place + rest * MathF.Exp(-App.Clock.Step / GlideSeconds);
    }

    public void SetSharedCellDrawOrder(int order) => Node.SiblingIndex = order;

    /// <summary>Lifts the token over all others without moving it on the screen.</summary>
    public void PromoteToLayer(Node? overlayLayer)
    {
        if (overlayLayer == null || Node.Parent == overlayLayer) return;
        if (defaultSiblingIndex < 0) CaptureCurrentAsDefaultLayer();
        Node.SetParent(overlayLayer, keepPlace: true);
        Node.MoveLast();
        isPromotedToOverlay = true;
        Rescale();
    }

    public void RestoreToDefaultLayer()
    {
        if (defaultParent == null || Node.Parent == defaultParent && !isPromotedToOverlay) return;
        Node.SetParent(defaultParent, keepPlace: true);
        Node.SiblingIndex = defaultSiblingIndex;
        isPromotedToOverlay = false;
        Rescale();
    }

    /// <summary>Remembers where the token hangs now, to come back to.</summary>
    public void CaptureCurrentAsDefaultLayer()
    {
        if (Node.Parent is not { } parent) return;
        defaultParent = parent;
        defaultSiblingIndex = Node.SiblingIndex;
        isPromotedToOverlay = false;
    }

    Vector2 CellPosition(Node anchor)
    {
        var center = anchor.Box.ToScreen(anchor.Box.Rect.Center);
        return (Box.Parent?.FromScreen(center) ?? center) + OnBoard(Settings.AnchorCenterOffset);
    }

    void TakeCellSize(Node anchor)
    {
        var (width, height) = (anchor.Box.Width, anchor.Box.Height);
        var size = width > 0 && height > 0 ? Math.Min(width, height) : Math.Max(width, height);
        if (size > 0) SetCellSize(size);
    }
}
