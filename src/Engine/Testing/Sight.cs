using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>What a player can see and reach on the screen.</summary>
static class Sight
{
    static readonly Vector2[] Places =
        [new(0.5f), new(0.5f, 0.15f), new(0.5f, 0.85f), new(0.08f, 0.5f), new(0.92f, 0.5f), new(0.08f, 0.1f)];

    /// <summary>The active objects of this name and those that show this text, names first.</summary>
    public static List<Node> Candidates(string what)
    {
        var all = App.Scenes.Searched.SelectMany(scene => scene.Roots).SelectMany(root => root.SelfAndBelow())
            .Where(node => node.IsActive).ToList();
        return [.. all.Where(node => node.Name == what), .. all.Where(node => Shows(node, what))];
    }

    public static bool IsShown(Node node) => node.IsShown && IsOnScreen(Center(node));

    public static bool IsUncovered(Node node) => PointOn([node], taps: false) is not null
        || IsShown(node) && HitTest.At(Center(node)) is null;

    /// <summary>A point where one of these objects can be touched; a tap must not be for something inside it.</summary>
    public static Vector2? PointOn(List<Node> candidates, bool taps)
    {
        foreach (var node in candidates)
            foreach (var place in Places)
            {
                var point = PointAt(node, place);
                if (IsOnScreen(point) && Reaches(HitTest.At(point)?.Node, node, taps)) return point;
            }
        return null;
    }

    /// <summary>Brings an object into the scroll views that it lies in.</summary>
    public static void ScrollTo(Node node, float margin)
    {
        for (var above = node.Parent; above is not null; above = above.Parent)
            if (above.Get<ScrollView>() is { Enabled: true } view && node.IsBelow(view.Content?.Node))
                view.Reveal(node.Box, margin);
    }

    public static string WhyNot(string what, List<Node> candidates)
    {
        if (candidates is not [var first, ..]) return $"Nothing on the screen is called \"{what}\" or shows that";
        if (!IsShown(first)) return $"\"{what}\" is not on the screen";
        var hit = HitTest.At(Center(first));
        return hit == null ? $"\"{what}\" takes no taps" : $"\"{what}\" is covered by {hit.Node.FullPath}";
    }

    static bool Shows(Node node, string text) =>
        node.Get<TextGraphic>() is { Enabled: true } shown && (shown.Text == text || shown.Typeset.Text.Trim() == text);

    /// <summary>
    /// The object was hit, or something in it that keeps no taps for itself, or what takes the taps on it.
    /// </summary>
    static bool Reaches(Node? hit, Node wanted, bool taps)
    {
        if (hit is null) return false;
        var taker = Handlers.Nearest<IPointerClick>(hit);
        if (!hit.IsBelow(wanted)) return wanted.IsBelow(taker ?? hit);
        return !taps || taker is null || wanted.IsBelow(taker);
    }

    static bool IsOnScreen(Vector2 point) => new Rect(Vector2.Zero, App.Screen.Size).Holds(point);

    static Vector2 Center(Node node) => PointAt(node, new Vector2(0.5f));

    static Vector2 PointAt(Node node, Vector2 place) =>
        node.Box.ToScreen(node.Box.Rect.Min + node.Box.Rect.Size * place);
}
