namespace LudoMivel.Game;

/// <summary>
/// Whose turn begins can be heard, and felt when it is the player's own; so can the last seconds of a turn.
/// </summary>
sealed class TurnSounds(MatchView view, BoardSettings settings)
{
    const int WarningSeconds = 3;
    const int Unknown = -1;

    int lastSeat = Unknown, lastSeconds = Unknown;
    bool isWarned;

    public void Reset() => lastSeat = lastSeconds = Unknown;

    public void Refresh()
    {
        var seat = view.Match!.CurrentTurnSeat;
        var isRunning = view.IsOnTurn(seat);
        var seconds = isRunning ? view.Match.GetTurnTimeLeftSeconds() : 0;
        // The same seat gets a fresh turn after a six.
        var isNewTurn = seat != lastSeat || isRunning && lastSeconds != Unknown && seconds > lastSeconds;
        if (isNewTurn || !isRunning)
        {
            if (isWarned || isNewTurn) AudioManager.Instance?.ResetTurnTimerWarning();
            isWarned = false;
        }
        if (isRunning) Warn(seconds);
        if (isNewTurn && lastSeat != Unknown && view.IsRunning && view.HasPlayableSeat) Announce(seat);
        (lastSeat, lastSeconds) = (seat, seconds);
    }

    /// <summary>The player has chosen; the rest of the turn is quiet.</summary>
    public void Silence()
    {
        AudioManager.Instance?.StopTurnTimerWarning();
        isWarned = true;
    }

    void Warn(int seconds)
    {
        if (seconds <= 0) AudioManager.Instance?.StopTurnTimerWarning();
        else if (seconds <= WarningSeconds && !isWarned && lastSeconds is Unknown or > WarningSeconds && IsWanted)
        {
            AudioManager.Instance?.PlayTurnTimerWarningOnce();
            isWarned = true;
        }
    }

    static bool IsWanted => App.Settings.GetInt(MrMivelPracticeController.BeepSetting, 1) == 1;

    void Announce(int seat)
    {
        if (seat != view.LocalSeat)
        {
            AudioManager.Instance?.PlayOpponentTurn();
            return;
        }
        AudioManager.Instance?.PlayPlayerTurn();
        if (settings.VibrateOnLocalTurn && AudioManager.IsVibrationEnabled()) App.Device.Vibration.Vibrate();
    }
}
