/*
 * A plain holder for one entry of the games reply, which HistoryReplies reads from JSON. The same
 * fact may arrive under several field names, so readers such as HistoryRecords and HistoryFormats
 * take the first filled one in an order of their own.
 */
using static LudoMivel.Game.Words;

namespace LudoMivel.Game;

/// <summary>One match or run, under all the names that the backend may give its parts.</summary>
public sealed class GameHistoryItem
{
    public string? id, match_id, matchId, event_id, eventId, run_id, runId, settlement_reference, settlementReference;
    public string? title, gameName, mode_name, modeName, event_name, eventName, summary;
    public string? mode, mode_key, modeKey, game_mode, gameMode, match_mode, type_key;
    public string? result, result_label, resultLabel, outcome, status;
    public string? opponent, opponent_count, opponentCount, player_count, playerCount, country_code, countryCode;
    public string? net, net_amount, netAmount, prize, prize_amount, prizeAmount, refund_amount, refundAmount;
    public string? reward_label, rewardLabel, reward_amount, rewardAmount, earn, currency_code, currencyCode;
    public string? entry_fee, entryFee, entry_fee_label, entryFeeLabel;
    public string? points, score_label, scoreLabel, duration, duration_label;
    public string? timestamp, played_at, playedAt, created_at, createdAt, started_at, startedAt;
    public string? ended_at, endedAt, completed_at, completedAt, settled_at, settledAt;
    public int score, best_score;

    internal string Currency => FirstNonEmpty(currency_code, currencyCode);

    /// <summary>
    /// The first filled field alone decides, even if no rule knows its word: mode "ranked" with
    /// game_mode "duel" gives "All", because game_mode is not looked at.
    /// </summary>
    internal string Mode => HistoryKinds.MapGameMode(
        FirstNonEmpty(mode, mode_key, game_mode, match_mode, type_key, gameMode, modeKey));
}
