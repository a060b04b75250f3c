namespace LudoMivel.Game.Legacy;

/// <summary>Gives the older settings' buttons the kit's press effects; shown in "Legacy.Settings.Panel".</summary>
[Single]
public sealed class LudoMivelAAASettingsPanelInteractions : Component
{
    protected override void OnEnable() => LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);
}
