namespace LudoMivel.Game;

/// <summary>Gives the panel's buttons the usual press effects.</summary>
[Single]
public sealed class LudoMivelAAAProfilePanelInteractions : Component
{
    public void Install() => LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);

    protected override void OnEnable() => Install();
}
