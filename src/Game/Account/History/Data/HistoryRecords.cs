/*
 * Builds the one record type that both history lists show, from either a wallet item or a game
 * item. Each overload of Of picks the first filled field for every part, fills gaps with fixed
 * words, and sends labelled pairs through BuildMetaRows, which drops the empty ones. The same
 * values also go into a ready question for the bot. The category or mode is returned beside the
 * record, as the record has no field for it.
 */
using static LudoMivel.Game.HistoryFormats;
using static LudoMivel.Game.HistoryKinds;
using static LudoMivel.Game.Words;

namespace LudoMivel.Game;

/// <summary>Makes the detail record of a transaction or a game, and tells its category or mode.</summary>
public static class HistoryRecords
{
    public static (LudoMivelAAAHistoryDetailRecord Record, string Kind) Of(WalletHistoryItem item)
    {
        var title = FirstNonEmpty(item.title, item.label, item.type, "Transaction");
        var description = FirstNonEmpty(item.description, item.detail);
        // Must run before the category is mapped, since the new title brings in the word "reward":
        // type "credit" described as "practice reward" becomes "Winnings" and would otherwise be
        // "All". The detail is passed separately because a filled description hides it.
        if (LooksLikePracticeReward(item.type, title, description, item.detail))
            (title, description) = ("Practice Reward", description.Or("Credited to withdrawable balance"));
        var subtitle = FirstNonEmpty(item.Line, description, item.status, FormatRelativeTime(item.CreatedAt));
        // A missing amount becomes a dash, which BuildMetaRows later leaves out. A missing status
        // is "Paid" for money coming in and "Done" for the rest.
        var (amount, status) = (item.Amount.Or(EmDash), item.status.Or(item.IsPositive ? "Paid" : "Done"));
        // The note falls back to the subtitle, so it can repeat it when the item has no
        // description.
        var (category, note) = (MapTransactionCategory(item.type, title), description.Or(subtitle));
        var (type, date) = (item.type.Or(category), FormatDetailDateTime(item.CreatedAt));
        // The order here is the order of the rows. "Provider reference" falls back to the item's
        // own reference, so both rows may show the same value.
        var meta = BuildMetaRows(
            ("Transaction type", type),
            ("Amount", amount),
            ("Fee", item.withdrawal_fee.Or("")),
            ("You receive", item.amount_to_receive.Or("")),
            ("Currency", item.CurrencyCode),
            ("Wallet type", FirstNonEmpty(item.wallet_type, item.walletType)),
            ("Direction", item.Direction),
            ("Status", status),
            ("Reference", item.Reference),
            ("Related type", FirstNonEmpty(item.related_type, item.relatedType)),
            ("Related ID", FirstNonEmpty(item.related_id, item.relatedId)),
            ("Description", note),
            ("Balance before", FirstNonEmpty(item.balance_before, item.balanceBefore)),
            ("Balance after", FirstNonEmpty(item.balance_after, item.balanceAfter)),
            ("Date/time", date),
            ("Provider reference", FirstNonEmpty(item.provider_reference, item.providerReference, item.Reference)),
            ("Failure/refund reason",
                FirstNonEmpty(item.failure_reason, item.failureReason, item.refund_reason, item.refundReason)));
        // Built from the values before empty ones are dropped, so a missing reference leaves a gap
        // after "Ref:". HistoryFilters.Holds searches this sentence too, so its fixed words can
        // match a query.
        var question = $"Please help me understand this transaction: Type: {type}, Amount: {amount} "
            + $"{item.CurrencyCode}, Status: {status}, Ref: {item.Reference}, Description: {note}, Date: {date}.";
        // HasOwnReference tests the reference field itself, while the reference to copy comes from
        // the Reference property.
        return (new(IconForTransaction(category, title), title, subtitle, amount, status, note, IsTransaction: true,
            item.Reference, question, meta)
        { HasOwnReference = !item.reference.IsBlank() }, category);
    }

    public static (LudoMivelAAAHistoryDetailRecord Record, string Kind) Of(GameHistoryItem item)
    {
        // The mode comes first because the title, fee, prize and icon all depend on it.
        var (mode, subtitle) = (item.Mode, BuildGameSubtitle(item));
        // ModeTitle gives a fixed text for every mode, so the title is never empty.
        var title = FirstNonEmpty(
            item.gameName, item.title, item.mode_name, item.modeName, item.event_name, item.eventName, ModeTitle(mode));
        var result = FirstNonEmpty(item.result, item.result_label, item.resultLabel, item.outcome, item.status, "Done");
        // A label may be a number or words: "100" gets the currency symbol and two decimals, while
        // words stay as they are. With no fee at all the result is a dash, which is dropped from
        // the rows but still appears in the question.
        var fee = mode == "PlayFree" ? "Free" : FormatGameMoneyValue(
            FirstNonEmpty(item.entry_fee_label, item.entryFeeLabel, item.entry_fee, item.entryFee), item.Currency,
            signed: false);
        // Unlike the fee, this is shown as it came, without a currency symbol. The net result
        // serves only when no prize or reward field is filled.
        var prize = FirstNonEmpty(item.prize, item.reward_label, item.rewardLabel, item.reward_amount,
            item.rewardAmount, item.earn, item.net, mode == "PlayFree" ? EmDash : "");
        // A numeric score of 0 counts as not given, so the row is left out.
        var score =
            FirstNonEmpty(item.points, item.score_label, item.scoreLabel, item.score > 0 ? $"{item.score}" : "");
        // The match goes before the event and the run, and the item's plain id is the last resort.
        var reference =
            FirstNonEmpty(item.match_id, item.matchId, item.event_id, item.eventId, item.run_id, item.runId, item.id);
        // The timestamp is tried last here but first in BuildGameSubtitle, so the two can show
        // different moments of one game.
        var started = FormatDetailDateTime(FirstNonEmpty(item.started_at, item.startedAt, item.played_at, item.playedAt,
            item.created_at, item.createdAt, item.timestamp));
        // The record's Opponents property looks up "Opponents / players" by this exact wording,
        // apart from letter case, so a new label must be changed there as well.
        var meta = BuildMetaRows(
            ("Mode", mode),
            ("Match / event ref", reference),
            ("Entry fee", fee),
            ("Prize / reward", prize),
            ("Score", score),
            ("Result", result),
            ("Opponents / players", FirstNonEmpty(
                item.opponent, item.opponent_count, item.opponentCount, item.player_count, item.playerCount)),
            ("Country / event", FirstNonEmpty(item.event_name, item.eventName, item.country_code, item.countryCode)),
            ("Started at", started),
            ("Completed / settled at", FormatDetailDateTime(FirstNonEmpty(
                item.completed_at, item.completedAt, item.settled_at, item.settledAt, item.ended_at, item.endedAt))),
            ("Status", item.status.Or(result)),
            ("Settlement reference", FirstNonEmpty(item.settlement_reference, item.settlementReference, reference)));
        var question = $"Please help me understand this game record: Mode: {mode}, Result: {result}, Score: {score}, "
            + $"Entry Fee: {fee}, Prize/Reward: {prize}, Ref: {reference}, Date: {started}.";
        // The amount is the net result and not the prize: with a fee of 100, a prize of 180 and no
        // net field, it shows plus 80.00 while the prize row says 180.
        return (new(IconForGameMode(mode), title, subtitle, FormatGameNetAmount(item), result,
            item.summary.Or(subtitle), IsTransaction: false, reference, question, meta), mode);
    }

    /// <summary>
    /// Keeps the given order and any repeated labels. A pair such as "Fee" with an empty value or a
    /// dash is left out, and the values that stay are trimmed.
    /// </summary>
    public static (string Label, string Value)[] BuildMetaRows(params (string Label, string Value)[] rows) =>
    [
        .. rows.Where(row => !row.Label.IsBlank() && !row.Value.IsBlank() && row.Value is not (EmDash or "-"))
            .Select(row => (row.Label, row.Value.Trim())),
    ];
}
