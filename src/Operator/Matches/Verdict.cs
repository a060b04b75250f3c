namespace LudoMivel.Operator;

/// <summary>Who gets what: the operator's own table, whatever the players' programs say.</summary>
public sealed class Verdict
{
    /// <summary>Too few have played for a result; everybody gets the fee back.</summary>
    public bool IsRefund { get; }

    public IReadOnlyList<Place> Places { get; }

    public Verdict(Template template, IEnumerable<Standing> standings)
    {
        var ranking = standings.OrderBy(s => s.IsOut).ThenByDescending(s => s.Score).ThenBy(s => s.Reached)
            .ThenBy(s => s.SeatNo).ToArray();
        var winners = ranking.Take(template.Winners).Count(s => !s.IsOut);
        IsRefund = !template.IsFree
            && (winners == 0 || ranking.Count(s => !s.HasPlayed) >= (template.IsArena ? 3 : 1));

        // A share that nobody is left to take goes to the first.
        var first = winners > 1 ? decimal.Round(template.Pool * template.FirstPercent / 100, 2) : template.Pool;
        decimal[] prizes = IsRefund ? [0, 0] : [first, template.Pool - first];
        Places = [.. ranking.Select((s, i) =>
            new Place(s.SeatNo, s.Score, i + 1, !IsRefund && i < winners, i < winners ? prizes[i] : 0))];
    }
}
