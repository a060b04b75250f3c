namespace LudoMivel.Game;

/// <summary>The backend's answer about a run's checkpoint.</summary>
sealed record LudoMivelSoloContestCheckpointResponse(bool success, string code, string message,
    LudoMivelSoloContestServerCheckpoint? checkpoint, int move_number, int state_version, int score_so_far,
    string dice_secret)
{
    /// <summary>What is no whole JSON is searched for its fields; none for a blank.</summary>
    public static LudoMivelSoloContestCheckpointResponse? ParseResponse(string text)
    {
        int Number(string key) => RunReply.Whole(JsonScan.Number(text, key));
        return text.IsBlank() ? null : Json.Read<LudoMivelSoloContestCheckpointResponse>(text) ?? Scanned();

        // A reply that was cut off may end in the middle of a number, or before the score.
        LudoMivelSoloContestCheckpointResponse Scanned() => new(
            JsonScan.Flag(text, "success", "ok") is true && text.TrimEnd().EndsWith('}'),
            JsonScan.Text(text, "code"), JsonScan.Text(text, "message"), null, Number("move_number"),
            Number("state_version"), Number("score_so_far"), JsonScan.Text(text, "dice_secret"));
    }

    public LudoMivelSoloContestServerCheckpoint? NormalizeCheckpoint() =>
        checkpoint ?? (move_number > 0
            ? new(0, 0, 0, move_number, state_version, score_so_far, "", 0, 0, null, dice_secret)
            : null);

    /// <summary>Notes on the device what the backend has confirmed.</summary>
    public LudoMivelSoloContestServerCheckpoint? Record(SoloRun run)
    {
        if (NormalizeCheckpoint() is not { } confirmed) return null;
        if (confirmed.snapshot is { } board) (board.contest_mode, board.event_id, board.entry_id, board.run_id) = run;
        LudoMivelSoloContestCheckpointState.SaveServerConfirmed(run.Mode, run.EventId, run.EntryId, run.RunId,
            confirmed.move_number, confirmed.score_so_far, confirmed.state_version, confirmed.dice_secret.Or(""));
        return confirmed;
    }
}
