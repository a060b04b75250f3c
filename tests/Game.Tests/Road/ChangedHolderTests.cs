using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>
/// Ba enters first, with a changed program. Here it only claims to hold the board. Where a backend leaves the boards to
/// the players it does hold it, and may play unfairly, but do nothing to Amie's app.
/// </summary>
public sealed class ChangedHolderTests : IDisposable
{
    Road road = null!;

    RoadPlayer Amie => road["Amie"];
    RoadPlayer Ba => road["Ba"];

    public void Dispose() => road.Dispose();

    void Enter(bool keepsBoards)
    {
        var rules = new MatchRules { MatchSeconds = 120, KeepsBoards = keepsBoards };
        road = new(new OperatorOptions { Matches = rules, HousePlayers = null }, "Amie", "Ba");
        Amie.Rooms.IsSilent = true;
        road.Match();
        road.Pass(0.5);
    }

    void HoldTheBoard()
    {
        Enter(keepsBoards: false);
        Amie.Rooms.IsSilent = false;
        road.Play();
        Assert.True(Ba.Ask(() => LudoMatchState.Instance!.IsHolder));
    }

    [Fact]
    public void Who_claims_the_operators_board_changes_nothing_and_is_paid_nothing()
    {
        Enter(keepsBoards: true);
        road.Dice = match => match.CurrentTurnSeat == 1 ? 5 : 2;
        Ba.Do(ChangedHolder.ClaimAndWin);
        road.Pass(3);
        Amie.Rooms.IsSilent = false;
        road.Play();
        for (var times = 0; times < 10; times++)
        {
            Ba.Do(ChangedHolder.ClaimAndWin);
            road.Pass(1);
            Assert.False(road.IsOver);
            Assert.InRange(Amie.Ask(() => LudoMatchState.Instance!.GetSeatTotalScore(2)), 0, 40);
        }
        Assert.True(Amie.IsInRunningMatch);
        road.Finish(atMost: 150);
        Assert.Equal((1008, 990), (Amie.Cash, Ba.Cash));
        road.AssertWalletsFollowMatches();
    }

    [Fact]
    public void No_number_on_the_board_breaks_the_others_app()
    {
        HoldTheBoard();
        // Two of these would make a walk of more cells than there is memory for.
        foreach (var value in new[] { 77, int.MaxValue, int.MinValue })
            foreach (var name in Ba.Ask(() => ChangedHolder.Numbers))
            {
                var honest = Ba.Ask(() => ChangedHolder.Read(name));
                Ba.Do(() => ChangedHolder.Write(name, value));
                road.Pass(0.1);
                Ba.Do(() => ChangedHolder.Write(name, honest));
            }
        var goOn = Ba.Ask(ChangedHolder.StopTheClocks);
        road.Pass(0.5);
        Ba.Do(goOn);
        road.Pass(0.5);
        Assert.True(Amie.IsInRunningMatch);
        Assert.Empty(Amie.Errors);
    }

    [Fact]
    public void A_false_end_or_missed_turn_ends_nothing()
    {
        HoldTheBoard();
        var seat = road.SeatOf(Amie).No;
        Ba.Do(() => ChangedHolder.Tell("reportSkip", new SkipEvent(seat, 1, 1, 0, 3, 0, 10, 11)));
        Ba.Do(() => ChangedHolder.Tell("notifyMatchEnded", default(ValueTuple)));
        road.Pass(1);
        Ba.Do(() => ChangedHolder.Write("PopupSignalVersion", 1));
        road.Pass(1);
        Ba.Do(() => ChangedHolder.Write("MatchEnded", 1));
        road.Pass(0.1);
        Ba.Do(() => ChangedHolder.Write("MatchEnded", 0));
        road.Pass(3);
        Assert.True(Amie.IsInRunningMatch && !road.SeatOf(Amie).HasLeft);
        Assert.False(Amie.Ask(() => PendingMatchResultState.HasPendingResult));
        Assert.Equal(2, road.Relay.UsersIn(road.LastMatch.Room).Length);
    }

    /// <summary>Her line is slow, and the end is gone before the operator looks.</summary>
    [Fact]
    public void A_short_end_lures_nobody_away()
    {
        HoldTheBoard();
        Amie.Http.FaultOf = path => path.Contains("settle") ? HttpFault.Silence : HttpFault.None;
        Ba.Do(() => Find.First<GameplaySessionLauncher>()!.Ending.Suppress());
        Ba.Do(() => ChangedHolder.Write("MatchEnded", 1));
        road.Pass(0.6);
        Ba.Do(() => ChangedHolder.Write("MatchEnded", 0));
        road.Pass(3);
        Assert.True(Amie.IsInRunningMatch);
    }

    [Fact]
    public void Forged_turns_reach_the_operator_at_a_players_pace_at_most()
    {
        HoldTheBoard();
        const string report = "match/report-turn-event.php";
        var before = Amie.Http.Sent.Count(path => path == report);
        for (var frame = 0; frame < 100; frame++)
        {
            Ba.Do(() =>
            {
                var seat = LudoMatchState.Instance!.CurrentTurnSeat == 1 ? 2 : 1;
                for (var turn = 1; turn <= 5; turn++)
                {
                    ChangedHolder.Tell("reportRoll", new RollEvent(77, turn, 3, 0, 0));
                    ChangedHolder.Tell("reportRoll", new RollEvent(seat, 1, turn, 0, 0));
                    ChangedHolder.Tell("reportSkip", new SkipEvent(seat, 1, 1, 0, 1, 0, 0, turn));
                }
            });
            road.Pass(0.1);
        }
        Assert.InRange(Amie.Http.Sent.Count(path => path == report) - before, 1, 70);
        Assert.Empty(Amie.Errors);
    }
}
