using System.Diagnostics.CodeAnalysis;

namespace LudoMivel.Game;

/// <summary>A confirmed board that waits to be put up. It concerns its own run, and no other run or match.</summary>
public static class LudoMivelSoloContestRestoreHandoff
{
    public const string PendingKey = "LM_SOLO_RESTORE_V1_PENDING", SnapshotKey = "LM_SOLO_RESTORE_V1_SNAPSHOT";

    public static bool HasPending => App.Settings.GetInt(PendingKey) == 1;

    public static void Save(LudoMivelSoloContestCheckpointSnapshot? snapshot)
    {
        if (snapshot is null) return;
        App.Settings.SetInt(PendingKey, 1);
        App.Settings.SetText(SnapshotKey, Json.Write(snapshot));
        App.Settings.Save();
    }

    public static bool TryLoad([NotNullWhen(true)] out LudoMivelSoloContestCheckpointSnapshot? snapshot)
    {
        snapshot = HasPending
            ? Json.Read<LudoMivelSoloContestCheckpointSnapshot>(App.Settings.GetText(SnapshotKey))
            : null;
        return snapshot is not null;
    }

    public static void Clear()
    {
        App.Settings.Delete(PendingKey);
        App.Settings.Delete(SnapshotKey);
        App.Settings.Save();
    }
}
