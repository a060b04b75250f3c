namespace LudoMivel.Game;

/// <summary>A toggle's sound, whichever way it is switched.</summary>
[Single]
public sealed class LudoMivelToggleSoundHook : Component
{
    const float Pause = 0.08f;

    Toggle? toggle;
    RepeatGuard guard;

    /// <summary>Without a target, the toggle beside it.</summary>
    public void Bind(Toggle? target)
    {
        toggle?.Changed.Remove(Play);
        toggle = target.OrNull() ?? Get<Toggle>();
        toggle?.Changed.Add(Play);
    }

    protected override void OnEnable() => Bind(toggle);

    protected override void OnDestroy() => toggle?.Changed.Remove(Play);

    void Play(bool isOn)
    {
        if (guard.Allows(Pause)) AudioManager.Instance?.PlayToggle();
    }
}
