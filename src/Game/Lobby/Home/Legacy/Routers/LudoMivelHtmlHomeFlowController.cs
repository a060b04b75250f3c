namespace LudoMivel.Game.Legacy;

/// <summary>
/// What is left of a lobby flow that <see cref="LudoMivelAAAHomeController"/> replaced: it switches itself off. The
/// lobby of "Legacy.Home.Router" still carries it.
/// </summary>
public sealed class LudoMivelHtmlHomeFlowController : Component
{
    protected override void OnWake() => Enabled = false;
}
