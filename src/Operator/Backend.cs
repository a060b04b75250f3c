using LudoMivel.Rooms;

namespace LudoMivel.Operator;

/// <summary>Puts the operator's areas together and gives each its turn.</summary>
public sealed class Backend : IDisposable
{
    static readonly TimeSpan TidyEvery = TimeSpan.FromHours(1);

    readonly Database database;
    readonly Workshop workshop;
    readonly TimeProvider clock;
    DateTimeOffset tidiedAt;

    public Backend(OperatorOptions options, TicketSigner tickets, MemoryNetwork rooms, ILogger log)
    {
        clock = options.Clock;
        database = new(options.DataFolder);
        workshop = new(
        [
            .. options.Given, options, options.Queue, options.Matches,
            this, database, clock, log, tickets, rooms, rooms.Relay
        ]);
        try
        {
            Areas = [.. options.Areas.Select(workshop.Get).Cast<IArea>()];
            (Desk, House, Keepers) = (Get<Desk>(), Get<House>(), Get<BoardKeepers>());
        }
        catch
        {
            Dispose();
            throw;
        }
        foreach (var area in Areas) area.Map(Desk);
    }

    public IReadOnlyList<IArea> Areas { get; }
    public Desk Desk { get; }
    public House House { get; }
    public BoardKeepers Keepers { get; }

    public Players Players => Get<Players>();
    public Ledger Ledger => Get<Ledger>();
    public Wallets Wallets => Get<Wallets>();
    public Matches Matches => Get<Matches>();

    /// <summary>The one of its class, be it an area or something that areas use.</summary>
    public T Get<T>() where T : class => (T)workshop.Get(typeof(T));

    /// <summary>Does what is due by now. What failed is thrown once every area has had its turn.</summary>
    public void Turn()
    {
        // Also when the clock was ahead, and is set right.
        var isTidying = (clock.GetUtcNow() - tidiedAt).Duration() >= TidyEvery;
        if (isTidying) tidiedAt = clock.GetUtcNow();

        List<Exception> failures = [];
        foreach (var area in Areas)
            try
            {
                area.Turn();
                if (isTidying) area.Tidy();
            }
            catch (Exception error)
            {
                failures.Add(error);
            }
        if (failures.Count > 0) throw new AggregateException(failures);
    }

    public void Dispose()
    {
        workshop.Dispose();
        database.Dispose();
    }
}
