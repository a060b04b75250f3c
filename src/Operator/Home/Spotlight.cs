namespace LudoMivel.Operator;

/// <summary>A contest's current event, as home is told of it.</summary>
/// <param name="State">"live", "upcoming", "ended", "settled", "disabled" or "none".</param>
public sealed record Spotlight(string State, int EventId = 0, string Title = "", string PrizeLabel = "")
{
    public static readonly Spotlight None = new("none");

    public Champion? Winner { get; init; }

    /// <summary>The title of the event that follows, if one is planned.</summary>
    public string? Next { get; init; }

    public sealed record Champion(Player Player, int Score, string RewardLabel);
}
