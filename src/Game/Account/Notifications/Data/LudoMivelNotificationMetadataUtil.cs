/*
 * Copies known keys from a notification's metadata text into its action payload. MergeMetadata
 * extracts each key and lets FirstPositive or FirstNonEmpty decide, so a value the payload already
 * has is kept and only a gap is filled.
 */
namespace LudoMivel.Game;

/// <summary>Fills the gaps of a payload from a notification's free-form metadata, at any depth of it.</summary>
public static class LudoMivelNotificationMetadataUtil
{
    public static void MergeMetadata(string? metadataJson, NotificationActionPayload? payload)
    {
        // Only text that opens with a brace, after leading white space, is searched; null, empty
        // text or an array leaves the payload as it was.
        if (payload is null || metadataJson?.TrimStart() is not ['{', ..] json) return;
        Number(ref payload.offer_id, "offer_id");
        Number(ref payload.coin_pack_id, "coin_pack_id");
        Number(ref payload.event_id, "event_id");
        Number(ref payload.match_id, "match_id");
        Number(ref payload.ticket_id, "ticket_id");
        Number(ref payload.transaction_id, "transaction_id");
        Number(ref payload.deposit_id, "deposit_id");
        Number(ref payload.withdrawal_id, "withdrawal_id");
        Text(ref payload.min_deposit, "min_deposit");
        Text(ref payload.currency_code, "currency_code");
        Text(ref payload.bonus_cash_percent, "bonus_cash_percent");
        Text(ref payload.order_ref, "order_ref");
        if (payload.bonus_wyvorn_coins < 1)
            payload.bonus_wyvorn_coins = int.CreateSaturating(ExtractLong(json, "bonus_wyvorn_coins"));

        void Number(ref long value, string key) => value = FirstPositive(value, ExtractLong(json, key));
        void Text(ref string? value, string key) => value = FirstNonEmpty(value, ExtractString(json, key));
    }

    /// <summary>
    /// A missing or negative number becomes 0, which the payload's ids treat as unset, and one too
    /// large for a long is held at its maximum.
    /// </summary>
    public static long ExtractLong(string? json, string key) =>
        long.CreateSaturating(Math.Max(0, JsonScan.Number(json, key) ?? 0));

    public static string ExtractString(string? json, string key) => JsonScan.Quoted(json, key);

    public static long FirstPositive(long current, long candidate) => current >= 1 ? current : candidate;

    /// <summary>
    /// The answer is never null, so the merged text fields come out as "" when neither side has a
    /// value.
    /// </summary>
    public static string FirstNonEmpty(string? current, string? candidate) =>
        current.IsBlank() ? candidate ?? "" : current!;
}
