using static System.FormattableString;

namespace LudoMivel.Game;

/// <summary>How many play right now, and what was won today.</summary>
public sealed record LiveCounts(long Online, long Matches, string PaidToday)
{
    public string OnlineText => Online switch
    {
        > 999_999 => Invariant($"{Online / 1e6:0.#}M Online Now"),
        >= 10_000 => Invariant($"{Online / 1e3:0.#}K Online Now"),
        _ => Invariant($"{Online} Online Now"),
    };

    public static LiveCounts Read(string reply) => new(
        Count(reply, "online_now", "online_players", "players_online", "live_players", "current_online"),
        Count(reply, "live_matches", "active_matches", "matches_live", "running_matches", "ongoing_matches"),
        JsonScan.Quoted(reply, "paid_today_label", "paid_today_amount_label", "total_paid_today_label").Or(
            WalletFigures.Money(JsonScan.Number(reply, "paid_today", "paid_today_amount", "total_paid_today"),
                LudoMivelSession.CountryCode)));

    public LudoMivelHomeSnapshot Into(LudoMivelHomeSnapshot snapshot) => snapshot with
    {
        OnlineNow = Invariant($"{Online}"),
        LiveMatches = Invariant($"{Matches}"),
        PaidToday = PaidToday,
    };

    static long Count(string reply, params ReadOnlySpan<string> keys) =>
        (long)Math.Clamp(JsonScan.Number(reply, keys) ?? 0, 0, int.MaxValue);
}
