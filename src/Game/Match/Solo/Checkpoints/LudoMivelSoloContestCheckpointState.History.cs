using System.Diagnostics.CodeAnalysis;
using Board = LudoMivel.Game.LudoMivelSoloContestCheckpointSnapshot;

namespace LudoMivel.Game;

// The boards after a run's last moves, as this device saw them.
public static partial class LudoMivelSoloContestCheckpointState
{
    const int MaxSnapshotsPerRun = 64;

    public static void SaveLocalSnapshot(Board board)
    {
        var (mode, run, move) = (board.contest_mode, board.run_id, board.move_number);
        if (!IsMode(mode) || board.event_id < 1 || board.entry_id < 1 || run < 1 || move < 1 || board.score_so_far < 0)
            return;
        var boards = LoadHistory(mode, run).Where(other => other.move_number != move).Append(board)
            .OrderBy(each => each.move_number).TakeLast(MaxSnapshotsPerRun);
        SaveHistory(mode, run, [.. boards], move, board.score_so_far);
    }

    public static bool TryGetLatestLocalSnapshot(string mode, int eventId, int entryId, int runId,
        [NotNullWhen(true)] out Board? board)
    {
        board = LoadHistory(mode, runId)
            .FindLast(each => (each.event_id, each.entry_id, each.run_id) == (eventId, entryId, runId));
        return board is not null;
    }

    public static bool TryGetSnapshotForConfirmedServerState(string mode, int eventId, int entryId, int runId,
        int serverMove, int serverScore, [NotNullWhen(true)] out Board? board)
    {
        board = LoadHistory(mode, runId).FindLast(each =>
            (each.event_id, each.entry_id, each.run_id, each.move_number, each.score_so_far)
            == (eventId, entryId, runId, serverMove, serverScore));
        return board is not null;
    }

    /// <summary>Forgets the moves that the backend never confirmed.</summary>
    public static void PruneSnapshotsAfter(string mode, int runId, int confirmedMove)
    {
        var boards = LoadHistory(mode, runId);
        if (boards.RemoveAll(board => board.move_number > confirmedMove) > 0)
            SaveHistory(mode, runId, boards, Math.Max(0, confirmedMove), boards.LastOrDefault()?.score_so_far ?? 0);
    }

    /// <summary>One that cannot be read is dropped; what was confirmed stays.</summary>
    static List<Board> LoadHistory(string mode, int runId)
    {
        var key = Keys(mode, runId) + "HISTORY";
        if (!IsMode(mode) || runId < 1 || Store.GetText(key) is var text && text.IsBlank()) return [];
        if (Json.Read<LudoMivelSoloContestCheckpointHistory>(text) is { } history)
            return history.items.FindAll(board => board is not null);
        Log.Warning("[SoloCheckpoint] Failed to read local history. Clearing.");
        Store.Delete(key);
        Store.Save();
        return [];
    }

    static void SaveHistory(string mode, int runId, List<Board> boards, int move, int score)
    {
        var keys = Keys(mode, runId);
        Store.SetText(keys + "HISTORY", Json.Write(new LudoMivelSoloContestCheckpointHistory { items = boards }));
        Store.SetInt(keys + "LOCAL_MOVE", move);
        Store.SetInt(keys + "LOCAL_SCORE", score);
        Store.Save();
    }

    sealed class LudoMivelSoloContestCheckpointHistory
    {
        public List<Board> items = [];
    }
}
