namespace LudoMivel.Game;

/// <summary>Asks whether this build may start. Only maintenance or a demanded update says no, for good.</summary>
public sealed class LaunchGate(SplashManager splash)
{
    bool? verdict;

    public bool InProgress { get; private set; }

    /// <summary>Answered, or no longer waited for.</summary>
    public bool IsResolved => verdict is not null;

    /// <summary>The splash may leave, as far as the gate is concerned.</summary>
    public bool IsChecked { get; private set; }

    /// <summary>The panel is up; also by a verdict that came too late to be waited for.</summary>
    public bool IsBlocked { get; private set; }

    /// <summary>Beside the splash's other work.</summary>
    public void RunLaunchGateParallel()
    {
        InProgress = true;
        splash.Run(Resolve());

        IEnumerator Resolve()
        {
            yield return splash.Run(CheckLaunchGateAndMaybeBlock());
            ResolveLaunchGate(!IsBlocked);
        }
    }

    /// <summary>Just before leaving, for a start that waited for a sign-in.</summary>
    public IEnumerator RouteAfterLaunchGate()
    {
        InProgress = true;
        var check = splash.Run(CheckLaunchGateAndMaybeBlock());
        var end = App.Clock.Time + splash.Settings.LaunchGateTimeoutSeconds;
        while (!check.Done && App.Clock.Time < end) yield return null;
        if (!check.Done) Log.Warning("[Splash] Launch gate timeout. Failing open and continuing.");
        check.Stop();
        (InProgress, IsChecked) = (false, !IsBlocked);
        splash.Route();
    }

    /// <summary>The first verdict stands.</summary>
    public void ResolveLaunchGate(bool allowed)
    {
        if (IsResolved) return;
        (verdict, IsChecked, InProgress) = (allowed, allowed, false);
        Log.Info($"[Splash] Launch gate resolved. allowed={allowed}");
    }

    /// <summary>For a sequence at its end: true unless the verdict was no.</summary>
    public bool Pass() => IsChecked = verdict != false;

    static string ResolveLaunchCountryCode() =>
        LudoMivelRuntimeFallbackResolver.ResolveCountryCode(App.Settings.GetText("SELECTED_COUNTRY_CODE"));

    IEnumerator CheckLaunchGateAndMaybeBlock()
    {
        if (ResolveLaunchCountryCode() is not { Length: > 0 } country) yield break;
        var settings = splash.Settings;
        var version = LudoWyvornAppVersion.GetVersionCode(settings.LaunchVersionCode);
        using var request = new StartupRequest(
            $"{settings.LaunchConfigUrl}?country_code={Uri.EscapeDataString(country)}"
            + $"&app_channel={Uri.EscapeDataString(settings.LaunchAppChannel)}&version_code={version}",
            settings.StartupNetworkTimeoutSeconds);
        var call = request.Call;
        yield return call;

        if (!call.Success || Json.Read<LaunchConfigResponse>(call.Text) is not { success: true } config)
        {
            Log.Warning($"[Splash] Launch config failed. Failing open. {call.Error}");
            yield break;
        }
        var isOutdated = config.force_update || version < config.minimum_version_code;
        if (!config.maintenance && !isOutdated) yield break;
        if (GameplayResumeState.HasPendingResume || InterruptedRun.Due is not null)
            Log.Info("[Splash] Let in all the same: a paid match or run may wait for this player.");
        else if (config.maintenance)
            Block("Maintenance",
                config.message.Or("LudoMivel is currently under maintenance. Please try again soon."));
        else
            Block("Update Required",
                config.message.Or("A new version of LudoMivel is required. Please update to continue."),
                () => OpenLaunchUpdateUrl(config.download_url.Or("")));
    }

    void Block(string title, string message, Action? update = null)
    {
        IsBlocked = true;
        Log.Info($"[Splash] Blocked: {title}");
        LaunchBlockingPanel.Show(splash.Settings.LaunchBlockingSortingOrder, title, message, update);
    }

    /// <summary>The browser takes web addresses only, so a reply cannot start a program.</summary>
    static void OpenLaunchUpdateUrl(string address)
    {
        if (address == "" || !App.Device.Browser.Open(address)) Log.Warning("[Splash] Update URL is unavailable.");
    }
}
