using System.Globalization;

namespace LudoMivel.Game;

/// <summary>How the contests' screens word an event's figures and times.</summary>
public static class CupTexts
{
    public const string Missing = "—";

    static readonly string[] StockTitles =
        ["local cup", "no active local cup", "no active local cup event", "local cup event"];

    public static string Clean(string? text) => text.Or(Missing);

    public static string Count(int count) => count.ToString("N0", CultureInfo.InvariantCulture);

    public static string Score(LocalCupEventDto? contest) =>
        contest is { best_score: > 0 } ? $"{contest.best_score}" : Missing;

    public static bool IsEnded(LocalCupEventDto? contest) => contest is not null
        && (contest.status.Word().HoldsAny("ended", "complete") || contest.primary_action.Word().Contains("result"));

    /// <summary>The backend's title, unless it is a stock one; then the name of the player's country cup.</summary>
    public static string LocalCupTitle(string? title) => !title.IsBlank() && !StockTitles.Contains(title.Word())
        ? title!.Trim()
        : LudoMivelSession.CountryCode.Word() switch { "gm" => "Ridero Var", "ng" => "Duruz Evi", _ => "Local Cup" };

    public static string RankLabel(LocalCupEventDto contest) =>
        contest.local_rank_label.Or(contest.leaderboard_rank_label.Or(contest.rank_label.Or("")));

    /// <summary>As "#12"; null for a player without a rank.</summary>
    public static string? Rank(LocalCupEventDto contest)
    {
        if (RankLabel(contest) is not "" and var label) return label.StartsWith('#') ? label : "#" + label;
        var place = Array.Find([contest.local_rank, contest.leaderboard_rank, contest.rank], rank => rank > 0);
        return place > 0 ? $"#{place}" : null;
    }

    public static bool HasTakenPart(LocalCupEventDto contest) =>
        contest.user_joined || contest.has_player_state || contest.best_score > 0;

    public static (int Joined, int Places) Capacity(LocalCupEventDto? contest)
    {
        var joined = Math.Max(contest?.joined_count ?? 0, 0);
        return (joined, joined + Math.Max(contest?.remaining_count ?? 0, 0));
    }

    /// <summary>A time without a zone is UTC.</summary>
    public static DateTime? Parse(string? time) =>
        DateTimeOffset.TryParse(time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var read)
            ? read.UtcDateTime
            : null;

    /// <summary>In the device's zone; what is no time is shown as it came.</summary>
    public static string Stamp(string? time, string pattern, string blank)
    {
        if (Parse(time) is not { } utc) return time.Or(blank);
        var local = App.Clock.Local(utc);
        if (!SettingsWords.IsFrench) return local.ToString(pattern, CultureInfo.InvariantCulture);
        return FrenchDates.Write(local, pattern.Replace("MMM d", "d MMM").Replace("h:mm tt", "HH:mm"));
    }
}
