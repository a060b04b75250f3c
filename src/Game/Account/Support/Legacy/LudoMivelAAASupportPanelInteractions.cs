namespace LudoMivel.Game.Legacy;

/// <summary>Gives an older support panel's buttons the kit's press effects; shown in "Legacy.Support.Pages".</summary>
[Single]
public sealed class LudoMivelAAASupportPanelInteractions : Component
{
    protected override void OnEnable() => LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);
}
