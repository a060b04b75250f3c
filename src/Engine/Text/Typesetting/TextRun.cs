namespace LudoMivel.Engine;

/// <summary>Neighbouring characters of one font file and one mark, or one inline picture.</summary>
internal readonly record struct TextRun(FontFace Face, Mark Mark, InlinePicture? Picture = null);
