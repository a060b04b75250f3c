/*
 * Fills the lobby's name, currency, balance and status texts, finding each by its name. Refresh
 * shows the stored session first, then marks the balances as loading and asks for the wallet.
 * ApplyWallet stores the identity in the reply before writing money, since the currency symbol
 * depends on the market found there. MoneyMoved and ILiveHomeData.Refresh both lead to the same
 * RefreshNow.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Writes the wallet into texts that it finds by name. <see cref="LudoMivelAAAHomeLiveDataBackendBinder"/> replaced
/// it; shown in "Legacy.Home.Router".
/// </summary>
public sealed class LudoMivelLiveHomeBackendBinder() : PolledBinder(interval: 45, leastInterval: 10),
    ILiveHomeData, IShowsMoney
{
    const string Tag = "[LudoMivelLiveHomeBackendBinder]";

    /// <summary>
    /// Balances is built from Cash and Coins and must stay after them, because static initialisers
    /// run in the order they are written.
    /// </summary>
    static readonly string[]
        Cash = ["WalletBalanceValueText", "TotalBalanceText", "CashBalanceText"],
        Coins = ["WyvornCoinsValueText", "CoinBalanceText"], Balances = [.. Cash, .. Coins],
        Names = ["PlayerNameText", "HomePlayerNameText"], Status = ["WalletStatusText", "StatusText"];

    public string walletEndpoint = "wallet/get-wallet.php", homeSnapshotEndpoint = "";
    public bool tryHomeSnapshotEndpoint;

    public static string CurrencyCode(string? country) =>
        LudoMivelRuntimeFallbackResolver.ResolveCurrencyCode(null, country);

    /// <summary>
    /// Looks the names up on each call and keeps no label here, so callers need no binding step
    /// beforehand.
    /// </summary>
    public static void SetByNames(string? value, params string[] names)
    {
        foreach (var name in names) OlderLobbyWords.LabelNamed(name).ShowPlain(value);
    }

    public static void ApplyLocalSessionImmediately()
    {
        // Without a stored name the name and initial stay as they are; the currency is written in
        // either case.
        if (!LudoMivelSession.PlayerName.IsBlank())
        {
            SetByNames(LudoMivelSession.PlayerName, Names);
            foreach (var name in Names) OlderLobbyWords.LabelNamed(name)?.Verbatim = true;
            SetByNames(Initial(LudoMivelSession.PlayerName), "AvatarLetter");
        }
        ShowCurrencyOf(LudoMivelSession.CountryCode);
    }

    public static void ApplyAuthMissing()
    {
        SetByNames("Sign in", Balances);
        SetByNames("AUTH REQUIRED", Status);
        Log.Warning($"{Tag} Auth token missing. Home backend values cannot load.");
    }

    public void MoneyMoved() => RefreshNow();

    void ILiveHomeData.Refresh(string owner) => RefreshNow();

    /// <summary>
    /// Clears both snapshot settings, whatever they held, so a snapshot is requested only if code
    /// sets both after waking.
    /// </summary>
    protected override void OnWake()
    {
        (tryHomeSnapshotEndpoint, homeSnapshotEndpoint) = (false, "");
        ShowStoredSession();
    }

    protected override void OnEnable()
    {
        // With a newer binder present, this one turns itself off before asking for anything.
        // Without refreshOnStart it shows the stored session and sends no request.
        if (HasNewerBinder) Enabled = false;
        else if (refreshOnStart) RefreshNow();
        else ShowStoredSession();
    }

    protected override void Refresh()
    {
        // Comes before the token test, so the session has been synced with the login by then and a
        // signed-out player still sees the stored name.
        ShowStoredSession();
        if (!LudoMivelSession.HasAuthToken)
        {
            ApplyAuthMissing();
            return;
        }
        SetByNames("...", Balances);
        if (Client is not { config: not null } client)
        {
            Log.Warning($"{Tag} Backend client/config missing.");
            return;
        }
        if (tryHomeSnapshotEndpoint && !homeSnapshotEndpoint.IsBlank())
            Ask(client, homeSnapshotEndpoint, ApplySnapshot);
        Ask(client, walletEndpoint, ApplyWallet);
    }

    static void ShowStoredSession()
    {
        LudoMivelSession.SyncFromCanonicalLogin();
        ApplyLocalSessionImmediately();
    }

    static void ShowCurrencyOf(string country) =>
        SetByNames(CurrencyCode(country), "CountryChipText", "CurrencyChipText");

    static void ApplyWallet(LudoMivelBackendResult result)
    {
        var reply = result.Body;
        // Judged by the body, not by the success flag, so that a failed reply that carries a
        // message can still show it as the status.
        if (!result.HasBody || IsRefusal(reply))
        {
            SetByNames("ERR", Balances);
            if (result.HasBody) SetByNames(JsonScan.Quoted(reply, "message", "error").Or("Wallet error"), Status);
            Log.Warning($"{Tag} Wallet load failed. Status={result.StatusCode} Error={result.Error}");
            return;
        }
        // The market returned here picks the symbol for the cash below.
        var market = TakeIdentity(reply);
        var cash = JsonScan.Number(reply, "total_cash_balance", "total_cash", "cash_balance", "play_balance");
        // The server's label is preferred, then symbol and number. With neither, the value is
        // empty and ShowKnown leaves the texts alone. A balance of 0 is a known number and is
        // written.
        ShowKnown(JsonScan.Quoted(reply, "total_cash_balance_label", "cash_balance_label")
            .Or(cash is null ? "" : CurrencySymbol(market) + Written(cash)), Cash);
        ShowKnown(JsonScan.Quoted(reply, "wyvorn_coins_label", "coin_balance_label")
            .Or(Written(JsonScan.Number(reply, "wyvorn_coins", "coins", "coin_balance"))), Coins);
        // Written directly, because ShowKnown would skip the empty text and leave an earlier error
        // standing.
        SetByNames("", Status);
        LudoMivelAAAProductionLog.BackendTrace($"{Tag} Live wallet applied.");
    }

    /// <summary>
    /// Each field is optional: what the snapshot lacks leaves its texts untouched.
    /// </summary>
    static void ApplySnapshot(LudoMivelBackendResult result)
    {
        if (!result.HasBody) return;
        var reply = result.Body;
        TakeIdentity(reply);
        ShowKnown(JsonScan.Quoted(reply, "cash_balance_label", "wallet_balance_label"), Cash);
        ShowKnown(JsonScan.Quoted(reply, "coin_balance_label", "wyvorn_coins_label"), Coins);
        ShowKnown(Written(JsonScan.Number(reply, "online_now")), "OnlineNowValueText");
        ShowKnown(Written(JsonScan.Number(reply, "live_matches")), "LiveMatchesValueText");
        ShowKnown(JsonScan.Quoted(reply, "paid_today_label", "paid_today"), "PaidTodayValueText");
    }

    /// <summary>Answers whose money the wallet holds: abroad the market's, not the player's country's.</summary>
    static string TakeIdentity(string reply)
    {
        if (OwnText(reply, "player_name", "name", "display_name") is not "" and var name)
            LudoMivelSession.PlayerName = name;
        if (OwnText(reply, "country_code") is not "" and var country) LudoMivelSession.CountryCode = country;
        ApplyLocalSessionImmediately();
        var market = JsonScan.Quoted(reply, "market_code").Or(LudoMivelSession.CountryCode);
        // Must follow ApplyLocalSessionImmediately, which has just written the currency of the
        // player's country into the same chips. A player from one country with a wallet in another
        // ends up seeing the wallet's currency.
        ShowCurrencyOf(market);
        return market;
    }

    /// <summary>
    /// Turns an unknown number into the empty text that ShowKnown passes over.
    /// </summary>
    static string Written(decimal? number) => number is { } known ? FormatAmount(known) : "";

    static void ShowKnown(string value, params string[] names)
    {
        if (value != "") SetByNames(value, names);
    }
}
