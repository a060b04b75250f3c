namespace LudoMivel.Operator;

/// <summary>A match as the operator keeps it.</summary>
public sealed record Match(
    int Id, string Ref, string Code, int TemplateId, string Currency, MatchState State,
    DateTimeOffset CreatedAt, DateTimeOffset? StartedAt, DateTimeOffset? EndedAt, string Reason)
{
    public const string RoomPrefix = "match_";

    public Template Template => Template.WithId(TemplateId);

    /// <summary>The networked room it is played in.</summary>
    public string Room => RoomPrefix + Id;

    public bool IsOver => State is MatchState.Settled or MatchState.Cancelled;
}
