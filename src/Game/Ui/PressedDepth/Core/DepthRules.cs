namespace LudoMivel.Game;

/// <summary>All in which one kind of pressed-depth control differs from the others.</summary>
public sealed record DepthRules
{
    public DepthLook Normal { get; init; }
    public DepthLook Hover { get; init; }
    public DepthLook Pressed { get; init; }
    public DepthLook Selected { get; init; }

    public DepthTiming Timing { get; init; }
    public DepthLock Lock { get; init; }
    public TintRule Tint { get; init; }

    /// <summary>Only the button's own switch locks it, not a group around it.</summary>
    public bool IgnoresGroups { get; init; }

    /// <summary>An object that wakes at scale zero rests at one.</summary>
    public bool GuardsZeroScale { get; init; }

    public bool ColorsCard { get; init; } = true;
    public bool ColorsLabels { get; init; }

    /// <summary>An easing ends when the scale is there, and the colours jump the rest.</summary>
    public bool SettlesOnScale { get; init; }

    /// <summary>Older effects on the same object that it switches off, by class name.</summary>
    public string[] Replaces { get; init; } = [];
}
