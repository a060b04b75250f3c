namespace LudoMivel.Game.Legacy;

/// <summary>Puts the shared press and focus effects on the sample panel's controls.</summary>
[Single]
public sealed class LudoMivelAAAGiftCardPanelInteractions : Component
{
    public void Install()
    {
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);
        LudoMivelAAAWithdrawFieldFX.EnsureOnFields(Node);
    }

    protected override void OnEnable() => Install();
}
