/*
 * Refresh is the regular pass: it first takes new rolls from the match into the remembered ones,
 * then writes the seat and the dice of each panel that still exists. StartRoll and ShowRoll drive
 * the same dice between passes, and ShowWaiting fills the panels without reading a match, which
 * Refresh needs. Places count from 1, so place 1 is entry 0 of the list, and seat 0 means that
 * nobody sits there.
 */
namespace LudoMivel.Game;

/// <summary>Writes the match into the four panels around the board: who sits there, the turn, the dice.</summary>
sealed class SeatPanels(MatchView view, IReadOnlyList<BoardPlace> places, BoardSettings settings)
{
    const int SkipsAllowed = LudoMatchState.DISCONNECT_ON_SKIP_COUNT;

    /// <summary>In which the dice lands on it, and its player reads what it means.</summary>
    const double ThirdSixSeconds = 1.6;

    readonly LastRolls rolls = new();
    /// <summary>
    /// Real time in seconds; it stays 0, and so in the past, until the player's own third six.
    /// </summary>
    double ownThirdSixUntil;

    /// <summary>The player has yet to see what the last roll was.</summary>
    public bool IsOwnRollUnseen => IsDiceRolling(view.LocalSeat) || App.Clock.RealTime < ownThirdSixUntil;

    public int SeatAt(int place) => SeatMapping.GetLogicalSeatForSeatUiVisualSeat(view.Mode, view.LocalSeat, place);

    /// <summary>
    /// A seat without a living panel counts as not rolling, so nothing waits for dice that cannot
    /// be seen.
    /// </summary>
    public bool IsDiceRolling(int seat) => PanelOf(seat) is { IsDiceRolling: true };

    /// <summary>The player has tapped the dice; it rolls until its value comes.</summary>
    public void StartRoll(int seat)
    {
        rolls.Forget(seat);
        PanelOf(seat)?.StartRollAnimation();
    }

    /// <summary>The dice tumbles, also when it still shows the same value.</summary>
    public void ShowRoll(int seat, int value)
    {
        // A tap may have started the tumble already, and it is not begun twice. The value is noted
        // last because StartRoll forgets the seat's value.
        if (!IsDiceRolling(seat)) StartRoll(seat);
        rolls.Note(seat, value);
    }

    /// <summary>The seats of the match to come.</summary>
    public void ShowWaiting()
    {
        for (var place = 1; place <= places.Count; place++)
            if (SeatAt(place) != 0) places[place - 1].Panel.OrNull()?.ShowWaiting();
            else places[place - 1].Panel.OrNull()?.SetVisible(false);
    }

    public void Refresh()
    {
        // Comes before the loop, so that ShowDice already finds the 6 in this same pass.
        if (rolls.Follow(view.Match!) is > 0 and var thirdSix) ShowThirdSix(thirdSix);
        for (var place = 1; place <= places.Count; place++)
        {
            if (places[place - 1].Panel is not { IsDestroyed: false } panel) continue;
            var seat = SeatAt(place);
            ShowSeat(panel, seat);
            ShowDice(panel, seat);
        }
    }

    /// <summary>The player hears of it when the dice shows it.</summary>
    void ShowThirdSix(int seat)
    {
        ShowRoll(seat, 6);
        if (seat != view.LocalSeat) return;
        // Counted from now and not from the landing: at 10.0 it lasts until 11.6. A dice that
        // tumbles longer still counts as unseen through IsDiceRolling.
        ownThirdSixUntil = App.Clock.RealTime + ThirdSixSeconds;
        PanelOf(seat)?.Run(Tell());

        IEnumerator Tell()
        {
            yield return Wait.Until(() => !IsDiceRolling(seat));
            LudoMivelInAppWebView.ShowOpeningToast(MatchRuleTexts.ThirdSix);
        }
    }

    void ShowSeat(GameplaySeatUI panel, int seat)
    {
        var isLocal = seat == view.LocalSeat;
        // Hides a place without a seat in any mode, and in a solo run also every seat but the
        // player's.
        if (seat == 0 || view.IsSolo && !isLocal)
        {
            if (view.IsLocalCup && panel.SeatHasPlayer) panel.ClearSeat();
            panel.SetVisible(false);
            return;
        }
        var match = view.Match!;
        panel.SetVisible(true);
        // Who left keeps a panel with the left label, and the local player with a playable seat is
        // shown even before being registered.
        if (!view.IsLeft(seat) && !match.HasSeatRegisteredPlayer(seat) && !(isLocal && view.HasPlayableSeat))
        {
            panel.ShowWaiting(WaitingLabel(match));
            return;
        }
        panel.ShowPlayer(NameOf(seat, isLocal), match.GetSeatTotalScore(seat),
            view.IsSolo ? 0 : match.GetSkipCount(seat), view.IsSolo ? 0 : SkipsAllowed, view.IsLeft(seat));
        panel.SetAvatar(match.GetSeatAvatarSprite(seat));
        // A duration below 1 gives 0 instead of a division by zero; 5 seconds left of 20 give
        // 0.25.
        panel.SetTurnTimerNormalized(view.IsOnTurn(seat) && match.TurnDurationSeconds >= 1
            ? (float)match.TurnSecondsLeft / match.TurnDurationSeconds
            : 0);
    }

    void ShowDice(GameplaySeatUI panel, int seat)
    {
        var isOnTurn = view.IsOnTurn(seat);
        panel.SetTurnArrowIdentitySeat(seat);
        panel.ApplyDiceTurnState(
            view.Shows(seat) && (!view.IsSolo || seat == LudoMatchState.BOTTOM_SEAT),
            view.MayRoll(seat), isOnTurn, rolls.Of(seat));
    }

    GameplaySeatUI? PanelOf(int seat) =>
        SeatMapping.GetSeatUiVisualSeatForLogicalSeat(view.Mode, view.LocalSeat, seat) is > 0 and var place
            ? places[place - 1].Panel.OrNull()
            : null;

    string NameOf(int seat, bool isLocal)
    {
        var name = view.Match!.GetSeatDisplayName(seat);
        if (view.IsLeft(seat)) return settings.LeftLabel;
        // Such a name is blanked so that the label from the settings takes its place below.
        if (view.IsLocalCup && name.StartsWith("Rival", StringComparison.OrdinalIgnoreCase)) name = "";
        return !name.IsBlank() ? name : isLocal ? settings.LocalLabel : settings.RemoteLabel;
    }

    string? WaitingLabel(LudoMatchState match) => view.IsBeforeStart && match.IsCountdownRunning
        ? $"Starting {Math.Max(0, match.GetCountdownSecondsRemaining())}"
        : null;
}
