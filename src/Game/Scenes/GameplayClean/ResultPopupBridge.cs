namespace LudoMivel.Game;

/// <summary>Takes results on to the result scene. Its names are none of those that are swept out of a match.</summary>
static class ResultPopupBridge
{
    public static void Build(Node canvas)
    {
        var bridge = canvas.Filled(nameof(ResultPopupBridge));
        var root = bridge.Filled("Root");
        bridge.Add<Popup>(popup => (popup.Root, popup.Group) = (root, root.Add<FadeGroup>()));
    }
}
