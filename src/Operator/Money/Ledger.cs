namespace LudoMivel.Operator;

/// <summary>
/// All money there is. Every booking has two sides that cancel out; a balance is the sum of an account's postings.
/// </summary>
public sealed class Ledger(Database database, TimeProvider clock)
{
    /// <summary>Books once: a key that was booked before changes nothing and answers false.</summary>
    public bool Book(string key, string note, params Posting[] postings)
    {
        if (postings.Sum(p => p.Amount) != 0) throw new ArgumentException($"The two sides of '{key}' differ.");
        if (postings.DistinctBy(p => p.Account.Currency).Count() > 1)
            throw new ArgumentException($"'{key}' mixes currencies.");

        return database.Do(() =>
        {
            if (IsBooked(key)) return false;
            var id = database.Insert($"INSERT INTO booking(key, note, at) VALUES({key}, {note}, {clock.GetUtcNow()})");
            foreach (var (account, amount) in postings.Where(p => p.Amount != 0))
            {
                database.Run(
                    $"INSERT INTO posting(booking_id, account, amount) VALUES({id}, {account.Name}, {amount})");
                if (amount < 0 && !account.MayOwe && Balance(account) < 0)
                    throw new Refusal(402, "INSUFFICIENT_BALANCE", "Your balance is too low for this entry.");
            }
            return true;
        });
    }

    /// <summary>Books the opposite of an earlier booking, so that money returns to where it came from.</summary>
    public bool TakeBack(string key, string reverseKey, string note)
    {
        var postings = database.All<StoredPosting>(
            $"SELECT account, amount FROM posting WHERE booking_id=(SELECT id FROM booking WHERE key={key})");
        return postings.Count > 0
            && Book(reverseKey, note, [.. postings.Select(p => new Posting(Account.Named(p.Account), -p.Amount))]);
    }

    public bool IsBooked(string key) => database.One<int>($"SELECT count(*) FROM booking WHERE key={key}") > 0;

    public decimal Balance(Account account) =>
        database.One<decimal>($"SELECT coalesce(sum(amount), 0) FROM posting WHERE account={account.Name}");

    public List<Account> Accounts() =>
        database.All<string>($"SELECT DISTINCT account FROM posting").ConvertAll(Account.Named);

    sealed record StoredPosting(string Account, decimal Amount);
}
