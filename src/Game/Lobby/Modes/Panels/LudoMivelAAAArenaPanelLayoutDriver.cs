namespace LudoMivel.Game;

/// <summary>Keeps the Arena panel laid out.</summary>
[Single]
public sealed class LudoMivelAAAArenaPanelLayoutDriver() : HeadToHeadLayoutDriver(HeadToHeadMode.Arena);
