using System.Globalization;

namespace LudoMivel.Game;

/// <summary>What the leaderboard parsers of both contests look for.</summary>
static class LeaderboardReading
{
    public const int MostRows = 50;
    public const string Ranks =
        "rank position leaderboard_rank leaderboard_position rank_position final_rank best_rank";
    public const string Scores = "best_score best_score_snapshot final_score current_score total_score points score";
    public const string ScoreLabels = "score_label final_score_label";
    public const string Initials = "initials avatar_initials avatarInitials";

    public static bool LooksLikeLeaderboardPayload(ContestReply reply) =>
        reply["entries leaderboard rows results players top_players items"]
            .Each((text, key) => text.ExtractJsonArrayBody(key)).Any()
        || reply["rank position best_score final_score player_name username display_name"].IsPresent;

    /// <summary>The outermost objects that hold at most so many levels of others.</summary>
    public static IEnumerable<ContestReply> Objects(ContestReply text, int levels = 1) =>
        text.ExtractTopLevelJsonObjects()
            .SelectMany(found => IsWithin(found, levels) ? [found] : Objects(Inside(found), levels));

    /// <summary>Empty without one.</summary>
    public static string Number(ContestReply row, string keys) => row[keys].NumberTexts.FirstOrDefault("");

    public static string ScoreOf(ContestReply row) =>
        ContestFormats.FormatScore(Number(row, Scores).Or(row[ScoreLabels].Text ?? ""));

    /// <summary>Makes rows of objects, leaving out those after the first that name neither player nor score.</summary>
    /// <param name="read">Is given the object, and the rank for one that tells none.</param>
    public static List<LeaderboardRowView> Rows(
        IEnumerable<ContestReply> objects, Func<ContestReply, string, LeaderboardRowView> read, int most = MostRows)
    {
        List<LeaderboardRowView> rows = [];
        foreach (var found in objects.TakeWhile(_ => rows.Count < most))
        {
            var row = read(found, (rows.Count + 1).ToString(CultureInfo.InvariantCulture));
            if (rows.Count == 0 || row is not { PlayerName: "Player", Score: CupTexts.Missing }) rows.Add(row);
        }
        return rows;
    }

    /// <summary>The first letters of two of a name's words, or the first two of its only one.</summary>
    public static string InitialsOf(string name, Index second)
    {
        var words = name.Split([' ', '\t', '-', '_'], StringSplitOptions.RemoveEmptyEntries);
        return words.Length > 1 ? Letters(words[0], 1) + Letters(words[second], 1) : Letters(name, 2);
    }

    /// <summary>In capitals. Whole signs, so that an emoji is not cut in half.</summary>
    public static string Letters(string text, int count) =>
        string.Concat(text.Trim().EnumerateRunes().Take(count)).ToUpperInvariant();

    static ContestReply Inside(ContestReply found) => new(found.Text[1..^1]);

    static bool IsWithin(ContestReply found, int levels) =>
        Inside(found).ExtractTopLevelJsonObjects().All(inner => levels > 0 && IsWithin(inner, levels - 1));
}
