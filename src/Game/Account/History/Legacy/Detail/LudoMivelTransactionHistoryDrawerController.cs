/*
 * Gives the reference and the help question for a transaction record, preferring the record's own
 * text over one built from its entries.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>What the <see cref="LudoMivelHistoryDetailDrawerController"/> says of a transaction.</summary>
public static class LudoMivelTransactionHistoryDrawerController
{
    public static string BuildCopyReference(LudoMivelAAAHistoryDetailRecord record) =>
        record.CopyReference.Or(record.Lookup("Reference", "Transaction ref", "Provider reference"));

    /// <summary>
    /// Entries that are missing read "N/A", while an empty note is replaced by the subtitle.
    /// </summary>
    public static string BuildMivelBotQuery(LudoMivelAAAHistoryDetailRecord record) => record.MivelBotQuery.Or(
        $"Please help me understand this transaction: Type: {record.Lookup("Transaction type", "Type")}, "
        + $"Amount: {record.Lookup("Amount")}, Status: {record.Lookup("Status")}, "
        + $"Ref: {record.Lookup("Reference", "Transaction ref")}, Description: {record.Note.Or(record.Subtitle)}, "
        + $"Date: {record.Lookup("Date/time", "Date")}.");
}
