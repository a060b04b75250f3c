namespace LudoMivel.Engine;

/// <summary>The components of one object that have a say in layout, at hand for every pass.</summary>
sealed class LayoutParts
{
    public LayoutGroup? Group;
    public FitContent? Fit;
    public KeepAspect? Aspect;
    public LayoutHint? Hint;

    /// <summary>Waits for the next settling.</summary>
    public bool Queued;

    /// <summary>A group above leaves the object alone.</summary>
    public bool IsIgnored => Hint is { Enabled: true, Ignore: true } || Aspect is { Enabled: true, FillsParent: true };
}
