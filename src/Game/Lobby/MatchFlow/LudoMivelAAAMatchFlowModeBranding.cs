using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>Colours the match-flow sheet for a mode and a step. Not built yet.</summary>
public static class LudoMivelAAAMatchFlowModeBranding
{
    public static void Apply(Node panel, FlowMode mode, int step) { }
}
