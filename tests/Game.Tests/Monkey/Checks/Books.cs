using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>The ledger balances, and home shows what it holds.</summary>
static class Books
{
    /// <summary>Home asks by itself once a minute, after a request that may have had to run out of time.</summary>
    const double Patience = 120;

    const double OnASoundLine = 5, LongestMatch = 600;

    public static void CheckLedger(Walk walk)
    {
        var ledger = walk.Whole.Get<Ledger>();
        foreach (var currency in ledger.Accounts().GroupBy(account => account.Currency))
        {
            if (currency.Sum(ledger.Balance) is not 0 and var sum)
                throw new Finding($"The ledger is off by {sum} {currency.Key}");
            if (currency.Where(account => !account.MayOwe && ledger.Balance(account) < 0).ToList() is [var owing, ..])
                throw new Finding($"The ledger lets {owing} owe");
        }
    }

    public static void CheckShown(Walk walk)
    {
        var patience = walk.Line.FailedWithin(Patience) ? Patience : OnASoundLine;
        if (!walk.PassUntil(() => !WayOut.IsHome || Shown == Held(walk), patience))
            throw new Finding($"Home shows \"{Total}\" where the ledger holds {Held(walk)}");
    }

    /// <summary>Once all that was begun has had the time to end, no entry's fee is left lying.</summary>
    public static void CheckAtRest(Walk walk)
    {
        var ledger = walk.Whole.Get<Ledger>();
        List<Account> Lying() =>
            ledger.Accounts().FindAll(one => one.Holder.StartsWith("entry") && ledger.Balance(one) != 0);
        if (!walk.PassUntil(() => Lying() is [], LongestMatch)) throw new Finding($"Money lies in {Lying()[0].Name}");
        CheckLedger(walk);
        CheckShown(walk);
    }

    static string Total => Find.First<HomeReferenceView>()!.Total!.Text;

    static decimal? Shown => WalletAmountInput.Read(Total.TrimStart('D', '₦', '$', ' '));

    static decimal Held(Walk walk) => walk.Whole.Get<Wallets>().Cash(walk.Whole.Player);
}
