namespace LudoMivel.Game.Legacy;

/// <summary>Older login scenes carry it; <see cref="GoogleAuthManager"/> replaced it. Nothing to show.</summary>
public sealed class HostedAuthLoginManager : Component;
