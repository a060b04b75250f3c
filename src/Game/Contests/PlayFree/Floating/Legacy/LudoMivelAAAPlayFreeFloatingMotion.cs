namespace LudoMivel.Game.Legacy;

/// <summary>The motion of "PlayFreeFloatingButton".</summary>
[Single]
public sealed class LudoMivelAAAPlayFreeFloatingMotion()
    : FloatingMotion(LudoMivelAAAPlayFreeFloatingVisualUtility.RingName);
