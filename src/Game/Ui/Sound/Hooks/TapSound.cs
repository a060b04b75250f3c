namespace LudoMivel.Game;

/// <summary>Every tap is heard: by the cue that the control or its answer plays, and else by a click.</summary>
public static class TapSound
{
    /// <summary>A cue no older than this, in seconds, is the tap's own: many buttons sound at the press.</summary>
    const double OwnCue = 0.3;

    public static void Install() => App.Input.Tapped += Hear;

    static void Hear(Control control)
    {
        if (AudioManager.Instance is not { } audio || audio.QuietFor <= OwnCue || IsOnBoard(control.Node)) return;
        // One with a cue of its own has spoken at the press, however long ago.
        if (control.Get<UIButtonClickSound>() is not { PlayOnPointerDown: true })
            UIButtonClickSound.Play(UIButtonClickSound.CueOf(control.Node));
    }

    /// <summary>Dice and tokens speak for themselves.</summary>
    static bool IsOnBoard(Node node) =>
        node.Scene?.Name is SceneNames.Gameplay or SceneNames.MrMivelPractice && GuardedButton.IsOnBoard(node);
}
