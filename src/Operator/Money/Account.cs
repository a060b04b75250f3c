namespace LudoMivel.Operator;

/// <summary>A place where money lies. Each currency has accounts of its own.</summary>
public readonly record struct Account(string Holder, string Currency)
{
    /// <summary>Coins are a currency like the others.</summary>
    public const string Coin = "COIN";

    public string Name => $"{Holder}/{Currency}";

    /// <summary>The world outside and the operator's own purse for house players; nobody else can owe.</summary>
    public bool MayOwe => Holder is "bank" or "house";

    /// <summary>The player in whose wallet it lies, if any.</summary>
    public int? PlayerId => Holder.Split(' ') is ["play" or "withdrawable" or "coins", var id] ? int.Parse(id) : null;

    /// <summary>Where coins come from, and where spent ones go.</summary>
    public static Account Mint => Bank(Coin);

    public static Account Bank(string currency) => new("bank", currency);
    public static Account House(string currency) => new("house", currency);
    public static Account Fees(string currency) => new("fees", currency);

    /// <summary>
    /// Holds one paid entry until its match is settled or the entry is refunded, so it can never be paid out twice.
    /// </summary>
    public static Account Entry(int entryId, string currency) => new($"entry {entryId}", currency);

    /// <summary>Holds one withdrawal until it is paid or returned.</summary>
    public static Account Payout(int withdrawalId, string currency) => new($"payout {withdrawalId}", currency);

    public static Account Play(Player player) =>
        player.IsHouse ? House(player.Currency) : new($"play {player.Id}", player.Currency);
    public static Account Withdrawable(Player player) =>
        player.IsHouse ? House(player.Currency) : new($"withdrawable {player.Id}", player.Currency);
    public static Account Coins(Player player) => new($"coins {player.Id}", Coin);

    public static Account Named(string name) =>
        name.LastIndexOf('/') is > 0 and var at ? new(name[..at], name[(at + 1)..]) : throw new ArgumentException(name);
}
