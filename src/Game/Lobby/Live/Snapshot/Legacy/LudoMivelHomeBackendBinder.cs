/*
 * Fills the name, balance and notification texts of a lobby from a home snapshot. The component
 * looks up its labels on wake and again at each refresh, and a refresh has the snapshot service
 * answer through Apply. Start, MoneyMoved and the ILiveHomeData call lead to the same refresh.
 * Apply writes just to the labels that were found, so a lobby may carry any subset of them.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Writes the home snapshot on a lobby that carries it, as "Legacy.Home.Promo" does.</summary>
public sealed class LudoMivelHomeBackendBinder : Component, ILiveHomeData, IShowsMoney
{
    const string Tag = "[LudoMivelHomeBackendBinder]";

    LudoMivelHomeSnapshotService? snapshotService;

    [MayBeEmpty] public Label? playerNameText, walletBalanceText, wyvornCoinsText, notificationBadgeText;
    [MayBeEmpty] public Node? notificationBadgeRoot;
    public bool refreshOnStart = true, logBinding = true;

    /// <summary>Names no balances: an unknown one must not replace one that is shown.</summary>
    public static HomeSnapshotDto HomeSnapshotFallback =>
        new() { player_name = "Player", country_code = LudoMivelRuntimeFallbackResolver.ResolveCountryCode() };

    /// <summary>Offered; nothing here asks for it.</summary>
    public void SetService(LudoMivelHomeSnapshotService? service)
    {
        snapshotService = service;
        FindReferences();
    }

    public void Refresh()
    {
        FindReferences();
        // The answer comes through a callback, so the texts may change only after this method has
        // returned.
        if (snapshotService is not null) snapshotService.Fetch(Apply);
        else
        {
            Log.Warning($"{Tag} Home snapshot service missing.");
            Apply(null);
        }
    }

    public void MoneyMoved() => Refresh();

    void ILiveHomeData.Refresh(string owner) => Refresh();

    public void Apply(HomeSnapshotDto? dto)
    {
        dto ??= HomeSnapshotFallback;
        playerNameText.OrNull()?.ShowName(dto.player_name.Or("Player"));
        Show(walletBalanceText, dto.cash_balance_label, "—");
        Show(wyvornCoinsText, dto.coin_balance_label, "0");
        // 99 is written as "99" and 100 as "99+"; at zero the badge root below is hidden.
        notificationBadgeText.OrNull()?.Text = dto.unread_notifications < 100 ? $"{dto.unread_notifications}" : "99+";
        notificationBadgeRoot.OrNull()?.Active = dto.unread_notifications > 0;
        if (logBinding)
            Log.Info($"{Tag} Home snapshot applied: {dto.player_name} / {dto.cash_balance_label} / coins "
                + dto.coin_balance_label);

        static void Show(Label? text, string? value, string blank)
        {
            // The text already on show ranks before the blank, so a snapshot without a balance
            // leaves "1,250" standing. The dash or zero appears only where the label was empty
            // too.
            if (text != null) text.Text = value.Or(text.Text.Or(blank));
        }
    }

    protected override void OnWake() => FindReferences();

    protected override void OnStart()
    {
        if (refreshOnStart) Refresh();
    }

    /// <summary>Any name on show comes before every hidden one.</summary>
    static Label? FindText(params string[] names) => Among(names, inactive: false) ?? Among(names, inactive: true);

    /// <summary>
    /// The order of the names decides, not the place in the tree: a later name is searched only if
    /// no node of the earlier ones has a Label.
    /// </summary>
    static Label? Among(string[] names, bool inactive) => names
        .Select(name => Find.Named(name, inactive).Select(node => node.Get<Label>()).OfType<Label>().FirstOrDefault())
        .FirstOrDefault(text => text is not null);

    void FindReferences()
    {
        snapshotService = snapshotService.OrNull() ?? Find.First<LudoMivelHomeSnapshotService>(inactive: true);
        playerNameText ??= FindText("PlayerNameText", "PlayerName", "TopPlayerNameText", "NameText");
        walletBalanceText ??=
            FindText("WalletBalanceValueText", "CashWalletValueText", "CashBalanceText", "WalletValueText");
        wyvornCoinsText ??=
            FindText("WyvornCoinsValueText", "CoinWalletValueText", "CoinsValueText", "CoinBalanceText");
        notificationBadgeText ??= FindText("NotificationBadgeText", "BadgeText", "UnreadBadgeText");
        // The parent is preferred so that the badge's background hides with its number.
        notificationBadgeRoot ??= notificationBadgeText?.Node.Parent ?? notificationBadgeText?.Node;
    }
}
