using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>Shows the stages from a paid entry to the board. Not built yet.</summary>
public static class LudoMivelAAAMatchFlowPresenter
{
    public static void ShowStage(FlowMode mode, StageId stage, string entryLabel, string statusText) { }
    public static void TerminatePreStartFlow(string reason) { }
    public static void SuppressTemporaryReopen(FlowMode mode, float seconds) { }

    public static void Hide(FlowMode? mode = null) { }
}
