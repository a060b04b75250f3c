namespace LudoMivel.Game;

// A solo run goes on from the board that the backend has confirmed.
public sealed partial class LudoMatchState
{
    /// <summary>
    /// Puts up a confirmed board, seat 1 to play. False and nothing written when this peer cannot, or when the board's
    /// scores do not add up.
    /// </summary>
    public bool ApplySoloContestCheckpoint(LudoMivelSoloContestCheckpointSnapshot? saved)
    {
        if (!IsHolder || saved is not { event_id: > 0, entry_id: > 0, run_id: > 0, move_number: > 0 }
            || saved is not { token_steps.Length: >= 4, token_scores.Length: >= 4 }) return false;
        var whole = saved is { all_token_steps.Length: >= 16, all_token_scores.Length: >= 16 };
        var steps = whole ? saved.all_token_steps : saved.token_steps;
        var scores = whole ? saved.all_token_scores : saved.token_scores;
        var sum = 0;
        for (var token = 0; token < 4; token++) sum += Math.Max(0, scores[token]);
        if (sum != Math.Max(0, saved.score_so_far))
        {
            Log.Error($"[SoloCheckpoint] Restore score mismatch. snapshot={saved.score_so_far} restored={sum}");
            return false;
        }

        data.MatchMode.Value = MATCH_MODE_ARENA;
        data.MatchStarted.Value = 1;
        data.MatchEnded.Value = 0;
        ClearCountdown();
        data.TurnDurationSeconds.Value = GLOBAL_COMBAT_TURN_SECONDS;
        data.MatchDurationSeconds.Value = SOLO_MATCH_SECONDS;
        data.MatchTimer.Start(SOLO_MATCH_SECONDS);
        StartTurn(BOTTOM_SEAT);
        (IsMoveOnItsWay, waitingRoll) = (false, null);
        data.SeatReady[BOTTOM_SEAT] = 1;
        data.SeatDisconnected[BOTTOM_SEAT] = 0;
        data.SeatTurnsTaken[BOTTOM_SEAT] = Math.Max(0, saved.turns_taken);
        data.SeatMovesMade[BOTTOM_SEAT] = Math.Max(0, saved.moves_made);
        data.SeatSkips[BOTTOM_SEAT] = Math.Max(0, saved.skips_used);
        data.SeatConsecutiveSixes[BOTTOM_SEAT] = Math.Max(0, saved.consecutive_sixes);
        data.GlobalCombatChargeableTurnsUsed.Value = Math.Max(0, saved.chargeable_turns_used);
        data.GlobalCombatBonusTurnCredits.Value = Math.Max(0, saved.bonus_turn_credits);
        for (var at = 0; at < (whole ? 16 : 4); at++) SetToken(at / 4 + 1, at % 4, steps[at], scores[at]);
        if (IsLocalCupRuleSetActive) PersistLocalCupProgress(BOTTOM_SEAT);
        Log.Info($"[SoloCheckpoint] Restored confirmed {saved.contest_mode} checkpoint. run={saved.run_id} "
            + $"move={saved.move_number} score={saved.score_so_far}");
        return true;
    }
}
