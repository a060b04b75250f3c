namespace LudoMivel.Game;

/// <summary>
/// Asks for another device by the session alone. It outlives every settings centre, so that an answer always arrives
/// and an accepted request stays pending on all of them.
/// </summary>
public sealed class LudoMivelSettingsDeviceChangeRuntimeFixV1_3 : Component
{
    public static readonly string[] Buttons = ["SettingsV3SecurityDeviceChangeButton", "SettingsV3DeviceChangeButton"];

    bool requestInFlight;

    // Whoever signs in next has asked for nothing.
    string? pendingSession;

    public static LudoMivelSettingsDeviceChangeRuntimeFixV1_3? Instance =>
        Find.First<LudoMivelSettingsDeviceChangeRuntimeFixV1_3>();

    bool IsPending => pendingSession == LudoMivelSession.AuthToken;

    public static void Bootstrap() => Resident
        .Ensure<LudoMivelSettingsDeviceChangeRuntimeFixV1_3>(nameof(LudoMivelSettingsDeviceChangeRuntimeFixV1_3))
        .ScanAndHarden();

    /// <summary>Takes over a centre's buttons and locks its addresses. Called whenever it refreshes.</summary>
    public void Harden(Node centre)
    {
        LockVerifiedEmail(centre, SettingsFacts.Email);
        foreach (var name in Buttons)
        {
            if (centre.FindBelow(name).Wire(RequestDeviceChange) is not { } button) continue;
            button.Interactable = !IsPending && !requestInFlight;
            if (IsPending) button.Node.GetBelow<Label>(inactive: true)?.Text = "REQUEST PENDING";
        }
    }

    public void RequestDeviceChange()
    {
        LudoMivelSession.SyncFromCanonicalLogin();
        if (IsPending) HomeLobby.Tell("A device change request is already pending admin approval.");
        else if (requestInFlight) HomeLobby.Tell(DeviceChangeResponse.AlreadySending);
        else if (!LudoMivelSession.HasAuthToken) HomeLobby.Tell(DeviceChangeResponse.Expired);
        else Run(RequestDeviceChangeRoutine(LudoMivelSession.AuthToken));
    }

    static void LockVerifiedEmail(Node centre, string email)
    {
        foreach (var name in (string[])["SettingsV3SecurityEmailText", "SettingsV3AccountEmailText"])
        {
            var node = centre.FindBelow(name);
            node?.Get<Label>()?.TakesHits = false;
            if (node?.GetAbove<InputField>(inactive: true) is { } input) LockInput(input, email);
        }
        foreach (var input in centre.FindBelow("SettingsV3DevicePanel")?.AllBelow<InputField>(inactive: true) ?? [])
            if (input.Node.Name.Contains("email", StringComparison.OrdinalIgnoreCase)
                || email != "" && input.Text.Trim().SameAs(email)) LockInput(input, email);
    }

    static void LockInput(InputField input, string email)
    {
        if (email != "") input.SetSilently(email);
        input.EndEditing();
        (input.ReadOnly, input.Interactable) = (true, false);
        input.Label?.TakesHits = false;
    }

    void ScanAndHarden()
    {
        foreach (var centre in Find.All<LudoMivelAAASettingsCenterV3Controller>(inactive: true)) Harden(centre.Node);
    }

    IEnumerator RequestDeviceChangeRoutine(string token)
    {
        requestInFlight = true;
        ScanAndHarden();
        HomeLobby.Tell(DeviceChangeResponse.Sending);
        var request = new HttpRequest("POST", DeviceChangeResponse.AddressOf("request_device_change.php"))
        {
            Timeout = DeviceChangeResponse.TimeoutSeconds,
            FollowsRedirects = false,
        };
        var call = DirectPost.Send(request, token, [("Accept", "application/json")]);
        yield return call;
        var (isAccepted, message) = DeviceChangeResponse.Read(call);
        requestInFlight = false;
        if (isAccepted) pendingSession = token;
        ScanAndHarden();
        HomeLobby.Tell(message);
    }
}
