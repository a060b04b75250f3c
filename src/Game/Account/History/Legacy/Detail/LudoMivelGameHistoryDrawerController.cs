/*
 * Gives the reference and the help question for a game record, preferring the text that the record
 * brings along and otherwise building it from its labelled entries.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>What the <see cref="LudoMivelHistoryDetailDrawerController"/> says of a game.</summary>
public static class LudoMivelGameHistoryDrawerController
{
    /// <summary>
    /// Labels are tried in order. With none present the result is "N/A", which the drawer treats as
    /// nothing to copy.
    /// </summary>
    public static string BuildCopyReference(LudoMivelAAAHistoryDetailRecord record) => record.CopyReference
        .Or(record.Lookup("Match / event ref", "Settlement reference", "Match ID", "Event ID", "Run ID"));

    public static string BuildMivelBotQuery(LudoMivelAAAHistoryDetailRecord record) => record.MivelBotQuery.Or(
        $"Please help me understand this game record: Mode: {record.Lookup("Mode")}, "
        + $"Result: {record.Lookup("Result")}, Score: {record.Lookup("Score")}, "
        + $"Entry Fee: {record.Lookup("Entry fee")}, "
        + $"Prize/Reward: {record.Lookup("Prize / reward", "Prize", "Reward")}, "
        + $"Ref: {record.Lookup("Match / event ref", "Match ID", "Event ID", "Run ID")}, "
        + $"Date: {record.Lookup("Started at", "Date/time", "Date")}.");
}
