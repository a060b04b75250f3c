using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests;

/// <summary>One program in a match's room: takes its seats, says that it is ready, and plays them.</summary>
sealed class MatchPeer
{
    readonly int[] seats;

    public MatchPeer(RoomTrial trial, IMatchFacts facts, int[] seats, int seed)
    {
        this.seats = seats;
        var dice = new Random(seed);
        Match = new() { Facts = facts, Die = () => dice.Next(1, 7) };
        Referee = new(Match);
        Room = trial.Join("match_77", RoomUser.Of(TestMatch.UserOn(seats[0])), Match.Shared);
        Room.PlayerLeft += Match.RPC_ReportPlayerTemporarilyDisconnected;
    }

    public LudoMatchState Match { get; }
    public RoomClient Room { get; }
    public Referee Referee { get; }
    public ISeatPlayer Player { get; set; } = new CarefulPlayer();

    /// <summary>Away from the device, while the program runs on.</summary>
    public bool IsAsleep { get; set; }

    public void Act()
    {
        if (!Match.CanReadNetworkedState) return;
        Referee.Check();
        foreach (var seat in seats)
        {
            // One program that plays several seats gives each a number of its own.
            var player = seats.Length == 1 ? Room.LocalPlayer : 10 + seat;
            var user = TestMatch.UserOn(seat);
            if (Match.GetSeatNetworkPlayerId(seat) != player || Match.IsSeatDisconnected(seat))
                Match.RPC_RegisterSeatPresence(seat, player, "", user);
            else if (Match.MatchStarted == 0 && !Match.IsSeatReady(seat)) Match.RPC_ReportSeatReady(seat, player, user);
            else if (!IsAsleep) Player.Decide(Match, seat).Ask(Match, seat);
        }
    }
}
