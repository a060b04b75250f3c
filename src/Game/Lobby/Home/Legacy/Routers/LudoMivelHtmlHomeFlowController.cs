namespace LudoMivel.Game.Legacy;

/// <summary>What is left of a lobby flow that <see cref="LudoMivelAAAHomeController"/> replaced.</summary>
public sealed class LudoMivelHtmlHomeFlowController : Component
{
    protected override void OnWake() => Enabled = false;
}
