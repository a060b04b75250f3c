namespace LudoMivel.Operator;

/// <summary>
/// All money there is. Every booking has two sides that cancel out, in each currency; every posting notes the balance
/// it leaves, so a long past costs nothing.
/// </summary>
public sealed class Ledger(Database database, Limits limits, TimeProvider clock)
{
    /// <summary>
    /// Books once: the same booking again changes nothing and answers false; another under its name is refused, and so
    /// is one that the player's own <see cref="Limits"/> forbid.
    /// </summary>
    public bool Book(Booking booking, params Posting[] postings) =>
        Enter(booking, postings, id => limits.Count(id, booking, postings));

    /// <summary>Books one amount from one account to another.</summary>
    public bool Move(Booking booking, Account from, Account to, decimal amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        return Book(booking, new(from, -amount), new(to, amount));
    }

    /// <summary>Books the opposite of an earlier booking, so that money returns to where it came from.</summary>
    public bool TakeBack(string kind, string reference, Booking reversal) =>
        IdOf(Key(kind, reference)) is { } id
        && Enter(reversal, [.. PostingsOf(id).Select(p => p with { Amount = -p.Amount })], _ => limits.Forget(id));

    /// <summary>What bookings of one kind have ever brought to an account.</summary>
    public decimal Total(Account account, string kind) => database.One<decimal>($"""
        SELECT coalesce(sum(amount), 0) FROM posting JOIN booking ON booking.id=booking_id
        WHERE account={account.Name} AND kind={kind}
        """);

    public bool IsBooked(string kind, string reference) => IdOf(Key(kind, reference)) != null;

    public decimal Balance(Account account) => BalanceAfter(int.MaxValue, account);

    /// <summary>As that booking left it.</summary>
    public decimal BalanceAfter(int bookingId, Account account) => database.One<decimal>($"""
        SELECT balance FROM posting WHERE account={account.Name} AND booking_id<={bookingId}
        ORDER BY booking_id DESC, rowid DESC LIMIT 1
        """);

    /// <summary>The player's latest bookings, newest first; older pages begin before a receipt's id.</summary>
    /// <param name="kinds">All, unless some are named.</param>
    public List<Receipt> History(Player player, int count, int before = int.MaxValue, params string[] kinds) =>
        database.All<StoredBooking>($"""
            SELECT booking.* FROM booking_player JOIN booking ON id=booking_id
            WHERE player_id={player.Id} AND booking_id<{before}
              AND ({kinds.Length}=0 OR kind IN (SELECT value FROM json_each({Json.Write(kinds)})))
            ORDER BY booking_id DESC LIMIT {count}
            """).ConvertAll(b => new Receipt(b.Id, b.Kind, b.Reference, b.Note, b.At,
                [.. LinesOf(b.Id).Where(line => line.Account.PlayerId == player.Id)]));

    public List<Account> Accounts() =>
        database.All<string>($"SELECT DISTINCT account FROM posting").ConvertAll(Account.Named);

    bool Enter(Booking booking, Posting[] postings, Action<int> whenNew)
    {
        if (booking.Kind.Contains(' ')) throw new ArgumentException($"'{booking.Kind}' is not one word.");
        var key = Key(booking.Kind, booking.Reference);
        if (postings.GroupBy(p => p.Account.Currency).Any(side => side.Sum(p => p.Amount) != 0))
            throw new ArgumentException($"The two sides of '{key}' differ.");

        return database.Do(() =>
        {
            if (IdOf(key) is { } first) return IsSame(PostingsOf(first), postings) ? false : throw Conflict();
            var id = database.Insert($"""
                INSERT INTO booking(key, kind, reference, note, at)
                VALUES({key}, {booking.Kind}, {booking.Reference}, {booking.Note}, {clock.GetUtcNow()})
                """);
            whenNew(id);
            foreach (var posting in postings.Where(p => p.Amount != 0)) Post(id, posting);
            var concerned = postings.Where(p => p.Amount != 0).Select(p => p.Account.PlayerId);
            foreach (var player in concerned.Append(booking.Player?.Id).OfType<int>().Distinct())
                database.Run($"INSERT INTO booking_player(player_id, booking_id) VALUES({player}, {id})");
            return true;
        });
    }

    void Post(int bookingId, Posting posting)
    {
        var (account, amount) = posting;
        var balance = Balance(account) + amount;
        if (balance < 0 && !account.MayOwe)
            throw account.Currency == Account.Coin
                ? new Refusal(402, "INSUFFICIENT_COINS", "You do not have enough coins.")
                : new Refusal(402, "INSUFFICIENT_BALANCE", "Your balance is too low.");
        database.Run($"""
            INSERT INTO posting(booking_id, account, amount, balance)
            VALUES({bookingId}, {account.Name}, {amount}, {balance})
            """);
    }

    /// <summary>A payment asked twice may fall differently on a player's two balances, and is still the same.</summary>
    static bool IsSame(IEnumerable<Posting> first, IEnumerable<Posting> second) =>
        first.Concat(second.Select(p => p with { Amount = -p.Amount }))
            .GroupBy(p => (p.Account.PlayerId?.ToString() ?? p.Account.Holder, p.Account.Currency))
            .All(owner => owner.Sum(p => p.Amount) == 0);

    static Refusal Conflict() => new(409, "REFERENCE_CONFLICT", "Something else was booked under this reference.");

    static string Key(string kind, string reference) => $"{kind} {reference}";

    int? IdOf(string key) => database.One<int?>($"SELECT id FROM booking WHERE key={key}");

    IEnumerable<Posting> PostingsOf(int id) => LinesOf(id).Select(line => new Posting(line.Account, line.Amount));

    List<Receipt.Line> LinesOf(int id) =>
        database.All<StoredPosting>($"SELECT * FROM posting WHERE booking_id={id} ORDER BY rowid")
            .ConvertAll(p => new Receipt.Line(Account.Named(p.Account), p.Amount, p.Balance));

    sealed record StoredBooking(int Id, string Kind, string Reference, string Note, DateTimeOffset At);

    sealed record StoredPosting(string Account, decimal Amount, decimal Balance);
}
