using static LudoMivel.Game.LudoMivelStartupNetworkProbe;

namespace LudoMivel.Game.Legacy;

/// <summary>As <see cref="DeviceCheck"/>, which replaced it, but it takes more words for a known device.</summary>
sealed class AnimatedDeviceCheck(SplashSettings settings)
{
    const string Caller = "AnimatedSplash", ProbeOwner = Caller + ".check_device_status";

    static readonly string[] KnownStatuses = ["bound", "binding", "registered", "exists", "found", "known", "linked"];

    /// <summary>In a reply without "data"; of each row, the first key that occurs decides.</summary>
    static readonly string[][] ScannedFlags =
    [
        ["has_binding", "hasBinding", "device_bound", "bound", "exists", "registered", "found"],
        ["hasBinding"], ["device_exists", "deviceExists"], ["device_registered", "deviceRegistered"],
        ["exists"], ["registered"], ["found"], ["has_device", "hasDevice"], ["is_registered", "isRegistered"],
    ];

    public IEnumerator LookUp(Action<float> raise)
    {
        var candidates = LudoMivelDeviceIdentity.GetDeviceIdCandidates(Caller);
        var (path, timeout) = (settings.CheckDeviceStatusUrl, settings.StartupNetworkTimeoutSeconds);
        var address = LudoMivelBackendConfig.Load().BuildUrl(path);
        for (var i = 0; i < candidates.Length; i++)
        {
            if (candidates[i].Trim() is not { Length: > 0 } candidate) continue;
            raise(0.45f + 0.35f * (i + 1) / candidates.Length);
            var probe = new Result();
            yield return ProbeHttps(address, timeout, ProbeOwner, found => probe = found);
            LogWebRequestStart(ProbeOwner, address, timeout, probe);
            var sentAt = App.Clock.RealTime;
            using var request = new StartupRequest($"{path}?device_id={Uri.EscapeDataString(candidate)}", timeout);
            yield return request.Call;
            LogWebRequestEnd(ProbeOwner, request.Call, probe, (App.Clock.RealTime - sentAt) * 1000);
            if (request.Call.Success && Apply(request.Call.Text, candidate)) yield break;
        }
    }

    /// <summary>True when the binding completed the onboarding.</summary>
    static bool Apply(string body, string candidate)
    {
        if (DeviceStatusResponse.ParseDeviceStatusResponse(body) is not { success: true, data: { } data }) return false;
        var more = Json.Read<Reply>(body)?.data;
        if (!(more?.IsKnown ?? ScansAsKnown(body)) || Homeland.Of(data.Market, data.RealCountry)?.Store() != true)
            return false;
        LudoMivelDeviceIdentity.AdoptCanonicalDeviceId(data.Device.Or(candidate), Caller);
        DeviceBinding.Keep(data.User, data.linked_email.Or((more?.linkedEmail).Or(data.Email)));
        if (!LudoMivelOnboardingPrefs.AdoptLanguage(data.Language)) return false;
        App.Settings.SetInt("ONBOARDING_DONE", 1);
        App.Settings.Save();
        return true;
    }

    static bool ScansAsKnown(string body) => ScannedFlags.Any(keys => JsonScan.Flag(body, keys) == true)
        || KnownStatuses.Contains(JsonScan.Quoted(body, "status", "state").Word());

    sealed record Reply(Flags? data);

    /// <summary>What this start reads beyond <see cref="DeviceStatusData"/>.</summary>
    sealed record Flags(
        bool has_binding, bool hasBinding, bool device_exists, bool device_registered, bool exists, bool registered,
        bool found, bool has_device, bool is_registered, string? status, string? linkedEmail)
    {
        public bool IsKnown => has_binding || hasBinding || device_exists || device_registered || exists || registered
            || found || has_device || is_registered || KnownStatuses.Contains(status.Word());
    }
}
