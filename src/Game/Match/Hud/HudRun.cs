namespace LudoMivel.Game;

/// <summary>Whether the screen shows a solo run. Its parts ask in three ways, which differ on purpose.</summary>
static class HudRun
{
    public static bool HasGlobalCombatRecord => GlobalCombatSessionData.HasData && !GlobalCombatSessionData.IsLocalCup;

    /// <summary>Any record of a contest, even of an entry without a run.</summary>
    public static bool IsStored => LocalCupSessionData.HasData || HasGlobalCombatRecord;

    /// <summary>A run that the backend has opened.</summary>
    public static bool IsOpened =>
        LocalCupSessionData.HasData || HasGlobalCombatRecord && GlobalCombatSessionData.RunId >= 1;

    /// <summary>Stored, or played in the scene although its record is gone.</summary>
    public static bool IsLocalCupGameplay => LocalCupSessionData.HasData || HasLocalCupController;

    public static bool IsGlobalCombatGameplay =>
        HasGlobalCombatRecord || Find.First<GlobalCombatGameplayController>() != null && !HasLocalCupController;

    static bool HasLocalCupController => Find.First<LocalCupSoloGameplayController>() != null;
}
