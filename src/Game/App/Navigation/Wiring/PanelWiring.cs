namespace LudoMivel.Game;

/// <summary>
/// The components that home's wiring puts on its objects, by the object's name and in their order. The tables in
/// "Scenes/Areas" fill it in.
/// </summary>
public static class PanelWiring
{
    /// <summary>Not an object's name: what the line to the backend carries where today's lobby is not.</summary>
    public const string OlderLobby = "OlderLobby";

    /// <summary>Wired as soon as home is there; the others when the lobby asks for them.</summary>
    public static readonly string[] AtOnce =
    [
        "WalletPanel", "DepositPanel", "WithdrawPanel", "HistoryCenterPanel", "RewardsCenterPanel", "SupportPanel",
        "SettingsPanel", "ProfilePanel", "NotificationsPanel", "MivelShopHighVisPanel", "AirtimeDataPanel",
        "GiftCardPanel", "PurchaseSummaryOverlay",
    ];

    static readonly PerRun<Dictionary<string, Type[]>> Filled = new(() => []);

    static readonly (string Panel, Range Parts)[] WithMoney =
    [
        ("DepositPanel", ..), ("WithdrawPanel", ..), ("AirtimeDataPanel", ..), ("GiftCardPanel", ..),
        ("PurchaseSummaryOverlay", ..), ("HistoryCenterPanel", ^2..), ("WalletPanel", ..1),
    ];

    public static Dictionary<string, Type[]> Rows { get => Filled.Value; set => Filled.Value = value; }

    /// <summary>Those without which money cannot move or be seen.</summary>
    public static IEnumerable<(string Panel, Type Part)> Required =>
        from row in WithMoney
        where Rows.ContainsKey(row.Panel)
        from part in Rows[row.Panel][row.Parts]
        select (row.Panel, part);

    public static void Put(Node node, string row)
    {
        foreach (var type in Rows.GetValueOrDefault(row, [])) LudoMivelHomeSystem.GetOrAdd(node, type);
    }
}
