namespace LudoMivel.Game;

/// <summary>Lets the badges of the mode cards pulse; they are known by their names.</summary>
public static class LudoMivelAAAHomeModeBadgePillUtility
{
    public static bool IsModeBadgePillName(string? name) => name?.EndsInAny("LivePill", "TodayPill", "HotPill") == true;

    public static bool IsLiveBadgePill(string? name) => name?.EndsInAny("LivePill") == true;

    /// <returns>How many effects were wired, as the two below.</returns>
    public static int WireAllModeBadgePills(Node? root) =>
        root == null ? 0 : root.SelfAndBelow().ToArray().Sum(WireModeBadgePill);

    public static int WireModeBadgePill(Node? pill)
    {
        if (pill == null || !IsModeBadgePillName(pill.Name)) return 0;
        var isLive = IsLiveBadgePill(pill.Name);
        var dots = isLive ? WireLivePulseDot(pill) : 0;
        if (pill.Get<Outline>() is not { } outline) return dots;
        var pulse = pill.GetOrAdd<LudoMivelAAAHomeOutlinePulse>();
        (pulse.Outline, pulse.Live) = (outline, isLive);
        return dots + 1;
    }

    public static int WireLivePulseDot(Node pill) =>
        LudoMivelAAAHomePulseRingFx.TryAdd(pill.MaybeChild("BadgePulseDot") ?? pill.MaybeChild("Pulse")) ? 1 : 0;
}
