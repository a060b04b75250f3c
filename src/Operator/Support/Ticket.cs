namespace LudoMivel.Operator;

/// <summary>A player's request to the team.</summary>
/// <param name="Picture">The id of its upload; empty without one.</param>
public sealed record Ticket(int Id, int PlayerId, string Category, string Subject, string Status, int MatchId,
    string Picture, DateTimeOffset CreatedAt, DateTimeOffset UpdatedAt)
{
    public const string WithTeam = "pending_admin", WithPlayer = "pending_player", Resolved = "resolved";

    public string Reference => $"LM-{1000 + Id}";
}
