using static LudoMivel.Game.RunReply;

namespace LudoMivel.Game;

/// <summary>Turns the reply to the start of a Global Combat run into the record that the board plays by.</summary>
public static class LudoMivelGlobalCombatRunState
{
    const string Mode = SoloRun.GlobalCombat;

    /// <summary>False, and nothing written, when the reply names no whole run: the board must not be opened.</summary>
    public static bool Save(LocalCupEventDto? contest, LocalCupActionResultDto? result, string? sceneName,
        string? fallbackEntryId = null)
    {
        var reply = new RunReply(result?.raw_json);
        var run = Identify(contest, result, reply, fallbackEntryId);
        var (_, eventId, entryId, runId) = run;
        if (eventId < 1 || entryId < 1 || runId < 1)
        {
            Log.Warning("[LudoMivelGlobalCombatRunState] Save skipped: missing ids. "
                + $"event={eventId} entry={entryId} run={runId}");
            return false;
        }
        var moves = First(
            reply.Positive("allowed_moves", "moves_allowed", "move_limit", "max_moves", "allowed_moves_snapshot"),
            contest?.allowed_moves ?? 0);

        // The reference lies in the plain store, so no token may stand in for it.
        var runRef = reply.Text("run_ref", "session_name").Or($"global-combat-run-{runId}");
        var token = reply.Text("run_token", "run_ref", "session_name", "session_token").Or(runRef);
        LudoMivelLocalCupRunState.Clear();
        RunTraces.MakeRoomFor(run);
        GlobalCombatSessionData.Save(new()
        {
            success = true,
            @event = new()
            {
                event_id = eventId,
                event_ref = reply.Text("event_ref").Or($"GLOBAL_COMBAT_{eventId}"),
                title = (contest?.title).Or(reply.Text("title")),
                prize_pool_cash = contest?.prize_pool_label ?? "",
            },
            entry = new()
            {
                entry_id = entryId,
                entry_ref = reply.Text("entry_ref", "entry_token"),
                entry_wyvorn_coins = (contest?.entry_label).Or(reply.Text("entry_wyvorn_coins")),
                best_score_snapshot = Math.Max(contest?.best_score ?? 0, reply.BestScore),
            },
            run = new()
            {
                run_id = runId, run_ref = runRef, run_token = token, moves_allowed = moves,
                server_seed = reply.Text("server_seed"),
            },
        });
        GlobalCombatLaunchHandoff.Save(eventId, entryId, runId, runRef, moves, sceneName);
        return true;
    }

    static SoloRun Identify(LocalCupEventDto? contest, LocalCupActionResultDto? result, RunReply reply,
        string? entryId) => new(Mode,
        First(Id(contest?.event_id), reply.Positive("event_id", "global_combat_event_id", "combat_event_id"),
            reply.Nested(Mode, "event", "global_combat_event", "contest")),
        First(Id(entryId),
            reply.Positive("entry_id", "global_combat_entry_id", "combat_entry_id", "user_entry_id", "paid_entry_id",
                "unused_entry_id"),
            reply.Nested(Mode, "entry", "global_combat_entry", "combat_entry", "unused_entry", "player_entry")),
        First(Id(result?.run_id),
            reply.Positive("run_id", "global_combat_run_id", "combat_run_id", "session_id", "runId"),
            reply.Nested(Mode, "run", "global_combat_run", "combat_run", "session")));
}
