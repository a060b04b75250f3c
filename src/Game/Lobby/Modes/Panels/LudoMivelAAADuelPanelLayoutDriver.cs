namespace LudoMivel.Game;

/// <summary>Keeps the Duel panel laid out.</summary>
[Single]
public sealed class LudoMivelAAADuelPanelLayoutDriver() : HeadToHeadLayoutDriver(HeadToHeadMode.Duel);
