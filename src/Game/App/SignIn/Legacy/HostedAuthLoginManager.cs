namespace LudoMivel.Game.Legacy;

/// <summary>The gallery's older logins still carry it, without effect; <see cref="GoogleAuthManager"/> replaced it.</summary>
public sealed class HostedAuthLoginManager : Component;
