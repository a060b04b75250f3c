namespace LudoMivel.Game;

/// <summary>The view of home's Duel panel.</summary>
[Single]
public sealed class LudoMivelAAADuelPanelController()
    : HeadToHeadPanel<LudoMivelAAADuelPanelLayoutDriver>(HeadToHeadMode.Duel);
