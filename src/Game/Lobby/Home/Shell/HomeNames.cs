namespace LudoMivel.Game;

/// <summary>The names of home's layers, panels and overlays, in the order in which they are searched.</summary>
public static class HomeNames
{
    public const string Content = "AAAHomeContent", PanelLayer = "AAAPanelLayer", Dim = "DimOverlay";
    public const string Chrome = "AAAAppChrome", OverlayLayer = "AAAOverlayLayer", Toast = "AAAToastRoot";
    public const string Stack = "HomeStack", MatchFlow = "MatchFlowPanel", Lobby = "Home";
    public const string Navigation = "ReferenceHomeNavigation";

    public static readonly string[] BasePanels =
        ["WalletPanel", "ProfilePanel", "SupportPanel", "SettingsPanel", "EditProfilePanel"];

    public static readonly string[] Sheets =
    [
        "DepositPanel", "WithdrawPanel", "AirtimeDataPanel", "GiftCardPanel", "HistoryCenterPanel",
        "TransactionHistoryPanel", "GameHistoryPanel", "RewardsCenterPanel", "NotificationsPanel",
        "MivelShopHighVisPanel", "MivelShopPanel", "DuelPanel", "ArenaPanel", "ClassicPanel", "ElitePanel",
        "RideroVarPanel", "GlobalCombatPanel", "PlayFreePanel", "PracticeGraduationPanel", "DuelRulesPanel",
        "ArenaRulesPanel", "CupPrizeTiersPanel", "CupRulesPanel", "CupLeaderboardPanel", "CombatPrizeTiersPanel",
        "CombatRulesPanel", "CombatLeaderboardPanel", "ReferEarnPanel", "LegalPanel", "MivelPayPanel",
        "OpenTicketPanel", "ViewTicketsPanel", MatchFlow,
    ];

    public static readonly string[] Overlays =
    [
        "RulesOverlay", "LeaderboardOverlay", "ConfirmOverlay", "ResponsiblePlayLimitOverlay",
        "PurchaseSummaryOverlay", "MivelPayPaymentMethodOverlay", "MatchmakingOverlay", "DuelMatchFlowOverlay",
        "ArenaMatchFlowOverlay", "OpenTicketOverlay", "ViewTicketsOverlay", "FaqOverlay",
    ];

    /// <summary>The lobby stays drawn under these.</summary>
    public static readonly string[] InstantUtilities =
    [
        "RewardsCenterPanel", "SupportPanel", "ProfilePanel", "ReferEarnPanel", "SettingsPanel", "LegalPanel",
        "HistoryCenterPanel", "NotificationsPanel",
    ];

    internal static readonly HashSet<string> HiddenAtStart = [Dim, .. Overlays, .. BasePanels, .. Sheets];

    static readonly Dictionary<string, HomePanelId> Ids = Enum.GetValues<HomePanelId>()
        .Where(id => id is not (HomePanelId.None or HomePanelId.Offers))
        .ToDictionary(id => id switch
        {
            HomePanelId.History or HomePanelId.Rewards => $"{id}CenterPanel",
            HomePanelId.MivelShop => "MivelShopHighVisPanel",
            HomePanelId.LocalCup => "RideroVarPanel",
            _ => $"{id}Panel",
        });

    public static bool TryGetMigratedPanelId(string? name, out HomePanelId id) => Ids.TryGetValue(name ?? "", out id);

    public static string PanelNameToNav(string? name) => name switch
    {
        "EditProfilePanel" => "Profile",
        { Length: > 5 } when name.EndsWith("Panel", StringComparison.Ordinal) => name[..^5],
        _ => Lobby,
    };
}
