namespace LudoMivel.Game;

/// <summary>What a notification's action needs, under the backend's keys.</summary>
public sealed class NotificationActionPayload
{
    public long offer_id, coin_pack_id, match_id, event_id, ticket_id, transaction_id, deposit_id, withdrawal_id;
    public string? mode_key, result, url, min_deposit, currency_code, bonus_cash_percent;
    public int bonus_wyvorn_coins;
    public string? order_ref;
}
