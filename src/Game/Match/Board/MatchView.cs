namespace LudoMivel.Game;

/// <summary>The running match as the player at this device sees it.</summary>
public sealed class MatchView(GameplaySessionLauncher? launcher, LudoMatchState? chosen = null)
{
    /// <summary>A connection that breaks for a moment is back before this, and nobody has to hear of it.</summary>
    const double ShortAbsence = 5;

    // By seat, when it was last seen taken; none before the first look.
    readonly double?[] seenAt = new double?[5];

    public LudoMatchState? Match => chosen.OrNull() ?? LudoMatchState.Instance.OrNull();

    /// <summary>There is a match, and it can be read.</summary>
    public bool IsReady => Match is { CanReadNetworkedState: true };

    /// <summary>Duel or Arena, also before the match says which. A solo run has tokens of all four seats.</summary>
    public int Mode
    {
        get
        {
            if (Match is { IsValid: true } match && match.MatchMode != LudoMatchState.MATCH_MODE_NONE)
                return match.MatchMode;
            return IsSolo || GameplaySessionData.MaxPlayers >= 4
                || GameplaySessionData.Mode.Equals("arena", StringComparison.OrdinalIgnoreCase)
                ? LudoMatchState.MATCH_MODE_ARENA
                : LudoMatchState.MATCH_MODE_DUEL;
        }
    }

    /// <summary>The launcher knows the player's seat, so rolls and moves can be sent.</summary>
    public bool HasPlayableSeat => launcher.OrNull() is { HasPlayableSeat: true };

    public int LocalSeat =>
        HasPlayableSeat ? launcher!.LocalLogicalSeat : Math.Clamp(GameplaySessionData.LocalSeatNo, 1, 4);

    /// <summary>A run in a solo contest.</summary>
    public bool IsSolo { get; private set; }

    public bool IsLocalCup { get; private set; }

    public bool IsRunning => Match is { MatchStarted: 1, MatchEnded: not 1 };

    public bool IsBeforeStart => Match is { MatchStarted: not 1, MatchEnded: not 1 };

    /// <summary>Gone for good, or away for longer than a moment, which the local player never is.</summary>
    public bool IsLeft(int seat) => seat != 0 && Match!.IsSeatDisconnected(seat)
        && (Match.IsSeatSkippedOut(seat) || seat != LocalSeat && !(App.Clock.RealTime - seenAt[seat] < ShortAbsence));

    public bool IsOnTurn(int seat) => seat != 0 && IsRunning && seat == Match!.CurrentTurnSeat && !IsLeft(seat);

    /// <summary>The local player may roll: it is the turn, and nothing is rolled yet.</summary>
    public bool MayRoll(int seat) => seat == LocalSeat && IsOnTurn(seat) && Match!.DiceValue < 1;

    /// <summary>The local player has rolled and may choose a token.</summary>
    public bool MayMove(int seat) => seat == LocalSeat && IsOnTurn(seat) && Match!.DiceValue >= 1;

    /// <summary>Looks for a solo run. One that was seen stays, for its record goes before the scene does.</summary>
    public void LookForSoloRun()
    {
        IsLocalCup |= LocalCupSessionData.HasData;
        IsSolo |= IsLocalCup || GlobalCombatSessionData.HasStartedRun;
    }

    /// <summary>To be called at each look at a match that can be read.</summary>
    public void LookWhoIsThere()
    {
        for (var seat = 1; seat < seenAt.Length; seat++)
            if (!Match!.IsSeatDisconnected(seat)) seenAt[seat] = App.Clock.RealTime;
    }

    public bool Shows(int seat)
    {
        if (seat == 0 || IsLocalCup && seat != LocalSeat) return false;
        if (IsLocalCup) return true;
        if (IsLeft(seat)) return false;
        return Mode == LudoMatchState.MATCH_MODE_ARENA
            || seat <= LudoMatchState.TOP_SEAT
                && (Match!.HasSeatRegisteredPlayer(seat) || HasPlayableSeat && seat == LocalSeat);
    }

    /// <summary>A cup run has tokens of nobody on the board, there to be captured.</summary>
    public bool ShowsTokens(int seat) =>
        IsLocalCup && seat != LocalSeat ? seat != 0 && !IsLeft(seat) : Shows(seat);
}
