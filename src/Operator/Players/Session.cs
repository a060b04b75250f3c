namespace LudoMivel.Operator;

/// <summary>One sign-in of a player on one device.</summary>
public sealed record Session(
    int Id, int PlayerId, string Device, DateTimeOffset CreatedAt, DateTimeOffset ExpiresAt, DateTimeOffset? EndedAt);
