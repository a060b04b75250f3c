namespace LudoMivel.Operator;

/// <summary>The calendar's day, week and month, in UTC. A week begins on Monday.</summary>
public sealed record LimitSpan(string Word, Func<DateTime, DateTime> StartOn)
{
    public static readonly LimitSpan Day = new("daily", today => today);
    public static readonly LimitSpan Week = new("weekly", today => today.AddDays(-(((int)today.DayOfWeek + 6) % 7)));
    public static readonly LimitSpan Month = new("monthly", today => today.AddDays(1 - today.Day));

    public DateTimeOffset Start(DateTimeOffset now) => new(StartOn(now.UtcDateTime.Date), TimeSpan.Zero);
}
