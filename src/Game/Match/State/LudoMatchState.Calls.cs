using LudoMivel.Rooms;

namespace LudoMivel.Game;

// The calls between peers: requests to the holder, which answers none of them, and its notices to everybody.
public sealed partial class LudoMatchState
{
    RemoteCall<ValueTuple> ended = null!;
    RemoteCall<int> notifySeatRemovedBySkips = null!;
    RemoteCall<SkipEvent> reportSkip = null!;
    RemoteCall<(int Seat, int Player, string Name, string User)> registerSeatPresence = null!;
    RemoteCall<(int Seat, int Player, string User)> reportSeatReady = null!;
    RemoteCall<int> reportPlayerGone = null!;
    RemoteCall<(int Seat, int Player)> requestQuit = null!;
    RemoteCall<ValueTuple> requestStart = null!;
    RemoteCall<ValueTuple> requestArenaStart = null!;
    RemoteCall<ValueTuple> requestReset = null!;
    RemoteCall<int> requestRoll = null!;
    RemoteCall<(int Seat, int Token)> requestMove = null!;
    RemoteCall<RollEvent> reportRoll = null!;
    RemoteCall<MoveEvent> reportMove = null!;
    RemoteCall<ValueTuple> notifyMatchEnded = null!;

    /// <summary>On every peer, once for each accepted roll; a third six is none.</summary>
    public event Action<RollEvent>? Rolled;

    public event Action<MoveEvent>? Moved;

    /// <summary>On the holder: the player with this number knows that the match may start.</summary>
    public event Action<int>? StartAsked;

    /// <summary>Only in matches whose backend follows every turn.</summary>
    public event Action<SkipEvent>? Skipped;

    /// <summary>A seat is out for good.</summary>
    public event Action<int>? SeatRemoved;

    /// <summary>The last move is made; tokens may still be walking.</summary>
    public event Action? Ended;

    /// <summary>A moment after the end: the result may be shown.</summary>
    public event Action? EndSignalled;

    /// <summary>Claims a seat for a connected player. The holder checks it against the backend's seats.</summary>
    public void RPC_RegisterSeatPresence(int seat, int networkPlayerId, string displayName, string stableUserId) =>
        registerSeatPresence.Send((seat, networkPlayerId, displayName, stableUserId));

    public void RPC_ReportSeatReady(int seat, int networkPlayerId, string stableUserId) =>
        reportSeatReady.Send((seat, networkPlayerId, stableUserId));

    /// <summary>Any peer may say so; a player who is still connected stays.</summary>
    public void RPC_ReportPlayerTemporarilyDisconnected(int networkPlayerId) => reportPlayerGone.Send(networkPlayerId);

    /// <summary>Offered; nothing here asks for it.</summary>
    public void RPC_ReportPlayerLeft(int networkPlayerId) => reportPlayerGone.Send(networkPlayerId);

    public void RPC_RequestQuitMatch(int seat, int networkPlayerId) => requestQuit.Send((seat, networkPlayerId));
    public void RPC_RequestResetMatch() => requestReset.Send();
    public void RPC_RequestRollForSeat(int seat) => requestRoll.Send(seat);
    public void RPC_RequestMoveToken(int seat, int tokenIndex) => requestMove.Send((seat, tokenIndex));

    /// <summary>This player knows that the match may start. Only a holder without a seat waits for that.</summary>
    public void RPC_RequestStartMatch() => requestStart.Send();

    /// <summary>Offered; nothing here asks for it.</summary>
    public void RPC_RequestStartArenaMatch() => requestArenaStart.Send();

    void DeclareCalls()
    {
        ended = Shared.ToAll(_ => TakeEnd());
        notifySeatRemovedBySkips = Shared.ToAll<int>((seat, _) => TakeRemoval(seat));
        reportSkip = Shared.ToAll<SkipEvent>((skip, _) => TakeSkip(skip));
        registerSeatPresence = Shared.ToHolder<(int Seat, int Player, string Name, string User)>(
            (who, sender) => RegisterSeat(who.Seat, who.Player, who.Name, who.User, sender));
        reportSeatReady = Shared.ToHolder<(int Seat, int Player, string User)>(
            (who, sender) => MarkSeatReady(who.Seat, who.Player, who.User, sender));
        reportPlayerGone = Shared.ToHolder<int>((player, _) => MarkPlayerGone(player));
        requestQuit = Shared.ToHolder<(int Seat, int Player)>((who, sender) => Quit(who.Seat, who.Player, sender));
        requestStart = Shared.ToHolder(sender => StartOnRequest(StartDuelInternal, sender));
        requestArenaStart = Shared.ToHolder(sender => StartOnRequest(StartArenaInternal, sender));
        requestReset = Shared.ToHolder(ResetOnRequest);
        requestRoll = Shared.ToHolder<int>(Roll);
        requestMove = Shared.ToHolder<(int Seat, int Token)>((move, sender) => Move(move.Seat, move.Token, sender));
        reportRoll = Shared.ToAll<RollEvent>((roll, _) => TakeRoll(roll));
        reportMove = Shared.ToAll<MoveEvent>((move, _) => TakeMove(move));
        notifyMatchEnded = Shared.ToAll(_ => TakeEndSignal());
    }

    /// <summary>A peer may speak for the player that holds a seat only when it is that player.</summary>
    bool OwnsSeat(int seat, Sender sender) => sender.IsLocal || GetSeatNetworkPlayerId(seat) == sender.Player;
}
