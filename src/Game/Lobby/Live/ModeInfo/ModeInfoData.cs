namespace LudoMivel.Game;

/// <summary>All that the information sheet tells of one mode.</summary>
public sealed record ModeInfoData(string Title, string Subtitle, InfoRow[] Rules, InfoRow[] Tiers)
{
    /// <summary>There the sheet tells of what is being played, since the lobby is gone.</summary>
    internal static bool IsOnBoard => Find.First<LudoMivelGameplayCleanUIShell>() is not null;

    public static ModeInfoData Of(string mode) => mode switch
    {
        "duel" when IsOnBoard && HudWords.IsPractice =>
            MatchInfo.FreeDuel(MatchTerms.Of(arena: false) with { Pool = HudWords.PrizePool }),
        "duel" => MatchInfo.Duel(MatchTerms.Of(arena: false)),
        "arena" => MatchInfo.Arena(MatchTerms.Of(arena: true)),
        "combat" when IsOnBoard && MivelCupInfo.OfRun is { } cup => cup,
        _ when IsOnBoard && HudRun.IsStored => (mode == "combat" ? ContestInfo.Combat : ContestInfo.Cup)
            .TellRun(HudWords.RunTitle, HudWords.Turns(null).Allowed, HudWords.RunPrizePool),
        "combat" => ContestInfo.Combat.Tell(
            Find.First<LudoMivelAAAGlobalCombatPanelBackendBinder>(inactive: true)?.CurrentEvent),
        _ => ContestInfo.Cup.Tell(Find.First<LudoMivelAAARideroVarPanelBackendBinder>(inactive: true)?.CurrentEvent),
    };
}
