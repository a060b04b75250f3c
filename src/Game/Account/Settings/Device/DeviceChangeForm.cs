namespace LudoMivel.Game;

/// <summary>The request for another device that names an address and this device's ids.</summary>
public static class DeviceChangeForm
{
    const string Caller = "SettingsDeviceChange";

    public static bool IsValidEmailAddress(string email) =>
        email.Length <= 128 && !email.Contains(' ') && email.IndexOf('@') is > 0 and var at
        && email.LastIndexOf('.') is var dot && dot >= at + 2 && dot < email.Length - 1;

    /// <summary>None when something is missing; the player has then been told what.</summary>
    public static HttpCall? Send(string email)
    {
        var (token, device) = (AuthService.GetAuthToken(), LudoMivelDeviceIdentity.GetStableDeviceId(Caller));
        var complaint = token == "" ? DeviceChangeResponse.Expired
            : !IsValidEmailAddress(email) ? "Email is required."
            : device.IsBlank() ? "Device ID not found. Please restart the app and try again." : null;
        HomeLobby.Tell(complaint);
        if (complaint is not null) return null;

        KeyValuePair<string, string>[] fields =
        [
            new("email", email), new("player_email", email), new("requested_email", email), new("linked_email", email),
            new("device_id", device), new("current_device_id", device),
            new("device_id_aliases",
                string.Join(',', LudoMivelDeviceIdentity.GetDeviceIdCandidates(Caller)).Or(device)),
        ];
        return DirectPost.Send(DeviceChangeResponse.AddressOf("request_change.php"), HttpBody.Form(fields),
            DeviceChangeResponse.TimeoutSeconds, token);
    }
}
