namespace LudoMivel.Game;

/// <summary>What the running match writes onto the match-flow sheet. A part that the sheet lacks is skipped.</summary>
static class MatchFlowSheet
{
    public static void WriteStatus(Node panel, StartProgress stand)
    {
        var (isSync, isGo) = (stand.Seconds is null, stand.Seconds < 1);
        (string Name, string Sync, string Start)[] texts =
        [
            ("MatchFlowTimerPillText", $"{stand.Count} READY", isGo ? "GO" : $"{stand.Seconds}s"),
            ("MatchFlowHeroTitleText", "Syncing", isGo ? "Match Ready" : "Starting"),
            ("MatchFlowHeroSubText", "Preparing the board and locking the matched players.",
                "All players are READY. Entering the match."),
            ("MatchFlowStatusNumberText", "3", "4"),
            ("MatchFlowStatusTitleText", "Syncing Players", "Starting Match"),
            ("MatchFlowStatusDescText",
                stand.Ready < stand.Required
                    ? $"Network READY {stand.Count}. Waiting for all players to connect."
                    : "All players are connected. Waiting for the authoritative countdown.",
                isGo
                    ? "All players are READY. Starting now."
                    : $"All players are READY. Match starts in {stand.Seconds}."),
            ("MatchFlowProgressNumText", "82%", "100%"),
        ];
        foreach (var (name, sync, start) in texts) Write(panel.FindBelow(name), isSync ? sync : start);
        if (panel.FindBelow("MatchFlowProgressFill")?.Box is { } fill)
            fill.AnchorMax = fill.AnchorMax with { X = isSync ? 0.82f : 1 };
    }

    /// <summary>The local player first. A seat without a real name yet keeps what the lobby wrote.</summary>
    public static void WriteSeats(Node panel, LudoMatchState match, int seats)
    {
        if (panel.FindBelow("MatchFlowSeatList") is not { } list) return;
        var local = LocalSeat(match, seats);
        foreach (var (index, seat) in Enumerable.Range(1, seats).OrderBy(seat => seat != local).Index())
        {
            var name = match.GetSeatDisplayName(seat).Trim();
            if (IsGeneric(name.Word()) || list.Child($"MatchFlowSeatRow_{index}") is not { } row) continue;
            var isReady = match.IsSeatReady(seat) || match.IsCountdownRunning;
            Write(row.FindBelow("SeatNameText"), name);
            Write(row.FindBelow("SeatSubText"), $"Seat {seat} · {(isReady ? "ready" : "connected")}");
            Write(row.FindBelow("SeatBadge")?.Child("Label"), isReady ? "Ready" : "Connected");
        }
    }

    static int LocalSeat(LudoMatchState match, int seats)
    {
        if (GameplaySessionData.LocalSeatNo is > 0 and var stored && stored <= seats) return stored;
        var own = LudoMivelSession.PlayerName.Word();
        return Enumerable.Range(1, seats).FirstOrDefault(seat => match.GetSeatDisplayName(seat).Word() == own);
    }

    static bool IsGeneric(string name) => name is "" or "opponent" or "player" or "you"
        || name.StartsWith("player ", StringComparison.Ordinal) && int.TryParse(name["player ".Length..], out _);

    static void Write(Node? node, string text)
    {
        if (node?.GetBelow<TextGraphic>(inactive: true) is { } label) (label.Markup, label.Text) = (false, text);
    }
}
