using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>Lets a house player look at the board for a moment before each roll and move, as a person does.</summary>
sealed class HousePace(Random random)
{
    const double Quickest = 0.9, Slowest = 2.2;

    (SeatActKind, int Turn) pondered;
    double dueAt;

    public bool IsDue(SeatActKind act, int turn, double now)
    {
        if (pondered == (act, turn) && now < dueAt) return false;
        var isDue = pondered == (act, turn) && act != SeatActKind.Wait;
        (pondered, dueAt) = ((act, turn), now + Quickest + random.NextDouble() * (Slowest - Quickest));
        return isDue;
    }
}
