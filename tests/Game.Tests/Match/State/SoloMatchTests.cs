using LudoMivel.Rooms;
using RunBoard = LudoMivel.Operator.RunBoard;

namespace LudoMivel.Game.Tests.MatchArea;

public class SoloMatchTests
{
    readonly RoomTrial trial = new();
    readonly StagedContest contest = new();

    [Fact]
    public void A_run_pays_for_its_turns_and_ends_when_nothing_is_left()
    {
        var byTokens = 0;
        for (var seed = 0; seed < 300; seed++)
        {
            contest.TurnLimit = 10 + seed % 200;
            var random = new Random(seed);
            var match = Play(new() { Facts = new SoloFacts(contest), Die = () => random.Next(1, 7) });
            var paper = new PaperRun(match, contest.TurnLimit);
            var player = new RandomPlayer(random, sleeps: seed % 5 == 0 ? 0.01 : 0);
            for (var ticks = 0; match.MatchEnded == 0; ticks++)
            {
                Assert.True(ticks < 40_000);
                player.Decide(match, 1).Ask(match, 1);
                paper.Check();
                trial.Run(0.02);
            }
            Assert.True(paper.Over);
            if (paper.IsHome) byTokens++;
        }
        Assert.InRange(byTokens, 10, 290);
    }

    [Fact]
    public void A_cup_run_keeps_its_rules_and_shows_the_same_board_again()
    {
        (contest.HasGlobalCombatRun, contest.HasLocalCupRun) = (false, true);
        var first = Play(new() { Facts = new SoloFacts(contest) });
        var again = Play(new() { Facts = new SoloFacts(contest) });
        Assert.Equal(Board(first), Board(again));
        Assert.Equal("", first.GetSeatDisplayName(2));
        first.RPC_RequestRollForSeat(1);
        new CarefulPlayer().Decide(first, 1).Ask(first, 1);
        Assert.Equal((1, 13), (contest.RecordedMoves, contest.CheckpointVersion));

        contest.HasLocalCupRun = false;
        Assert.True(first.IsLocalCupRuleSetActive);
        Assert.False(new LudoMatchState { Facts = new SoloFacts(contest) }.IsLocalCupRuleSetActive);
    }

    /// <summary>Also over thrown-away sixes, turns that were slept through, and dice that fit no token.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_operator_comes_to_the_same_dice_and_captures_in_every_run(bool isCup)
    {
        (contest.HasGlobalCombatRun, contest.HasLocalCupRun) = (!isCup, isCup);
        var (captures, refused) = (0, 0);
        for (var seed = 0; seed < 100; seed++)
        {
            (contest.Secret, contest.Moves) = ($"{seed}", 0);
            var match = Play(new() { Facts = new SoloFacts(contest) });
            var board = new RunBoard { Rivals = RunRivals.StepsTo(isCup ? contest.LocalCupRunId : null, $"{seed} 0") };
            match.Rolled += roll => Follow(TurnEventPayload.Of(roll));
            match.Moved += move => Follow(TurnEventPayload.Of(move));
            match.Skipped += skip => Follow(TurnEventPayload.Of(skip));
            var player = new RandomPlayer(new(seed), sleeps: seed % 2 * 0.05);
            while (match.MatchEnded == 0)
            {
                player.Decide(match, 1).Ask(match, 1);
                trial.Run(0.02);
            }
            Assert.True(board.IsOver(contest.TurnLimit));
            captures += board.Captures;

            void Follow(TurnEventPayload turn)
            {
                var (moves, claim) = (board.Moves, Json.Read<RunBoard>(Json.Write(board))!);
                Apply(board, turn.move_json.killed);
                contest.Moves = board.Moves;
                if (turn.action_type != "move" || turn.move_json.killed) return;
                Assert.Throws<Operator.Refusal>(() => Apply(claim, killed: true));
                refused++;

                void Apply(RunBoard board, bool killed) => board.Apply(new(turn.seat_no, turn.turn_no, turn.action_no,
                    turn.action_type, turn.dice_value, turn.token_index, turn.from_step, turn.to_step, turn.score_before,
                    turn.score_delta, turn.score_after + (killed && !turn.move_json.killed ? 12 : 0), "",
                    turn.state_version_before, turn.state_version_after, new(killed, turn.move_json.finished, 0)),
                    at => RunChance.Of($"{contest.Secret} {moves}", at).Next(1, 7));
            }
        }
        Assert.True(captures > 100 && refused > 1000, $"{captures} captures, {refused} false ones");
    }

    [Fact]
    public void The_next_die_and_the_turns_clock_wait_until_the_last_move_is_confirmed()
    {
        var match = Play(new() { Facts = new SoloFacts(contest), Die = () => 2 });
        match.RPC_RequestRollForSeat(1);
        contest.IsLineSilent = true;
        match.RPC_RequestMoveToken(1, 0);
        trial.Run(30);
        match.RPC_RequestRollForSeat(1);
        trial.Run(30);
        Assert.Equal((0, 1, 7), (match.DiceValue, match.GetTurnsTaken(1), match.GetTurnTimeLeftSeconds()));

        contest.IsLineSilent = false;
        trial.Run(0.1);
        Assert.Equal(2, match.DiceValue);
    }

    [Fact]
    public void A_run_that_is_not_complete_waits_and_is_reported_once()
    {
        contest.Gap = "global_combat_identity_missing";
        var match = Play(new() { Facts = new SoloFacts(contest) }, starts: false);
        trial.Run(7.5);
        Assert.Equal((0, 0), (match.MatchStarted, contest.Failures));
        trial.Run(20);
        Assert.Equal((0, 1), (match.MatchStarted, contest.Failures));
        contest.Gap = "";
        trial.Run(0.1);
        Assert.Equal((1, 7), (match.MatchStarted, match.GetTurnTimeLeftSeconds()));

        contest.Block = "solo-contest backend authority is unavailable";
        match.RPC_RequestRollForSeat(1);
        Assert.Equal(0, match.DiceValue + match.GetTurnsTaken(1));
        contest.IsFrozen = true;
        trial.Run(10);
        Assert.Equal(0, match.GetSkipCount(1));
        contest.IsFrozen = false;
        trial.Run(0.1);
        Assert.Equal(1, match.GetSkipCount(1));
    }

    [Theory]
    [InlineData(100, true)]
    [InlineData(101, false)]
    public void Only_a_board_whose_scores_add_up_is_restored(int score, bool restored)
    {
        var match = Play(new() { Facts = new SoloFacts(contest) });
        var before = Board(match);
        var saved = new LudoMivelSoloContestCheckpointSnapshot
        {
            event_id = 1, entry_id = 2, run_id = 3, move_number = 20, score_so_far = score, chargeable_turns_used = 18,
            bonus_turn_credits = 1, turns_taken = 25, token_steps = [57, 1, 1, 1], token_scores = [100, 0, 0, 0],
            all_token_steps = [],
        };
        Assert.Equal(restored, match.ApplySoloContestCheckpoint(saved));
        Assert.Equal(restored ? (100, 25, 18) : (0, 0, 0),
            (match.GetSeatTotalScore(1), match.GetTurnsTaken(1), match.GetSoloContestChargeableTurnsUsed()));
        Assert.Equal(before[4..], Board(match)[4..]);
        saved.entry_id = 0;
        Assert.False(match.ApplySoloContestCheckpoint(saved));
    }

    [Fact]
    public void A_restored_run_plays_its_banked_turns_for_free()
    {
        var match = Play(new() { Facts = new SoloFacts(contest), Die = () => 1 });
        Assert.True(match.ApplySoloContestCheckpoint(new()
        {
            event_id = 1, entry_id = 2, run_id = 3, move_number = 20, chargeable_turns_used = 18,
            bonus_turn_credits = 2, token_steps = [52, 52, 52, 52], token_scores = [0, 0, 0, 0],
        }));
        foreach (var charged in (int[])[18, 18, 19])
        {
            match.RPC_RequestRollForSeat(1);
            match.RPC_RequestMoveToken(1, 0);
            trial.Run(0.02);
            Assert.Equal(charged, match.GetSoloContestChargeableTurnsUsed());
        }
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 2)]
    [InlineData(5, 2)]
    public void A_time_out_is_the_second_action_after_any_roll(int die, int action)
    {
        var match = Play(new() { Facts = new SoloFacts(contest), Die = () => die });
        List<SkipEvent> skips = [];
        match.Skipped += skips.Add;
        if (die > 0) match.RPC_RequestRollForSeat(1);
        trial.Run(8);
        Assert.Equal([new(1, 1, action, die, 1, 0, 10 + action - 1, 10 + action)], skips);
    }

    LudoMatchState Play(LudoMatchState match, bool starts = true)
    {
        trial.PlayAlone(match.Shared);
        match.RPC_RegisterSeatPresence(1, 1, "Awa", "101");
        match.RPC_ReportSeatReady(1, 1, "101");
        trial.Run(0.02);
        Assert.Equal(starts ? 1 : 0, match.MatchStarted);
        return match;
    }

    static int[] Board(LudoMatchState match) =>
        [.. Enumerable.Range(0, 16).Select(at => match.GetSeatTokenStep(at / 4 + 1, at % 4))];

    sealed class SoloFacts(ISoloContest contest) : IMatchFacts
    {
        public string MatchId => "";
        public string MatchRef => "";
        public string Room => "";
        public string Mode => "";
        public int MaxPlayers => 1;
        public int CountdownSeconds => 0;
        public int TurnTimeSeconds => 0;
        public int MatchTimeSeconds => 0;
        public IReadOnlyList<MatchmakingPlayerData> Players => [];
        public bool IsBackendAuthoritative => false;
        public bool IsLive => false;
        public bool IsResumed => false;
        public ISoloContest? Solo => contest;
    }

    sealed class StagedContest : ISoloContest
    {
        public bool HasGlobalCombatRun { get; set; } = true;
        public bool HasLocalCupRun { get; set; }
        public int TurnLimit { get; set; } = 30;
        public int LocalCupRunId => 9;
        public bool IsFrozen { get; set; }
        public bool IsLineSilent { get; set; }
        public string Gap { get; set; } = "";
        public string Block { get; set; } = "";
        public int Failures { get; private set; }
        public int RecordedMoves { get; private set; }
        public int CheckpointVersion { get; private set; }

        public string Secret { get; set; } = "";
        public int Moves { get; set; }

        public Random ChanceOf(int at) => RunChance.Of($"{Secret} {Moves}", at);
        public bool IsConfirmed(int move) => !IsLineSilent;
        public string GetStartupGap(bool localCup) => Gap;
        public string GetInputBlock() => Block;
        public void ReportStartupFailure(string gap) => Failures++;
        public void RecordLocalCupMoves(int made) => RecordedMoves = made;
        public void SaveCheckpoint(LudoMatchState match, int seat, int stateVersion) =>
            CheckpointVersion = stateVersion;
    }
}
