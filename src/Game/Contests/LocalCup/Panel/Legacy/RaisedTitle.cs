namespace LudoMivel.Game.Legacy;

/// <summary>Keeps a darker copy of the title a little below it.</summary>
public abstract class RaisedTitle(string depthTop, string depthBottom, Vector2 depthOffset) : Component
{
    protected const string DepthName = "CupTitleDepth3D";

    public TextGradient Front = new(Color.White, Color.Hex("#F1E8DD"));
    public TextGradient Depth = new(Color.Hex(depthTop), Color.Hex(depthBottom));
    public Vector2 DepthOffset = depthOffset;

    protected override void OnLateUpdate()
    {
        if (!Node.IsShown || Get<Label>() is not { } front) return;
        (front.HasGradient, front.Gradient, front.Color) = (true, Front, Color.White);
        if (Node.Parent?.MaybeChild(DepthName)?.Get<Label>() is not { } depth) return;
        (depth.Text, depth.TextStyle, depth.Verbatim, depth.TakesHits) =
            (front.Text, front.TextStyle, front.Verbatim, false);
        (depth.HasGradient, depth.Gradient, depth.Color) = (true, Depth, Color.White);
        var box = depth.Box;
        (box.AnchorMin, box.AnchorMax, box.Pivot, box.SizeDelta) =
            (Box.AnchorMin, Box.AnchorMax, Box.Pivot, Box.SizeDelta);
        (box.Scale, box.Rotation, box.Position) = (Box.Scale, Box.Rotation, Box.Position + DepthOffset);
    }
}
