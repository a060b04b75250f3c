namespace LudoMivel.Game;

/// <summary>What the objects of a scene stand on: a canvas, and the input that reaches it.</summary>
public static class Stage
{
    /// <summary>A scene's own canvas, 1040 to 1080 wide; with <see cref="FitWholePage"/> never below 1080.</summary>
    public static Node Canvas(string name) =>
        new Node(name).Carrying<Canvas>().Carrying<CanvasScaler>().Carrying<HitTester>();

    /// <summary>Without it nothing in a scene can be tapped. A scene that lies over another uses that one's.</summary>
    public static InputRouter Input() => new Node("EventSystem").Add<InputRouter>();

    /// <summary>Makes a scene tappable that is not; none when it is.</summary>
    public static InputRouter? InputIfMissing() => InputRouter.Current is null ? Input() : null;

    extension(Node node)
    {
        /// <summary>Makes this a canvas over any scene, at one of the <see cref="CanvasOrders"/>.</summary>
        public Node Layered(int order)
        {
            node.Add<Canvas>(canvas => (canvas.Order, canvas.HasOwnOrder) = (order, true));
            node.Add<CanvasScaler>(scaler => scaler.Match = 0.5f);
            return node.Carrying<HitTester>();
        }

        /// <summary>The app's night sky, behind everything that follows.</summary>
        public Node Backed()
        {
            node.Filled("Background").Show("LudoMivelFullPhoneBackground").KeepAspect = false;
            return node;
        }
    }
}
