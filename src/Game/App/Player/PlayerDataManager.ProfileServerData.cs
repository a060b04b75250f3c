/*
 * Carries the fields of a profile reply into PlayerDataManager, where a null string is stored as
 * empty; an untouched instance therefore blanks the profile.
 */
namespace LudoMivel.Game;

public sealed partial class PlayerDataManager
{
    /// <summary>The "data" of a profile reply.</summary>
    public sealed class ProfileServerData
    {
        public string? player_id, name, email, phone_number;
        public string? country_code, real_country_code, language_code;
        public string? joined_date, referral_used;
        public string? avatar_type, avatar_value;
        public int games_played, games_won;
    }
}
