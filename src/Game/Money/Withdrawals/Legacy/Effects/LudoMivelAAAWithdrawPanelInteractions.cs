namespace LudoMivel.Game.Legacy;

/// <summary>Gives the withdraw sheet's buttons and fields their feedback; shown in "Legacy.Withdraw.Sheet".</summary>
[Single]
public sealed class LudoMivelAAAWithdrawPanelInteractions : Component
{
    protected override void OnEnable()
    {
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);
        LudoMivelAAAWithdrawFieldFX.EnsureOnFields(Node);
    }
}
