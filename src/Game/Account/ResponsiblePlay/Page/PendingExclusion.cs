namespace LudoMivel.Game;

/// <summary>A break that a player can choose, with the end of its button's name.</summary>
public sealed record PendingExclusion(string Button, string Caption, string Title, int DurationHours, int DurationDays)
{
    public static readonly PendingExclusion[] All =
    [
        new("CoolOff24Button", "24 hours", "Confirm 24-hour cool-off", 24, 0),
        new("CoolOff7dButton", "7 days", "Confirm 7-day cool-off", 168, 0),
        new("SelfExclude30Button", "30 days", "Confirm 30-day self-exclusion", 0, 30),
        new("SelfExclude90Button", "90 days", "Confirm 90-day self-exclusion", 0, 90),
        new("SelfExclude180Button", "180 days", "Confirm 180-day self-exclusion", 0, 180),
        new("SelfExclude365Button", "1 year", "Confirm 1-year self-exclusion", 0, 365),
    ];

    public bool IsCoolOff => DurationHours > 0;
}
