namespace LudoMivel.Game;

/// <summary>Has the last word on the colours of a sub-mode's tab; the panel's sub-mode is the selected one.</summary>
[Single, Order(36500)]
public sealed class LudoMivelAAAClassicModeSwitchState : ClassicSwitch
{
    static readonly Color Dark = Color.Hex("#0D0D0D"), Ink = Color.Hex("#111111"), Rim = Color.Hex("#8A6500");
    static readonly Color Amber = new(0.96f, 0.65f, 0.137f);

    LudoMivelAAAClassicPanelController? controller;
    Picture? activeFillImage;
    bool? authoritativeSelected;

    public bool DuelSwitch { get; set; } = true;
    public bool ControlOutline { get; set; }

    public SwitchColors Normal { get; set; } =
        new(Dark, PanelTools.White(0), PanelTools.White(0.72f), PanelTools.White(0.18f));

    public SwitchColors Hover { get; set; } =
        new(Dark, Amber.WithAlpha(0.42f), Color.Hex("#FFEA70"), Rim.WithAlpha(230 / 255f));

    public SwitchColors Pressed { get; set; } = new(Dark, Amber.WithAlpha(0.78f), Ink, Rim);
    public SwitchColors Selected { get; set; } = new(Dark, Color.Hex("#F5A623"), Ink, Rim);

    public void SetSelectedFromController(bool selected)
    {
        authoritativeSelected = selected;
        Resolve();
        Apply();
    }

    public override void Apply()
    {
        SuppressCompetingColorOwners();
        var colors = IsDown ? Pressed : ResolveSelected() ? Selected : IsHovered ? Hover : Normal;
        Background?.Color = colors.Background;
        activeFillImage?.Color = colors.ActiveFill;
        LabelInk.Ask(Caption, colors.Font, isNew: true);
        if (ControlOutline && Get<Outline>() is { } outline) (outline.Enabled, outline.Color) = (true, colors.Outline);
    }

    protected override void OnEnable()
    {
        Resolve();
        App.Frame.LastBeforeDraw += OnLateUpdate;
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        App.Frame.LastBeforeDraw -= OnLateUpdate;
        base.OnDisable();
    }

    void Resolve()
    {
        controller = controller.OrNull() ?? Node.GetAbove<LudoMivelAAAClassicPanelController>(inactive: true)
            ?? Find.First<LudoMivelAAAClassicPanelController>(inactive: true);
        activeFillImage = Node.MaybeChild("ClassicSwitchActiveFill")?.Get<Picture>();
    }

    bool ResolveSelected()
    {
        if (controller != null) authoritativeSelected = controller.SelectedMode == ClassicMode.Duel == DuelSwitch;
        return authoritativeSelected ?? (activeFillImage != null ? activeFillImage.Color.A > 0.9f : DuelSwitch);
    }

    void SuppressCompetingColorOwners()
    {
        if (Get<Button>() is { } button) (button.ShowsState, button.TargetGraphic) = (false, Get<Picture>());
        Get<LudoMivelAAAClassicButtonMotionFX>()?.DriveEntryCardColors = false;
        Get<LudoMivelClassicControl3D>()?.Enabled = false;
        if (activeFillImage != null) (activeFillImage.Node.Active, activeFillImage.TakesHits) = (true, false);
        Caption?.TakesHits = false;
    }
}
