namespace LudoMivel.Game;

/// <summary>Starts and stops the Arena's search.</summary>
[Single]
public sealed class LudoMivelAAAArenaMatchFlowController() : HeadToHeadFlowController(HeadToHeadMode.Arena);
