namespace LudoMivel.Game;

/// <summary>The modes and stages that the match-flow sheet knows. Their texts: Not built yet.</summary>
public static class LudoMivelAAAMatchFlowPrototypeCopy
{
    public enum FlowMode { Duel, Arena, EliteDuel, EliteArena, Cup, Combat }

    public enum StageId { Refund, Search, Found, Sync, Start }
}
