using static LudoMivel.Game.Words;

namespace LudoMivel.Game;

/// <summary>What the backend knows of a device. Its releases have named the same things differently.</summary>
public sealed class DeviceStatusData
{
    public bool has_binding;
    public string? device_id, deviceId, canonical_device_id, canonicalDeviceId, linked_device_id, linkedDeviceId;
    public string? linked_email, email, bound_email;
    public string? user_id, userId, player_id, playerId, bound_user_id, boundUserId;
    public string? country_code, countryCode, country, country_iso, iso, real_country_code, realCountryCode;
    public string? language_code, languageCode, language, lang;

    public string Device =>
        FirstNonEmpty(device_id, deviceId, canonical_device_id, canonicalDeviceId, linked_device_id, linkedDeviceId);

    public string Email => FirstNonEmpty(linked_email, email, bound_email);
    public string User => FirstNonEmpty(user_id, userId, player_id, playerId, bound_user_id, boundUserId);
    public string Market => FirstNonEmpty(country_code, countryCode, country, iso, country_iso);
    public string RealCountry => FirstNonEmpty(real_country_code, realCountryCode);
    public string Language => FirstNonEmpty(language_code, languageCode, language, lang);
}
