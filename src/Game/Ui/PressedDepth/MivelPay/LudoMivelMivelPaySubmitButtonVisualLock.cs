namespace LudoMivel.Game;

/// <summary>Keeps a submit button of MivelPay gold, also while it is locked.</summary>
[Single, Order(32700), Needs(typeof(Button))]
public sealed class LudoMivelMivelPaySubmitButtonVisualLock() : PressedDepthControl(Rules)
{
    static readonly DepthRules Rules = DepthPalette.Action with
    {
        Lock = DepthLock.Whole,
        Tint = TintRule.WhiteStates | TintRule.WhiteDisabled | TintRule.Off | TintRule.EveryFrame,
        GuardsZeroScale = true,
    };
}
