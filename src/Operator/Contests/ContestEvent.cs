namespace LudoMivel.Operator;

/// <summary>One round of a contest. Its stage follows from the clock, until it is settled.</summary>
/// <param name="Market">The country of a local one; empty for the whole world.</param>
public sealed record ContestEvent(
    int Id, string Contest, string Market, int No, DateTimeOffset StartsAt, DateTimeOffset EndsAt,
    DateTimeOffset? SettledAt, bool IsCalledOff)
{
    public Contest Terms => Operator.Contest.Named(Contest);

    public string Title => Terms.TitleIn(Market).English;

    /// <summary>Open for early entries from then on.</summary>
    public DateTimeOffset AnnouncedAt => StartsAt - Terms.Times.Early;

    public EventStage StageAt(DateTimeOffset now) =>
        SettledAt != null ? EventStage.Settled
        : now >= EndsAt ? EventStage.Ended
        : now >= StartsAt ? EventStage.Live
        : EventStage.Upcoming;
}
