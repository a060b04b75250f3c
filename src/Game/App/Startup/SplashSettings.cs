namespace LudoMivel.Game;

/// <summary>What a scene may set on its <see cref="SplashManager"/>. Times are seconds.</summary>
public sealed record SplashSettings
{
    const string DefaultChannel = "android";

    public string CountrySceneName { get; init; } = SceneNames.Country;
    public string LanguageSceneName { get; init; } = SceneNames.Language;
    public string LoginSceneName { get; init; } = SceneNames.Login;
    public string ProfileSetupSceneName { get; init; } = SceneNames.ProfileSetup;
    public string HomeSceneName { get; init; } = SceneNames.Home;

    // Below the backend's root.
    public string GetProfileUrl { get; init; } = "auth/profile/get_profile.php";
    public string CheckDeviceStatusUrl { get; init; } = "auth/device/check_device_status.php";
    public string LaunchConfigUrl { get; init; } = "app/get-launch-config.php";

    public string LaunchAppChannel
    {
        get;
        init => field = value.Word() is "" or "website" ? DefaultChannel : value;
    } = DefaultChannel;

    /// <summary>Raised with every published build.</summary>
    public int LaunchVersionCode { get; init; } = 1;

    public int LaunchBlockingSortingOrder { get; init; } = CanvasOrders.LaunchBlock;

    /// <summary>Off, the bar follows a timer in place of the work.</summary>
    public bool RealAppLoading { get; init; } = true;

    public bool FastStartupMode { get; init; } = true;

    public float IntroBlackDuration { get; init; } = 0.4f;
    public float BgFadeDuration { get; init; } = 0.6f;
    public float HeaderFadeDuration { get; init; } = 0.5f;
    public float ArtworkFadeDuration { get; init; } = 0.65f;
    public float BrandFadeDuration { get; init; } = 0.45f;
    public float LoadingDuration { get; init; } = 3.5f;
    public float HoldAfterLoad { get; init; } = 0.4f;
    public float OutroFadeDuration { get; init; } = 0.5f;
    public float CosmeticLoadingDurationSeconds { get; init; } = 2.6f;

    public float RouteReadyTimeoutSeconds { get; init => field = Math.Clamp(value, 0.75f, 8); } = 2.5f;
    public float LaunchGateTimeoutSeconds { get; init => field = Math.Clamp(value, 1.5f, 10); } = 3.5f;
    public float HomeSceneReadyTimeoutSeconds { get; init => field = Math.Clamp(value, 0.75f, 8); } = 2.5f;
    public int StartupNetworkTimeoutSeconds { get; init => field = Math.Clamp(value, 2, 12); } = 4;

    /// <summary>After this, nothing but the device check holds the splash.</summary>
    public float AbsoluteLimit =>
        Math.Clamp(RouteReadyTimeoutSeconds + LaunchGateTimeoutSeconds + HomeSceneReadyTimeoutSeconds + 1.5f, 6, 14);

    /// <param name="wanted">By the scene's own sequence, if it has one.</param>
    public float MinimumVisualTime(float? wanted, bool dots) =>
        FastStartupMode && dots ? 1.75f : Math.Clamp(wanted ?? 3.4f, 2.5f, 5.5f);

    public float CosmeticDuration(float otherwise) =>
        CosmeticLoadingDurationSeconds > 0.1f ? Math.Clamp(CosmeticLoadingDurationSeconds, 1.2f, 5) : otherwise;

    public SplashSettings ApplyFastStartupTiming() => !FastStartupMode ? this : this with
    {
        IntroBlackDuration = Math.Min(IntroBlackDuration, 0.16f),
        BgFadeDuration = Math.Min(BgFadeDuration, 0.28f),
        HeaderFadeDuration = Math.Min(HeaderFadeDuration, 0.24f),
        ArtworkFadeDuration = Math.Min(ArtworkFadeDuration, 0.3f),
        BrandFadeDuration = Math.Min(BrandFadeDuration, 0.22f),
        LoadingDuration = Math.Min(LoadingDuration, 1.15f),
        HoldAfterLoad = Math.Min(HoldAfterLoad, 0.05f),
        OutroFadeDuration = Math.Min(OutroFadeDuration, 0.2f),
        RouteReadyTimeoutSeconds = Math.Min(RouteReadyTimeoutSeconds, 5),
        LaunchGateTimeoutSeconds = Math.Min(LaunchGateTimeoutSeconds, 7),
        HomeSceneReadyTimeoutSeconds = Math.Min(HomeSceneReadyTimeoutSeconds, 6),
    };
}
