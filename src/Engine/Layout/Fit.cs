namespace LudoMivel.Engine;

public enum Fit { Off, Minimum, Preferred }
