namespace LudoMivel.Game;

public sealed record DrawerRegistration(string? Id, DrawerBase? Template);
