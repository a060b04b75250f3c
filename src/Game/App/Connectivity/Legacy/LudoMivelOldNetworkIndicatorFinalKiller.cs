namespace LudoMivel.Game.Legacy;

/// <summary>The remover with the widest rules; it watches for the whole run.</summary>
public sealed class LudoMivelOldNetworkIndicatorFinalKiller() : OldIndicatorRemover(
    new("NetworkStatusIndicator", "NetworkIndicator")
    {
        Part = "GlobalNetworkHud",
        ComponentName = nameof(NetworkStatusIndicator),
        Words = ["wifi", "4g", "offline", "off"],
    })
{
    protected override IEnumerator Watch() => KillEvery(0.25f);
}
