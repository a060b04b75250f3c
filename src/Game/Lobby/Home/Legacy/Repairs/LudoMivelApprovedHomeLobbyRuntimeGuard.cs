/*
 * Repairs the lobby twice after it is enabled, one frame on and again after a delay, and then sets
 * repaired so that later enables do nothing. RepairNow can also be called directly. Under the
 * final home's marker it leaves box and fade alone, but still fills late texts and hides stray
 * slides.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Makes the lobby's stack visible and hides the slides outside it.
/// <see cref="LudoMivelAAAHomeFinalPrototypeLayoutGuard"/> replaced it; shown in "Legacy.Home.Approved".
/// </summary>
[Single, Order(25000)]
public sealed class LudoMivelApprovedHomeLobbyRuntimeGuard : Component
{
    bool repaired;

    public float fallbackDelaySeconds = 0.35f;

    bool IsFinalHome => Get<LudoMivelAAAFinalPrototypeHomeMarker>() is not null;

    public void RepairNow()
    {
        Node.Active = true;
        if (!IsFinalHome)
        {
            Box.FillParent().Scale = Vector2.One;
            Node.GetOrAdd<FadeGroup>().SetShown(true);
        }
        LobbyFallbacks.Apply(Node, "...", "-", "--", "—");
        LudoMivelAAAHomePerformanceUtility.WalkSceneTransforms(App.Scenes.Active, node =>
        {
            if (node.Name.StartsWith("HeroSlide_", StringComparison.Ordinal) && !node.SelfAndAbove().Contains(Node))
                node.Active = false;
        });
    }

    protected override void OnEnable()
    {
        if (IsFinalHome || repaired) return;
        // If the node is disabled before the second pass, repaired is still false, and the next
        // enable starts both passes afresh.
        StopAllRoutines();
        Run(RepairRoutine());
    }

    IEnumerator RepairRoutine()
    {
        yield return null;
        RepairNow();
        yield return Wait.RealSeconds(Math.Max(0.05f, fallbackDelaySeconds));
        RepairNow();
        repaired = true;
    }
}
