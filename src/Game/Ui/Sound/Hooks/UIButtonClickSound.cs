namespace LudoMivel.Game;

/// <summary>A button with a cue of its own choice.</summary>
[Single]
public sealed class UIButtonClickSound : Component, IPointerPress
{
    static readonly Dictionary<UISoundType, Action<AudioManager>> Cues = new()
    {
        [UISoundType.NormalClick] = audio => audio.PlayClick(),
        [UISoundType.Continue] = audio => audio.PlayContinue(),
        [UISoundType.ContinueWithTransition] = audio =>
        {
            audio.PlayContinue();
            audio.PlayTransitionWhoosh();
        },
        [UISoundType.CountrySelect] = audio => audio.PlayCountrySelect(),
        [UISoundType.Back] = audio => audio.PlayBack(),
        [UISoundType.Error] = audio => audio.PlayError(),
        [UISoundType.CoinReward] = audio => audio.PlayCoinReward(),
        [UISoundType.Notification] = audio => audio.PlayNotification(),
        [UISoundType.Toggle] = audio => audio.PlayToggle(),
        [UISoundType.TransitionWhoosh] = audio => audio.PlayTransitionWhoosh(),
        [UISoundType.LoadingComplete] = audio => audio.PlayLoadingComplete(),
    };

    public UISoundType SoundType { get; set; }

    /// <summary>So it is heard before a change of scene that the click may start.</summary>
    public bool PlayOnPointerDown { get; set; } = true;

    public bool PlayOnClick { get; set; }

    /// <summary>What the name of a button asks for.</summary>
    public static UISoundType CueOf(Node button) =>
        button.Name.EndsInAny("BackButton", "CloseButton", "CancelButton") ? UISoundType.Back : UISoundType.NormalClick;

    public static void Play(UISoundType cue)
    {
        if (AudioManager.TryGetExisting() is { } audio) Cues[cue](audio);
    }

    public void PlaySelectedSound() => Play(SoundType);

    public void OnPointerPress(PointerEvent pointer)
    {
        if (PlayOnPointerDown) Play(Get<Button>() is { IsInteractable: false } ? UISoundType.Error : SoundType);
    }

    protected override void OnWake()
    {
        if (PlayOnClick) Get<Button>()?.Clicked.Add(PlaySelectedSound);
    }
}
