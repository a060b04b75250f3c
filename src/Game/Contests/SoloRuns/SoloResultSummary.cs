namespace LudoMivel.Game;

/// <summary>The player's standing in a solo contest, as the backend sums it up.</summary>
public abstract record SoloResultSummary
{
    public int best_rank { get; init; }
    public int rank_position { get; init; }
    public int rank { get; init; }
    public int final_rank { get; init; }
}
