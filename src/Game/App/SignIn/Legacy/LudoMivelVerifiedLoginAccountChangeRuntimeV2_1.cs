namespace LudoMivel.Game.Legacy;

/// <summary>The gallery's older logins still carry it, without effect; the login now changes accounts itself.</summary>
public sealed class LudoMivelVerifiedLoginAccountChangeRuntimeV2_1 : Component;
