/*
 * Plays at random but remembers the turn and die it fell asleep on, so that it stays asleep until
 * one of them changes.
 */
namespace LudoMivel.Game.Tests;

/// <summary>Moves whatever can be moved, and sleeps through some of its turns, before or after the roll.</summary>
sealed class RandomPlayer(Random random, double sleeps = 0) : ISeatPlayer
{
    readonly List<int> movable = [];
    (int Turn, int Die) slept;

    public SeatAct Decide(LudoMatchState match, int seat)
    {
        // Before the roll the die is 0, so (7, 0) and (7, 5) are separate occasions to sleep.
        var now = (match.GetTurnsTaken(seat) + 1, match.DiceValue);
        if (now == slept) return default;
        movable.Clear();
        for (var token = 0; token < 4; token++)
            if (match.CanSeatTokenMove(seat, token)) movable.Add(token);
        // Leaves before the draw, so waiting for others uses up no random numbers.
        if (movable.Count == 0 && !match.CanSeatRoll(seat)) return default;
        if (sleeps > 0 && random.NextDouble() < sleeps)
        {
            slept = now;
            return default;
        }
        return movable.Count == 0 ? new(SeatActKind.Roll) : new(SeatActKind.Move, movable[random.Next(movable.Count)]);
    }
}
