namespace LudoMivel.Game;

/// <summary>A card below a heading of its own, which come in together.</summary>
public sealed record ResultSection(Box Box, FadeGroup Fade, Label Title, Box Card);
