namespace LudoMivel.Game;

/// <summary>The current event of one contest.</summary>
public sealed record ContestSpotlight
{
    /// <summary>"live", "upcoming", "ended", "settled", "disabled", "unavailable" or "none".</summary>
    public string? state;

    public int event_id;
    public string? event_title, prize_pool_label;
    public ContestWinner? winner;
    public ContestNextEvent? next_event;
}
