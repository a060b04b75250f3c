namespace LudoMivel.Game.Legacy;

/// <summary>Repairs the layout of an older settings panel. Not built yet.</summary>
public static class LudoMivelAAASettingsPanelLayoutUtility
{
    public static bool HasFunctionalSettingsLayout(Node panel) =>
        panel.MaybeBelow("SettingsFunctionalRoot") is not null;

    public static void ApplySettingsLayout(Node panel, bool scrollToTop) { }
}
