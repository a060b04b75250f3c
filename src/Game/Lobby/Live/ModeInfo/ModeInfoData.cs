namespace LudoMivel.Game;

/// <summary>All that the information sheet tells of one mode.</summary>
public sealed record ModeInfoData(string Title, string Subtitle, InfoRow[] Rules, InfoRow[] Tiers)
{
    public static ModeInfoData Of(string mode) => mode switch
    {
        "duel" => MatchInfo.Duel(MatchTerms.Of(arena: false)),
        "arena" => MatchInfo.Arena(MatchTerms.Of(arena: true)),
        "combat" => ContestInfo.Combat.Tell(
            Find.First<LudoMivelAAAGlobalCombatPanelBackendBinder>(inactive: true)?.CurrentEvent),
        _ => ContestInfo.Cup.Tell(Find.First<LudoMivelAAARideroVarPanelBackendBinder>(inactive: true)?.CurrentEvent),
    };
}
