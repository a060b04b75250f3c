/*
 * Brings the player back to the cup after a match or from a winner's notice. QueueResultReturn
 * stores an intent, and ResultSceneLoaded takes it up once the home scene has both the cup and an
 * active home view. The routines then wait for the view to be idle before they press the main
 * button or show the leaderboard.
 */
namespace LudoMivel.Game;

public sealed partial class MivelCupReferenceView
{
    const float ReturnPatience = 8, WinnerPatience = 10;

    static readonly PerRun<(int EventId, bool Leaderboard)?> ReturnIntent = new(() => null);

    /// <summary>False when the leaderboard cannot be opened now.</summary>
    public static bool OpenFinalLeaderboard(int eventId)
    {
        // Open has to come first: it wakes the view, and the routine is run on the view itself.
        if (eventId < 1 || !Open() || AtHome is not { IsActiveAndEnabled: true } view) return false;
        view.Run(view.OpenWinnerResult(eventId));
        return true;
    }

    /// <summary>Has the home screen open the cup again: at its leaderboard, or with its next attempt begun.</summary>
    public static void QueueResultReturn(int eventId, bool leaderboard)
    {
        ReturnIntent.Value = (eventId, leaderboard);
        if (AtHome?.Node.Scene is { } home) ResultSceneLoaded(home);
    }

    public static void ResultSceneLoaded(Scene scene)
    {
        if (scene.Name != SceneNames.Home || ReturnIntent.Value is not { } intent || AtHome is not { } view
            || Find.First<HomeReferenceView>() is not { IsActiveAndEnabled: true } home) return;
        // Cleared before the routine starts, so a second call cannot begin it twice. When the
        // check above fails, the intent stays for a later call.
        ReturnIntent.Value = null;
        // The cup itself may still sleep.
        var way = home.Run(view.Resume(intent.EventId, intent.Leaderboard));
        home.Run(PassingGround.Until(() => way.Done));
    }

    IEnumerator Resume(int eventId, bool leaderboard)
    {
        yield return null;
        // One deadline for opening, loading and a second load: 8 seconds in all, not for each.
        var deadline = App.Clock.UnscaledTime + ReturnPatience;
        while (!Open() && App.Clock.UnscaledTime < deadline) yield return null;
        yield return Idle(deadline);
        if (!Node.IsActive) yield break;
        if (!leaderboard)
        {
            // Only for the event that was played; if another one has loaded, the page just stays
            // open.
            if (data?.event_id == eventId) Primary();
            yield break;
        }
        if (data is not null && data.event_id != eventId)
        {
            Load(CupTab.Results, winnerResultEvent);
            yield return Idle(deadline);
        }
        Show(leaderPopup);
    }

    IEnumerator OpenWinnerResult(int eventId)
    {
        yield return Idle(App.Clock.UnscaledTime + WinnerPatience);
        Show(leaderPopup);
        // Load sets the tab even when its refresh is refused, so it is not called while busy.
        if (busy) leaderStatus?.Text = "Results are still loading. Please try again.";
        else Load(CupTab.Results, eventId);
    }

    /// <summary>
    /// Ends at the deadline too, so the caller must be ready for a view that is still busy.
    /// </summary>
    object Idle(double deadline) => Wait.Until(() => !busy || App.Clock.UnscaledTime >= deadline);
}
