namespace LudoMivel.Game;

/// <summary>What a match sounds like.</summary>
public sealed partial class AudioManager
{
    const float TokenStepVolume = 0.9f;

    double lastTokenStepSoundTime = -999;
    bool turnTimerWarningPlayedThisTurn;

    public SoundClip? DiceRollSound { get; set; }
    public SoundClip? TokenMoveSound { get; set; }
    public SoundClip? TokenKilledSound { get; set; }
    public SoundClip? PlayerLeftSound { get; set; }
    public SoundClip? TokenFinishSound { get; set; }
    public SoundClip? GameOverSound { get; set; }
    public SoundClip? WinSound { get; set; }
    public SoundClip? LoseSound { get; set; }
    public SoundClip? PlayerTurnSound { get; set; }
    public SoundClip? OpponentTurnSound { get; set; }
    public SoundClip? TurnTimerWarningSound { get; set; }

    /// <summary>Steps that follow each other faster than this, in seconds, make one sound.</summary>
    public float TokenStepMinGap { get; set; } = 0.04f;

    public float TurnTimerWarningVolume { get; set; } = 1;

    public void PlayDiceRoll() => PlaySfx(DiceRollSound);
    public void PlayTokenKilled() => PlaySfx(TokenKilledSound);
    public void PlayPlayerLeft() => PlaySfx(PlayerLeftSound);
    public void PlayTokenFinish() => PlaySfx(TokenFinishSound);
    public void PlayGameOver() => PlaySfx(GameOverSound);
    public void PlayWin() => PlaySfx(WinSound);
    public void PlayLose() => PlaySfx(LoseSound);
    public void PlayPlayerTurn() => PlaySfx(PlayerTurnSound);
    public void PlayOpponentTurn() => PlaySfx(OpponentTurnSound);

    public void PlayTokenStep()
    {
        if (!IsSoundEnabled() || App.Clock.RealTime - lastTokenStepSoundTime < TokenStepMinGap) return;
        lastTokenStepSoundTime = App.Clock.RealTime;
        PlaySfx(TokenMoveSound, TokenStepVolume);
    }

    /// <summary>Silent from then on, until <see cref="ResetTurnTimerWarning"/> or another scene.</summary>
    public void PlayTurnTimerWarningOnce()
    {
        if (!IsSoundEnabled() || turnTimerWarningPlayedThisTurn) return;
        turnTimerWarningPlayedThisTurn = true;
        if (TimerWarningSource is { } source && TurnTimerWarningSound is { } clip)
            Begin(source, clip, TurnTimerWarningVolume * soundVolume);
        else PlaySfx(TurnTimerWarningSound, TurnTimerWarningVolume);
    }

    public void ResetTurnTimerWarning()
    {
        turnTimerWarningPlayedThisTurn = false;
        StopTurnTimerWarning();
    }

    public void StopTurnTimerWarning()
    {
        EnsureReady();
        Silence(TimerWarningSource);
    }
}
