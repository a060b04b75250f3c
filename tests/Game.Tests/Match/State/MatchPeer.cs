using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests;

/// <summary>One program in a match's room: takes its seats, says that it is ready, and plays them.</summary>
sealed class MatchPeer
{
    readonly int[] seats;

    public MatchPeer(RoomTrial trial, IMatchFacts facts, int[] seats, int seed, string? user = null)
    {
        this.seats = seats;
        var dice = new Random(seed);
        Match = new() { Facts = facts, Die = () => dice.Next(1, 7) };
        Match.Ended += () => Ends++;
        Match.EndSignalled += () => Signals++;
        Room = trial.Join(TestMatch.Room, RoomUser.Of(user ?? TestMatch.UserOn(seats[0])), Match.Shared);
        Room.PlayerLeft += Match.RPC_ReportPlayerTemporarilyDisconnected;
    }

    public LudoMatchState Match { get; }
    public RoomClient Room { get; }
    public ISeatPlayer Player { get; set; } = new CarefulPlayer();
    public int Ends { get; private set; }
    public int Signals { get; private set; }

    /// <summary>Away from the device, while the program runs on.</summary>
    public bool IsAsleep { get; set; }

    public void Act()
    {
        if (!Match.CanReadNetworkedState) return;
        foreach (var seat in seats)
        {
            var player = PlayerOn(seat);
            var user = TestMatch.UserOn(seat);
            if (Match.GetSeatNetworkPlayerId(seat) != player || Match.IsSeatDisconnected(seat))
                Match.RPC_RegisterSeatPresence(seat, player, "", user);
            else if (Match.MatchStarted == 0 && !Match.IsSeatReady(seat)) Match.RPC_ReportSeatReady(seat, player, user);
            else if (!IsAsleep) Player.Decide(Match, seat).Ask(Match, seat);
        }
    }

    public void Quit(int seat) => Match.RPC_RequestQuitMatch(seat, PlayerOn(seat));

    /// <summary>One program that plays several seats gives each a number of its own.</summary>
    int PlayerOn(int seat) => seats.Length == 1 ? Room.LocalPlayer : 10 + seat;
}
