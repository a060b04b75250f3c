namespace LudoMivel.Game;

/// <summary>A tab's colours in one of its states.</summary>
public sealed record SwitchColors(Color Background, Color ActiveFill, Color Font, Color Outline);
