namespace LudoMivel.Game.Legacy;

/// <summary>How the older pages of settings and responsible play take an object away from its layout.</summary>
static class PlacingByHand
{
    public static Node? Stop(Node? node)
    {
        if (node is null) return null;
        foreach (var part in node.All<Component>())
            if (part is LayoutGroup or FitContent or KeepAspect) part.Enabled = false;
        return node;
    }

    /// <summary>Places by shares of the parent.</summary>
    public static Node? P(Node? node, float x = 0, float y = 0, float width = 1, float height = 1) =>
        Stop(node)?.Spanning(x, y, x + width, y + height);

    /// <summary>Pins under the parent's upper edge.</summary>
    public static Node? Top(Node? node, float left, float right, float y, float height) =>
        Stop(node)?.Box.Pin(left, right, y, height).Node;

    /// <summary>The same, and its own layout goes on.</summary>
    public static Box Pin(this Box box, float left, float right, float y, float height) =>
        box.HangFromTop().Put(new((left - right) / 2, -y), new(-left - right, height));

    public static Node? ClearCard(Node? node)
    {
        foreach (var part in node?.Components ?? [])
            if (part is Shadow or VertexEffect || part.ClassName.Contains("Gradient")) part.Enabled = false;
            else if (part is Picture or TexturePicture) ((Graphic)part).Color = Color.Clear;
        return node;
    }

    /// <summary>Lays a raised surface under all that is in the object, in place of its own face.</summary>
    public static T? Skin<T>(Node? node, string name, bool gold) where T : SettingsPageSurface, new()
    {
        if (ClearCard(node) is null) return null;
        var surface = P(node!.EnsureChild(name))!.Loose().GetOrAdd<T>();
        surface.Node.MoveFirst();
        (surface.TakesHits, surface.Gold) = (false, gold);
        return surface;
    }
}
