using System.Numerics;

namespace LudoMivel.Engine.Tests;

/// <summary>Builds small trees and reads where things stand, y downwards from the upper left corner.</summary>
static class Bench
{
    public static Node Box(float width, float height, Node? parent = null, string name = "Box")
    {
        var node = new Node(name, parent);
        node.Box.SizeDelta = new Vector2(width, height);
        return node;
    }

    public static Node Hinted(this Node parent, Action<LayoutHint> hint)
    {
        var child = Box(100, 100, parent);
        child.Add(hint);
        return child;
    }

    /// <summary>"x y width height" of every active child, as whole as they are.</summary>
    public static string Places(this Node parent) =>
        string.Join(" | ", parent.Children.Where(c => c.Active).Select(Place));

    public static string Place(this Node node)
    {
        var around = node.Box.Parent!.Rect;
        var corner = node.Box.LocalPosition + node.Box.Rect.Min;
        var top = around.Max.Y - corner.Y - node.Box.Height;
        return FormattableString.Invariant(
            $"{corner.X - around.Min.X:0.##} {top + 0f:0.##} {node.Box.Width:0.##} {node.Box.Height:0.##}");
    }
}
