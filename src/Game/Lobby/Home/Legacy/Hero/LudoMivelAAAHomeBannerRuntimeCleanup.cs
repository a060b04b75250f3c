/*
 * Thins out leftover banner rotators and click bridges in the home scene. Clean runs on waking
 * and, unless the home system gate is installed, three more times from the start, 0.15 seconds
 * apart, which catches components that appear a little later.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Removes the spare banner components of a home that carries it. Today's home has none to remove.</summary>
[Order(-20000)]
public sealed class LudoMivelAAAHomeBannerRuntimeCleanup : Component
{
    const float Between = 0.15f;

    protected override void OnWake() => Clean();

    protected override void OnStart()
    {
        if (!LudoMivelHomeSystemGate.IsInstalled) Run(CleanThrice());
    }

    static IEnumerator CleanThrice()
    {
        Clean();
        yield return Wait.Seconds(Between);
        Clean();
        yield return Wait.Seconds(Between);
        Clean();
    }

    static void Clean()
    {
        if (App.Scenes.Active?.Name != SceneNames.Home) return;
        var rotators = Find.All<LudoMivelAAAHomeBannerPanelRotator>(inactive: true);
        // When the marker asks for the rotator to be skipped, every rotator goes and the bridges
        // are left alone.
        if (LudoMivelAAAFinalPrototypeHomeMarker.ShouldSkipLegacyHeroPanelRotator())
        {
            Remove(rotators);
            return;
        }
        // False sorts before true, so a rotator whose node name contains Rotator_Service comes
        // first and is the one kept.
        var extraRotators = Remove(rotators.OrderBy(rotator => !rotator.Node.Name.Contains("Rotator_Service")).Skip(1));
        var extraBridges = Remove(Find.All<LudoMivelAAAHomeBannerPanelClickBridge>(inactive: true).Skip(1));
        if (extraRotators + extraBridges > 0)
            Log.Info($"[HomeBannerRuntimeCleanup] Removed legacy=0 extraRotators={extraRotators} "
                + $"extraClickBridges={extraBridges}");
    }

    static int Remove(IEnumerable<Component> found)
    {
        // The list is fixed before anything is destroyed, and its length is the count returned.
        var spares = found.ToList();
        foreach (var spare in spares)
        {
            spare.Enabled = false;
            spare.Destroy();
        }
        return spares.Count;
    }
}
