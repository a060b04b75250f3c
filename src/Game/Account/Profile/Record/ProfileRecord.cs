/*
 * Keeps the profile as an immutable record and derives the screens' texts from it on demand.
 * Reading makes a copy from a backend reply, FromDevice one from the session and the stored
 * country, and WithKnownGames fills missing game counts from PlayerDataManager. The caller must
 * keep the returned copy, as the record itself does not change. Texts with the country also look
 * at the device's stored country, so they can change while the record stays the same.
 */
using static LudoMivel.Game.LudoMivelRealCountryPrefs;

namespace LudoMivel.Game;

/// <summary>The player's profile as its screens see it. What is not known is empty or 0.</summary>
public sealed record ProfileRecord(
    string PlayerName = "", string PhoneNumber = "", bool PhoneVerified = false, string KycStatus = "not_verified",
    string KycRejection = "", string EmailAddress = "", string CountryCode = "", string RealCountryCode = "",
    string PlayerId = "", string JoinedDate = "", string ReferralCode = "", string AvatarType = "",
    string AvatarUrl = "", int Rank = 0, int Level = 0)
{
    /// <summary>
    /// In a whole profile one true flag is enough, and none means not verified. In any other reply
    /// a missing flag keeps the earlier answer.
    /// </summary>
    static readonly string[] VerifiedKeys = ["phone_verified", "is_phone_verified", "phone_is_verified"];

    public ProfileFigures Figures { get; init; } = new();

    public bool KycVerified => IdentityStatus.Of(KycStatus) == IdentityStatus.Verified;

    /// <summary>
    /// The backend's level wins if it is above 0. Otherwise the games decide: 30 games give level
    /// 3.
    /// </summary>
    public int PlayerLevel => Level > 0 ? Level : Figures.Level;

    /// <summary>
    /// Uses the first word of the name. Splitting an empty name still gives one empty part, so the
    /// index holds.
    /// </summary>
    public string AvatarInitial => LudoMivelAvatarRuntime.Initials(PlayerName.Trim().Split(' ')[0]);

    public string ShareText => $"Join me on LudoMivel and use my referral code: {ReferralCode.Or("-")}.";

    /// <summary>
    /// An empty phone is left out, but the country is at least "-": with nothing known the text is
    /// "- | Level 1".
    /// </summary>
    public string PlayerSub =>
        string.Join(" | ", ((string[])[PhoneNumber.Trim(), CountryLabel, $"Level {PlayerLevel}"])
            .Where(it => it != ""));

    /// <summary>
    /// Tries the profile's real country, then the device's, and only then the market's country
    /// code. A country without an English name shows its code.
    /// </summary>
    public string CountryLabel =>
        NormalizeRealCountryCode(RealCountryCode).Or(GetRealCountryCode()).Or(NormalizeRealCountryCode(CountryCode))
            is { Length: > 0 } country ? GetEnglishCountryName(country).Or(country) : "-";

    /// <summary>A whole profile replaces what was known; any other reply only adds what it happens to hold.</summary>
    public ProfileRecord Reading(string reply)
    {
        // Success alone is not enough: a reply without a filled data object, such as one that only
        // confirms a change, must not wipe the profile.
        var isWhole = JsonScan.Flag(reply, "success") == true
            && ReplyObjects.Named(reply, "data", withFlatObjects: true) != "";
        // For a whole profile the fallback is an empty record, so a missing phone, email, player
        // id, joined date, rank, level or game count is cleared. Identity status and avatar fall
        // back to this record instead, and the referral code is carried over untouched.
        var old = isWhole ? new() : this;
        return this with
        {
            PlayerName = (isWhole ? Text("name", "player_name") : Text("player_name", "display_name", "name"))
                .Or(LudoMivelSession.PlayerName),
            PhoneNumber = Text("phone_number").Or(old.PhoneNumber),
            PhoneVerified = isWhole ? VerifiedKeys.Any(key => JsonScan.Flag(reply, key) == true)
                : JsonScan.Flag(reply, VerifiedKeys) ?? PhoneVerified,
            KycStatus = Text("kyc_status", "identity_verification_status", "verification_status").Or(KycStatus),
            EmailAddress = Text("email").Or(old.EmailAddress),
            CountryCode = Text("country_code").Or(LudoMivelSession.CountryCode),
            RealCountryCode = Text("real_country_code").Or(GetRealCountryCode()),
            PlayerId = Text("player_id").Or(old.PlayerId),
            JoinedDate = Text("joined_date").Or(old.JoinedDate),
            AvatarType = Text("avatar_type").Or(AvatarType),
            AvatarUrl = Text("avatar_url", "profile_photo_url", "photo_url", "avatar_value", "picture", "avatar")
                .Or(AvatarUrl),
            Rank = Number("rank", "player_rank", "leaderboard_rank", "global_rank") ?? old.Rank,
            Level = Number("level", "player_level", "xp_level") ?? old.Level,
            Figures = Figures with
            {
                Played = Number("games_played", "gamesPlayed", "total_games", "matches_played") ?? old.Figures.Played,
                Won = Number("games_won", "gamesWon", "total_wins", "wins") ?? old.Figures.Won,
            },
        };

        string Text(params string[] keys) => JsonScan.Quoted(reply, keys);

        // A 0 counts as missing, so a partial reply with rank 0 keeps the earlier rank.
        int? Number(params string[] keys) => ProfileFigures.FirstAboveZero(reply, keys);
    }

    /// <summary>With what the device knows, for a screen that has heard nothing from the backend.</summary>
    public ProfileRecord FromDevice() => WithKnownGames() with
    {
        PlayerName = LudoMivelSession.PlayerName,
        CountryCode = LudoMivelSession.CountryCode,
        RealCountryCode = GetRealCountryCode(),
    };

    /// <summary>
    /// Fills games and wins separately, so one can come from the reply and the other from the
    /// device. Without a PlayerDataManager the record comes back as it is.
    /// </summary>
    public ProfileRecord WithKnownGames() => PlayerDataManager.Instance is not { } store ? this : this with
    {
        Figures = Figures with
        {
            Played = Figures.Played > 0 ? Figures.Played : store.GamesPlayed,
            Won = Figures.Won > 0 ? Figures.Won : store.GamesWon,
        },
    };
}
