namespace LudoMivel.Game;

/// <summary>The motion of "EliteFloatingButton".</summary>
[Single]
public sealed class LudoMivelAAAEliteFloatingMotion() : FloatingMotion(EliteFloatingButton.RingName);
