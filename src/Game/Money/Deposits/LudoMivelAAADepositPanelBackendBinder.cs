namespace LudoMivel.Game;

/// <summary>What every deposit screen asks: which methods are open in the player's market, and to start one.</summary>
[Single]
public sealed partial class LudoMivelAAADepositPanelBackendBinder : Component, IShowsMoney
{
    static readonly string[] PanelNames =
        ["DepositPanel", "WalletDepositPanel", "DepositHighVisPanel", "DepositSubPanel"];

    public string providersEndpoint = "wallet/get-payment-method-config.php";
    public bool refreshOnEnable = true, logBinding;

    DepositForm? form;
    DepositSwitches? switches;
    bool providersRequestInFlight, providersLoaded;
    int providersGeneration;
    Dictionary<string, (decimal Least, decimal Most)> limits = [];

    public event Action? DepositMethodConfigChanged;

    public static string SessionCountry
    {
        get
        {
            LudoMivelSession.SyncFromCanonicalLogin();
            return LudoMivelRuntimeFallbackResolver.ResolveCountryCode(LudoMivelSession.CountryCode);
        }
    }

    public static bool IsGambiaCountry => SessionCountry == "GM";

    public bool IsDepositMethodConfigReady => switches is not null || !IsGambiaCountry;

    /// <summary>Empty until the backend has named it.</summary>
    public string WalletCurrencyCode { get; private set; } = "";

    /// <summary>What the next deposit earns on top.</summary>
    public DepositBonus[] Bonuses { get; private set; } = [];

    /// <summary>The last request for the methods brought no answer.</summary>
    public bool IsConfigUnreachable { get; private set; }

    DepositForm Form => form ??= new(Node);

    /// <summary>None for a player who is not signed in.</summary>
    static LudoMivelBackendClient? Line => PayoutWords.SignedInLine;

    public static void InstallOnExistingPanel() =>
        WalletWords.InstallOnFirst<LudoMivelAAADepositPanelBackendBinder>("DepositPanel", PanelNames);

    public static string ResolveDepositProvider(string? countryCode) =>
        LudoMivelRuntimeFallbackResolver.NormalizeCountryCode(countryCode) switch
        {
            "GM" => "modempay",
            "NG" or "GH" or "INTL" => "paystack",
            _ => "",
        };

    public static string ResolveDepositCurrency(string? countryCode) =>
        LudoMivelRuntimeFallbackResolver.ResolveCurrencyCode(null, countryCode);

    public static string NormalizeDepositMethod(string? method) => method.Word() switch
    {
        var word when word.HoldsAny("stable", "usdt", "usdc", "crypto") => DepositMethods.Stablecoin,
        var word when word.HoldsAny("bank", "transfer") => DepositMethods.Bank,
        var word when word.HoldsAny("card") => DepositMethods.Card,
        _ => DepositMethods.Mobile,
    };

    public bool IsDepositMethodEnabled(string? method) => InMarket(switches)[NormalizeDepositMethod(method)];

    /// <summary>The smallest and the largest deposit by this method; 0 when it is not known.</summary>
    public (decimal Least, decimal Most) LimitsFor(string method) => limits.GetValueOrDefault(method);

    public string GetSelectedProvider() => Form.SelectedProvider;

    public void RefreshProviders(bool forceRefresh)
    {
        if (providersRequestInFlight || (providersLoaded && !forceRefresh)) return;
        providersLoaded = false;
        Form.Show(InMarket(switches));
        Form.ApplyProviderUnavailable("Loading providers...");
        if (Line is not { } line || providersEndpoint.IsBlank())
        {
            DoWithout("Sign in to load providers.", "payment method config unavailable before auth/backend request");
            return;
        }

        var generation = ++providersGeneration;
        providersRequestInFlight = true;
        line.Get(providersEndpoint, result =>
        {
            if (generation != providersGeneration) return;
            providersRequestInFlight = false;
            TakeConfig(result);
        });
    }

    /// <summary>A bonus is for one deposit.</summary>
    public void MoneyMoved()
    {
        if (IsActiveAndEnabled && Bonuses.Length > 0) RefreshProviders(forceRefresh: true);
    }

    protected override void OnWake() => pollTimeoutSeconds = Math.Max(pollTimeoutSeconds, LeastPollSeconds);

    protected override void OnEnable()
    {
        if (refreshOnEnable) RefreshProviders(forceRefresh: true);
    }

    /// <summary>Whoever closes a checkout may have paid on it.</summary>
    protected override void OnAppFocus(bool focused)
    {
        if (focused) MoneyMoved();
    }

    protected override void OnDisable()
    {
        providersRequestInFlight = false;
        providersGeneration++;
        StopPolling();
    }

    /// <summary>Outside the Gambia the backend only decides on stablecoins.</summary>
    static DepositSwitches InMarket(DepositSwitches? configured) => IsGambiaCountry
        ? configured ?? DepositSwitches.Gambia
        : DepositSwitches.CardOnly with { Stablecoin = configured is { Stablecoin: true } };

    void TakeConfig(LudoMivelBackendResult result)
    {
        IsConfigUnreachable = !result.Success || result.Body.IsBlank();
        if (IsConfigUnreachable)
        {
            DoWithout("Could not load providers.", $"payment method config request failed: {result.Error}");
            return;
        }

        var config = MethodConfigEnvelope.Read(result.Body);
        providersLoaded = config.Providers.Length > 0;
        if (providersLoaded) Form.ApplyProviders(config.Providers);
        else Form.ApplyProviderUnavailable("No providers available.");

        if (config.Switches is null)
        {
            ApplyFallbackDepositMethodConfig("payment method response missing deposit config");
            return;
        }
        (WalletCurrencyCode, Bonuses, limits) = (config.Currency, config.Bonuses, config.Limits);
        Log.Info($"[WalletDepositAuthority] walletCurrency={WalletCurrencyCode}");
        ApplyDepositMethodConfig(config.Switches);
    }

    void DoWithout(string notice, string reason)
    {
        Form.ApplyProviderUnavailable(notice);
        ApplyFallbackDepositMethodConfig(reason);
    }

    void ApplyFallbackDepositMethodConfig(string reason)
    {
        if (IsDepositMethodConfigReady) return;
        if (logBinding) Log.Warning($"[DepositPanel] Using fallback GM deposit methods: {reason}");
        ApplyDepositMethodConfig(DepositSwitches.Gambia);
    }

    void ApplyDepositMethodConfig(DepositSwitches configured)
    {
        switches = configured;
        Form.Show(InMarket(switches));
        if (logBinding) Log.Info($"[DepositPanel] Admin method config country={SessionCountry} {InMarket(switches)}");
        DepositMethodConfigChanged?.Invoke();
    }
}
