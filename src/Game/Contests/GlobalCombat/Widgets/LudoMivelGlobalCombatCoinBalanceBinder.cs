using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Keeps the player's coins on show, and at hand for the question whether an entry can be paid.</summary>
public sealed class LudoMivelGlobalCombatCoinBalanceBinder : Component, IShowsMoney
{
    const float LeastInterval = 10, Timeout = 15;
    const string Keys = "wyvorn_coins coin_balance coins_balance wallet_wyvorn_coins user_wyvorn_coins";

    static readonly PerRun<decimal?> Latest = new(() => null);

    double nextRefreshAt;

    /// <summary>Below the configured backend, or a whole address on it.</summary>
    public string endpointUrl = "home/get-global-combat-home.php";

    public float refreshSeconds = 30;

    [MayBeEmpty]
    public Label? coinBalanceText;

    public static bool TryGetLatestBalance(out decimal balance)
    {
        balance = Latest.Value ?? 0;
        return Latest.Value is not null;
    }

    /// <summary>Round thousands and millions are shortened, nothing is rounded away for it: 3K, but 2,500.</summary>
    public static string Abbreviate(decimal coins)
    {
        var (unit, letter) = IsRound(1_000_000) ? (1_000_000, "M") : IsRound(1_000) ? (1_000, "K") : (1, "");
        return (coins / unit).ToString("N0", CultureInfo.InvariantCulture) + letter;

        bool IsRound(int size) => coins >= size && coins % size < 0.001m;
    }

    public void MoneyMoved() => RefreshNow();

    public void RefreshNow()
    {
        nextRefreshAt = App.Clock.RealTime + Math.Max(refreshSeconds, LeastInterval);
        if (coinBalanceText != null && coinBalanceText.Text.IsBlank()) coinBalanceText.Text = "—";
        if (IsActiveAndEnabled) Run(Poll());
    }

    protected override void OnEnable()
    {
        Latest.Value = null;
        RefreshNow();
    }

    protected override void OnUpdate()
    {
        if (App.Clock.RealTime >= nextRefreshAt) RefreshNow();
    }

    IEnumerator Poll()
    {
        var country = Uri.EscapeDataString(LudoMivelRuntimeFallbackResolver.ResolveCountryCode());
        var call = DirectPost.Get(
            $"{endpointUrl}{(endpointUrl.Contains('?') ? '&' : '?')}country_code={country}&limit=1", Timeout);
        yield return call;
        if (!call.Success || new ContestReply(call.Text)[Keys].NumberTexts.FirstOrDefault(n => n[0] != '-')
            is not { } balance) yield break;
        Latest.Value = CombatLabels.ParseDecimal(balance);
        if (coinBalanceText != null) coinBalanceText.Text = Abbreviate(Latest.Value.Value);
        (Node.GetAbove<LudoMivelAAAGlobalCombatPanelBackendBinder>(inactive: true)
            ?? Find.First<LudoMivelAAAGlobalCombatPanelBackendBinder>(inactive: true))
            ?.RefreshPrimaryActionAffordability();
    }
}
