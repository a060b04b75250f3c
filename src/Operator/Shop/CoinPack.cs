namespace LudoMivel.Operator;

/// <summary>Coins for cash, in one currency.</summary>
/// <param name="Days">How long after joining a player may buy it; 0 for always.</param>
public sealed record CoinPack(
    int Id, string Currency, string Title, string Description, int Coins, int Bonus, int Cents, int Days, bool IsActive)
{
    public decimal Price => Cents / 100m;

    public int Total => Coins + Bonus;

    public DateTimeOffset? EndFor(Player player) => Days == 0 ? null : player.JoinedAt.AddDays(Days);
}
