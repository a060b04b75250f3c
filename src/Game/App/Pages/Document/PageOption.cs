namespace LudoMivel.Game;

/// <summary>One choice of a page's list field.</summary>
public sealed record PageOption(string Value, string Title, string Detail = "");
