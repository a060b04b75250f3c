namespace LudoMivel.Game.Legacy;

/// <summary>The remover that goes by names alone; it watches for the whole run.</summary>
public sealed class LudoMivelRuntimeNetworkStatusGuard()
    : OldIndicatorRemover(new("NetworkStatusIndicator", "NetworkBadge", "NetworkLabel", "NetworkDot"))
{
    protected override IEnumerator Watch() => KillEvery(0.2f);
}
