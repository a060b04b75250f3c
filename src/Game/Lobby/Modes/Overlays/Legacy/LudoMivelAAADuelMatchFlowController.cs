namespace LudoMivel.Game.Legacy;

/// <summary>Starts and stops the Duel's search.</summary>
[Single]
public sealed class LudoMivelAAADuelMatchFlowController() : HeadToHeadFlowController(HeadToHeadMode.Duel);
