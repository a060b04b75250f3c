namespace LudoMivel.Operator;

/// <summary>
/// Preparing until every player is ready, live while it is played, ended until its result is certain.
/// </summary>
public enum MatchState { Preparing, Live, Ended, Settled, Cancelled }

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
