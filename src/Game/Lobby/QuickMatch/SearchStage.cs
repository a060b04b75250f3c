namespace LudoMivel.Game;

/// <summary>A search ends on the board once it has found, and else on its own screen with the reason.</summary>
public enum SearchStage { Searching, Found, Cancelling, Ended }
