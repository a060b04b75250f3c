using static LudoMivel.Game.LeaderboardReading;
using static LudoMivel.Game.LudoMivelLeaderboardNameHelper;

namespace LudoMivel.Game;

/// <summary>Reads Global Combat's leaderboard: the backend's own list, else whatever looks most like rows.</summary>
public static class CombatLeaderboardParser
{
    const string Ids = "user_id player_id account_id";
    const string Lists = "leaderboard entries rows results top_players players items data";
    const string Names = "player_name playerName display_name displayName username name user_name";
    const string AvatarIds = "avatar_id avatarId avatar_key avatarKey avatar_value avatarValue avatar";

    const string Photos = """
        avatar_url avatarUrl profile_photo_url profilePhotoUrl profile_photo_path profilePhotoPath profile_picture
        profilePicture user_avatar_url userAvatarUrl player_avatar_url playerAvatarUrl photo_url photoUrl image_url
        imageUrl picture_url pictureUrl google_photo_url googlePhotoUrl picture image photo
        """;

    public static List<LeaderboardRowView> ParseLeaderboardRows(ContestReply reply)
    {
        var rows = reply.ExtractDirectChildList("leaderboard")?.ExtractTopLevelJsonObjects().Take(MostRows)
            .Select(ReadListed).ToList() is { Count: > 0 } listed ? listed : Scan(reply);
        if (rows.Count == 0) Log.Warning("[GlobalCombatResultParserV1] No leaderboard rows parsed.");
        return rows;
    }

    public static string InitialsForLeaderboard(string? name) => InitialsOf(name.Or("P"), ^1);

    static LeaderboardRowView ReadListed(ContestReply row, int at)
    {
        var rank = $"{(row["rank"].Positive is > 0 and var told ? told : at + 1)}";
        var id = row["user_id"].Positive is > 0 and var user ? $"{user}" : "";
        var name = ResolveFromJsonObject(row.Text);
        if (IsGenericPlayerName(name)) name = row["display_name player_name"].Text ?? $"Player {id.Or(rank)}";
        var score = row[ScoreLabels].Text ?? $"{decimal.Truncate(row[Scores].PositiveNumber)}";
        return View(row, rank, name, ContestFormats.FormatScore(score), id, CountryOf(row));
    }

    static List<LeaderboardRowView> Scan(ContestReply reply)
    {
        var everyObject = Objects(reply).ToList();
        var byId = everyObject.Where(found => IdOf(found) != "").ToLookup(IdOf);
        var candidates = reply[Lists].Each((text, key) => text.ExtractJsonArrayBody(key))
            .Select(body => body.ExtractTopLevelJsonObjects().ToList()).Where(objects => objects.Count > 0)
            .MaxBy(objects => objects.Sum(Likeness)) ?? everyObject;
        return Rows(candidates.Where(row => row[$"{Ranks} {Scores}"].IsPresent), (row, place) =>
        {
            ContestReply[] sources = [row, .. byId[IdOf(row)]];
            var names = Array.ConvertAll(sources, source => ResolveFromJsonObject(source.Text));
            return View(row, Number(row, Ranks).Or(place), Array.Find(names, n => !IsGenericPlayerName(n)) ?? names[0],
                ScoreOf(row), IdOf(row), sources.Select(CountryOf).FirstOrDefault(country => country != "", ""));
        });
    }

    /// <summary>How much an object looks like a row.</summary>
    static int Likeness(ContestReply row)
    {
        var (ranked, scored) = (row[Ranks].IsPresent, row[Scores].IsPresent);
        return (ranked && scored ? 14 : ranked || scored ? 4 : 0) + (row[Names].IsPresent ? 2 : 0)
            + (row[Ids].IsPresent ? 1 : 0);
    }

    static LeaderboardRowView View(ContestReply row, string rank, string name, string score, string id, string country)
    {
        var photo = row[Photos].Text is { } address && address.AsSpan().ContainsAny("/.:") ? address : "";
        var initials = row[Initials].Text is { } given
            ? Letters(string.Concat(given.Where(sign => !char.IsWhiteSpace(sign))), 2)
            : InitialsForLeaderboard(name);
        return new(rank, name, score, id, row[AvatarIds].Text ?? "", photo, initials) { Country = country };
    }

    static string IdOf(ContestReply row) => Number(row, $"{Ids} id");

    static string CountryOf(ContestReply row) => LudoMivelCountryDisplayHelper.ResolveFromJsonObject(row.Text);
}
