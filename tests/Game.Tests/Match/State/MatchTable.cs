using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests;

/// <summary>A match's room and the programs in it, on a clock that the test turns.</summary>
sealed class MatchTable(IMatchFacts facts, int seed = 1)
{
    readonly List<MatchPeer> peers = [];

    public RoomTrial Trial { get; } = new();

    public LudoMatchState Held => peers.Find(peer => peer.Match.IsHolder)!.Match;

    /// <summary>A program that plays these seats.</summary>
    public MatchPeer Join(params int[] seats)
    {
        var peer = new MatchPeer(Trial, facts, seats, seed + peers.Count);
        peers.Add(peer);
        return peer;
    }

    public void Run(double seconds)
    {
        for (var left = seconds * RoomClock.TicksPerSecond; left > 0; left--) Tick();
    }

    /// <summary>Plays until something is so, but no longer than it may take.</summary>
    public void RunUntil(Func<bool> isSo, double atMost)
    {
        for (var left = atMost * RoomClock.TicksPerSecond; left > 0 && !isSo(); left--) Tick();
        Assert.True(isSo());
    }

    void Tick()
    {
        Trial.Run(1.0 / RoomClock.TicksPerSecond);
        foreach (var peer in peers) peer.Act();
    }
}
