using System.Runtime.CompilerServices;
using LudoMivel.Rooms.Wire;

namespace LudoMivel.Rooms;

/// <summary>
/// The one object that all peers of a room share: values that only the holder writes and everybody reads, and calls
/// between peers. Declare it once, in the same order on every peer, and hand it to <see cref="RoomClient.Start"/>:
/// <code>
/// sealed class MatchData(SharedObject shared)
/// {
///     public readonly SharedInt MatchMode = shared.Int();
///     public readonly SharedInts SeatSkips = shared.Ints(4, first: 1);
///     public readonly SharedText Title = shared.Text(32);
///     public readonly SharedTimer TurnTimer = shared.Timer();
/// }
///
/// move = shared.ToHolder&lt;(int Seat, int Token)&gt;((args, sender) => Move(args.Seat, args.Token, sender));
/// moved = shared.ToAll&lt;MoveEvent&gt;((args, sender) => Report(args));
/// move.Send((seat, token));
/// </code>
/// Arguments are numbers, texts, tuples or records of them.
/// <para>
/// What the holder does in its calls and ticks is seen nowhere before the relay has it, on the holder's own screen no
/// earlier than elsewhere: when its line breaks, nothing is undone that anybody has seen.
/// </para>
/// </summary>
public sealed class SharedObject
{
    readonly List<string> numberNames = [];
    readonly List<string> textNames = [];
    readonly List<int> textSizes = [];
    readonly List<RemoteCall> calls = [];
    readonly List<int> changedNumbers = [];
    readonly List<int> changedTexts = [];
    readonly List<CallData> outgoing = [];

    // What everybody sees, and the holder's draft of what comes next.
    int[] numbers = [], draftNumbers = [];
    string[] texts = [], draftTexts = [];
    RoomClient? room;
    bool isCopy, isWorking;

    /// <summary>True from spawned to despawned.</summary>
    public bool IsValid => room != null;

    /// <summary>Whether this peer holds the object and may write it.</summary>
    public bool IsHolder => room is { IsHolder: true };

    /// <summary>The room it lives in, none before it lives.</summary>
    public RoomClient? Room => room;

    /// <summary>Equal for objects that are declared alike.</summary>
    public string Layout => JoinRequest.LayoutOf(Shape, NumberCount, textSizes);

    /// <summary>The object came to life on this peer; its values can be read.</summary>
    public event Action? Spawned;

    public event Action? Despawned;

    /// <summary>Runs on the holder only, at most once for each tick of the room's clock.</summary>
    public event Action? Ticked;

    public SharedInt Int([CallerMemberName] string name = "") => new(this, AddNumbers(name, 1));

    /// <summary>A family of numbers, read and written by index from <paramref name="first"/> on.</summary>
    public SharedInts Ints(int count, int first = 0, [CallerMemberName] string name = "") =>
        new(this, AddNumbers(name, count, first), count, first);

    /// <summary>A text of at most <paramref name="size"/> characters; a longer one is cut.</summary>
    public SharedText Text(int size, [CallerMemberName] string name = "") => new(this, AddTexts(name, size, 1));

    public SharedTexts Texts(int count, int size, int first = 0, [CallerMemberName] string name = "") =>
        new(this, AddTexts(name, size, count, first), count, first);

    public SharedTimer Timer([CallerMemberName] string name = "") => new(this, AddNumbers(name, 1));

    /// <summary>A call from any peer to the holder; made by the holder itself, it runs at once.</summary>
    public RemoteCall<T> ToHolder<T>(Action<T, Sender> handler) =>
        Add(new RemoteCall<T>(this, calls.Count, false, handler));

    /// <summary>
    /// A call from the holder to every peer, itself included, which runs once the relay has it; elsewhere it does
    /// nothing.
    /// </summary>
    public RemoteCall<T> ToAll<T>(Action<T, Sender> handler) =>
        Add(new RemoteCall<T>(this, calls.Count, true, handler));

    public RemoteCall<ValueTuple> ToHolder(Action<Sender> handler) =>
        ToHolder<ValueTuple>((_, sender) => handler(sender));

    public RemoteCall<ValueTuple> ToAll(Action<Sender> handler) => ToAll<ValueTuple>((_, sender) => handler(sender));

    internal IReadOnlyList<int> TextSizes => textSizes;
    internal int NumberCount => numberNames.Count;

    /// <summary>Peers whose declarations differ cannot share a room.</summary>
    internal int Shape
    {
        get
        {
            var shape = 17;
            foreach (var name in numberNames) shape = Mix(shape, name);
            foreach (var name in textNames) shape = Mix(shape, name);
            return shape * 31 + calls.Count;
        }
    }

    internal int Number(int index) =>
        IsValid || isCopy ? (isWorking ? draftNumbers : numbers)[index] : throw NotAlive(numberNames[index]);

    internal void SetNumber(int index, int value)
    {
        EnsureWritable(numberNames[index]);

        // What the app itself sets, as a restored board, it may read at once.
        if (!isWorking) numbers[index] = value;
        if (draftNumbers[index] == value) return;
        draftNumbers[index] = value;
        if (!changedNumbers.Contains(index)) changedNumbers.Add(index);
    }

    internal string TextAt(int index) =>
        IsValid || isCopy ? (isWorking ? draftTexts : texts)[index] : throw NotAlive(textNames[index]);

    internal void SetText(int index, string? value)
    {
        EnsureWritable(textNames[index]);
        value ??= "";
        if (value.Length > textSizes[index]) value = value[..textSizes[index]];
        if (!isWorking) texts[index] = value;
        if (draftTexts[index] == value) return;
        draftTexts[index] = value;
        if (!changedTexts.Contains(index)) changedTexts.Add(index);
    }

    internal void Spawn(RoomClient client, StateBlock state)
    {
        room = client;
        Reset(state);
        Spawned?.Invoke();
    }

    internal void Despawn()
    {
        if (room == null) return;
        try
        {
            Despawned?.Invoke();
        }
        finally
        {
            room = null;
        }
    }

    /// <summary>Takes the relay's copy; whatever was written here and has not reached the relay is void.</summary>
    internal void Reset(StateBlock state)
    {
        numbers = [.. state.Numbers];
        texts = [.. state.Texts];

        // Alone there is no relay to wait for.
        (draftNumbers, draftTexts) = room is { IsAlone: true } ? (numbers, texts) : ([.. numbers], [.. texts]);
        DropChanges();
    }

    /// <summary>Makes it a copy that can be read outside any room.</summary>
    internal void Show(StateBlock state)
    {
        Reset(state);
        isCopy = true;
    }

    internal void Apply(StateChange change) => change.ApplyTo(numbers, texts);

    internal void RunTick() => Work(Ticked);

    /// <summary>Takes back what the relay has not heard of.</summary>
    internal void TakeBack()
    {
        numbers.CopyTo(draftNumbers, 0);
        texts.CopyTo(draftTexts, 0);
        DropChanges();
    }

    internal void DropChanges()
    {
        changedNumbers.Clear();
        changedTexts.Clear();
        outgoing.Clear();
    }

    /// <summary>Runs a part of the holder's work, which reads what it has written.</summary>
    public void Work(Action? part)
    {
        var wasWorking = isWorking;
        isWorking = true;
        try
        {
            part?.Invoke();
        }
        finally
        {
            isWorking = wasWorking;
        }
    }

    internal void RunCall(CallData call, Sender sender, bool toAll)
    {
        if (call.Id < 0 || call.Id >= calls.Count || calls[call.Id].ToAll != toAll)
            throw new InvalidDataException($"There is no such remote call: {call.Id}.");
        calls[call.Id].Run(call.Arguments, sender);
    }

    internal void Queue(CallData call) => outgoing.Add(call);

    internal int WaitingCalls => outgoing.Count;

    internal bool HasChanges => changedNumbers.Count + changedTexts.Count + outgoing.Count > 0;

    internal (StateChange Change, CallData[] Calls) TakeChanges()
    {
        var numberChanges = new int[changedNumbers.Count * 2];
        for (var i = 0; i < changedNumbers.Count; i++)
        {
            numberChanges[i * 2] = changedNumbers[i];
            numberChanges[i * 2 + 1] = draftNumbers[changedNumbers[i]];
        }
        var change = new StateChange(
            numberChanges, [.. changedTexts], [.. changedTexts.Select(index => draftTexts[index])]);
        CallData[] sent = [.. outgoing];
        DropChanges();
        return (change, sent);
    }

    int AddNumbers(string name, int count, int first = 0)
    {
        EnsureDeclaring();
        for (var i = 0; i < count; i++) numberNames.Add(count == 1 ? name : $"{name}[{first + i}]");
        return numberNames.Count - count;
    }

    int AddTexts(string name, int size, int count, int first = 0)
    {
        EnsureDeclaring();
        for (var i = 0; i < count; i++)
        {
            textNames.Add(count == 1 ? name : $"{name}[{first + i}]");
            textSizes.Add(size);
        }
        return textNames.Count - count;
    }

    RemoteCall<T> Add<T>(RemoteCall<T> call)
    {
        EnsureDeclaring();
        calls.Add(call);
        return call;
    }

    void EnsureDeclaring()
    {
        if (room != null) throw new InvalidOperationException("Declare values and calls before the room starts.");
    }

    void EnsureWritable(string name)
    {
        if (room == null) throw NotAlive(name);
        if (!room.IsHolder)
            throw new InvalidOperationException($"{name} can only be written by the peer that holds it.");
    }

    static InvalidOperationException NotAlive(string name) =>
        new($"{name} cannot be used before the shared object lives.");

    static int Mix(int shape, string name)
    {
        foreach (var letter in name) shape = shape * 31 + letter;
        return shape;
    }
}
