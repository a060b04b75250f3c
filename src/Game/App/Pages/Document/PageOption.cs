namespace LudoMivel.Game;

public sealed record PageOption(string Value, string Title, string Detail = "");
