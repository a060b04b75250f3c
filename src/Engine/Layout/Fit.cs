namespace LudoMivel.Engine;

/// <summary>Which size of its content an object takes.</summary>
public enum Fit { Off, Minimum, Preferred }
