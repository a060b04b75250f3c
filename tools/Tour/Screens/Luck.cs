namespace LudoMivel.Tour;

/// <summary>The dice of the tour, whoever holds the board: the same on every run, and loaded for a sure end.</summary>
sealed class Luck() : Random(Seed)
{
    const int Seed = 7;

    public (int Own, int Others)? Loaded { get; set; }

    public int Throw(LudoMatchState match) => Loaded is not { } dice ? Next(1, 7)
        : match.CurrentTurnSeat == GameplaySessionData.LocalSeatNo ? dice.Own : dice.Others;
}
