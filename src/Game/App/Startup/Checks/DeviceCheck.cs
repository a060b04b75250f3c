/*
 * Settles at startup what is known of the player before the splash picks a route. DoDeviceCheck
 * runs Ask, which validates a stored session or else asks the backend about each device id in turn
 * through LookUp. The first binding that can be applied in full ends the search. Completion is
 * then flagged and the routing finalised, in that order, whether or not anything was found.
 */
namespace LudoMivel.Game;

/// <summary>
/// Checks the stored session or, without one, asks whether the device is bound to an account. A binding brings back
/// country and language, never a sign-in. However it ends, it fixes the route.
/// </summary>
public sealed class DeviceCheck(SplashManager splash)
{
    const string Caller = nameof(SplashManager), ProbeOwner = Caller + ".check_device_status";

    /// <summary>
    /// The first makes the check run once per instance; the second stops the search and is set by
    /// LookUp.
    /// </summary>
    bool started, bindingApplied;

    public bool IsComplete { get; private set; }

    public void StartDeviceCheckIfNeeded()
    {
        if (started) return;
        started = true;
        splash.Run(DoDeviceCheck());
    }

    IEnumerator DoDeviceCheck()
    {
        // A routine of its own, so that this one outlives its failure.
        yield return splash.Run(Ask());
        IsComplete = true;
        Log.Info($"[SplashStartup] bindingApplied={bindingApplied} sessionValidation={splash.Session.Result}");
        splash.Routing.FinalizeFromCache();
    }

    IEnumerator Ask()
    {
        var candidates = LudoMivelDeviceIdentity.GetDeviceIdCandidates(Caller);
        // Read before the validation, which may end a refused session. Read afterwards, that
        // player would look like one who never had a session.
        var hadSession = AuthService.HasStoredSession;
        yield return splash.Session.ValidateSavedSessionForStartup();
        // A stored session rules out the device lookup even when it proved invalid.
        if (hadSession) yield break;
        for (var i = 0; i < candidates.Length && !bindingApplied; i++)
        {
            Log.Info($"[SplashStartup] deviceCandidate={i + 1}/{candidates.Length}");
            yield return LookUp(candidates[i]);
        }
    }

    IEnumerator LookUp(string candidate)
    {
        var (path, timeout) = (splash.Settings.CheckDeviceStatusUrl, splash.Settings.StartupNetworkTimeoutSeconds);
        var address = LudoMivelBackendConfig.Load().BuildUrl(path);
        var probe = new LudoMivelStartupNetworkProbe.Result();
        yield return LudoMivelStartupNetworkProbe.ProbeHttps(address, timeout, ProbeOwner, found => probe = found);

        LudoMivelStartupNetworkProbe.LogWebRequestStart(ProbeOwner, address, timeout, probe);
        // Taken after the probe, so that the logged milliseconds cover the request alone.
        var sentAt = App.Clock.RealTime;
        using var request = new StartupRequest($"{path}?device_id={Uri.EscapeDataString(candidate)}", timeout);
        var call = request.Call;
        yield return call;
        LudoMivelStartupNetworkProbe.LogWebRequestEnd(ProbeOwner, call, probe, (App.Clock.RealTime - sentAt) * 1000);

        // A failed call or an unusable reply leaves bindingApplied false, and Ask goes on to the
        // next candidate.
        if (!call.Success)
            Log.Warning($"[SplashStartup] Device check candidate failed. HTTP={call.Status} error={call.Error}");
        else if (DeviceStatusResponse.ParseDeviceStatusResponse(call.Text) is { success: true, data: { } data })
            bindingApplied = ApplyBackendDeviceOnboarding(data);
        if (bindingApplied) LudoMivelDeviceIdentity.AdoptCanonicalDeviceId(candidate, Caller);
    }

    bool ApplyBackendDeviceOnboarding(DeviceStatusData data)
    {
        // Checked from left to right, so nothing is stored unless there is a binding and its
        // market and country form a homeland. If storing that fails, the candidate counts as
        // unbound.
        if (!data.has_binding || Homeland.Of(data.Market, data.RealCountry) is not { } homeland || !homeland.Store())
            return false;
        LudoMivelDeviceIdentity.AdoptCanonicalDeviceId(data.Device, Caller);
        DeviceBinding.Keep(data.User, data.Email);
        splash.Look.ApplyBrandingFromCountryCode(homeland.Market);
        // Country, device id and binding are already kept by now. False means only that onboarding
        // is not marked done and the next candidate is asked.
        if (!LudoMivelOnboardingPrefs.AdoptLanguage(data.Language)) return false;
        StartupRoute.MarkOnboardingDone();
        return true;
    }
}
