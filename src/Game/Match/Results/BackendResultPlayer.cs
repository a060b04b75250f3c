namespace LudoMivel.Game;

/// <summary>One player in the backend's result. Amounts are texts, so that no cent is lost on the way.</summary>
public sealed record BackendResultPlayer(
    int user_id, int seat_no, string display_name, int rank, bool is_winner, int score, string prize_amount,
    string refund_amount, string refund_reason, string avatar_id, string avatar_url, string profile_photo_url,
    string country_name, string countryName, string country, string country_code, string countryCode,
    string user_country_code, string userCountryCode, string player_country_code, string playerCountryCode,
    string left_by, int skips_used)
{
    /// <summary>Older backends name it in other fields.</summary>
    public string Country => LudoMivelCountryDisplayHelper.FirstCountry(country_name, countryName, country,
        country_code, countryCode, user_country_code, userCountryCode, player_country_code, playerCountryCode);

    public bool HasQuit => left_by.Word() == "quit";

    /// <summary>Before the end, by a quit or three missed turns.</summary>
    public bool IsOut => HasQuit || skips_used >= LudoMatchState.DISCONNECT_ON_SKIP_COUNT;

    public decimal Prize => LudoMivelExactMoney.Parse(prize_amount);
    public decimal Refund => LudoMivelExactMoney.Parse(refund_amount);
}
