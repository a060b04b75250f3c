namespace LudoMivel.Game;

/// <summary>What the styles of a call to action share: the fill under it and the size of a design pixel.</summary>
public abstract class ActionCaptionStyle : Component, IBeforeDraw
{
    protected const float UsualSize = 15.5f, Shrink = 0.92f;
    const float DesignWidth = 430, LightFill = 0.55f, LeastAlpha = 0.5f;

    protected static readonly Color DarkInk = new(0.035f, 0.055f, 0.085f);

    Box? screen;
    float restingScale = 1, lastScale = 1;

    protected Button? Button { get; private set; }

    /// <summary>Through a face that is mostly clear, the dark page shows.</summary>
    protected Color Fill =>
        Button!.TargetGraphic is { } face && LudoMivelButtonTypography.FillColor(face) is { A: >= LeastAlpha } fill
            ? fill
            : AppVisualPalette.NavyTop;

    /// <summary>The caption's own units to a pixel of the design.</summary>
    protected float Unit => screen!.Width / DesignWidth / restingScale;

    public void ApplyStyle()
    {
        if (Button == null || screen is null) Cache();
        if (Button != null && screen is not null) Apply();
    }

    void IBeforeDraw.BeforeDraw()
    {
        if (!App.Frame.NeedsDrawing && lastScale == restingScale) return;
        if (screen is not null) FollowScale();
        ApplyStyle();
    }

    protected static bool IsBright(Color fill) =>
        LudoMivelButtonTypography.IsGold(fill) || fill.Luminance() >= LightFill;

    protected abstract void Apply();

    protected override void OnEnable()
    {
        BeforeDrawPass.Join(this);
        OnParentChanged();
    }

    protected override void OnDisable() => BeforeDrawPass.Leave(this);

    protected override void OnParentChanged()
    {
        Cache();
        ApplyStyle();
    }

    void Cache() =>
        (Button, screen) = (Node.GetAbove<Button>(inactive: true), Node.GetAbove<Canvas>(inactive: true)?.Root.Box);

    /// <summary>Only a scale at rest counts: the caption shrinks and pops with its button.</summary>
    void FollowScale()
    {
        var scale = Math.Max(Height(Box) / Math.Max(Height(screen!), 0.0001f), 0.001f);
        if (scale == lastScale && Button?.State is ControlState.Normal or ControlState.Disabled) restingScale = scale;
        lastScale = scale;

        static float Height(Box box) => new Vector2(box.Place.M21, box.Place.M22).Length();
    }
}
