namespace LudoMivel.Game;

/// <summary>Lays a contest's home panel out again two frames after it appears, and whenever its size changes.</summary>
[Single]
public sealed class CupPanelLayoutDriver : Component
{
    Routine? pending;

    public CupKind Kind { get; set; } = CupKind.LocalCup;

    protected override void OnEnable() => pending = Run(ApplyAfterFrames());

    protected override void OnResized()
    {
        var layout = CupPanelLayout.Of(Kind);
        if (IsActiveAndEnabled && pending is { Done: true } && layout.IsFunctional(Node)) layout.Apply(Node, false);
    }

    IEnumerator ApplyAfterFrames()
    {
        yield return Frames.Pass(2);
        CupPanelLayout.Of(Kind).EnsureScrollGridVisible(Node, scrollToTop: false);
    }
}
