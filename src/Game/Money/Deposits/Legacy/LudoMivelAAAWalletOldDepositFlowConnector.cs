using System.Globalization;
using static LudoMivel.Game.Legacy.OlderMoneyWords;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Makes a deposit form work that has no code of its own. <see cref="LudoMivelAAADepositPanelBackendBinder"/> replaced
/// it; shown in "Legacy.Deposit.Connector".
/// </summary>
[Single]
public sealed class LudoMivelAAAWalletOldDepositFlowConnector : Component
{
    public const string ServiceName = "LudoMivel_WalletOldDepositFlowConnector_Service";
    public const string DepositWebViewSceneName = "DepositWebViewScene";
    public const string PendingPaystackReferenceKey = "LW_PENDING_PAYSTACK_REFERENCE";
    public const string PendingPaystackCountryKey = "LW_PENDING_PAYSTACK_COUNTRY";

    const string Tag = "OldDepositFlow", MethodKey = "lm_deposit_method", StatusName = "OldDepositFlowStatusText";

    static readonly string[] CountryKeys =
    [
        "SELECTED_COUNTRY_CODE", "country_code", "CountryCode", "SelectedCountryCode", "selected_country_code",
        "LW_COUNTRY_CODE", "LudoWyvornCountryCode", "player_country_code",
    ];

    readonly OldDepositInputs inputs = new();
    Node? depositPanel;
    Label? statusText;
    bool submitting;

    public sealed class OldDepositFlowMarker : WalletBindingMarker;

    static string Country => Words.FirstNonEmpty([.. CountryKeys.Select(Stored), "GM"]).ToUpperInvariant();

    static string Network => Stored("lm_deposit_network").Or("wave").Word() switch
    {
        var name when name.HoldsAny("afri") => "afrimoney",
        var name when name.HoldsAny("q") => "qmoney",
        var name => name.HoldsAny("wave") ? "wave" : name,
    };

    public static void TryInstall(Scene scene) =>
        InstallService<LudoMivelAAAWalletOldDepositFlowConnector>(scene, ServiceName, Tag);

    public static decimal ExtractAmount(string? text) => decimal.TryParse(
        string.Concat((text ?? "").Where(sign => char.IsAsciiDigit(sign) || sign == '.')),
        CultureInfo.InvariantCulture, out var amount) ? amount : 0;

    public static string ErrorMessage(LudoMivelBackendResult result) => Words.FirstNonEmpty(
        JsonScan.Text(result.Body, "message"), JsonScan.Text(result.Body, "error"),
        (JsonScan.Text(result.Body, "code"), result.StatusCode) switch
        {
            ("MINIMUM_DEPOSIT_AMOUNT", _) => "Minimum deposit amount is required.",
            ("MAXIMUM_DEPOSIT_AMOUNT", _) => "Deposit amount is above the allowed limit.",
            ("INVALID_AMOUNT", _) => "Enter a valid deposit amount.",
            (_, 429) => "Too many attempts. Please wait and try again.",
            (_, 403) => "Deposit is not available right now.",
            (_, >= 500) => "Server error. Please try again shortly.",
            _ => "Failed to create deposit. Please try again.",
        });

    public void Repair()
    {
        if ((depositPanel = InActiveScene(DepositFormNames)) is null) return;
        inputs.FindIn(depositPanel);
        statusText = depositPanel.Maybe<Label>(StatusName) ?? depositPanel.GetBelow<Label>(inactive: true)?.Node.Parent
            ?.Item(StatusName).Say("", 22, Font.Regular, new(1, 0.86f, 0.25f));
        foreach (var button in depositPanel.AllBelow<Button>(inactive: true))
            if (Binding(button) is var (key, action)) button.BindOnce<OldDepositFlowMarker>(key, action, Tag);
    }

    public void SubmitDeposit()
    {
        if (submitting) return;
        if (depositPanel != null) inputs.FindIn(depositPanel);
        var (amount, name, phone) = (ExtractAmount(inputs.Amount?.Text), inputs.Name?.Text, inputs.Phone?.Text);
        if (PayoutWords.SignedInLine is not { } line) Say("Missing auth session.");
        else if (amount <= 0) Say("Enter deposit amount.");
        else if (name.IsBlank()) Say("Enter full name.");
        else if (phone.IsBlank()) Say("Enter phone / payment number.");
        else Send(line, amount, name!.Trim(), phone!.Trim());
    }

    protected override void OnStart() => Run(KeepRepairing(Repair, 0.5f));

    static string Stored(string key) => App.Settings.GetText(key, "");

    (string, Action)? Binding(Button button)
    {
        var key = button.MatchKey();
        if (key.HoldsAny("submit", "continue", "madepayment", "paynow", "confirm", "completepayment"))
            return ("submit", SubmitDeposit);
        if (key.HoldsAny("mobile", "wave", "afri", "modempay"))
            return ("method-mobile", () => Choose("mobile_money", "Mobile Money selected."));
        if (key.HoldsAny("transfer", "card", "bank", "paystack"))
            return ("method-paystack", () => Choose("paystack", "Bank/Card selected."));
        if (ExtractAmount(button.AllCaptions()) is not (> 0 and var amount)) return null;
        return (FormattableString.Invariant($"amount-{amount}"),
            () => inputs.Amount?.Text = amount.ToString("0", CultureInfo.InvariantCulture));
    }

    void Choose(string method, string message)
    {
        App.Settings.SetText(MethodKey, method);
        App.Settings.Save();
        Say(message);
    }

    void Send(LudoMivelBackendClient line, decimal amount, string name, string phone)
    {
        var (country, network, method) = (Country, Network, Stored(MethodKey).Or("mobile_money"));
        submitting = true;
        Say("Creating deposit...");
        line.PostJsonFields("wallet/create-deposit-intent.php",
        [
            new("amount", LudoMivelAAAWithdrawForm.Exact(amount)), new("country_code", country),
            new("provider", network), new("network", network), new("account_name", name), new("account_number", phone),
            new("phone", phone), new("payment_method", method), new("method", method), new("source", "wallet_scene"),
        ], result =>
        {
            submitting = false;
            if (this == null) return;
            if (result.Success) OpenPayment(result.Body, country);
            else Say(result.StatusCode == 401 ? "Session expired. Login again." : ErrorMessage(result));
        });
    }

    void OpenPayment(string reply, string country)
    {
        var address = First("checkout_url", "payment_link", "payment_url");
        if (JsonScan.Flag(reply, "success") != true || address == "")
        {
            Say(First("message").Or("Invalid deposit response."));
            return;
        }
        inputs.Amount?.Text = "";
        var isCheckout = First("provider", "payment_provider", "gateway").HoldsAny("paystack")
            || address.HoldsAny("paystack", "checkout");
        if (isCheckout)
        {
            App.Settings.SetText(PendingPaystackReferenceKey, First("reference", "request_ref", "provider_reference"));
            App.Settings.SetText(PendingPaystackCountryKey, country);
            App.Settings.Save();
        }
        Say(isCheckout ? "Opening payment checkout." : "Opening payment page.");
        if (!isCheckout && App.Scenes.CanLoad(DepositWebViewSceneName)) App.Scenes.Load(DepositWebViewSceneName);
        else if (!LudoMivelInAppWebView.TryOpenCheckout(address)) Say("This link cannot be opened.");

        string First(params string[] keys) =>
            Words.FirstNonEmpty([.. keys.Select(key => JsonScan.Text(reply, key))]);
    }

    void Say(string message)
    {
        statusText.OrNull()?.Text = message;
        Log.Info($"[{Tag}] {message}");
    }
}
