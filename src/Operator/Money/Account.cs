namespace LudoMivel.Operator;

/// <summary>A place where money lies. Each currency has accounts of its own.</summary>
public readonly record struct Account(string Holder, string Currency)
{
    public string Name => $"{Holder}/{Currency}";

    /// <summary>The world outside and the operator's own purse for house players; nobody else can owe.</summary>
    public bool MayOwe => Holder is "bank" or "house";

    public static Account Bank(string currency) => new("bank", currency);
    public static Account House(string currency) => new("house", currency);
    public static Account Fees(string currency) => new("fees", currency);

    /// <summary>
    /// Holds one paid entry until its match is settled or the entry is refunded, so it can never be paid out twice.
    /// </summary>
    public static Account Entry(int entryId, string currency) => new($"entry {entryId}", currency);

    public static Account Play(Player player) =>
        player.IsHouse ? House(player.Currency) : new($"play {player.Id}", player.Currency);
    public static Account Withdrawable(Player player) =>
        player.IsHouse ? House(player.Currency) : new($"withdrawable {player.Id}", player.Currency);
    public static Account Coins(Player player) => new($"coins {player.Id}", "COIN");

    public static Account Named(string name) =>
        name.Split('/') is [var holder, var currency] ? new(holder, currency) : throw new ArgumentException(name);
}
