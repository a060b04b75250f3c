namespace LudoMivel.Game;

/// <summary>The screens of the Local Cup and of Global Combat.</summary>
public static class CupScenes
{
    public static readonly SceneEntry
        LocalCup = new(SceneNames.LocalCup, _ => BuildLocalCup()),
        GlobalCombat = new(SceneNames.GlobalCombat, _ => BuildGlobalCombat());

    /// <summary>Adds the contests' own rows to one of home's panels that explain the modes.</summary>
    public static void Furnish(Node panel, Node page)
    {
        if (panel.Name == "CupRulesPanel")
            new CupLists(CupLook.Orange.OnHome).RuleRows<LudoMivelLocalCupRulesV5Controller>(panel, page);
        if (panel.Name == "CombatRulesPanel")
            new CupLists(CupLook.Cyan.OnHome).RuleRows<LudoMivelGlobalCombatRulesV5Controller>(panel, page);
        if (panel.Name == "CombatPrizeTiersPanel")
            new CupLists(CupLook.Cyan.OnHome).Tiers(page.Item("CombatPrizeTiersList"));
    }

    // Of the components that bind the same button, the later one keeps it.
    static void BuildLocalCup()
    {
        var panel = Panel<LocalCupSceneController>(CupKind.LocalCup);
        LudoMivelAAARideroVarPanelVisualUtility.ApplyAuthoredStructuralBake(panel);
        panel.Add<LudoMivelAAARideroVarPanelBackendBinder>().SetBakedSceneMode(true);
        panel.Add<LudoMivelAAARideroVarPanelController>().BakedSceneMode = true;
        panel.Add<LudoMivelLocalCupV5Controller>();
        panel.Add<LudoMivelAAALocalCupAuthoredSceneController>().StandaloneEventSystem = Stage.Input().Node.Hidden();
    }

    static void BuildGlobalCombat()
    {
        var panel = Panel<GlobalCombatSceneController>(CupKind.GlobalCombat);
        LudoMivelAAAGlobalCombatPanelVisualUtility.ApplyAuthoredStructuralBake(panel);
        panel.Add<LudoMivelAAAGlobalCombatPanelBackendBinder>().SetBakedSceneMode(true);
        panel.Add<LudoMivelAAAGlobalCombatAuthoredSceneController>().StandaloneEventSystem =
            Stage.Input().Node.Hidden();
        panel.Add<LudoMivelAAAGlobalCombatPanelController>().BakedSceneMode = true;
        panel.Add<LudoMivelGlobalCombatV5Controller>();
        var coins = panel.FindBelow("CombatCoinBalanceText")!;
        coins.Add<LudoMivelGlobalCombatCoinBalanceBinder>().coinBalanceText = coins.Get<Label>();
    }

    static Node Panel<TController>(CupKind kind) where TController : Component, new()
    {
        new Node(kind.Family + "SceneController").Add<TController>();
        var root = Stage.Canvas(kind.Family + "Canvas").Filled(kind.Family + "Root").Carrying<FadeGroup>().Hidden();
        root.Filled(kind.Family + "InputBlocker").Tint(CupLook.Night, takesHits: true);
        return root.Filled(kind.Panel);
    }
}
