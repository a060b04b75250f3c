namespace LudoMivel.Engine;

/// <summary>A switch that is on or off.</summary>
public sealed class Toggle : Control, IPointerClick, ISubmit
{
    const float MarkFadeSeconds = 0.1f;

    bool isOn;
    TintFade markFade;

    /// <summary>Writing another value raises <see cref="Changed"/>.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            ShowMark(MarkFadeSeconds);
            Changed.Raise(value);
        }
    }

    /// <summary>Shown while the toggle is on.</summary>
    [MayBeEmpty]
    public Graphic? Mark
    {
        get => field.OrNull();
        set
        {
            field = value;
            ShowMark(0);
        }
    }

    public Listeners<bool> Changed { get; set; } = new();

    public void SetSilently(bool value)
    {
        if (isOn == value) return;
        isOn = value;
        ShowMark(0);
    }

    public void OnPointerClick(PointerEvent pointer) => OnSubmit();

    public void OnSubmit()
    {
        if (IsUsable) IsOn = !isOn;
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        ShowMark(0);
    }

    protected internal override void OnUpdate()
    {
        base.OnUpdate();
        markFade.Step();
    }

    void ShowMark(float seconds) => markFade.Start(Mark, isOn ? Color.White : Color.White.WithAlpha(0), seconds);
}
