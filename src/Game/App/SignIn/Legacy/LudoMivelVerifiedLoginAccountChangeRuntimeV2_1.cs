namespace LudoMivel.Game.Legacy;

/// <summary>Older login scenes carry it; the login now changes accounts itself. Nothing to show.</summary>
public sealed class LudoMivelVerifiedLoginAccountChangeRuntimeV2_1 : Component;
