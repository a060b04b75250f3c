namespace LudoMivel.Game.Legacy;

/// <summary>Lets a progress fill swell and shrink while no real progress is known.</summary>
[Single]
public sealed class LudoMivelAAAMatchFlowProgressAnimator : Component
{
    double since;

    protected override void OnEnable() => since = App.Clock.RealTime;

    protected override void OnUpdate()
    {
        var time = (float)((App.Clock.RealTime - since) % 2);
        Box.AnchorMax = new(time <= 1 ? float.Lerp(0.18f, 0.74f, time) : float.Lerp(0.74f, 0.42f, time - 1), 1);
    }
}
