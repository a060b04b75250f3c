namespace LudoMivel.Game;

/// <summary>The backend's answer to a request for another device, and what the player is told on the way.</summary>
public sealed class DeviceChangeResponse
{
    public const float TimeoutSeconds = 20;

    public const string Sending = "Sending device change request...";
    public const string AlreadySending = "Device change request is already being sent.";
    public const string Expired = "Your session has expired. Please sign in again.";
    public const string NotSent = "Could not send the request. Check your connection.";

    public bool success;
    public string message = "", status = "", request_type = "", code = "";
    public long request_id;

    /// <summary>These addresses hang below the backend's host, whatever path its root has.</summary>
    public static string AddressOf(string script) =>
        WebAddress.Parse(LudoMivelBackendConfig.Load().baseUrl)?.GetLeftPart(UriPartial.Authority)
        + "/auth/device/" + script;

    public static (bool IsAccepted, string Message) Read(HttpCall call)
    {
        var reply = Json.Read<DeviceChangeResponse>(call.Text);
        Log.Info($"[SettingsDeviceChange] http={call.Status} requestId={reply?.request_id} status={reply?.status}");
        if (reply is { success: true }) return (true, reply.message.Or("Request sent. Pending admin approval."));
        if (!call.Success) return (false, (reply?.message).Or(call.Status == 401 ? Expired : NotSent));
        return (false, reply?.message.Or("Device change request failed.") ?? "Could not read the server response.");
    }
}
