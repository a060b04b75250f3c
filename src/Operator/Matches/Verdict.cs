namespace LudoMivel.Operator;

/// <summary>Who gets what: the operator's own table, whatever the players' programs say.</summary>
public sealed class Verdict
{
    public const string TooFewMoved = "Entry refunded because too few players made a move";
    public const string NotFinished = "Entry refunded because the match could not be finished";

    /// <summary>Why there is no result and everybody gets the fee back; empty when there is one.</summary>
    public string RefundReason { get; } = "";

    public IReadOnlyList<Place> Places { get; }

    /// <param name="isDecided">A board on which several could still play on has no winner.</param>
    public Verdict(Template template, IReadOnlyList<Standing> standings, bool isDecided)
    {
        var ranking = standings.OrderBy(s => s.IsOut).ThenByDescending(s => s.Score).ThenBy(s => s.Reached)
            .ThenBy(s => s.SeatNo).ToArray();
        var remaining = ranking.Count(s => !s.IsOut);
        var winners = isDecided || remaining == 1 ? Math.Min(template.Winners, remaining) : 0;
        if (!template.IsFree)
            RefundReason = ranking.Count(s => !s.HasPlayed) >= (template.IsArena ? 3 : 1) ? TooFewMoved
                : winners == 0 ? NotFinished : "";
        if (RefundReason != "") winners = 0;

        // A share that nobody is left to take goes to the first.
        var first = winners > 1 ? template.FirstPrize : template.Pool;
        decimal[] prizes = [first, template.Pool - first];
        Places = [.. ranking.Select((s, i) =>
            new Place(s.SeatNo, s.Score, i + 1, i < winners, i < winners ? prizes[i] : 0))];
    }
}
