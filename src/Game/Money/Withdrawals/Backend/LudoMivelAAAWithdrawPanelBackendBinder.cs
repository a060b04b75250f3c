/*
 * Loads the withdrawal method settings from the backend and keeps the parsed result for screens to
 * read. RefreshProviders decides whether a request is due, sends it and passes a usable answer to
 * Apply, which stores it, updates the panel's controls and raises the event. A missing login or a
 * failed load ends in the same Apply by way of ApplyUnavailable, with a config that has every
 * method closed. A generation number ties each answer to its request, so an answer that comes
 * after DropRequest is ignored.
 */
namespace LudoMivel.Game;

/// <summary>What every withdrawal screen asks: which payout methods are open, what one costs, and to send it.</summary>
[Single]
public sealed partial class LudoMivelAAAWithdrawPanelBackendBinder : Component
{
    public const string LoadedMessage = "Withdrawal methods loaded.";

    static readonly string[] PanelNames =
        ["WithdrawPanel", "WalletWithdrawPanel", "WithdrawHighVisPanel", "WithdrawSubPanel"];

    public string configEndpoint = "wallet/get-payment-method-config.php";
    public bool refreshOnEnable = true, logBinding;

    bool providersLoaded;
    int providersGeneration;

    /// <summary>After every answer, also one that leaves all methods closed.</summary>
    public event Action? WithdrawalMethodConfigChanged;

    /// <summary>Ready is not open: a load that failed is ready too.</summary>
    public bool IsMethodConfigReady => providersLoaded && !NeedsAuthRefresh;

    /// <summary>The last request for the methods brought no answer.</summary>
    public bool IsConfigUnreachable { get; private set; }

    public bool IsMethodConfigLoading { get; private set; }
    public bool NeedsAuthRefresh { get; private set; }

    public WithdrawMethodConfig Config { get; private set; } = new();

    public bool WithdrawalEnabled => Config.WithdrawalEnabled;
    public bool MobileMoneyEnabled => Config.MobileMoneyEnabled;
    public bool BankTransferEnabled => Config.BankTransferEnabled;
    public bool CardPayoutEnabled => Config.CardPayoutEnabled;
    public string CardPayoutSetupUrl => Config.CardPayoutSetupUrl;
    public string MobileMoneyProvider => Config.MobileMoneyProvider;
    public string BankTransferProvider => Config.BankTransferProvider;
    public string WalletCurrencyCode => Config.WalletCurrencyCode;
    public decimal WithdrawableBalance => Config.WithdrawableBalance;
    public string ConfigMessage => Config.Message;
    public IReadOnlyList<string> AllowedWithdrawNetworks => Config.Networks;

    WithdrawPanelControls Controls => field ??= new(Node);

    public static void InstallOnExistingPanel() =>
        WalletWords.InstallOnFirst<LudoMivelAAAWithdrawPanelBackendBinder>("WithdrawPanel", PanelNames);

    public void RefreshProviders(bool forceRefresh = false)
    {
        // A player who has signed in since the login failure gets a new load without forcing it.
        // Otherwise providersLoaded would keep the closed config in place.
        if (forceRefresh || (NeedsAuthRefresh && PayoutWords.IsSignedIn))
        {
            // Must come before the loading check below, which would return while an earlier
            // request is still under way.
            DropRequest();
            providersLoaded = NeedsAuthRefresh = false;
        }
        if (IsMethodConfigLoading || providersLoaded) return;
        if (PayoutWords.SignedInLine is not { } line || configEndpoint.IsBlank())
        {
            // This counts as loaded but leaves IsMethodConfigReady false. IsConfigUnreachable
            // keeps its value, as no request was sent.
            ApplyUnavailable("Withdrawal methods unavailable. Please login again.", needsAuth: true);
            return;
        }

        var generation = ++providersGeneration;
        IsMethodConfigLoading = true;
        line.Get(configEndpoint, result =>
        {
            // Request 1 is dropped when the panel is disabled, which makes the number 2, and the
            // next request takes 3. A late answer to request 1 then changes nothing.
            if (this == null || generation != providersGeneration) return;
            IsMethodConfigLoading = false;
            if (!result.Success && logBinding)
                Log.Warning($"[WithdrawPanel] Method config load failed: {result.Error}");
            // A request that succeeded can still parse to null, and is then handled like a failed
            // one.
            var config = result.Success ? WithdrawMethodConfig.ParseConfig(result.Body) : null;
            IsConfigUnreachable = config is null;
            if (config is not null) Apply(config, false);
            else ApplyUnavailable("Withdrawal methods unavailable. Please try again.", needsAuth: false);
        });
    }

    protected override void OnEnable()
    {
        if (refreshOnEnable || PayoutWords.IsSignedIn) RefreshProviders();
    }

    /// <summary>
    /// Only the pending request goes; a config already loaded stays and is not fetched again on the
    /// next enable.
    /// </summary>
    protected override void OnDisable() => DropRequest();

    void DropRequest()
    {
        IsMethodConfigLoading = false;
        providersGeneration++;
    }

    void ApplyUnavailable(string message, bool needsAuth)
    {
        Controls.ForgetBanks();
        Apply(new() { Message = message }, needsAuth);
    }

    void Apply(WithdrawMethodConfig config, bool needsAuth)
    {
        (Config, providersLoaded, NeedsAuthRefresh) = (config, true, needsAuth);
        Controls.Show(config);
        SetStatus(config.Message);
        // Raised last, so handlers find the new Config and the panel's nodes already switched.
        WithdrawalMethodConfigChanged?.Invoke();
    }

    void SetStatus(string message)
    {
        Controls.StatusText?.Text = message;
        if (logBinding) Log.Info($"[WithdrawPanel] {message}");
    }
}
