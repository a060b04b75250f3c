using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>A confirmed board that waits to be put up.</summary>
public static class LudoMivelSoloContestRestoreHandoff
{
    public static bool HasPending => App.Settings.GetInt("LM_SOLO_RESTORE_V1_PENDING") == 1;
}
