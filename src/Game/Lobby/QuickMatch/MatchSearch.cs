/*
 * Runs a quick search in one coroutine. Begin resets the state and passes the cleanup preflight,
 * after which Search joins the queue and polls it about once a second until a match is ready, the
 * backend refuses, time runs out or the player cancels. Launch stores the match and loads the
 * board; Leave asks for the fee back. Each request goes through Ask, which puts its result in the
 * shared answer field that Reply parses, so requests must run one after another. Changed tells the
 * view about each step.
 */
namespace LudoMivel.Game;

/// <summary>Pays an entry, waits in its queue and opens the board; or leaves the queue and has the fee back.</summary>
public sealed class MatchSearch : Component
{
    public const int Seconds = 20;
    const float PollEvery = 1, FoundPause = 0.7f, LongestAnswer = 8;
    const int CancelAttempts = 3;

    LudoMivelBackendResult? answer;
    double deadline;
    bool cancelAsked;

    public LudoMivelBackendClient Client { get; set; } = null!;
    public QuickEntry Entry { get; private set; } = null!;
    public SearchStage Stage { get; private set; }
    public string Message { get; private set; } = "";

    /// <summary>Who waits for this entry, the local player included.</summary>
    public IReadOnlyList<MatchmakingPlayerData> Players { get; private set; } = [];

    public int SecondsLeft => Math.Clamp((int)Math.Ceiling(deadline - App.Clock.RealTime), 0, Seconds);

    public event Action? Changed;

    /// <summary>
    /// Parsed again on each use, and null when there was no answer in time.
    /// </summary>
    MatchmakingResponse? Reply => MatchmakingResponse.Read(answer?.Body);

    public void Begin()
    {
        (Entry, Players, cancelAsked, deadline) = (QuickEntry.Chosen, [], false, double.MaxValue);
        Show(SearchStage.Searching, Entry.IsArena ? "Filling Arena seats..." : "Searching for opponent...");
        ClassicEliteNewMatchCleanupPreflight.Prepare(this, Client, () => Run(Search()), End);
    }

    public void Cancel()
    {
        // Only raises a flag. Search acts on it after the request in progress has been answered or
        // has run out, so the cancel is not sent while the join is still awaited.
        if (Stage != SearchStage.Searching) return;
        cancelAsked = true;
        Show(SearchStage.Cancelling, "Cancelling...");
    }

    protected override void OnStart() => Begin();

    IEnumerator Search()
    {
        ClassicEliteNewMatchCleanupPreflight.TryConsumeApproval(this);
        // The player may have cancelled during the preflight. Nothing is paid yet, so this ends
        // without asking for a refund.
        if (cancelAsked)
        {
            End("Search cancelled.");
            yield break;
        }
        // Counted from here, so time spent in the preflight does not shorten the 20 seconds.
        deadline = App.Clock.RealTime + Seconds;
        var join = $"matchmaking/join-queue.php?{Entry.Query}&contest_type={Entry.Mode}"
            + $"&country_code={Uri.EscapeDataString(LudoMivelSession.CountryCode)}";
        OpenEntry.Begin(this, Entry.Query);
        yield return Ask(done => Client.PostWithoutBody(join, done));
        // A refused join has cost nothing. Status 0 and 500 or more are left open, since the fee
        // may have been taken.
        if (Reply is { success: false } && answer!.StatusCode is > 0 and < 500) OpenEntry.Close();

        // Without an answer the fee may be paid all the same: the queue's status tells.
        while (!cancelAsked)
        {
            // Null after a lost answer; both checks below then pass it by and the loop polls
            // again.
            var reply = Reply;
            if (reply is { IsLaunchReady: true })
            {
                yield return Launch(reply);
                yield break;
            }
            if (reply is { success: false } && answer!.StatusCode < 500)
            {
                // A refusal closes the entry only when the reply says that the fee went back.
                if (reply.refunded) OpenEntry.Close();
                End(reply.message.IsBlank() ? $"Could not join {Entry.Title} queue." : reply.message);
                yield break;
            }
            if (reply?.queue is { } queue) Players = queue.players;
            Changed?.Invoke();
            // Checked after the reply has been used, so a match that arrives with the last answer
            // still launches.
            if (SecondsLeft == 0) break;
            var next = App.Clock.RealTime + PollEvery;
            // Wakes at once on a cancel instead of sitting out the pause.
            yield return Wait.Until(() => cancelAsked || App.Clock.RealTime >= next);
            if (cancelAsked) break;
            yield return Ask(done => Client.Get($"matchmaking/check-matchmaking-status.php?{Entry.Query}", done));
        }
        // Reached by time or by cancel. A cancel wins even over a ready match whose reply came in
        // after it.
        yield return Leave(cancelAsked ? "Search cancelled." : "No opponent found.");
    }

    IEnumerator Launch(MatchmakingResponse reply)
    {
        if (!MatchedGame.Store(reply, Entry.IsArena))
        {
            yield return Leave($"{Entry.Title} match data is incomplete.");
            yield break;
        }
        Players = reply.data!.players;
        Show(SearchStage.Found,
            Entry.IsArena ? "Arena filled. Locking players..." : "Opponent found. Locking match...");
        yield return Wait.RealSeconds(FoundPause);
        App.Scenes.Load(SceneNames.Gameplay);
    }

    /// <summary>Speaks of a refund only when the backend has confirmed it.</summary>
    IEnumerator Leave(string why)
    {
        Show(SearchStage.Cancelling, "Returning your entry fee...");
        for (var attempt = 0; attempt < CancelAttempts; attempt++)
        {
            // Up to three tries, each with 8 seconds for the answer and 1 second of pause: about
            // 27 seconds at worst.
            yield return Ask(done => Client.PostJson($"matchmaking/cancel-queue.php?{Entry.Query}", "{}", done));
            // Any readable reply below 500 is final, also a no; only a success closes the entry.
            if (Reply is { } reply && answer!.StatusCode < 500)
            {
                if (reply.success) OpenEntry.Close();
                End(reply.success ? $"{why} Your entry fee has been refunded." : reply.message);
                yield break;
            }
            yield return Wait.RealSeconds(PollEvery);
        }
        End($"{why} The refund is not confirmed yet. Please check your wallet in a moment.");
    }

    /// <summary>Leaves the answer in <see cref="answer"/>; none when it is too late.</summary>
    IEnumerator Ask(Action<Action<LudoMivelBackendResult>> send)
    {
        LudoMivelBackendResult? result = null;
        var tooLate = App.Clock.RealTime + LongestAnswer;
        // The callback writes to this call's own local, so a late answer cannot overwrite that of
        // the next request.
        send(done => result = done);
        yield return Wait.Until(() => result is not null || App.Clock.RealTime >= tooLate);
        answer = result;
    }

    void End(string message)
    {
        // Emptied before Show, so that listeners to Changed already see the seats empty.
        Players = [];
        Show(SearchStage.Ended, message);
    }

    void Show(SearchStage stage, string message)
    {
        (Stage, Message) = (stage, message);
        Changed?.Invoke();
    }
}
