/*
 * Keeps the authoritative copy of a shared object and lets one member at a time, the holder,
 * change it. Other members' calls arrive through Receive, are numbered and queued, and go to the
 * holder; its frames are checked, applied to the state and sent to the members. When the holder
 * leaves or falls silent, another is appointed under a new term and gets the state and the
 * unserved requests. If the opening ticket names a keeper, that user alone can hold the object.
 * The public members that touch changing state take the gate; the private helpers expect it to be
 * held.
 */
using LudoMivel.Rooms.Wire;
using Microsoft.Extensions.Logging;

namespace LudoMivel.Rooms;

/// <summary>Who is in a room, who holds its object, and what it remembers.</summary>
sealed class Room(
    JoinRequest first, RoomTicket opening, TimeProvider time, RelayLimits limits, ILogger log)
{
    /// <summary>The keeper's number; players count from 1.</summary>
    public const int Keeper = -1;

    /// <summary>
    /// Held while messages are delivered, so members see them in the same order. It is re-entered
    /// by the same thread, for instance when CheckSilence calls PutOut and that calls Leave.
    /// </summary>
    readonly Lock gate = new();
    readonly long openedAt = time.GetTimestamp();
    readonly List<Member> members = [];
    readonly Queue<Request> waiting = [];
    /// <summary>
    /// Sized by the first request; later joiners must match it, so an index means the same to all.
    /// </summary>
    readonly StateBlock state = new(new int[first.Numbers], [.. first.TextSizes.Select(_ => "")]);

    Member? holder;
    /// <summary>
    /// None of these goes down while the room lives: player and request numbers are not reused, and
    /// a term names one appointment.
    /// </summary>
    int lastNumber, lastRequest, served, term, keepSeconds;
    long emptySince;

    public string Name => first.Room;

    /// <summary>Empty for longer than it was to be kept.</summary>
    public bool IsOver
    {
        // A room that no player has entered yet is not over. If it empties at 5,000 ms and is kept
        // for 30 seconds, it is over from 35,000 ms; with 0 seconds it is over at once.
        get { lock (gate) return members.Count == 0 && lastNumber > 0 && Now - emptySince >= keepSeconds * 1000L; }
    }

    public string[] Users
    {
        get { lock (gate) return [.. Players.Select(player => player.UserId)]; }
    }

    long Now => (long)time.GetElapsedTime(openedAt).TotalMilliseconds;

    bool HasKeeper => opening.Keeper != "";

    IEnumerable<RoomPlayer> Players => members.Where(member => member.Number != Keeper).Select(member => member.Player);

    public StopReason Join(JoinRequest request, RoomTicket ticket, IRelayPeer peer, out Member? member)
    {
        lock (gate)
        {
            member = null;
            if (!SharesObject(request)) return StopReason.WrongScene;
            var isKeeper = HasKeeper && ticket.UserId == opening.Keeper;
            if (!isKeeper && !HasPlaceFor(ticket.UserId)) return StopReason.RoomFull;

            // A keeper has a copy of its own, and goes on from that.
            if (!HasKeeper)
                keepSeconds =
                    Math.Max(keepSeconds, Math.Min(request.KeepSeconds, (int)limits.LongestKeep.TotalSeconds));
            // Starting at the present keeps a newcomer from counting as silent before its first
            // beat.
            member = new(this, new(isKeeper ? Keeper : ++lastNumber, ticket.UserId), peer) { HeardAt = Now };
            // Sent before the newcomer is added, which learns of itself from its welcome instead.
            if (!isKeeper) TellAll(new PlayerCame(member.Player));
            members.Add(member);
            // Must come before the welcome, because Holding reads the holder's number and term.
            if (isKeeper || holder == null && !HasKeeper) Appoint(member);
            member.Tell(new Welcome(member.Number, [.. Players], Now, Holding()));
            // A keeper that comes back finds here the calls that queued up while it was away.
            if (holder == member) HandOverRequests();
            return StopReason.Ok;
        }
    }

    public void CopyTo(SharedObject copy)
    {
        lock (gate) copy.Show(state);
    }

    public void Leave(Member member)
    {
        lock (gate)
        {
            // Leaving twice does no harm: a peer that was put out leaves again when its connection
            // ends.
            if (!members.Remove(member)) return;
            // The state stays for whoever returns in time, but the waiting calls are dropped.
            if (members.Count == 0)
            {
                holder = null;
                emptySince = Now;
                waiting.Clear();
                return;
            }
            if (holder == member) PassOn();
            if (member.Number != Keeper) TellAll(new PlayerWent(member.Number));
        }
    }

    /// <summary>Raises InvalidDataException for what no honest peer sends.</summary>
    public void Receive(Member from, PeerMessage message)
    {
        lock (gate)
        {
            // A message may still arrive after its sender was removed.
            if (!members.Contains(from)) return;
            switch (message)
            {
                case Beat beat:
                    // Only a beat counts as a sign of life; asks and frames do not.
                    from.HeardAt = Now;
                    from.Tell(new BeatReply(beat.SentAt, Now));
                    break;
                case AskHolder ask: Ask(from, ask); break;
                case HolderFrame frame when Take(from, frame): Tell(from, frame); break;
            }
        }
    }

    /// <summary>Takes the object from a holder that stands still, and puts out peers that are long gone.</summary>
    public void CheckSilence()
    {
        lock (gate)
        {
            PutOut(each => IsSilent(each, limits.PeerSilence));
            // The object moves only if somebody livelier can take it. With the default 3 seconds,
            // a holder last heard 4 seconds ago loses it to a peer heard 1 second ago, but keeps
            // it if the others are as silent.
            if (holder != null && !HasKeeper && IsSilent(holder, limits.HolderSilence) &&
                members.Any(each => !IsSilent(each, limits.HolderSilence))) PassOn();
        }
    }

    /// <summary>Cuts players off without a word.</summary>
    public void PutOut(Func<Member, bool> which)
    {
        // The array is needed because Leave changes the list during the loop.
        lock (gate)
            foreach (var member in members.Where(which).ToArray())
            {
                member.Close();
                Leave(member);
            }
    }

    public void PutOutHolder()
    {
        // The match is made before anyone leaves, so the successor appointed on the way is not put
        // out too.
        lock (gate) PutOut(member => member == holder);
    }

    /// <summary>Tells every player why, and ends the room.</summary>
    public void SayGoodbye(string why)
    {
        lock (gate)
        {
            TellAll(new Goodbye(StopReason.EndedByServer, why));
            foreach (var member in members) member.Close();
            // With the list empty, the later Leave of each connection does nothing, and nobody is
            // told of players going.
            members.Clear();
        }
    }

    void Ask(Member from, AskHolder ask)
    {
        CheckCall(ask.Call);
        // Counted by user, so several connections of one user share the allowance.
        if (waiting.Count(each => each.From.UserId == from.Player.UserId) >= limits.WaitingRequests)
        {
            log.LogWarning("Room {Room}: too many requests wait, one of player {Player} is refused", Name, from.Number);
            return;
        }

        // No peer can claim to have been earlier than its line explains.
        var tick = Math.Clamp(
            ask.Tick, RoomClock.TickAt(Math.Max(0, Now - (long)limits.CallDelay.TotalMilliseconds)), RoomClock.TickAt(Now));
        var request = new Request(++lastRequest, from.Player, ask.Call, tick);
        // Stays queued even after the holder was told, until a frame reports it served; a holder
        // lost in between costs no request.
        waiting.Enqueue(request);
        holder?.Tell(request);
    }

    /// <summary>False for what somebody writes who does not hold the object.</summary>
    bool Take(Member from, HolderFrame frame)
    {
        // The term also refuses frames that a peer wrote during an earlier holding of its own.
        if (from != holder || frame.Term != term)
        {
            log.LogWarning("Room {Room}: player {Player} does not hold the object, its writes are refused", Name,
                from.Number);
            return false;
        }
        // All checks come before the first change, so a frame that throws leaves the state
        // untouched.
        CheckChange(frame.Change);
        if (frame.Calls is not { } calls || calls.Length > limits.CallsPerFrame)
            throw new InvalidDataException("Too many calls.");
        foreach (var call in calls) CheckCall(call);
        if (frame.Served > lastRequest) throw new InvalidDataException("No such request.");

        frame.Change.ApplyTo(state.Numbers, state.Texts);
        // Never moves back. If it reaches 7, requests up to 7 leave the queue and 8 stays.
        served = Math.Max(served, frame.Served);
        while (waiting.TryPeek(out var request) && request.Number <= served) waiting.Dequeue();
        return true;
    }

    void Tell(Member from, HolderFrame frame)
    {
        // A frame that only reports served requests is not passed on.
        if (frame.Change.Numbers.Length + frame.Change.Texts.Length + frame.Calls.Length > 0)
            TellAll(new RoomFrame(from.Player, frame.Change, frame.Calls));
    }

    bool SharesObject(JoinRequest request) =>
        request.Scene == first.Scene && request.Shape == first.Shape
        && request.Numbers == first.Numbers && request.TextSizes.SequenceEqual(first.TextSizes);

    bool HasPlaceFor(string userId)
    {
        // A user that comes back may find its own old connection still here; that one does not take its place.
        var others = Players.Select(player => player.UserId).Where(user => user != userId).Distinct().Count();
        // With 2 places, a newcomer gets in beside one other user but not beside two. One user may
        // have up to three connections at once.
        return others < Math.Clamp(opening.Players, 1, 4) && Players.Count(player => player.UserId == userId) < 3;
    }

    void Appoint(Member next)
    {
        holder = next;
        term++;
    }

    void PassOn()
    {
        if (HasKeeper)
        {
            holder = null;
            return;
        }
        // Needs at least one member. If all are silent, the one longest in the room gets the
        // object.
        Appoint(members.FirstOrDefault(each => !IsSilent(each, limits.HolderSilence)) ?? members[0]);
        // The new holder must know its term and state before the requests reach it.
        TellAll(Holding());
        HandOverRequests();
    }

    void HandOverRequests()
    {
        foreach (var request in waiting) holder!.Tell(request);
    }

    /// <summary>
    /// Without a keeper, a holder must have been appointed. Peers in this process get the message
    /// object itself, hence the copy of the state.
    /// </summary>
    NewHolder Holding() => new(HasKeeper ? Keeper : holder!.Number, term, served, state.Copy());

    bool IsSilent(Member member, TimeSpan limit) => Now - member.HeardAt > limit.TotalMilliseconds;

    void TellAll(RoomMessage message)
    {
        // One packet for all, so the message is packed at most once.
        var packet = new Packet(message);
        foreach (var member in members) member.Tell(packet);
    }

    void CheckCall(CallData? call)
    {
        if (call?.Arguments == null || call.Arguments.Length > limits.CallBytes)
            throw new InvalidDataException("A call is too long.");
    }

    void CheckChange(StateChange? change)
    {
        // Numbers come in pairs with the index first, so the length is even and at most twice the
        // count of numbers.
        if (change is not { Numbers: { } numbers, TextIndexes: { } indexes, Texts: { } texts }
            || numbers.Length % 2 != 0 || numbers.Length > state.Numbers.Length * 2 || texts.Length != indexes.Length)
            throw new InvalidDataException("A change is malformed.");
        for (var i = 0; i < numbers.Length; i += 2)
            if ((uint)numbers[i] >= (uint)state.Numbers.Length) throw new InvalidDataException("No such number.");
        for (var i = 0; i < texts.Length; i++)
            if ((uint)indexes[i] >= (uint)state.Texts.Length || texts[i] == null
                || texts[i].Length > first.TextSizes[indexes[i]])
                throw new InvalidDataException("No such text, or too long.");
    }
}
