/*
 * Keeps the sound and vibration switches as numbers in the app's settings, so they outlast any one
 * instance. Callers must allow for a null Instance.
 */
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>The app's one voice: music by scene, cues by name.</summary>
public sealed class AudioManager : Component
{
    public const string SoundEnabledPref = "Sound";
    public const string VibrationEnabledPref = "Vibration";

    /// <summary>None until a scene carries one.</summary>
    public static AudioManager? Instance => null;

    /// <summary>
    /// A setting never saved reads as 1, so vibration starts on; any number but 1 means off. Being
    /// static, it works without an instance.
    /// </summary>
    public static bool IsVibrationEnabled() => App.Settings.GetInt(VibrationEnabledPref, 1) == 1;

    public bool IsSoundEnabled() => App.Settings.GetInt(SoundEnabledPref, 1) == 1;

    public void SetSoundEnabled(bool enabled) => App.Settings.SetInt(SoundEnabledPref, enabled ? 1 : 0);

    public void PlayClick() { }
    public void PlayDiceRoll() { }
    public void PlayTokenStep() { }
    public void PlayTokenKilled() { }
    public void PlayTokenFinish() { }
    public void PlayGameOver() { }
    public void PlayPlayerTurn() { }
    public void PlayOpponentTurn() { }
    public void PlayTurnTimerWarningOnce() { }
    public void ResetTurnTimerWarning() { }
    public void StopTurnTimerWarning() { }
}
