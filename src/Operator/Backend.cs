using LudoMivel.Rooms;

namespace LudoMivel.Operator;

/// <summary>Puts the operator's areas together.</summary>
public sealed class Backend : IDisposable
{
    readonly Database database;
    readonly MatchQueue queue;

    public Desk Desk { get; }
    public Script Script { get; } = new();
    public Players Players { get; }
    public Ledger Ledger { get; }
    public Wallets Wallets { get; }
    public Matches Matches { get; }
    public Settlement Settlement { get; }
    public SoloRuns Runs { get; }
    public House House { get; }

    public Backend(OperatorOptions options, TicketSigner tickets, MemoryNetwork rooms, ILogger log)
    {
        var clock = options.Clock;
        if (options.DataFolder != null) Directory.CreateDirectory(options.DataFolder);
        database = new(options.DataFolder == null ? null : Path.Combine(options.DataFolder, "operator.db"));

        Players = new(database, clock);
        Ledger = new(database, clock);
        Wallets = new(Ledger);
        var matchRooms = new MatchRooms(database, clock, rooms.Relay, tickets, options.Matches);
        var witness = new Witness(rooms.Relay, clock);
        Matches = new(database, clock, Players, Wallets, options.Matches, matchRooms, witness, log);
        queue = new(database, clock, Players, Wallets, Matches, options.Queue);
        var events = new TurnEvents(database, clock, Matches);
        var attendance = new Attendance(rooms.Relay, clock, options.Matches);
        Settlement = new(database, clock, Players, Ledger, Matches, events, attendance, witness, options.Matches, log);
        Runs = new(database, clock);
        Desk = new(database, clock, Players, Script, log);
        House = new(database, Players, Desk, rooms, options.HousePlayers, log);

        Desk.ForgetOldAnswers();
        Players.Map(Desk);
        Wallets.Map(Desk);
        queue.Map(Desk);
        Matches.Map(Desk);
        events.Map(Desk);
        new Snapshots(database, clock, Matches, matchRooms, options.Matches).Map(Desk);
        Settlement.Map(Desk);
        Runs.Map(Desk);
        new OperatorPage(this, queue).Map(Desk);
    }

    /// <summary>Does what is due by now.</summary>
    public void Turn()
    {
        queue.Turn(House.IsOpen);
        Matches.Turn();
        Settlement.Turn();
        House.Turn();
    }

    public void Dispose()
    {
        House.Dispose();
        database.Dispose();
    }
}
