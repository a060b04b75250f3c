namespace LudoMivel.Game;

/// <summary>A confirmed board that waits to be put up. Putting it up: Not built yet.</summary>
public static class LudoMivelSoloContestRestoreHandoff
{
    public const string PendingKey = "LM_SOLO_RESTORE_V1_PENDING", SnapshotKey = "LM_SOLO_RESTORE_V1_SNAPSHOT";

    public static bool HasPending => App.Settings.GetInt(PendingKey) == 1;

    public static void Save(LudoMivelSoloContestCheckpointSnapshot snapshot)
    {
        App.Settings.SetInt(PendingKey, 1);
        App.Settings.SetText(SnapshotKey, Json.Write(snapshot));
        App.Settings.Save();
    }

    public static void Clear()
    {
        App.Settings.Delete(PendingKey);
        App.Settings.Delete(SnapshotKey);
        App.Settings.Save();
    }
}
