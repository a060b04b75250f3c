namespace LudoMivel.Game;

/// <summary>The board of a solo run after one of its moves, as the backend keeps it.</summary>
public sealed class LudoMivelSoloContestCheckpointSnapshot
{
    /// <summary>"local_cup" or "global_combat".</summary>
    public string contest_mode = "";

    public int event_id, entry_id, run_id, move_number, state_version, score_so_far;
    public int[] token_steps = new int[4], token_scores = new int[4];

    /// <summary>Seat 1's four tokens, then seat 2's, and so on.</summary>
    public int[] all_token_steps = new int[16], all_token_scores = new int[16];

    public int turns_taken, moves_made, chargeable_turns_used, bonus_turn_credits, skips_used, allowed_moves,
        current_turn_seat, dice_value, consecutive_sixes;
    public long captured_utc_ticks;

    public LudoMivelSoloContestCheckpointSnapshot Clone() =>
        Json.Read<LudoMivelSoloContestCheckpointSnapshot>(Json.Write(this))!;

    internal SoloRun Run() => new(contest_mode.Word(), event_id, entry_id, run_id);

    internal static LudoMivelSoloContestCheckpointSnapshot Capture(LudoMatchState match, SoloRun run, int stateVersion)
    {
        const int seat = LudoMatchState.BOTTOM_SEAT;
        int[] All(Func<int, int, int> of) => [.. Enumerable.Range(0, 16).Select(at => of(at / 4 + 1, at % 4))];
        var (steps, scores) = (All(match.GetSeatTokenStep), All(match.GetSeatTokenScoreForCheckpoint));
        return new()
        {
            contest_mode = run.Mode, event_id = run.EventId, entry_id = run.EntryId, run_id = run.RunId,
            move_number = match.GetMovesMade(seat), moves_made = match.GetMovesMade(seat),
            state_version = Math.Max(0, stateVersion), score_so_far = match.GetSeatTotalScore(seat),
            token_steps = steps[..4], token_scores = scores[..4], all_token_steps = steps, all_token_scores = scores,
            turns_taken = match.GetTurnsTaken(seat), skips_used = match.GetSkipCount(seat),
            chargeable_turns_used = match.GetSoloContestChargeableTurnsUsed(),
            bonus_turn_credits = match.GetGlobalCombatBonusTurnCredits(),
            allowed_moves = SoloContest.Of(run.Mode).MovesAllowed,
            current_turn_seat = match.CurrentTurnSeat, dice_value = match.DiceValue,
            consecutive_sixes = match.GetSeatConsecutiveSixCountForCheckpoint(seat),
            captured_utc_ticks = App.Clock.UtcNow.Ticks,
        };
    }
}
