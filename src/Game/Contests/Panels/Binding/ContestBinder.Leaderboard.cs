namespace LudoMivel.Game;

// Which event's leaderboard is fetched, and what is said in its place.
public abstract partial class ContestBinder
{
    protected const string LeaderboardLocked = "Leaderboard is available only after you start a run in this event.";

    /// <summary>The events that may hold the final ranking, the best source first.</summary>
    protected abstract LocalCupEventDto?[] SettledCandidates { get; }

    public abstract void LoadLeaderboard();

    public abstract string ResolveLeaderboardEventId();

    public void LoadSettledLeaderboard()
    {
        if (Array.Find(SettledCandidates, contest => contest.IsSettledFinalPublic) is { } settled)
            LoadLeaderboardForEvent(settled);
        else Leaderboard.RenderLeaderboardEmpty("Final ranking is not settled yet.");
    }

    public IEnumerator WaitForEventThenLoadLeaderboard(float timeout)
    {
        var deadline = App.Clock.RealTime + Math.Max(timeout, 1);
        while (!IsPanelUnavailable && (IsLoading || ResolveLeaderboardEventId() == "") && App.Clock.RealTime < deadline)
            yield return null;
        if (IsPanelUnavailable) yield break;
        // The id that a run has left is not enough: only the event says whether its leaderboard is open.
        if (CurrentEvent.HasId || LastAppliedEvent.HasId) LoadLeaderboard();
        else Leaderboard.RenderLeaderboardEmpty(Traits.NoLeaderboardEvent);
    }

    protected abstract List<LeaderboardRowView> ParseLeaderboardRows(ContestReply reply);

    protected abstract string NoRowsIn(LocalCupEventDto contest);

    /// <param name="shown">Is told the rows, if there are any.</param>
    protected void LoadLeaderboardForEvent(LocalCupEventDto? contest, Action<List<LeaderboardRowView>>? shown = null)
    {
        AutoWire();
        if (contest is not { HasId: true } || Actions is null)
        {
            Leaderboard.RenderLeaderboardEmpty("Sign in to load leaderboard.");
            return;
        }
        Leaderboard.RenderLeaderboardEmpty(contest.ShowsLeaderboard ? "Loading leaderboard..." : LeaderboardLocked);
        if (!contest.ShowsLeaderboard) return;
        var isStale = StaleTest();
        Actions.LoadLeaderboard(contest, result =>
        {
            if (isStale()) return;
            var reply = new ContestReply(result.raw_json);
            if (reply.Text.IsBlank() || !result.success && !LeaderboardReading.LooksLikeLeaderboardPayload(reply))
                Leaderboard.RenderLeaderboardEmpty(result.message.Or("Could not load leaderboard."));
            else if (ParseLeaderboardRows(reply) is { Count: > 0 } rows)
            {
                Leaderboard.RenderLeaderboardRows(rows);
                shown?.Invoke(rows);
            }
            else Leaderboard.RenderLeaderboardEmpty(NoRowsIn(contest));
        });
    }
}
