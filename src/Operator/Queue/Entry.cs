namespace LudoMivel.Operator;

/// <summary>One paid place in a queue, later in a match.</summary>
public sealed record Entry(
    int Id, int PlayerId, int TemplateId, string Currency, EntryState State,
    DateTimeOffset JoinedAt, DateTimeOffset PolledAt, int? MatchId, string SearchKey)
{
    public Template Template => Template.WithId(TemplateId);
}
