namespace LudoMivel.Engine;

/// <summary>The place between two characters, measured from the upper left corner of the text's rectangle.</summary>
public readonly record struct TextCaret(float X, float Top, float Height, int Line);
