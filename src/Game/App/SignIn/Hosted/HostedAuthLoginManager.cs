namespace LudoMivel.Game;

/// <summary>Does nothing; older login scenes carry it.</summary>
public sealed class HostedAuthLoginManager : Component;
