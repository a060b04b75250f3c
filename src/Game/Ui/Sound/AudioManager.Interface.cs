namespace LudoMivel.Game;

/// <summary>What buttons and pages sound like. A cue without a clip borrows a plainer one.</summary>
public sealed partial class AudioManager
{
    double lastCueAt = double.NegativeInfinity;

    /// <summary>Seconds since the last cue began.</summary>
    public double QuietFor => App.Clock.RealTime - lastCueAt;

    public SoundClip? ClickSound { get; set; }
    public SoundClip? ContinueSound { get; set; }
    public SoundClip? TransitionWhooshSound { get; set; }
    public SoundClip? LoadingCompleteSound { get; set; }
    public SoundClip? CountrySelectSound { get; set; }
    public SoundClip? BackSound { get; set; }
    public SoundClip? ErrorSound { get; set; }
    public SoundClip? CoinRewardSound { get; set; }
    public SoundClip? NotificationSound { get; set; }
    public SoundClip? ToggleSound { get; set; }

    public float ClickVolume { get; set; } = 0.75f;
    public float ContinueVolume { get; set; } = 0.9f;
    public float TransitionWhooshVolume { get; set; } = 0.8f;
    public float LoadingCompleteVolume { get; set; } = 0.9f;
    public float CountrySelectVolume { get; set; } = 0.85f;
    public float BackVolume { get; set; } = 0.7f;
    public float ErrorVolume { get; set; } = 0.8f;
    public float CoinRewardVolume { get; set; } = 0.9f;
    public float NotificationVolume { get; set; } = 0.85f;
    public float ToggleVolume { get; set; } = 0.75f;

    public void PlayClick() => PlaySfx(ClickSound, ClickVolume);
    public void PlayUIClick() => PlayClick();
    public void PlayContinue() => PlaySfx(ContinueSound ?? ClickSound, ContinueVolume);
    public void PlayTransitionWhoosh() => PlaySfx(TransitionWhooshSound ?? ClickSound, TransitionWhooshVolume);
    public void PlayLoadingComplete() => PlaySfx(LoadingCompleteSound ?? ContinueSound, LoadingCompleteVolume);
    public void PlayCountrySelect() => PlaySfx(CountrySelectSound ?? ClickSound, CountrySelectVolume);
    public void PlayBack() => PlaySfx(BackSound ?? ClickSound, BackVolume);
    public void PlayError() => PlaySfx(ErrorSound ?? ClickSound, ErrorVolume);
    public void PlayCoinReward() => PlaySfx(CoinRewardSound ?? ContinueSound, CoinRewardVolume);
    public void PlayNotification() => PlaySfx(NotificationSound ?? ContinueSound, NotificationVolume);
    public void PlayToggle() => PlaySfx(ToggleSound ?? ClickSound, ToggleVolume);

    void PlaySfx(SoundClip? clip, float volume = 1)
    {
        if (!IsSoundEnabled() || SfxSource is not { } source) return;
        (source.Loop, source.Mute) = (false, false);
        lastCueAt = App.Clock.RealTime;
        source.PlayOnce(clip, volume);
    }
}
