namespace LudoMivel.Game.Legacy;

/// <summary>Lays an older panel out a frame after it is shown, and at once when its size changes.</summary>
public abstract class OlderLayoutDriver(Func<Node, bool> isFunctional, Action<Node, bool> apply) : Component
{
    Routine? pending;

    protected override void OnEnable()
    {
        Stop(pending);
        if (isFunctional(Node)) pending = Run(ApplyNextFrame());
        else Enabled = false;
    }

    protected override void OnResized()
    {
        if (IsActiveAndEnabled) apply(Node, true);
    }

    IEnumerator ApplyNextFrame()
    {
        yield return null;
        apply(Node, true);
    }
}
