namespace LudoMivel.Game;

/// <summary>Gives every button of a shop panel the kit's press effects.</summary>
[Single]
public sealed class LudoMivelAAAMivelShopPanelInteractions : Component
{
    public void Install() => LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);

    protected override void OnEnable() => Install();
}
