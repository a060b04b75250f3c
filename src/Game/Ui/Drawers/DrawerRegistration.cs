namespace LudoMivel.Game;

/// <summary>A drawer as its manager knows it.</summary>
public sealed record DrawerRegistration(string? Id, DrawerBase? Template);
