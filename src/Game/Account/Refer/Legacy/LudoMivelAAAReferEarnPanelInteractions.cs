namespace LudoMivel.Game.Legacy;

/// <summary>Gives the buttons of the stacked refer-and-earn panel the kit's press effect.</summary>
[Single]
public sealed class LudoMivelAAAReferEarnPanelInteractions : Component
{
    public void Install() => LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);

    protected override void OnEnable() => Install();
}
