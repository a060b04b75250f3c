using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>The players that the match-flow sheet lists. Not built yet.</summary>
public static class LudoMivelAAAMatchFlowLiveRoster
{
    public static void CaptureGameplayState(FlowMode mode, LudoMatchState match) { }
    public static void SetGameplaySyncState(FlowMode mode, int ready, int required) { }
}
