namespace LudoMivel.Game;

/// <summary>
/// No player acts faster for long, whatever the holder of the match claims; a late line may bring some turns at once.
/// </summary>
sealed class TurnPace
{
    const double PerSecond = 4, AtOnce = 20;

    double left = AtOnce, countedAt = App.Clock.RealTime;

    /// <summary>Whether one more may be told now.</summary>
    public bool IsFair()
    {
        var now = App.Clock.RealTime;
        left = Math.Min(AtOnce, left + (now - countedAt) * PerSecond);
        countedAt = now;
        if (left < 1) return false;
        left--;
        return true;
    }
}
