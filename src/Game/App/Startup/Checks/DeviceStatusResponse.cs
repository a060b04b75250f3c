namespace LudoMivel.Game;

/// <summary>The reply to the look-up of a device.</summary>
public sealed record DeviceStatusResponse(bool success, string? message, DeviceStatusData? data)
{
    /// <summary>A reply that is broken, or has no "data", is searched for its keys.</summary>
    public static DeviceStatusResponse? ParseDeviceStatusResponse(string body)
    {
        if (body.IsBlank()) return null;
        if (Json.Read<DeviceStatusResponse>(body) is { data: not null } whole) return whole;
        var data = new DeviceStatusData
        {
            device_id = JsonScan.Quoted(body, "device_id", "deviceId", "canonical_device_id", "canonicalDeviceId",
                "linked_device_id", "linkedDeviceId"),
            linked_email = JsonScan.Quoted(body, "linked_email", "linkedEmail", "email", "device_email", "bound_email"),
            user_id = JsonScan.Quoted(body, "user_id", "userId", "player_id", "playerId", "bound_user_id",
                "boundUserId"),
            country_code = JsonScan.Quoted(body, "country_code", "countryCode", "country", "country_iso", "iso"),
            real_country_code = JsonScan.Quoted(body, "real_country_code", "realCountryCode"),
            language_code = JsonScan.Quoted(body, "language_code", "languageCode", "language", "lang"),
        };
        data.has_binding = !data.country_code.IsBlank()
            || JsonScan.Flag(body, "has_binding", "hasBinding", "device_bound", "bound", "exists", "registered",
                "found") == true;
        var success = JsonScan.Flag(body, "success", "ok") == true
            || !body.Contains("\"success\"", StringComparison.OrdinalIgnoreCase);
        return new(success, JsonScan.Quoted(body, "message", "error"), data);
    }
}
