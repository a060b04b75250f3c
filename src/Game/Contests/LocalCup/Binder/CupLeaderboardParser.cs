using static LudoMivel.Game.LeaderboardReading;
using static LudoMivel.Game.LudoMivelLeaderboardNameHelper;

namespace LudoMivel.Game;

/// <summary>
/// Finds the rows of a Local Cup leaderboard wherever the reply has them, and completes them from the profiles in it.
/// </summary>
public static class CupLeaderboardParser
{
    const string NoInitials = "LM", Ids = "user_id player_id id";
    const string Lists = "leaderboard rows results top_players players items data entries";

    /// <summary>A list that tells more than this is taken at once.</summary>
    const int Real = 3;

    const string RowKeys = $"""
        rank position leaderboard_position rank_position {Scores} player_name playerName username name display_name
        displayName user_name nickname full_name fullName real_name realName
        """;

    const string Avatars = """
        avatar_url avatarUrl avatar_id avatarId avatar_key avatarKey avatar_value avatarValue avatar_path avatarPath
        avatar profile_photo_url profilePhotoUrl profile_photo_path profilePhotoPath profile_photo profilePhoto
        profile_picture profilePicture user_avatar_url userAvatarUrl player_avatar_url playerAvatarUrl photo_url
        photoUrl photo_path photoPath image_url imageUrl profile_image profileImage profile_avatar profileAvatar
        picture picture_url pictureUrl google_photo_url googlePhotoUrl image photo
        """;

    public static List<LeaderboardRowView> ParseLeaderboardRows(ContestReply reply, LeaderboardStyle? style = null)
    {
        style ??= LeaderboardStyle.Usual;
        var profiles = Objects(reply).Select(found => Read(found, "", style))
            .Where(profile => profile.UserId != "" && ScoreLeaderboardProfile(profile) > 0)
            .GroupBy(profile => profile.UserId)
            .ToDictionary(same => same.Key, same => same.MaxBy(ScoreLeaderboardProfile)!);
        var lists = reply[Lists].Each((text, key) => text.ExtractJsonArrayBody(key)).Select(RowsIn)
            .Where(rows => rows.Count > 0).ToList();
        return lists.Find(rows => ScoreLeaderboardRows(rows) > Real) ?? lists.MaxBy(ScoreLeaderboardRows)
            ?? RowsIn(reply);

        List<LeaderboardRowView> RowsIn(ContestReply text) =>
            Rows(Objects(text).Where(found => found[RowKeys].IsPresent), (row, place) => Read(row, place, style),
                    style.MostRows)
                .ConvertAll(row => profiles.TryGetValue(row.UserId, out var known) ? Enrich(row, known, style) : row);
    }

    public static string ResolveLeaderboardInitials(string? name, string? given = null) =>
        (given is null ? InitialsOf(Clean(name) ?? "", 1) : Letters(given, 2)).Or(NoInitials);

    static LeaderboardRowView Read(ContestReply row, string place, LeaderboardStyle style)
    {
        var (name, avatar) = (ResolveFromJsonObject(row.Text), row[Avatars].Text ?? "");
        return new(Number(row, $"{Ranks} local_rank country_rank").Or(place), name, style.ScoreOf(row),
            Number(row, Ids), avatar, avatar, ResolveLeaderboardInitials(name, row[Initials].Text))
        {
            Subtitle = row["prize_label reward_label prize_amount_label"].Text ?? "Best score",
        };
    }

    static LeaderboardRowView Enrich(LeaderboardRowView row, LeaderboardRowView profile, LeaderboardStyle style)
    {
        var takesName = IsGenericPlayerName(row.PlayerName) && !IsGenericPlayerName(profile.PlayerName);
        var avatar = row.AvatarUrl.Or(profile.AvatarUrl);
        return row with
        {
            PlayerName = takesName ? profile.PlayerName : row.PlayerName,
            AvatarId = avatar,
            AvatarUrl = avatar,
            Initials = row.Initials == NoInitials ? profile.Initials
                : takesName && style.RenewsInitials ? ResolveLeaderboardInitials(profile.PlayerName)
                : row.Initials,
        };
    }

    static int ScoreLeaderboardProfile(LeaderboardRowView row) =>
        (IsGenericPlayerName(row.PlayerName) ? 0 : 2) + (row.AvatarUrl == "" ? 0 : 1);

    static int ScoreLeaderboardRows(List<LeaderboardRowView> rows) =>
        rows.Sum(row => ScoreLeaderboardProfile(row) + (row.Score == CupTexts.Missing ? 0 : 4));
}
