namespace LudoMivel.Game;

/// <summary>The lobby's top texts in one reply. What is not known is null.</summary>
public sealed record HomeSnapshotDto
{
    public string? player_name, country_code, cash_balance_label, coin_balance_label;
    public int unread_notifications, online_now, live_matches;
    public string? paid_today_label;
}
