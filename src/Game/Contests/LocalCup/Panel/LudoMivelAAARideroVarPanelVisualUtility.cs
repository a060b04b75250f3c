namespace LudoMivel.Game;

/// <summary>What others ask about the Local Cup panel's look, which is built once and then left alone.</summary>
public static class LudoMivelAAARideroVarPanelVisualUtility
{
    public static bool HasOrangeHtmlStack(Node? panel) =>
        panel?.FirstBelow("CupHeroMetaRunsPill", "CupEventSwitcher") is not null;

    public static void ApplyAuthoredStructuralBake(Node? panel)
    {
        if (!App.IsRunning) CupLook.Orange.Apply(panel);
    }
}
