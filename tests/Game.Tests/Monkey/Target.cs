using System.Text.RegularExpressions;

namespace LudoMivel.Game.Tests;

/// <summary>A control, and a point of the screen at which a finger reaches it.</summary>
sealed partial record Target(Node Node, Vector2 Point)
{
    static readonly Vector2[] Places =
        [new(0.5f), new(0.5f, 0.9f), new(0.5f, 0.1f), new(0.05f, 0.5f), new(0.95f, 0.5f)];

    /// <summary>Where it lies in the tree, without the ids that differ from run to run.</summary>
    public string Path => field ??= PathOf(Node);

    public static string PathOf(Node node) => Ids().Replace(node.FullPath, "#");

    /// <summary>All that would answer a tap now.</summary>
    public static List<Target> All() => InputRouter.Current is null ? [] : [.. Controls().Select(On).OfType<Target>()];

    /// <summary>The controls that are shown and switched on, covered or not.</summary>
    public static IEnumerable<Node> Controls() => Find.Nodes().Where(node => TakesTaps(node) && node.IsShown
        && node.Get<Control>() is not { IsInteractable: false });

    public static Target? On(Node control)
    {
        foreach (var place in Places)
        {
            var point = control.Box.ToScreen(control.Box.Rect.Min + control.Box.Size * place);
            if (IsOnScreen(point) && TakerOf(HitTest.At(point)) == control) return new(control, point);
        }
        return null;
    }

    public static bool IsOnScreen(Vector2 point) => new Rect(Vector2.Zero, App.Screen.Size).Holds(point);

    /// <summary>The control that a tap on this graphic goes to.</summary>
    public static Node? TakerOf(Graphic? hit)
    {
        var node = hit?.Node;
        while (node is not null && !TakesTaps(node)) node = node.Parent;
        return node;
    }

    static bool TakesTaps(Node node)
    {
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is { Enabled: true } and (Control or IPointerClick)) return true;
        return false;
    }

    [GeneratedRegex("[0-9a-fA-F]{12,}")]
    private static partial Regex Ids();
}
