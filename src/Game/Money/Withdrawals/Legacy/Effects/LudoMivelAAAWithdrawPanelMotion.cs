namespace LudoMivel.Game.Legacy;

/// <summary>The motion of the withdraw sheet; shown in "Legacy.Withdraw.Sheet".</summary>
[Single]
public sealed class LudoMivelAAAWithdrawPanelMotion() : MoneySheetMotion("Withdraw", blockCount: 5, GlowNames)
{
    static readonly string[] GlowNames =
    [
        "WithdrawTopGoldGlow", "WithdrawMidGoldGlow", "WithdrawBottomGoldGlow", "WithdrawFormAreaGlow",
        "WithdrawHeroSheen", "WithdrawHeadGlow", "WithdrawHeadAura", "WithdrawSummaryGlow",
    ];
}
