namespace LudoMivel.Operator.Tests;

public class TurnEventsTests
{
    [Fact]
    public async Task A_turn_that_was_played_again_counts_once_and_its_score_is_the_boards_to_tell()
    {
        await using var town = new Town();
        var people = await town.SignIn(2);
        var id = await MatchTests.Start(town, people, "duel", 100);
        foreach (var die in (int[])[5, 2, 2])
            await people[0].Post("match/report-turn-event.php", new
            {
                match_id = id,
                seat_no = 1,
                turn_no = 1,
                action_type = "move",
                dice_value = die,
                from_step = 1,
                to_step = 1 + die,
                score_delta = die,
                score_after = die,
                client_event_id = "match-1-1-2-move",
            });
        var seat = (await people[0].Session(id))["data"]!["players"]![0]!;
        Assert.Equal((0, 1), ((int)seat["score"]!, (int)seat["moves_made"]!));
    }
}
