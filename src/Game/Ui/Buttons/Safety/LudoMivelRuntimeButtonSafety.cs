namespace LudoMivel.Game;

/// <summary>A slight motion for a button that has none, and a way back for a back button that leads nowhere.</summary>
[Single]
public sealed class LudoMivelRuntimeButtonSafety : Component,
    IPointerPress, IPointerRelease, IPointerEnter, IPointerLeave, IPointerClick, ISubmit, ISelect, IDeselect
{
    const float Down = 0.965f, Pop = 1.018f, Raised = 1.012f;

    Button? configured;
    bool animateScale, pointerDown, pointerInside, selected, isMoved, leadsNowhere;

    Button? Button => configured.OrNull() ?? Get<Button>();

    // An effect may have joined the button since it was repaired.
    bool CanAnimate => animateScale && IsActiveAndEnabled && Button is { Interactable: true } button
        && !IsBackdrop && !LudoMivelRuntimeButtonSafetyManager.HasExistingMotion(button);

    /// <summary>The shade behind a sheet would show its edges when it shrank, and lose taps there.</summary>
    bool IsBackdrop => Box.Height * MathF.Abs(Box.Place.M22) > App.Screen.Height / 2;

    public void Configure(Button? target, bool animate) => (configured, animateScale) = (target, animate);

    public void OnPointerPress(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary) return;
        // Decided now: by the time of the click, a listener may have run and taken itself away.
        leadsNowhere = BackFallback.IsNeeded(Button);
        pointerDown = CanAnimate;
        Play(new ScaleLeg(Down, 0.065f));
    }

    public void OnPointerRelease(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary) return;
        pointerDown = false;
        Play(new(Pop, 0.075f), new(pointerInside || selected ? Raised : 1, 0.085f));
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        pointerInside = true;
        if (!pointerDown) Play(new ScaleLeg(Raised, 0.08f));
    }

    public void OnPointerLeave(PointerEvent pointer)
    {
        pointerInside = pointerDown = false;
        Play(new ScaleLeg(selected ? Raised : 1, 0.09f));
    }

    public void OnSelect()
    {
        selected = true;
        if (!pointerDown) Play(new ScaleLeg(Raised, 0.08f));
    }

    public void OnDeselect()
    {
        selected = false;
        if (!pointerDown && !pointerInside) Play(new ScaleLeg(1, 0.08f));
    }

    public void OnSubmit() => Play(new(Down, 0.045f), new(Pop, 0.07f), new(1, 0.08f));

    public void OnPointerClick(PointerEvent pointer)
    {
        if (leadsNowhere && BackFallback.TryHandle(Node)) pointer.IsUsed = true;
    }

    protected override void OnDisable()
    {
        pointerDown = pointerInside = selected = false;
        Rest();
    }

    void Play(params ScaleLeg[] legs)
    {
        if (CanAnimate)
        {
            isMoved = true;
            PressScale.Of(Box).Play(this, legs);
        }
        else Rest();
    }

    void Rest()
    {
        if (isMoved) PressScale.Of(Box).Reset();
        isMoved = false;
    }
}
