using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>Counts the seconds that a queue's status names down on the sheet's timer, between its polls too.</summary>
sealed partial class SheetCountdown : Component
{
    /// <summary>Statuses name whole seconds and come late; the count does not jump for that.</summary>
    const double Drift = 2;

    Node? timer;
    double? end;
    int shown;

    /// <summary>A status without seconds leaves the timer to the stage's own words.</summary>
    public void Follow(string status)
    {
        double? told = int.TryParse(SecondsLeft().Match(status).Groups[1].Value, out var seconds)
            ? App.Clock.RealTime + seconds
            : null;
        if (!(end - told is > -Drift and < Drift)) end = told;
        (timer, shown) = (Node.MaybeBelow("MatchFlowTimerPillText"), -1);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (end is null) return;
        var left = (int)Math.Ceiling(Math.Max(0, end.Value - App.Clock.RealTime));
        if (left != shown) timer.Put($"{shown = left}s remaining");
    }

    [GeneratedRegex(@"(\d+)s remaining\.$")]
    private static partial Regex SecondsLeft();
}
