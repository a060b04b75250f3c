namespace LudoMivel.Game;

/// <summary>Warns when a panel that takes money lacks a part that its code looks for.</summary>
public static class LudoMivelAAAPanelPrefabHighRiskValidator
{
    static readonly Dictionary<string, string[]> Required = new()
    {
        ["AirtimeDataPanel"] = ["AirtimeDataPanelBackButton", "AirtimeSubmitButton"],
        ["GiftCardPanel"] = ["GiftCardPanelBackButton", "GiftCardCountryDropdown", "GiftCardSubmitButton"],
        ["DuelPanel"] = ["DuelFindMatchButton", "DuelRulesButton", "DuelListScroll"],
        ["ArenaPanel"] = ["ArenaFindMatchButton", "ArenaRulesButton", "ArenaListScroll"],
        ["RideroVarPanel"] = ["CupMainButton", "CupLeaderboardButton", "CupRulesButton"],
        ["GlobalCombatPanel"] = ["CombatMainButton", "CombatLeaderboardButton", "CombatRulesButton"],
    };

    public static void Validate(string panelName, Node? panel)
    {
        if (panel == null) return;
        foreach (var child in Required.GetValueOrDefault(panelName, []))
            if (panel.FindBelow(child) is null)
                Log.Warning($"[HighRiskPanelValidator] Missing {panel.Name} child: {child}");
    }
}
