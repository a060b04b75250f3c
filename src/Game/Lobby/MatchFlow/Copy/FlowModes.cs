/*
 * Derives from a flow mode whether it is solo, arena or elite, and how many seats it has.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>What a mode of the match-flow sheet implies.</summary>
public static class FlowModes
{
    extension(FlowMode mode)
    {
        public bool IsSolo => mode is FlowMode.Cup or FlowMode.Combat;
        public bool IsArena => mode is FlowMode.Arena or FlowMode.EliteArena;
        public bool IsElite => mode is FlowMode.EliteDuel or FlowMode.EliteArena;
        // Whatever is neither solo nor arena gets two seats.
        public int Seats => mode.IsSolo ? 1 : mode.IsArena ? 4 : 2;
    }
}
