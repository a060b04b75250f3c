namespace LudoMivel.Game;

/// <summary>After a restart in a running match the seat must soon be this player's again, or home takes over.</summary>
sealed class SeatReclaim(GameplaySessionLauncher launcher)
{
    const double Patience = 3;

    double? startedAt;

    public void Begin()
    {
        startedAt = App.Clock.UnscaledTime;
        GameplaySessionLauncher.ShowBanner("Rejoining your seat...");
        launcher.NoteEvent("Session rejoined; waiting for the seat");
    }

    public void Forget() => startedAt = null;

    public void Step()
    {
        if (startedAt is not { } since) return;
        var seat = launcher.LocalLogicalSeat;
        if (launcher.TryGetAuthoritativeLocalNetworkPlayerId(out var player) && LaunchedMatch.Board is { } match
            && match.GetSeatNetworkPlayerId(seat) == player && !match.IsSeatDisconnected(seat))
        {
            Forget();
            launcher.Seat.MarkReclaimed();
            GameplaySessionLauncher.HideBanner();
            launcher.NoteEvent($"Seat {seat} reclaimed by player {player}");
        }
        else if (App.Clock.UnscaledTime - since >= Patience)
        {
            Forget();
            launcher.NoteEvent("Live seat reclaim timed out; routing through HomeScene resume");
            GameplaySessionLauncher.ShowBanner("Restoring your match...");
            launcher.Reconnect.Departure.MoveReconnectFlowToHome("live_reconnect_seat_reclaim_timeout");
        }
    }
}
