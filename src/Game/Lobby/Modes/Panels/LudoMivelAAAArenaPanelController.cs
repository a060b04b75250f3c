namespace LudoMivel.Game;

/// <summary>The view of home's Arena panel.</summary>
[Single]
public sealed class LudoMivelAAAArenaPanelController()
    : HeadToHeadPanel<LudoMivelAAAArenaPanelLayoutDriver>(HeadToHeadMode.Arena);
