namespace LudoMivel.Game;

/// <summary>One rule or one prize on the mode information sheet.</summary>
public readonly record struct InfoRow(string Title, string Subtitle, string Body);
