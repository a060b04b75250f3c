namespace LudoMivel.Game;

/// <summary>How much room the screen has.</summary>
public enum LudoMivelResponsiveSizeClass { Compact, Standard, Tall }
