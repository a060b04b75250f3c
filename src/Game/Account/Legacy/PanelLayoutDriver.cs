namespace LudoMivel.Game.Legacy;

/// <summary>Lays its panel out a frame after it is shown, and when it is resized; off on another form.</summary>
public abstract class PanelLayoutDriver(Func<Node, bool> fits, Action<Node, bool> layOut) : Component
{
    Routine? pending;

    protected bool IsPending => pending is not null;

    protected virtual bool FollowsResizing => true;

    protected override void OnEnable()
    {
        Stop(pending);
        if (fits(Node)) pending = Run(ApplyNextFrame());
        else Enabled = false;
    }

    protected override void OnResized()
    {
        if (IsActiveAndEnabled && FollowsResizing) layOut(Node, true);
    }

    IEnumerator ApplyNextFrame()
    {
        yield return null;
        layOut(Node, true);
        pending = null;
    }
}
