namespace LudoMivel.Game;

/// <summary>One row of a contest's leaderboard, in the texts that it shows; what is unknown is empty.</summary>
/// <param name="Rank">Without "#".</param>
public sealed record LeaderboardRowView(
    string Rank, string PlayerName, string Score, string UserId, string AvatarId, string AvatarUrl, string Initials)
{
    public string Subtitle { get; init; } = "Best score";
    public string Country { get; init; } = "";
    public string Trailing => "#" + Rank;
    public string Icon => Rank switch { "1" => "🥇", "2" => "🥈", "3" => "🥉", _ => Trailing };
}
