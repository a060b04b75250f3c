/*
 * Clears old network badges in repeated scans that end after a set time. The base class starts
 * Watch on waking, and the rules given here decide what KillNow destroys.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The remover that watches only for the first seconds.</summary>
public sealed class LudoMivelOldNetworkIndicatorKiller() : OldIndicatorRemover(
    new("NetworkStatusIndicator", "NetworkIndicator", "GlobalNetworkHud")
    {
        ComponentName = nameof(NetworkStatusIndicator),
        Words = ["wifi", "checking", "4g", "offline"],
    })
{
    public bool KeepWatchingForSpawnedCopies { get; set; } = true;
    public float WatchSeconds { get; set; } = 12;
    public float ScanInterval { get; set; } = 0.25f;

    protected override IEnumerator Watch()
    {
        // Less than a second counts as one. The loop scans before it tests, so one scan happens
        // even when KeepWatchingForSpawnedCopies is off.
        var end = App.Clock.RealTime + Math.Max(1, WatchSeconds);
        do
        {
            KillNow();
            yield return Wait.RealSeconds(Math.Max(0.05f, ScanInterval));
        }
        while (KeepWatchingForSpawnedCopies && App.Clock.RealTime < end);
    }
}
