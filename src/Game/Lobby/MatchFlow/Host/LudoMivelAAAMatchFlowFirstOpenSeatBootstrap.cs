/*
 * Listens for scene loads and, for the match-flow scene alone, runs a coroutine that reapplies the
 * presenter's latest direct presentation once a frame until it has taken hold, then logs what the
 * first two seat rows show. Enabling it also picks up a scene that is there already, and a new
 * load stops the running coroutine before it starts another.
 */
namespace LudoMivel.Game;

/// <summary>Tells a freshly loaded sheet, for a few frames, what was asked for while it was on its way.</summary>
[Single, Order(21000)]
public sealed class LudoMivelAAAMatchFlowFirstOpenSeatBootstrap : Component
{
    const int MostPasses = 18, PassesAfterFirst = 2;

    Routine? settleRoutine;

    public static void Install() =>
        Resident.Ensure<LudoMivelAAAMatchFlowFirstOpenSeatBootstrap>("LudoMivel_MatchFlowFirstOpenSeatBootstrap");

    protected override void OnEnable()
    {
        App.Scenes.Loaded += BeginSettle;
        if (App.Scenes.Find(SceneNames.MatchFlow) is { } scene) BeginSettle(scene, SceneMode.Additive);
    }

    protected override void OnDisable()
    {
        App.Scenes.Loaded -= BeginSettle;
        Stop(settleRoutine);
    }

    void BeginSettle(Scene scene, SceneMode mode)
    {
        if (scene.Name != SceneNames.MatchFlow) return;
        Stop(settleRoutine);
        settleRoutine = Run(SettleFirstOpen(scene));
    }

    static IEnumerator SettleFirstOpen(Scene scene)
    {
        var first = -1;
        for (var pass = 0; pass < MostPasses; pass++)
        {
            yield return null;
            if (!scene.IsLoaded) yield break;
            if (!LudoMivelAAAMatchFlowPresenter.ReapplyLatestDirectPresentation($"scene_settle_{pass}")) continue;
            if (first < 0) first = pass;
            Layout.Settle();
            // A pass that reapplies nothing skips this test. With the first success at pass 4 the
            // loop ends at pass 6 if that succeeds too, else at the next success or after pass 17.
            if (pass >= first + PassesAfterFirst) break;
        }
        var panel = LudoMivelAAAMatchFlowSceneRuntime.FindPanel();
        Log.Info($"[MatchFlowFirstOpen] Settle complete. applied={first >= 0} firstPass={first} "
            + $"row0Visible={SheetSeat.At(panel, 0)?.IsVisible is true} "
            + $"row1Visible={SheetSeat.At(panel, 1)?.IsVisible is true} scene={panel?.Scene?.Name ?? "missing"}");
    }
}
