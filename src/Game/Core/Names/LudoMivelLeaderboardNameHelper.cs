/*
 * Picks the name to show for a leaderboard row. ResolveFromJsonObject reads ids, rank and possible
 * names from the JSON and hands them to Resolve, which takes the first proper name and otherwise
 * falls back step by step. Clean and IsGenericPlayerName decide together what is proper: the first
 * turns placeholders into null, the second rejects null and numbered "Player" names.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>
/// The name of a leaderboard row: a proper name where there is one, the player's own name in the player's own row,
/// and only then "Player" with a number.
/// </summary>
public static partial class LudoMivelLeaderboardNameHelper
{
    /// <summary>
    /// The order is the priority, since Resolve stops at the first proper name.
    /// </summary>
    static readonly string[] NameFields =
    [
        "display_name", "displayName", "player_name", "playerName", "player_display_name", "playerDisplayName",
        "user_display_name", "userDisplayName", "profile_display_name", "profileDisplayName", "leaderboard_name",
        "leaderboard_display_name", "leaderboardDisplayName", "public_name", "publicName", "screen_name", "screenName",
        "google_display_name", "googleDisplayName", "google_name", "googleName", "username", "user_name", "userName",
        "nickname", "full_name", "fullName", "real_name", "realName", "profile_name", "profileName",
    ];

    static readonly string[] FirstNames = ["first_name", "firstName", "firstname", "given_name", "givenName"];
    static readonly string[] LastNames = ["last_name", "lastName", "lastname", "family_name", "familyName"];

    /// <summary>
    /// Asked in this order, after the session's own name.
    /// </summary>
    static readonly string[] OwnNameKeys =
    [
        "LUDOMIVEL_PLAYER_NAME", "PLAYER_NAME", "player_name", "DISPLAY_NAME", "display_name", "USERNAME", "username",
        "GOOGLE_DISPLAY_NAME", "google_display_name",
    ];

    /// <summary>The local player's proper name, if there is one.</summary>
    public static string? CurrentPlayerName =>
        OwnNameKeys.Select(key => App.Settings.GetText(key)).Prepend(LudoMivelSession.PlayerName)
            .Select(Clean).FirstOrDefault(name => !IsGenericPlayerName(name));

    public static string ResolveFromJsonObject(string? row) => row.IsBlank()
        ? "Player"
        : Resolve(Number(row, "user_id", "player_id", "id"),
            Number(row, "rank", "position", "leaderboard_rank", "leaderboard_position", "rank_position", "final_rank",
                "best_rank"),
            NamesIn(row!));

    /// <summary>
    /// With "Player 7" and then "Amina" the answer is "Amina". With "Player 7" alone in another
    /// player's row it stays "Player 7", and with no name at all and rank 3 it is "Player #3".
    /// </summary>
    public static string Resolve(string? userId, string? rank, params IEnumerable<string?> candidates)
    {
        string? generic = null;
        foreach (var candidate in candidates.Select(Clean))
        {
            if (!IsGenericPlayerName(candidate)) return candidate!;
            // Only the first generic name is kept, and the search goes on for a proper one.
            generic ??= candidate;
        }
        return (IsCurrentUser(userId) ? CurrentPlayerName : null) ?? generic
            ?? (rank.IsBlank() ? "Player" : $"Player #{rank!.Trim()}");
    }

    /// <summary>The trimmed value, or null for what only holds the place of one.</summary>
    public static string? Clean(string? value) =>
        value?.Trim().ToLowerInvariant() is null or "" or "null" or "undefined" or "loading..." or "loading." or "-"
            ? null
            : value.Trim();

    /// <summary>Nothing, "Player", or "Player" and a number.</summary>
    public static bool IsGenericPlayerName(string? value) => value.IsBlank() || GenericName().IsMatch(value!.Trim());

    /// <summary>
    /// Either of two ids may match: the sign-in's text or the session's number, which counts only
    /// above zero. A blank id is nobody's.
    /// </summary>
    public static bool IsCurrentUser(string? userId) => !userId.IsBlank()
        && (userId!.Trim() == AuthService.GetUserId()
            || LudoMivelSession.UserId is > 0 and var own
                && userId.Trim() == own.ToString(CultureInfo.InvariantCulture));

    static IEnumerable<string?> NamesIn(string row)
    {
        foreach (var field in NameFields) yield return JsonScan.Text(row, field);
        // A missing half leaves a stray space, which Clean trims in Resolve; with both missing,
        // the lone space becomes null.
        yield return $"{FirstOf(row, FirstNames)} {FirstOf(row, LastNames)}";
        yield return JsonScan.Text(row, "name");
    }

    /// <summary>
    /// Each half is cleaned before joining, or a "null" would end up inside the full name.
    /// </summary>
    static string? FirstOf(string row, string[] fields) =>
        fields.Select(field => Clean(JsonScan.Text(row, field))).FirstOrDefault(name => name is not null);

    static string? Number(string? row, params ReadOnlySpan<string> fields) =>
        JsonScan.Number(row, fields)?.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Matches "Player", "player 12" and "Player #12", but not "Player One".
    /// </summary>
    [GeneratedRegex(@"^player(\s*#?\s*\d+)?$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex GenericName();
}
