namespace LudoMivel.Game.Legacy;

/// <summary>The motion of the deposit sheet; shown in "Legacy.Deposit.Sheet".</summary>
[Single]
public sealed class LudoMivelAAADepositPanelMotion() : MoneySheetMotion("Deposit", blockCount: 4, GlowNames)
{
    static readonly string[] GlowNames =
    [
        "WalletTopGoldGlow", "WalletBottomGoldGlow", "DepositHeroSheen", "DepositTopGoldGlow", "DepositMidGoldGlow",
        "DepositBottomGoldGlow", "DepositFormAreaGlow", "DepositHeadGlow",
    ];
}
