namespace LudoMivel.Game;

/// <summary>A setting that can be switched during a match, on unless it was switched off.</summary>
/// <param name="CenterKey">The settings centre's key for the same switch, which is kept in step.</param>
public sealed record MatchSwitch(string Key, string CenterKey)
{
    public static readonly MatchSwitch
        Music = new("Music", "settings_music_on"),
        Sound = new(AudioManager.SoundEnabledPref, "settings_sound_on"),
        Vibration = new(AudioManager.VibrationEnabledPref, "settings_vibration_on"),
        Beep = new(MrMivelPracticeController.BeepSetting, MrMivelPracticeController.BeepSetting);

    public bool IsOn => AudioManager.Instance switch
    {
        { } audio when this == Music => audio.IsMusicEnabled(),
        { } audio when this == Sound => audio.IsSoundEnabled(),
        _ => App.Settings.GetInt(Key, 1) == 1,
    };

    /// <summary>The sound of every control of the match's screen; silent while the sound is off.</summary>
    public static void Click() => AudioManager.Instance?.PlayClick();

    public void Toggle()
    {
        var on = !IsOn;
        if (this == Music) AudioManager.Instance?.SetMusicEnabled(on);
        if (this == Sound) AudioManager.Instance?.SetSoundEnabled(on);
        App.Settings.SetInt(Key, on ? 1 : 0);
        App.Settings.SetInt(CenterKey, on ? 1 : 0);
        App.Settings.Save();
        AudioManager.Instance?.PlayToggle();
        if (on && this == Vibration) App.Device.Vibration.Vibrate();
    }
}
