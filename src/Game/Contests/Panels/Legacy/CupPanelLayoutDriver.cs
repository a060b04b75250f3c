namespace LudoMivel.Game.Legacy;

/// <summary>Lays a contest's home panel out again two frames after it appears, and whenever its size changes.</summary>
public abstract class CupPanelLayoutDriver(CupKind kind) : Component
{
    Routine? pending;

    CupPanelLayout Rules => CupPanelLayout.Of(kind);

    protected override void OnEnable()
    {
        Stop(pending);
        if (Rules.LeavesAlone(Node) || !(Rules.IsFunctional(Node) || Rules.HasScrollGrid(Node))) Enabled = false;
        else pending = Run(ApplyAfterFrames());
    }

    protected override void OnResized()
    {
        if (IsActiveAndEnabled && pending is { Done: true } && Rules.IsFunctional(Node)) Rules.Apply(Node, false);
    }

    IEnumerator ApplyAfterFrames()
    {
        yield return Frames.Pass(2);
        Rules.EnsureScrollGridVisible(Node, scrollToTop: false);
    }
}
