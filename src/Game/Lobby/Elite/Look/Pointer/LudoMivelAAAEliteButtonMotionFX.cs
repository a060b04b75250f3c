namespace LudoMivel.Game;

/// <summary>The feel of an Elite tier that has no colour state: its outline and its dot take the accent.</summary>
[Single, Needs(typeof(Button))]
public sealed class LudoMivelAAAEliteButtonMotionFX : PanelButtonMotion
{
    Color accent = Color.White;
    Picture? check;
    (Color Color, Vector2 Scale) idleCheck;
    Routine? easing;

    public LudoMivelAAAEliteButtonMotionFX() : base([])
    {
        ClickPopEnabled = SelectionUsesHoverMotion = false;
        (HoverScale, PressedScale, Overshoot) = (1.012f, 0.968f, 0.025f);
        (PressDuration, ReleaseDuration, OutlineTransitionDuration) = (0.075f, 0.16f, 0.13f);
    }

    public void ConfigureEntryCardState(bool selected, Color modeAccent)
    {
        accent = modeAccent;
        ConfigureEntryCardState(selected);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Stop(easing);
        Transition()(1);
    }

    protected override void ShowEdge()
    {
        Stop(easing);
        if (!App.IsRunning || !IsActiveAndEnabled) Transition()(1);
        else easing = Run(Over(State.Pressed ? PressDuration : OutlineTransitionDuration, Ease.Out, Transition()));
    }

    /// <summary>Shows a share of the way from the present look to that of the state.</summary>
    Action<float> Transition()
    {
        if (check == null && (check = Node.MaybeBelow("EliteEntryCheck")?.Get<Picture>()) != null)
            idleCheck = (check.Color, check.Box.Scale == Vector2.Zero ? Vector2.One : check.Box.Scale);
        var (hovered, pressed, selected) = State;
        var isLit = hovered || pressed || selected;
        var (edgeColor, spread) = pressed ? (accent.WithAlpha(0.95f), 1.95f)
            : isLit ? (accent.WithAlpha(selected ? 1 : 0.88f), 1.75f)
            : (Color.White.WithAlpha(0.075f), 1.1f);
        var dotColor = isLit ? accent.WithAlpha(1) : idleCheck.Color;
        var dotScale = idleCheck.Scale * (selected ? 1.2f : isLit ? 1.14f : 1);

        var edge = Get<Outline>();
        var (fromEdge, fromSpread) = (edge?.Color ?? default, edge?.Distance ?? default);
        var (fromDot, fromScale) = (check?.Color ?? default, check?.Box.Scale ?? default);
        return share =>
        {
            if (edge != null)
                (edge.Enabled, edge.Color, edge.Distance) =
                    (true, fromEdge.Blend(edgeColor, share), Vector2.Lerp(fromSpread, new(spread, -spread), share));
            if (check != null)
                (check.Color, check.Box.Scale) =
                    (fromDot.Blend(dotColor, share), Vector2.Lerp(fromScale, dotScale, share));
        };
    }
}
