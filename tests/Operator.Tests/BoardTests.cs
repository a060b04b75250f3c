/*
 * Feeds Board three moves of one token out of turn order.
 */
namespace LudoMivel.Operator.Tests;

public class BoardTests
{
    [Fact]
    public void A_move_that_arrives_late_does_not_set_its_token_back()
    {
        TurnEvent Move(int turn, int from, int die) =>
            new(1, turn, 2, "move", die, 0, from, from + die, from - 1, die, from - 1 + die, $"{turn}", 0, 0, null);

        // Turn 3 ends on 13, so 12 points; ending on turn 2 would give 7.
        Assert.Equal(12, new Board([Move(1, 1, 3), Move(3, 8, 5), Move(2, 4, 4)]).Score(1));
    }
}
