/*
 * Gives the roster one reading of a reply row whose values may stand under several field names:
 * the first one that is not empty wins. Seat turns the hint, which counts from 0, into a number
 * from 1, so a hint of 0 means seat 1 and -1 means none.
 */
namespace LudoMivel.Game;

/// <summary>How the roster reads a player of a matchmaking reply.</summary>
static class PlayerRows
{
    extension(MatchmakingPlayerData row)
    {
        public string DisplayName => Words.FirstNonEmpty(row.display_name, row.name, row.player_name, row.username);

        public string AvatarUrl => Words.FirstNonEmpty(row.avatar_url, row.avatar, row.photo_url, row.profile_photo_url,
            row.profile_image_url, row.image_url);

        // Each field is normalized before the choice, so one that normalizes to nothing gives way
        // to the next.
        public string Country => Words.FirstNonEmpty([.. new[]
        {
            row.real_country_code, row.country_code, row.countryCode, row.user_country_code, row.player_country_code,
            row.country,
        }.Select(MatchflowFlags.Normalize)]);

        /// <summary>From 1; 0 when the row names none.</summary>
        public int Seat => row.seat_no >= 1 ? row.seat_no : Math.Max(0, row.seat_hint + 1);

        public bool IsAnonymous => row.user_id.IsBlank() && row.player_id.IsBlank();

        // Empty ids never match, or two rows without ids would pass for one player.
        public bool HasId(string userId, string playerId) =>
            (userId != "" && userId == row.user_id.Or("")) || (playerId != "" && playerId == row.player_id.Or(""));
    }
}
