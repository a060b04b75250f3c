using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>The sheet from a tap in Classic until the board takes over, against the operator.</summary>
public sealed class MatchFlowRoadTests
{
    static MatchflowReferenceView? Page => Find.First<MatchflowReferenceView>();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_search_counts_its_seconds_down_one_by_one(bool isElite)
    {
        using var road = new Road("Awa") { Step = 0.2 };
        var awa = road["Awa"];
        if (isElite) awa.ChooseElite();
        else awa.Choose();
        awa.Tap(isElite ? EliteHand.Action : ClassicHand.Action);
        List<string> seen = [];
        road.PassUntil(() =>
        {
            var timer = awa.Ask(() => Page?.Timer.Text ?? "");
            if (timer.EndsWith("remaining") && timer != seen.LastOrDefault()) seen.Add(timer);
            return timer == "1s remaining";
        }, 25, "the last second");
        Assert.Equal(Enumerable.Range(1, 19).Reverse().Select(left => $"{left}s remaining"), seen.TakeLast(19));
    }

    [Theory]
    [InlineData("duel", "D 25|D 45", MatchClocks.DuelMinutes, 2)]
    [InlineData("arena", "D 25|D 90", MatchClocks.ArenaMinutes, 4)]
    public void It_stays_up_through_every_stage_and_is_gone_when_play_begins(string mode, string money, int minutes,
        int seats)
    {
        var facts = $"{money}|{minutes} mins";
        using var road = new Road(new OperatorOptions(), "Awa") { Step = 0.15 };
        var awa = road["Awa"];
        awa.Choose(mode, 25);
        awa.TapFindMatch();
        road.PassUntil(() => awa.Sees("MatchFlowHelpButton"), 5, "the sheet");

        List<(string Status, string Facts, int Flags)> seen = [];
        road.PassUntil(() => awa.Ask(() =>
        {
            if (Page is not { Prototype: var layout } page) return true;
            seen.Add((page.Status.Text, $"{page.EntryDetails.Text}|{layout.Prize.Text}|{layout.DurationText.Text}",
                page.Seats.Count(seat => seat.Flag.IsActiveAndEnabled)));
            return false;
        }), 40, "the sheet to go");

        Assert.True(awa.IsInRunningMatch);
        Assert.StartsWith("Searching", seen[0].Status);
        Assert.Equal(("Starting Match", facts, seats), seen[^1]);
        Assert.All(seen, look => Assert.Equal(facts, look.Facts));
        Assert.Empty(awa.Errors);
    }
}
