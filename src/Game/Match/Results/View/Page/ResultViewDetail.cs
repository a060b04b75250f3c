namespace LudoMivel.Game;

/// <summary>One line of the detail table.</summary>
public sealed record ResultViewDetail(Node Node, Label Name, Label Value);
