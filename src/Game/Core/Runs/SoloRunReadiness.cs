namespace LudoMivel.Game;

/// <summary>Which values of a solo run's head-up display can be shown already.</summary>
public readonly record struct SoloRunReadiness(bool PrizePool, bool TurnsLeft, bool BestScore);
