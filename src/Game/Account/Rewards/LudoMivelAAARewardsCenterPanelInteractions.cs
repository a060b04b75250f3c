namespace LudoMivel.Game;

/// <summary>Gives the buttons of the rewards centre the kit's press effect.</summary>
[Single]
public sealed class LudoMivelAAARewardsCenterPanelInteractions : Component
{
    public void Install() => LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);

    protected override void OnEnable() => Install();
}
