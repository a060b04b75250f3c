namespace LudoMivel.Tour;

/// <summary>The dice of the tour, whoever holds the board: the same on every run, and loaded for a sure end.</summary>
sealed class Luck() : Random(Seed)
{
    const int Seed = 7;

    public (int Own, int Others)? Loaded { get; set; }

    public override int Next(int minValue, int maxValue)
    {
        if ((minValue, maxValue) != (1, 7) || Loaded is not { } dice) return base.Next(minValue, maxValue);
        return LudoMatchState.Instance?.CurrentTurnSeat == GameplaySessionData.LocalSeatNo ? dice.Own : dice.Others;
    }
}
