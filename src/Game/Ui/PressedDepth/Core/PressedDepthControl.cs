/*
 * Turns pointer events into one DepthState and writes that state's look to the scale, card,
 * outline, shadow and, if asked, the labels. Events pass through Become, which jumps, starts an
 * easing or leaves the change to the next late update, as the rules' timing says. A lock then
 * repeats the look in each late update, and before drawing too for UntilDrawn, except that late
 * updates wait for a running easing. Initialize must have run first: until then events are only
 * remembered and nothing is shown.
 */
namespace LudoMivel.Game;

/// <summary>
/// Gives a button, tab, chip or card a face, an outline and a shadow that answer the pointer. Each kind is a
/// <see cref="DepthRules"/>; a scene changes a look with <c>control.Normal = control.Normal with { … }</c>.
/// </summary>
public abstract class PressedDepthControl
    : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease, IBeforeDraw
{
    const double SweepPause = 0.2;

    readonly DepthRules rules;
    Control? control;
    Outline? outline;
    Shadow? shadow;
    /// <summary>
    /// Each look's scale multiplies this value, not the current scale, so repeated writes do not
    /// add up.
    /// </summary>
    Vector2 restingScale = Vector2.One;
    Routine? easing;
    /// <summary>
    /// The state last written by Show; the lock compares it with State to tell a change from a
    /// repeat.
    /// </summary>
    DepthState shown;
    double nextSweep;

    protected PressedDepthControl(DepthRules rules)
    {
        this.rules = rules;
        (Normal, Hover, Pressed, Selected) = (rules.Normal, rules.Hover, rules.Pressed, rules.Selected);
        (AnimateCardColors, AnimateFontColors) = (rules.ColorsCard, rules.ColorsLabels);
    }

    /// <summary>The card: unless named, what the button shows its state on, else the object's own graphic.</summary>
    [MayBeEmpty]
    public Graphic? TargetGraphic { get; set; }

    public DepthLook Normal { get; set; }
    public DepthLook Hover { get; set; }
    public DepthLook Pressed { get; set; }
    public DepthLook Selected { get; set; }

    public bool AnimateCardColors { get; set; }
    public bool AnimateFontColors { get; set; }

    /// <summary>Off, a kind that holds its look every frame no longer does.</summary>
    public bool LockInspectorVisualAtRuntime { get; set; } = true;

    public bool NeutralizeTint { get; set; } = true;
    public bool SuppressLegacyFx { get; set; } = true;

    /// <summary>
    /// A press wins over everything, and hover shows only over a Normal resting state, so a
    /// selected control stays Selected under the pointer.
    /// </summary>
    public DepthState State => IsPressed ? DepthState.Pressed
        : IsInside && RestingState == DepthState.Normal ? DepthState.Hover
        : RestingState;

    protected bool IsInside { get; private set; }
    protected bool IsPressed { get; private set; }
    protected bool IsInitialized { get; private set; }
    protected bool IsLocked => IsInitialized && LockInspectorVisualAtRuntime && rules.Lock != DepthLock.None;

    /// <summary>The card's colour as the scene gave it.</summary>
    protected Color AuthoredCardColor { get; private set; } = Color.White;

    /// <summary>The texts that were there when it woke.</summary>
    protected List<Label> Labels { get; } = [];

    protected virtual DepthState RestingState => DepthState.Normal;
    protected virtual bool HasEffects => true;

    /// <summary>
    /// Without a Control there is nothing to lock the object, so it always answers.
    /// </summary>
    bool IsInteractable => control == null || (rules.IgnoresGroups ? control.Interactable : control.IsInteractable);

    /// <summary>
    /// Built anew at each use, so a changed TargetGraphic or AnimateCardColors counts from the next
    /// write; a running easing keeps the parts it started with.
    /// </summary>
    DepthParts Parts => new(Box, restingScale, AnimateCardColors ? TargetGraphic : null, outline, shadow);

    /// <summary>
    /// A locked control does not take note of a pointer that enters, but one already inside stays
    /// inside. Leave and release ask nothing, so a control locked in mid-press can still let go.
    /// </summary>
    public void OnPointerEnter(PointerEvent pointer) => Become(IsInside || IsInteractable, IsPressed);

    public void OnPointerLeave(PointerEvent pointer) => Become(isInside: false, isPressed: false);

    public void OnPointerPress(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary && IsInteractable) Become(IsInside, isPressed: true);
    }

    public void OnPointerRelease(PointerEvent pointer) => Become(IsInside, isPressed: false);

    void IBeforeDraw.BeforeDraw()
    {
        if (IsLocked && App.Frame.NeedsDrawing) Show(State, isNew: false);
    }

    protected override void OnWake() => Initialize();

    protected override void OnEnable()
    {
        if (rules.Lock == DepthLock.UntilDrawn) BeforeDrawPass.Join(this);
        // A kind whose Initialize held back is still uninitialized here and gets another try each
        // time it is enabled.
        if (IsInitialized) ApplyImmediate(State);
        else Initialize();
    }

    protected override void OnDisable()
    {
        if (rules.Lock == DepthLock.UntilDrawn) BeforeDrawPass.Leave(this);
        // Cleared before State is read, so the object is left in its resting look and does not
        // come back hovered or pressed.
        IsInside = IsPressed = false;
        ApplyImmediate(State);
    }

    protected override void OnLateUpdate()
    {
        if (!IsInitialized) return;
        if (App.Clock.UnscaledTime >= nextSweep) Sweep();
        if (!IsLocked) return;
        if (NeutralizeTint && rules.Tint.Has(TintRule.EveryFrame)) rules.Tint.ApplyTo(control);
        // The lock writes final values, so running it now would cut the easing short.
        if (easing is { Done: false }) return;
        // With Colors the scale is left alone, so other code may move it. Otherwise a state that
        // differs from the shown one counts as new, which is how NextPass changes reach the
        // screen.
        if (rules.Lock == DepthLock.Colors) Parts.ShowColors(LookOf(State));
        else Show(State, isNew: State != shown);
    }

    protected virtual void Initialize()
    {
        control = Get<Control>();
        TargetGraphic = TargetGraphic.OrNull() ?? control?.TargetGraphic ?? Get<Graphic>();
        AuthoredCardColor = TargetGraphic?.Color ?? Color.White;
        // Read before the first Show, which already multiplies the scale.
        restingScale = rules.GuardsZeroScale ? PressScale.NotZero(Box.Scale) : Box.Scale;
        Node.CollectBelow(Labels, inactive: true);
        if (HasEffects)
        {
            (outline, shadow) = (Node.GetOrAdd<Outline>(), Node.GetExact<Shadow>() ?? Node.Add<Shadow>());
            outline.FollowsAlpha = shadow.FollowsAlpha = true;
        }
        if (NeutralizeTint) rules.Tint.ApplyTo(control);
        // FindParts comes before the first Show, since an override of Show may need what it finds.
        FindParts();
        Sweep();
        // Must be set before ApplyImmediate, which shows nothing while it is false.
        IsInitialized = true;
        ApplyImmediate(State);
    }

    /// <summary>Looks up what a kind colours beyond card, outline and shadow.</summary>
    protected virtual void FindParts() { }

    protected virtual DepthLook LookOf(DepthState state) => state switch
    {
        DepthState.Hover => Hover,
        DepthState.Pressed => Pressed,
        DepthState.Selected => Selected,
        _ => Normal,
    };

    /// <param name="isNew">False when the lock only repeats the look.</param>
    protected virtual void Show(DepthState state, bool isNew)
    {
        var (look, parts) = (LookOf(state), Parts);
        shown = state;
        parts.ShowScale(look);
        parts.ShowColors(look);
        if (AnimateFontColors) LabelInk.Ask(Labels, look.Font, isNew);
    }

    protected void ApplyImmediate(DepthState state)
    {
        // A running easing would otherwise go on writing its older look over this one.
        Stop(easing);
        if (IsInitialized) Show(state, isNew: true);
    }

    /// <summary>Eases there or jumps there, as the kind does.</summary>
    protected void GoTo(DepthState state)
    {
        // An eased change on an inactive object is dropped; OnEnable shows the current state
        // later.
        if (rules.Timing != DepthTiming.Eased) ApplyImmediate(state);
        else if (IsInitialized && IsActiveAndEnabled)
        {
            Stop(easing);
            easing = Run(EaseTo(state));
        }
    }

    /// <summary>Takes the object back to the scale it woke with.</summary>
    protected void ShowRestingScale() => Box.Scale = restingScale;

    /// <summary>
    /// Needs an earlier Initialize with HasEffects true, or both parts are null.
    /// </summary>
    protected void SwitchEffectsOn() => outline!.Enabled = shadow!.Enabled = true;

    void Become(bool isInside, bool isPressed)
    {
        // Without this, a repeated event would restart the easing.
        if ((isInside, isPressed) == (IsInside, IsPressed)) return;
        (IsInside, IsPressed) = (isInside, isPressed);
        if (rules.Timing != DepthTiming.NextPass) GoTo(State);
    }

    IEnumerator EaseTo(DepthState state)
    {
        // The look is fixed at the start; a later change to Normal or Hover reaches the screen
        // with the closing Show, which reads it again.
        var (look, parts) = (LookOf(state), Parts);
        while (true)
        {
            parts.Approach(look, Approach.Share(look.Speed));
            // With SettlesOnScale the colours may still be on their way here, and Show makes them
            // jump.
            if (parts.HasScale(look) && (rules.SettlesOnScale || parts.HasColors(look))) break;
            yield return null;
        }
        // Writes the exact values, and also the outline distance and label colours, which Approach
        // leaves out.
        Show(state, isNew: true);
    }

    void Sweep()
    {
        // Repeating the sweep also catches effects that were added or switched on again since the
        // last one.
        nextSweep = App.Clock.UnscaledTime + SweepPause;
        if (!SuppressLegacyFx || rules.Replaces.Length == 0) return;
        for (var i = 0; i < Node.Components.Count; i++)
            if (Node.Components[i].IsClass(rules.Replaces)) Node.Components[i].Enabled = false;
    }
}
