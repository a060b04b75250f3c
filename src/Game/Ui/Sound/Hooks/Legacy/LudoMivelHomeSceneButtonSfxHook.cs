namespace LudoMivel.Game.Legacy;

/// <summary>The click of a home button from before <see cref="LudoMivelButtonSoundHook"/>; shown in "KitGallery".</summary>
[Single]
public sealed class LudoMivelHomeSceneButtonSfxHook : Component
{
    static readonly PerRun<bool> WarnedMissingAudioManager = new(() => false);

    protected override void OnEnable() => Get<Button>()?.Clicked.Add(Play);

    protected override void OnDisable() => Get<Button>()?.Clicked.Remove(Play);

    void Play()
    {
        if (App.Settings.GetInt(AudioManager.SoundEnabledPref, 1) == 0) return;
        if (AudioManager.Instance is { } audio) audio.PlayClick();
        else if (!WarnedMissingAudioManager.Value)
        {
            WarnedMissingAudioManager.Value = true;
            Log.Warning("[HomeSceneButtonSfxHook] AudioManager.Instance is missing. "
                + "Start from SplashScene/Login flow or add AudioManager to HomeScene.");
        }
    }
}
