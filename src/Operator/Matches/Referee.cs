namespace LudoMivel.Operator;

/// <summary>
/// Judges one match at one moment, and trusts no player's program. A board that was seen to end in the room decides.
/// Without one, a report decides that most players share or that the reported moves bear out; after a wait, what the
/// operator has seen itself.
/// </summary>
sealed class Referee(
    Match match, List<Seat> seats, List<Claim> claims, Evidence evidence, MatchRules rules, DateTimeOffset now)
{
    /// <summary>The players' clocks may run out a little before ours.</summary>
    static readonly TimeSpan ClockSlack = TimeSpan.FromSeconds(5);

    /// <summary>A turn reported later than this after the end shows that the match went on.</summary>
    static readonly TimeSpan Late = TimeSpan.FromSeconds(12);

    /// <summary>By its clock, or before it: one player is left, or nobody has a token left to move.</summary>
    public bool HasEnded => Room switch
    {
        { HasEnded: true } => true,
        { IsPlayedOn: true } => false,
        _ => Open.Count > 0 && (IsTimeUp(now) || Playing.Count < 2 || Playing.TrueForAll(s => Moves.IsHome(s.No))),
    };

    RoomBoard? Room => evidence.Room;
    Board Moves => evidence.Moves.Value;
    DateTimeOffset LastTurn => evidence.LastTurn ?? match.CreatedAt;
    List<Seat> Playing => seats.FindAll(seat => !seat.HasLeft && !IsGone(seat));

    /// <summary>The reports that nothing has overtaken.</summary>
    List<Claim> Open => field ??= claims.FindAll(claim => IsTimeUp(claim.At)
        || claim.At > LastTurn - Late && !seats.Exists(seat => IsRefutedBy(seat, claim)));

    /// <summary>For a match that has ended. None while what is missing may still come.</summary>
    public Standing[]? Decide()
    {
        if (Room is { HasEnded: true })
        {
            if (claims.Count > 0 && !seats.Exists(MayComeBack)) return ByOwnEyes();
        }
        else if (Open.Find(IsBelieved) is { } claim) return [.. seats.Select(seat => ByReport(seat, claim.Report))];
        return match.EndedAt < now - rules.Doubt && LastTurn < now - rules.Doubt ? ByOwnEyes() : null;
    }

    /// <summary>Without anybody's report. Who was gone while others played on is out.</summary>
    public Standing[] ByOwnEyes() => [.. seats.Select(seat => Room is null ? ByMoves(seat) : ByRoom(seat, Room))];

    Standing ByRoom(Seat seat, RoomBoard room)
    {
        var row = room[seat].State;
        bool HasGivenUp(Seat one) => one.HasLeft || room[one].State.IsForfeited;

        // The last one in wins though away, or a quit would buy the loser a refund.
        var isOut = HasGivenUp(seat) || seats.Exists(other => other != seat && !HasGivenUp(other))
            && (room.HasEnded ? row.IsAway && IsGone(seat) : evidence.IsLeftBehind(seat));
        return new(seat.No, isOut ? 0 : Math.Clamp(row.Score, 0, Board.BestScore), row.HasMoved, isOut, Reached(seat));
    }

    Standing ByMoves(Seat seat) => new(seat.No, Moves.Score(seat.No), Moves.HasPlayed(seat.No),
        seat.HasLeft || !SawTheEnd(seat) && (seat.SeenAt < LastTurn - rules.Gone || evidence.IsLeftBehind(seat)),
        Reached(seat));

    Standing ByReport(Seat seat, SettlementReport report)
    {
        var row = report.Seat(seat.No)!;
        var hasPlayed = Moves.HasPlayed(seat.No) || Room?[seat].State.HasMoved == true
            || !row.IsOut && row.MovesMade > 0;
        return new(seat.No, row.IsOut ? 0 : row.Score, hasPlayed, row.IsOut, Reached(seat));
    }

    (DateTimeOffset?, int) Reached(Seat seat) => (Room?[seat].Since, Moves.LastChange(seat.No));

    bool IsTimeUp(DateTimeOffset at) => at >= rules.ClockEnd(match) - ClockSlack;

    bool SawTheEnd(Seat seat) => Open.Exists(claim => claim.SeatNo == seat.No);

    TimeSpan Silence(Seat seat) => now - (seat.SeenAt > evidence.UpSince ? seat.SeenAt : evidence.UpSince);

    bool IsGone(Seat seat) => !SawTheEnd(seat)
        && (Silence(seat) > rules.Gone && !evidence.IsInRoom(seat) || evidence.IsLeftBehind(seat));

    /// <summary>Away when the board ended, but not yet for long.</summary>
    bool MayComeBack(Seat seat) =>
        Room![seat].State is { IsAway: true, IsForfeited: false } && !seat.HasLeft && !IsGone(seat);

    /// <summary>Called out, the seat has given a sign since.</summary>
    bool IsRefutedBy(Seat seat, Claim claim) => claim.Report.Seat(seat.No) is { IsOut: true }
        && !seat.HasLeft && seat.SeenAt > claim.At && !evidence.IsLeftBehind(seat);

    /// <summary>Reported moves can be made up, so they bear out nothing against a board that was seen.</summary>
    bool IsBelieved(Claim claim) =>
        IsBacked(claim.Report) && (IsShared(claim.Report) || Room is null && Fits(claim.Report));

    /// <summary>Nobody is out only because an opponent says so.</summary>
    bool IsBacked(SettlementReport report) => seats.TrueForAll(seat =>
        report.Seat(seat.No) is { IsPossible: true } row && (row.IsOut ? IsOut(seat) : !seat.HasLeft));

    /// <summary>Before the clock has run out, it takes the time of all the turns that a seat may still skip.</summary>
    bool IsOut(Seat seat) => seat.HasLeft || IsGone(seat) && (IsTimeUp(now) || evidence.IsLeftBehind(seat)
        || Silence(seat).TotalSeconds >= (Seat.SkipsAllowed + 1 - seat.Skips) * match.Template.TurnSeconds);

    bool Fits(SettlementReport report) => seats.TrueForAll(seat => report.Seat(seat.No) is { } row
        && (row.IsOut || row.Score == Moves.Score(seat.No) && row.MovesMade == Moves.Moves(seat.No)));

    /// <summary>Most of those who are still in say the same. Who is out has no voice.</summary>
    bool IsShared(SettlementReport report)
    {
        var voters = seats.FindAll(seat => !report.Seat(seat.No)!.IsOut);
        return voters.Count < 2 * Open.Count(other => voters.Exists(seat => seat.No == other.SeatNo)
            && seats.TrueForAll(seat => report.Seat(seat.No) == other.Report.Seat(seat.No)));
    }
}
