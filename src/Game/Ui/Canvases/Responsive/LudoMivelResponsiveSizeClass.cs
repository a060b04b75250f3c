namespace LudoMivel.Game;

public enum LudoMivelResponsiveSizeClass { Compact, Standard, Tall }
