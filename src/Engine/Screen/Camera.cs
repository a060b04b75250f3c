namespace LudoMivel.Engine;

/// <summary>Draws nothing: screens look for one and switch it on or off.</summary>
[Single]
public sealed class Camera : Component;
