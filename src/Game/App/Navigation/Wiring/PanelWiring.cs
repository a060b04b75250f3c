namespace LudoMivel.Game;

/// <summary>The components that each named panel of home gets, in their order.</summary>
static class PanelWiring
{
    const string AAA = "LudoMivelAAA";

    public const string WalletBinder = "LudoMivelWalletPanelBackendBinder";

    public static readonly Dictionary<string, string[]> Rows = new()
    {
        ["WalletPanel"] =
        [
            WalletBinder,
            .. Of("Wallet", "PanelController", "FunctionalController", "SavedAccountsController", "PanelLayoutDriver"),
        ],
        ["DepositPanel"] = Of("DepositPanel", "Controller", "BackendBinder"),
        ["WithdrawPanel"] = Of("WithdrawPanel", "Controller", "BackendBinder"),
        ["HistoryCenterPanel"] = BinderLast("HistoryCenterPanel"),
        ["RewardsCenterPanel"] = BinderLast("RewardsCenterPanel"),
        ["SupportPanel"] = BinderLast("SupportPanel"),
        ["SettingsPanel"] = Of("SettingsPanel", "Interactions", "Layout", "Controller", "PreferencesBinder"),
        ["ProfilePanel"] = BinderLast("ProfilePanel"),
        ["EditProfilePanel"] = Of("EditProfilePanel", "Interactions", "Controller"),
        ["NotificationsPanel"] = Of("NotificationsPanel", "Layout", "Controller", "BackendBinder"),
        ["AirtimeDataPanel"] = ["LudoMivelReloadlyTopupPanelController"],
        ["GiftCardPanel"] = ["LudoMivelReloadlyGiftCardPanelController"],
        ["PurchaseSummaryOverlay"] = [$"{AAA}PurchaseSummaryOverlay"],
        ["DuelPanel"] = BinderFirst("DuelPanel"),
        ["ArenaPanel"] = BinderFirst("ArenaPanel"),
        ["RideroVarPanel"] = BinderFirst("RideroVarPanel"),
        ["GlobalCombatPanel"] = BinderFirst("GlobalCombatPanel"),
        ["MivelShopPanel"] = BinderLast("MivelShopPanel"),
        ["MivelShopHighVisPanel"] = BinderLast("MivelShopPanel"),
    };

    /// <summary>Wired as soon as home is there; the others when the lobby asks for them.</summary>
    public static readonly string[] AtOnce =
    [
        "WalletPanel", "DepositPanel", "WithdrawPanel", "HistoryCenterPanel", "RewardsCenterPanel", "SupportPanel",
        "SettingsPanel", "ProfilePanel", "NotificationsPanel", "MivelShopHighVisPanel", "AirtimeDataPanel",
        "GiftCardPanel", "PurchaseSummaryOverlay",
    ];

    /// <summary>Those without which money cannot move or be seen.</summary>
    public static IEnumerable<(string Panel, string Class)> Required =>
        from panel in (string[])["DepositPanel", "WithdrawPanel", "AirtimeDataPanel", "GiftCardPanel",
            "PurchaseSummaryOverlay", "HistoryCenterPanel", "WalletPanel"]
        from name in panel switch
        {
            "WalletPanel" => [WalletBinder],
            "HistoryCenterPanel" => Of(panel, "Controller", "BackendBinder"),
            _ => Rows[panel],
        }
        select (panel, name);

    public static string[] Of(string stem, params string[] endings) => [.. endings.Select(end => AAA + stem + end)];

    static string[] BinderLast(string panel) => Of(panel, "Interactions", "Layout", "Controller", "BackendBinder");

    static string[] BinderFirst(string panel) => Of(panel, "BackendBinder", "Interactions", "Layout", "Controller");
}
