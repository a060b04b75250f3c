using System.Globalization;
using System.Text.Json;

namespace LudoMivel.Game;

/// <summary>
/// One row of a contest's leaderboard. Each fact goes by many names, in snake or camel case, on the row or on an
/// object inside it; the first that says something counts.
/// </summary>
public sealed class SoloLeaderboardItem(JsonElement row, int position)
{
    static readonly string[]
        Inner = ["profile", "user", "player"],
        Names =
        [
            "display_name", "player_name", "player_display_name", "user_display_name", "profile_display_name",
            "leaderboard_name", "leaderboard_display_name", "public_name", "screen_name", "google_display_name",
            "google_name", "username", "user_name", "nickname", "full_name", "real_name", "profile_name",
        ],
        InnerNames = ["display_name", "player_name", "user_display_name", "full_name"],
        Countries =
        [
            "country_name", "country", "country_code", "user_country_name", "user_country_code", "player_country_name",
            "player_country_code", "profile_country_name", "profile_country_code",
        ],
        Addresses =
        [
            "avatar_url", "avatar_value", "avatar_path", "profile_photo_url", "profile_photo_path", "profile_photo",
            "profile_image", "profile_avatar", "user_avatar_url", "player_avatar_url", "photo_url", "photo_path",
            "image_url", "picture_url", "picture", "image", "photo",
        ],
        Ids = ["avatar_id", "avatar_key", "avatar_value", "avatar_path", "avatar"],
        Ranks = ["rank", "leaderboard_position", "rank_position", "final_rank", "best_rank"],
        Scores =
            ["score", "best_score", "best_score_snapshot", "final_score", "current_score", "total_score", "points"];

    public int Rank => Positive(Ranks) is > 0 and <= int.MaxValue and var rank ? (int)rank : position + 1;
    public long Score => Positive(Scores);
    public string ScoreText => Text(row, "score_label").Or(RunFigures.Grouped(Score));
    public bool IsOwn => LudoMivelLeaderboardNameHelper.IsCurrentUser(Text(row, "user_id"));

    public string PlayerName => LudoMivelLeaderboardNameHelper.Resolve(Text(row, "user_id"), $"{Rank}",
    [
        .. Texts(row, Names), FullName(row),
        .. Inside.SelectMany(inner => Texts(inner, InnerNames).Append(FullName(inner)).Append(Text(inner, "name"))),
        Text(row, "name"),
    ]);

    public string Country => LudoMivelCountryDisplayHelper.FirstCountry(Anywhere(Countries));
    public string AvatarUrl => Anywhere(Addresses).FirstOrDefault("") is var text && IsAddress(text) ? text : "";
    public string AvatarId => Anywhere(Ids).FirstOrDefault("") is var text && !IsAddress(text) ? text : "";

    public string RewardText => RunFigures.FormatRewardAmount(
        Texts(row, ["local_reward_amount", "reward_amount", "reward_label"]).FirstOrDefault(),
        Text(row, "currency_symbol"), Text(row, "currency_code"));

    IEnumerable<JsonElement> Inside => Inner.Select(name => row.Member(name));

    /// <summary>Empty without one.</summary>
    public static string Text(JsonElement place, string name)
    {
        var camel = string.Concat(
            name.Split('_').Select((word, at) => at == 0 ? word : char.ToUpperInvariant(word[0]) + word[1..]));
        foreach (var spelling in (string[])[name, camel, camel.Replace("Url", "URL")])
            if (place.Member(spelling) is { ValueKind: JsonValueKind.String or JsonValueKind.Number } value
                && value.ToString().Trim() is { Length: > 0 } text) return text;
        return "";
    }

    static IEnumerable<string> Texts(JsonElement place, string[] names) =>
        names.Select(name => Text(place, name)).Where(text => text != "");

    static string FullName(JsonElement place) => $"{Text(place, "first_name")} {Text(place, "last_name")}";

    static bool IsAddress(string text) =>
        text.AsSpan().ContainsAny('/', '.') || text.StartsWith("http", StringComparison.OrdinalIgnoreCase);

    IEnumerable<string> Anywhere(string[] names) => Inside.Prepend(row).SelectMany(place => Texts(place, names));

    long Positive(string[] names) => Texts(row, names)
        .Select(text => long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0)
        .FirstOrDefault(number => number > 0);
}
