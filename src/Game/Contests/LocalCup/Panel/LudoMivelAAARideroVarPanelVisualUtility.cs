namespace LudoMivel.Game;

/// <summary>What others ask about the Local Cup panel's look, which is built once and then left alone.</summary>
public static partial class LudoMivelAAARideroVarPanelVisualUtility
{
    public static bool HasOrangeHtmlStack(Node? panel) =>
        panel?.FirstBelow("CupHeroMetaRunsPill", "CupEventSwitcher") is not null;

    public static void ApplyAuthoredStructuralBake(Node? panel)
    {
        if (App.IsRunning) return;
        CupLook.Orange.Apply(panel);
        if (!HasOrangeHtmlStack(panel)) ApplyYellowChrome(panel);
    }

    public static void RepairBakedLocalCupSceneLayout(Node? panel) => CupLook.Orange.RepairRuntimeLayout(panel);
}
