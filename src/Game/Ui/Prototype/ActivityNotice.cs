namespace LudoMivel.Game;

/// <summary>A notification as far as its look depends on it.</summary>
public readonly record struct ActivityNotice(bool IsRead, bool IsToday, string? Category, string? Type);
