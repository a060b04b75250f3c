using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests;

/// <summary>A match's room and the programs in it, on a clock that the test turns.</summary>
sealed class MatchTable(IMatchFacts facts, int seed = 1)
{
    readonly List<MatchPeer> peers = [];
    readonly List<Referee> referees = [];
    int joined;

    public RoomTrial Trial { get; } = new();

    /// <summary>The match as its holder has it.</summary>
    public LudoMatchState Held => Holder.Match;

    public MatchPeer Holder => peers.Find(peer => peer.Match.IsHolder)!;

    /// <summary>A program that plays these seats.</summary>
    public MatchPeer Join(params int[] seats)
    {
        var peer = new MatchPeer(Trial, facts, seats, 100 * seed + joined++);
        peers.Add(peer);
        return peer;
    }

    /// <summary>A program that joins as this user and does nothing by itself.</summary>
    public MatchPeer Join(string user) => new(Trial, facts, [], 0, user);

    /// <summary>From the start to the end, as this program sees it.</summary>
    public Referee Follow(MatchPeer peer)
    {
        referees.Add(new(peer.Match));
        return referees[^1];
    }

    public void DropHolder()
    {
        var holder = Holder;
        Trial.Relay.DropHolder(TestMatch.Room);
        peers.Remove(holder);
    }

    public void Run(double seconds)
    {
        for (var left = seconds * RoomClock.TicksPerSecond; left > 0; left--) Tick();
    }

    /// <summary>Plays until something is so, but no longer than it may take.</summary>
    public void RunUntil(Func<bool> isSo, double atMost)
    {
        for (var left = atMost * RoomClock.TicksPerSecond; left > 0 && !isSo(); left--) Tick();
        Assert.True(isSo(), $"Not so within {atMost} s.");
    }

    void Tick()
    {
        Trial.Run(1.0 / RoomClock.TicksPerSecond);
        foreach (var referee in referees) referee.Check();
        foreach (var peer in peers) peer.Act();
    }
}
