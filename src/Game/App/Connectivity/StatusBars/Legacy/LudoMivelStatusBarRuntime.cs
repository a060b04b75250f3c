namespace LudoMivel.Game.Legacy;

/// <summary>A status strip that colours only its bars and its gauge.</summary>
public sealed class LudoMivelStatusBarRuntime()
    : SignalStatusBar(new(new(0.28f, 1, 0.52f), new(1, 0.84f, 0.25f), new(1, 0.25f, 0.2f), new(1, 1, 1, 0.16f)));
