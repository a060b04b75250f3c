using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>
/// Score runs: every turn continues the last one, every checkpoint confirms a reported move, every score follows from
/// it. Whoever sells entries calls <see cref="Open"/> and ends with <see cref="Close"/>.
/// </summary>
public sealed class SoloRuns(Database database, TimeProvider clock)
{
    const int MostParts = 16, MostNumbersSkipped = 100;

    /// <summary>Boards that came before the report of their move.</summary>
    readonly Dictionary<int, Checkpoint> early = [];

    DateTimeOffset Now => clock.GetUtcNow();

    /// <summary>Whether new runs are played with the operator's dice. Off for tests that choose their own.</summary>
    public bool ThrowsDice { get; set; } = true;

    /// <summary>Where a run's player stands in its event. Without one the runs are ranked among themselves.</summary>
    public Func<SoloRun, RunStanding?>? StandingOf { get; set; }

    public void Map(Desk desk)
    {
        foreach (var contest in new[] { "local-cup", "global-combat" })
        {
            desk.Post(contest + "/report-turn-event.php", ReportTurn);
            desk.Post(contest + "/checkpoint.php", CheckPoint);
        }
        desk.Post("local-cup/submit-run.php", Submit);
        desk.Post("local-cup/quit-run.php", Forfeit);
        desk.Post("global-combat/submit-score.php", Submit);
        desk.Post("global-combat/abandon-entry.php", Forfeit);
    }

    public bool IsRunning(Player player) =>
        database.One<bool>($"SELECT count(*) FROM run WHERE player_id={player.Id} AND state={RunState.Active}");

    public List<SoloRun> All() => database.All<SoloRun>($"SELECT * FROM run ORDER BY id DESC LIMIT 50");

    /// <summary>Ended or not; none for an entry that was never started.</summary>
    public SoloRun? OfEntry(string contest, int entryId) =>
        database.One<SoloRun>($"SELECT * FROM run WHERE contest={contest} AND entry_id={entryId} AND is_entered");

    /// <summary>The one run of an entry, however often it is asked for. One that has ended is refused.</summary>
    public SoloRun Open(Player player, string contest, int eventId, int entryId, int allowedMoves)
    {
        if (OfEntry(contest, entryId) is { } known)
        {
            if (known.State != RunState.Active) throw new Refusal(409, "ENTRY_CONSUMED", "This entry has been used.");
            Rewind(known);
            return known;
        }
        var run = Start(player, contest, eventId, allowedMoves);
        database.Run($"UPDATE run SET entry_id={entryId}, is_entered=1 WHERE id={run.Id}");
        return run with { EntryId = entryId };
    }

    /// <summary>
    /// The event is over. A finished run counts as if it had been handed in, another with a confirmed move as it stands;
    /// the others just end.
    /// </summary>
    public void Close(string contest, int eventId)
    {
        foreach (var run in database.All<SoloRun>(
            $"SELECT * FROM run WHERE contest={contest} AND event_id={eventId} AND is_entered AND state='Active'"))
            if (Last(run) is not { } last) End(run, RunState.Expired, 0);
            else if (FinalScore(run) is { } score) End(run, RunState.Submitted, score);
            else End(run, RunState.Forfeited, last.ScoreSoFar);
    }

    /// <summary>The event is called off, so the runs that are still on count for nothing.</summary>
    public void Drop(string contest, int eventId) => database.Run($"""
        UPDATE run SET state={RunState.Expired}, ended_at={Now}
        WHERE contest={contest} AND event_id={eventId} AND is_entered AND state='Active'
        """);

    /// <summary>A run that no entry stands behind, for trying things out.</summary>
    public SoloRun Start(Player player, string contest, int eventId, int allowedMoves)
    {
        // A Local Cup run's rivals follow from its number: who could foresee it would wait for an easy board.
        var step = ThrowsDice ? Random.Shared.Next(1, MostNumbersSkipped) : 1;
        var id = database.Insert($"""
            INSERT INTO run(id, player_id, contest, event_id, entry_id, token, allowed_moves, state, created_at, dice)
            VALUES((SELECT coalesce(max(id), 0) FROM run)+{step}, {player.Id}, {contest}, {eventId}, 0,
              {Players.NewToken()}, {allowedMoves}, {RunState.Active}, {Now}, {(ThrowsDice ? Players.NewToken() : "")})
            """);
        database.Run($"UPDATE run SET entry_id=id WHERE id={id}");
        return database.One<SoloRun>($"SELECT * FROM run WHERE id={id}")!;
    }

    object ReportTurn(Ask ask)
    {
        var body = Json.Object(Carried(ask))
            ?? throw new Refusal(400, "INVALID_PAYLOAD", "The event could not be read.");
        var run = Named(body["run_id"]?.ToString(), body["run_token"]?.ToString(), ask.Player);
        var turn = Json.Read<TurnEvent>(body);
        if (string.IsNullOrEmpty(turn.ClientEventId)) throw Refusal.Invalid("The event has no id.");
        var text = body.ToJsonString();

        var known = database.One<string>(
            $"SELECT body FROM run_event WHERE run_id={run.Id} AND client_event_id={turn.ClientEventId}");
        if (known != null && known != text)
            throw new Refusal(409, "EVENT_ID_CONFLICT", "Another turn was reported under this id.");
        if (known != null) return new { recorded = false, checkpoint = turn.IsMove ? Confirmed(run) : null };
        if (run.State != RunState.Active) throw new Refusal(409, "RUN_NOT_ACTIVE", "This run has ended.");

        var board = Latest(run);
        if (!board.HasTurnLeft(run.AllowedMoves))
            throw new Refusal(409, "RUN_NOT_RECORDABLE", "This run has no turns left.");
        if (run.Dice != "" && turn.ActionType == "roll" && !IsConfirmed(run, board))
            throw new Refusal(409, "MOVE_NOT_CONFIRMED", "The last move was not confirmed yet.");
        var secret = SecretAfter(run, board.Moves);
        board.Apply(turn, secret == "" ? null : at => RunChance.Of(secret, at).Next(1, 7));
        database.Run($"""
            INSERT INTO run_event(run_id, client_event_id, version, body, board)
            VALUES({run.Id}, {turn.ClientEventId}, {turn.StateVersionAfter}, {text}, {Json.Write(board)})
            """);
        if (turn.IsMove && early.Remove(run.Id, out var sent) && sent.Shows(board)) run = Keep(run, sent);
        return new
        {
            recorded = true,
            state_version = turn.StateVersionAfter,
            checkpoint = turn.IsMove ? Confirmed(run) : null
        };
    }

    /// <summary>The event travels in numbered headers, since the request has no body.</summary>
    static string Carried(Ask ask)
    {
        _ = int.TryParse(ask.Headers["X-LudoMivel-Turn-Event-Parts"], out var parts);
        return parts is >= 1 and <= MostParts
            ? string.Concat(Enumerable.Range(1, parts)
                .Select(i => ask.Headers["X-LudoMivel-Turn-Event-" + i].ToString()))
            : "";
    }

    object CheckPoint(Ask ask)
    {
        var run = Named(ask);
        if (run.State != RunState.Active) throw Ended(run);
        return ask.Text("operation") switch
        {
            "upsert" => Confirm(run, Json.Read<Checkpoint>(ask.Body)),
            "get" => Answer(run),
            "resume" => Resume(run),
            _ => throw new Refusal(400, "INVALID_PAYLOAD", "Unknown operation.")
        };
    }

    object Confirm(SoloRun run, Checkpoint sent)
    {
        if (database.One<string>(
            $"SELECT board FROM run_event WHERE run_id={run.Id} AND version={sent.MoveVersion}") is not { } text)
        {
            early[run.Id] = sent;
            throw new Refusal(409, "CHECKPOINT_AWAITING_TURN_EVENT",
                "The move of this checkpoint was not reported yet.");
        }
        return sent.Shows(Json.Read<RunBoard>(text))
            ? Answer(Keep(run, sent))
            : throw new Refusal(409, "CHECKPOINT_REJECTED", "This board does not follow from the reported moves.");
    }

    SoloRun Keep(SoloRun run, Checkpoint sent)
    {
        if (Last(run) is { } last && last.MoveNumber >= sent.MoveNumber) return run;
        database.Run($"UPDATE run SET checkpoint={Json.Write(sent)}, checkpoint_at={Now} WHERE id={run.Id}");
        return database.One<SoloRun>($"SELECT * FROM run WHERE id={run.Id}")!;
    }

    object Resume(SoloRun run)
    {
        Rewind(run);
        return Answer(run);
    }

    /// <summary>Play goes on from the confirmed board, so the turns after it never happened.</summary>
    void Rewind(SoloRun run)
    {
        early.Remove(run.Id);
        database.Run($"DELETE FROM run_event WHERE run_id={run.Id} AND version>{Last(run)?.MoveVersion ?? 0}");
    }

    object Answer(SoloRun run) =>
        Confirmed(run) is { } checkpoint ? new { accepted = true, checkpoint } : new { accepted = false };

    /// <summary>The last confirmed move, which stands for good, and with it the next dice.</summary>
    object? Confirmed(SoloRun run) => Last(run) is not { } last ? null : new
    {
        event_id = run.EventId,
        entry_id = run.EntryId,
        run_id = run.Id,
        move_number = last.MoveNumber,
        state_version = last.StateVersion,
        score_so_far = last.ScoreSoFar,
        confirmed_at = MatchReply.Stamp(run.CheckpointAt),
        accepted_roll_count = Latest(run).Rolls,
        dice_secret = SecretAfter(run, last.MoveNumber),
        snapshot = last.Snapshot
    };

    /// <summary>All throws up to the next move follow from it. Empty where the dice are the player's word.</summary>
    static string SecretAfter(SoloRun run, int moves) =>
        run.Dice == "" ? "" : moves == 0 ? run.Token : Sessions.Hash($"{run.Dice} {moves}");

    object Submit(Ask ask)
    {
        var run = Named(ask);
        if (run.State is RunState.Forfeited or RunState.Expired) throw Ended(run);
        if (run.State == RunState.Submitted) return Result(run, "Run already submitted.");

        var score = FinalScore(run)
            ?? throw new Refusal(409, "RUN_SNAPSHOT_REQUIRED", "The authoritative run snapshot is missing.");
        if (ask.Int("score") != score)
            throw new Refusal(409, "SCORE_REJECTED", "This score does not follow from the confirmed moves.");
        return Result(End(run, RunState.Submitted, score), "Run submitted.");
    }

    /// <summary>None while a turn is left, or the last move is not confirmed.</summary>
    int? FinalScore(SoloRun run) =>
        Latest(run) is var board && board.IsOver(run.AllowedMoves) && IsConfirmed(run, board)
            ? board.FinalScore(run.AllowedMoves)
            : null;

    /// <summary>Ends a run early; only confirmed moves score.</summary>
    object Forfeit(Ask ask)
    {
        var run = Named(ask);
        if (run.State == RunState.Active) run = End(run, RunState.Forfeited, Last(run)?.ScoreSoFar ?? 0);
        return Result(run, "Run settled from the last server-confirmed checkpoint.");
    }

    SoloRun End(SoloRun run, RunState state, int score)
    {
        database.Run($"UPDATE run SET state={state}, score={score}, ended_at={Now} WHERE id={run.Id}");
        return database.One<SoloRun>($"SELECT * FROM run WHERE id={run.Id}")!;
    }

    RunStanding AmongRuns(SoloRun run)
    {
        var best = database.All<int>($"""
            SELECT max(score) FROM run WHERE contest={run.Contest} AND event_id={run.EventId}
              AND player_id={run.PlayerId} AND state!='Active'
            """)[0];
        var rank = 1 + database.One<int>($"""
            SELECT count(*) FROM (SELECT max(score) AS best FROM run
              WHERE contest={run.Contest} AND event_id={run.EventId} AND state!='Active'
                GROUP BY player_id) WHERE best>{best}
            """);
        return new(best, rank);
    }

    object Result(SoloRun run, string message)
    {
        var (best, rank, used, most) = StandingOf?.Invoke(run) ?? AmongRuns(run);
        var isNewBest = database.One<int>($"""
            SELECT count(*) FROM run WHERE contest={run.Contest} AND event_id={run.EventId}
              AND player_id={run.PlayerId} AND id!={run.Id} AND score>={run.Score}
              AND (ended_at, id)<({run.EndedAt}, {run.Id})
            """) == 0;
        var status = run.State == RunState.Submitted ? "submitted" : "settled";
        return new
        {
            message,
            status,
            action = "submit_run",
            event_id = run.EventId.ToString(),
            run_id = run.Id.ToString(),
            entry_id = run.EntryId.ToString(),
            score = run.Score,
            final_score = run.Score,
            settled_score = run.Score,
            best_score = best,
            new_best = isNewBest,
            rank,
            attempts_used = used,
            max_attempts = most,
            attempts_remaining = Math.Max(0, most - used),
            entry_consumed = true,
            entry = new { entry_id = run.EntryId, entry_no = 1, status, final_score = run.Score },
            run = new { run_id = run.Id, status },
            result = new { score = run.Score, is_best_score = isNewBest, best_score = best, rank }
        };
    }

    SoloRun Named(Ask ask) => Named(ask.Text("run_id"), ask.Text("run_token"), ask.Player);

    /// <summary>The run a request names; it must belong to the player and carry the run's own token.</summary>
    SoloRun Named(string? runId, string? token, Player player)
    {
        _ = int.TryParse(runId, out var id);
        var run = database.One<SoloRun>($"SELECT * FROM run WHERE id={id} AND player_id={player.Id}")
            ?? throw new Refusal(404, "RUN_NOT_FOUND", "This run does not exist.");
        return run.Token == token
            ? run
            : throw new Refusal(403, "INVALID_RUN_TOKEN", "This run belongs to another session.");
    }

    static Refusal Ended(SoloRun run) => new(409, "RUN_" + run.State.ToString().ToUpperInvariant(), run.State switch
    {
        RunState.Expired => "The event was over before this run could count. A paid entry is given back.",
        RunState.Forfeited => $"This run has ended. It counts with its confirmed score of {run.Score}.",
        _ => "This run has ended.",
    });

    static bool IsConfirmed(SoloRun run, RunBoard board) => board.Moves == (Last(run)?.MoveNumber ?? 0);

    static Checkpoint? Last(SoloRun run) => run.Checkpoint == "" ? null : Json.Read<Checkpoint>(run.Checkpoint);

    RunBoard Latest(SoloRun run) =>
        database.One<string>($"SELECT board FROM run_event WHERE run_id={run.Id} ORDER BY id DESC") is { } board
            ? Json.Read<RunBoard>(board)
            : new() { Rivals = run.Dice == "" ? null : RunRivals.StepsTo(CupRun(run), run.Token) };

    static int? CupRun(SoloRun run) => run.Contest == Contest.LocalCup.Key ? run.Id : null;
}
