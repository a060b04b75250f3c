namespace LudoMivel.Operator;

/// <summary>One round of a contest. Its stage follows from the clock, until it is settled.</summary>
public sealed record ContestEvent(
    int Id, string Contest, string Market, int No, DateTimeOffset StartsAt, DateTimeOffset EndsAt,
    DateTimeOffset? SettledAt)
{
    public Contest Terms => Operator.Contest.Named(Contest);

    public string Title => Terms.Title;

    public EventStage StageAt(DateTimeOffset now) =>
        SettledAt != null ? EventStage.Settled
        : now >= EndsAt ? EventStage.Ended
        : now >= StartsAt ? EventStage.Live
        : EventStage.Upcoming;
}
