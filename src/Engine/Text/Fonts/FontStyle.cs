namespace LudoMivel.Engine;

/// <summary>How letters are styled.</summary>
[Flags]
public enum FontStyle
{
    Normal = 0,
    Bold = 1,
    Italic = 2,
    Underline = 4,
    UpperCase = 8,
}
