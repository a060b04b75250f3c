using System.Collections.Concurrent;
using LudoMivel.Rooms.Wire;

namespace LudoMivel.Rooms;

/// <summary>
/// One peer in one room. Await <see cref="Start"/> and call <see cref="Pump"/> every frame: it delivers everything
/// (notices, remote calls, ticks, the awaited result) on the caller's thread. A client serves one start; make a new one
/// to try again or to come back.
/// <code>
/// var room = new RoomClient(network);
/// room.PlayerLeft += player => …;
/// var result = await room.Start(new RoomStart { Room = "match_7", Players = 2, Ticket = ticket }, match.Shared);
/// if (result != StopReason.Ok) status = "Start failed: " + result;
/// </code>
/// </summary>
public sealed class RoomClient(IRoomNetwork network, Action<string>? warn = null) : IDisposable
{
    const long BeatEvery = 1000, SilenceAllowed = 3000, GivenUpAfter = 10_000;

    /// <summary>What arrives once so many calls of the holder wait to be sent is left for its next frame.</summary>
    const int CallsPerFrame = 16;

    // Of the time that a player's calls take: what is added for an unsteady line, what a quicker call leaves of a slow
    // one, and what nobody is waited for beyond.
    const double Unsteady = 0.25, Remembered = 0.75, LongestCall = 3;

    readonly record struct Arrival(RoomMessage Message, long At);

    readonly RoomClock clock = new(network.Time);
    readonly ConcurrentQueue<Arrival> inbox = [];
    readonly Queue<(PeerMessage Message, long At)> outbox = [];
    readonly List<RoomPlayer> players = [];
    readonly Dictionary<int, double> callSeconds = [];
    readonly TaskCompletionSource<StopReason> started = new();

    IRelayLink? link;
    SharedObject? shared;
    int holder, term, served, servedReported, ticked;
    long beatAt, unansweredSince = -1;
    bool closed;
    string localUser = "";

    public event Action<int>? PlayerJoined;
    public event Action<int>? PlayerLeft;
    public event Action? Connected;
    public event Action<StopReason>? Disconnected;

    /// <summary>Always the last notice, also after <see cref="Close"/>; then the reason is ClosedHere.</summary>
    public event Action<StopReason>? ShutDown;

    /// <summary>The relay could not be reached. A relay that refuses is only told by the result of the start.</summary>
    public event Action<StopReason>? ConnectFailed;

    /// <summary>The object changed hands.</summary>
    public event Action? HolderChanged;

    /// <summary>From the welcome until the room ends for this peer.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>False while a running room hears nothing from its relay.</summary>
    public bool IsConnected => IsRunning && (unansweredSince < 0 || clock.Now - unansweredSince < SilenceAllowed);

    /// <summary>This peer's number, 0 before the room runs.</summary>
    public int LocalPlayer { get; private set; }

    /// <summary>The connected players, this one included.</summary>
    public IReadOnlyList<RoomPlayer> Players => players;

    /// <summary>Whether this peer leads: it holds the shared object.</summary>
    public bool IsHolder => IsRunning && holder == LocalPlayer;

    /// <summary>0 only while not connected.</summary>
    public double RoundTripSeconds => IsConnected ? clock.RoundTripMilliseconds / 1000.0 : 0;

    /// <summary>The room's clock, the same on every peer; stands still between two pumps.</summary>
    public int Tick => clock.Tick;

    /// <summary>What the relay said when it ended the connection.</summary>
    public string ServerMessage { get; private set; } = "";

    /// <summary>Whether the relay's host holds the object itself, and no player ever does.</summary>
    public bool IsKept => IsRunning && holder == Room.Keeper;

    /// <summary>Whether this peer, as the holder, has done anything that it has not told yet.</summary>
    public bool HasNews => IsHolder && shared is { HasChanges: true };

    /// <summary>Plays without a relay that others could join.</summary>
    internal bool IsAlone { get; private set; }

    /// <summary>For tests: holds back every message, in both directions.</summary>
    public TimeSpan Lag { get; set; }

    internal Sender LocalSender => new(LocalPlayer, localUser, true, Tick);

    /// <summary>
    /// How long the holder has to wait for a call that a player may have made by now. One that has not called yet is
    /// taken to have a line like this peer's.
    /// </summary>
    public double CallSecondsOf(int player)
    {
        if (player == LocalPlayer || !players.Exists(each => each.Number == player)) return 0;
        return Math.Min(LongestCall, callSeconds.GetValueOrDefault(player, RoundTripSeconds) + Unsteady);
    }

    public Task<StopReason> Start(RoomStart start, SharedObject? sharedObject = null)
    {
        if (link != null || closed) throw new InvalidOperationException("A room client serves one start.");
        shared = sharedObject;
        IsAlone = start.SinglePlayer;
        var request = new JoinRequest(
            start.Room, start.Ticket, Math.Clamp(start.Players, 1, 4), (int)start.KeepEmptyRoom.TotalSeconds,
            start.Scene, shared?.Shape ?? 0, shared?.NumberCount ?? 0, [.. shared?.TextSizes ?? []]);
        var way = start.SinglePlayer ? new MemoryNetwork(network.Time) : network;
        link = way.Join(request, start, message => inbox.Enqueue(new(message, clock.Now)));
        return started.Task;
    }

    /// <summary>Delivers what has arrived, runs the holder's tick, and sends what this peer did.</summary>
    public void Pump()
    {
        try
        {
            Work();
        }
        finally
        {
            // A handler that fails must not keep the other peers from what was done.
            Speak();
        }
    }

    /// <summary>The first half of <see cref="Pump"/>. Nobody hears of it before the second.</summary>
    public void Work()
    {
        if (link == null || closed) return;
        Deliver();
        RunTick();
    }

    /// <summary>The second half of <see cref="Pump"/>.</summary>
    public void Speak()
    {
        if (link == null || closed) return;
        if (IsRunning) KeepBeating();
        if (IsRunning) SendFrame();
        SendHeld();

        // A relay in this process has answered already.
        if (IsRunning) Deliver();
    }

    /// <summary>
    /// Leaves the room as it was told last. Of what this holder has done since, only the calls are not made again that
    /// led to it.
    /// </summary>
    /// <param name="lastWord">What the holder still does to the object, as everybody sees it.</param>
    public void GiveUp(Action? lastWord = null)
    {
        shared?.TakeBack();
        if (IsHolder) lastWord?.Invoke();
        Close();
    }

    /// <summary>Leaves the room. Raises <see cref="ShutDown"/> with the reason ClosedHere.</summary>
    public void Close() => End(StopReason.ClosedHere);

    public void Dispose() => Close();

    internal void SendToHolder(CallData call) => Send(new AskHolder(call, Tick));

    void Send(PeerMessage message)
    {
        if (Lag == default && outbox.Count == 0) link?.Send(message);
        else outbox.Enqueue((message, clock.Now));
    }

    void SendHeld()
    {
        while (outbox.TryPeek(out var held) && held.At + (long)Lag.TotalMilliseconds <= clock.Now)
            link?.Send(outbox.Dequeue().Message);
    }

    void Deliver()
    {
        if (IsRunning) clock.Advance();
        var lag = (long)Lag.TotalMilliseconds;
        while (!closed && shared is not { WaitingCalls: >= CallsPerFrame }
            && inbox.TryPeek(out var arrival) && arrival.At + lag <= clock.Now)
        {
            inbox.TryDequeue(out _);
            Receive(arrival.Message, arrival.At + lag);
        }
    }

    void RunTick()
    {
        if (!IsRunning || ticked == clock.Tick) return;
        ticked = clock.Tick;
        if (IsHolder) shared?.RunTick();
    }

    void Receive(RoomMessage message, long at)
    {
        if (message is Lost { Cause: not "" and var cause }) warn?.Invoke($"[Rooms] The line failed. {cause}");
        switch (message)
        {
            case Welcome welcome: Begin(welcome); break;
            case PlayerCame came:
                players.Add(came.Player);
                PlayerJoined?.Invoke(came.Player.Number);
                break;
            case PlayerWent went:
                players.RemoveAll(player => player.Number == went.Player);
                PlayerLeft?.Invoke(went.Player);
                break;
            case NewHolder next:
                TakeHolder(next);
                shared?.Reset(next.State);
                HolderChanged?.Invoke();
                break;
            case Request request: Serve(request); break;
            case RoomFrame frame: Follow(frame); break;
            case BeatReply reply:
                unansweredSince = -1;
                clock.Measure(reply.SentAt, at, reply.RoomTime);
                break;
            case Goodbye goodbye:
                ServerMessage = goodbye.Text;
                if (IsRunning) Disconnect(StopReason.EndedByServer);
                else End(goodbye.Reason);
                break;
            case Lost lost when IsRunning: Disconnect(lost.Reason); break;
            case Lost lost:
                ConnectFailed?.Invoke(lost.Reason);
                End(lost.Reason);
                break;
        }
    }

    void Begin(Welcome welcome)
    {
        clock.Start(welcome.RoomTime);
        ticked = clock.Tick;
        beatAt = clock.Now;
        LocalPlayer = welcome.Player;
        players.AddRange(welcome.Players);
        localUser = players.Find(player => player.Number == LocalPlayer)?.UserId ?? "";
        TakeHolder(welcome.Holder);
        IsRunning = true;
        try
        {
            Connected?.Invoke();
            if (IsRunning) shared?.Spawn(this, welcome.Holder.State);
            foreach (var player in welcome.Players)
                if (IsRunning) PlayerJoined?.Invoke(player.Number);
        }
        finally
        {
            started.TrySetResult(IsRunning ? StopReason.Ok : StopReason.ClosedHere);
        }
    }

    void TakeHolder(NewHolder next)
    {
        holder = next.Player;
        term = next.Term;
        served = servedReported = next.Served;
    }

    void Serve(Request request)
    {
        if (!IsHolder || request.Number <= served) return;
        served = request.Number;
        var took = (clock.Tick - request.Tick) / (double)RoomClock.TicksPerSecond;
        callSeconds[request.From.Number] =
            Math.Max(took, Remembered * callSeconds.GetValueOrDefault(request.From.Number));
        Run(request.Call, request.From, request.Tick, false);
    }

    void Follow(RoomFrame frame)
    {
        shared?.Apply(frame.Change);
        foreach (var call in frame.Calls)
            if (IsRunning) Run(call, frame.From, Tick, true);
    }

    void Run(CallData call, RoomPlayer from, int tick, bool toAll)
    {
        try
        {
            shared?.RunCall(call, new(from.Number, from.UserId, from.Number == LocalPlayer, tick), toAll);
        }
        catch (InvalidDataException error)
        {
            warn?.Invoke($"[Rooms] Ignored a call of player {from.Number}: {error.Message}");
        }
    }

    void KeepBeating()
    {
        var now = clock.Now;
        if (unansweredSince >= 0 && now - unansweredSince >= GivenUpAfter)
        {
            Disconnect(StopReason.Timeout);
            return;
        }
        if (now < beatAt) return;
        beatAt = now + BeatEvery;
        if (unansweredSince < 0) unansweredSince = now;
        Send(new Beat(now));
    }

    void SendFrame()
    {
        if (!IsHolder || IsAlone || shared == null || (!shared.HasChanges && served == servedReported)) return;
        var (change, calls) = shared.TakeChanges();
        servedReported = served;
        Send(new HolderFrame(term, served, change, calls));
    }

    void Disconnect(StopReason reason)
    {
        IsRunning = false;
        try
        {
            Disconnected?.Invoke(reason);
        }
        finally
        {
            End(reason);
        }
    }

    void End(StopReason reason)
    {
        if (closed) return;
        closed = true;
        if (IsRunning) SendFrame();
        while (outbox.TryDequeue(out var held)) link?.Send(held.Message);
        link?.Close();
        try
        {
            shared?.Despawn();
        }
        finally
        {
            IsRunning = false;
            players.Clear();
            started.TrySetResult(reason);
            ShutDown?.Invoke(reason);
        }
    }
}
