namespace LudoMivel.Game;

/// <summary>A panel's own layout, run on every opening with the panel and whether to scroll to the top.</summary>
public sealed record PanelLayout(Action<Node, bool> Apply)
{
    /// <summary>Whether the panel has the parts that this layout needs.</summary>
    public Func<Node, bool> When { get; init; } = _ => true;

    /// <summary>Runs in place of the generic repair when it has not.</summary>
    public Action<Node>? Otherwise { get; init; }

    /// <summary>Runs in either case.</summary>
    public Action<Node>? Afterwards { get; init; }
}
