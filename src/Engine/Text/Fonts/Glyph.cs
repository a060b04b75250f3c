namespace LudoMivel.Engine;

/// <summary>
/// One drawn sign: the character it begins at, the run it belongs to, its width and offset as parts of the font's size.
/// </summary>
internal readonly record struct Glyph(ushort Id, int Character, int Run, float Advance, float X = 0, float Y = 0);
