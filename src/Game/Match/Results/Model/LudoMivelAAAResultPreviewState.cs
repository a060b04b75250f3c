namespace LudoMivel.Game;

/// <summary>The results that there are ready models of.</summary>
public enum LudoMivelAAAResultPreviewState
{
    DuelWin,
    DuelLoss,
    DuelDraw,
    DuelRefund,
    ArenaFirst,
    ArenaSecond,
    ArenaThird,
    ArenaFourth,
    PracticeWin,
    PracticeLoss,
    PracticeGraduation,
    LocalCupSubmitted,
    LocalCupNewBest,
    LocalCupScoreZero,
    LocalCupEnded,
    GlobalCombatSubmitted,
    GlobalCombatNewBest,
    GlobalCombatScoreZero,
    GlobalCombatEnded,
    SettlementPending,
    SettlementError,
}
