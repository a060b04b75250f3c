namespace LudoMivel.Game;

/// <summary>How long MrMivel thinks before he rolls: behind he hurries, ahead he lets the clock run.</summary>
public static class MrMivelPace
{
    /// <summary>He always rolls this long before his turn would run out.</summary>
    const float Reserve = 2.5f;

    public static float Delay(Random random, int lead, float matchSeconds, bool finalTurns, float turnSeconds)
    {
        var (shortest, longest) = Bounds(lead, finalTurns ? 0 : matchSeconds);
        var delay = shortest + random.NextSingle() * (longest - shortest);
        return Math.Clamp(turnSeconds - Reserve, 0, delay);
    }

    static (float Shortest, float Longest) Bounds(int lead, float matchSeconds) => (lead, matchSeconds) switch
    {
        (_, <= 0) => (0.35f, 0.8f),
        ( < 0, _) => (0.35f, 1),
        (0, _) => (0.8f, 2),
        (_, > 90) => (2.2f, 4.5f),
        (_, > 30) => (6, 8.3f),
        _ => (7.5f, 9),
    };
}
