namespace LudoMivel.Game;

/// <summary>Holds one look on a surface that does not answer the pointer. It adds no outline and no shadow.</summary>
public abstract class StaticVisualLock(DepthLook look, bool holdsUntilDrawn = false) : Component, IBeforeDraw
{
    Outline? outline;
    Shadow? shadow;

    [MayBeEmpty]
    public Graphic? TargetGraphic { get; set; }

    public DepthLook Look { get; set; } = look;

    public bool LockCardColor { get; set; } = true;
    public bool LockOutline { get; set; } = true;
    public bool LockShadow { get; set; } = true;

    /// <summary>Off, the look is written only when the object is shown.</summary>
    public bool LockAtRuntime { get; set; } = true;

    public void Apply()
    {
        var card = LockCardColor ? TargetGraphic : null;
        new DepthParts(Box, Vector2.One, card, LockOutline ? outline : null, LockShadow ? shadow : null)
            .ShowColors(Look);
        if (!holdsUntilDrawn) return;
        if (outline != null) outline.FollowsAlpha = true;
        if (shadow != null) shadow.FollowsAlpha = true;
    }

    void IBeforeDraw.BeforeDraw()
    {
        if (LockAtRuntime && App.Frame.NeedsDrawing) Apply();
    }

    protected override void OnEnable()
    {
        TargetGraphic = TargetGraphic.OrNull() ?? Get<Graphic>();
        (outline, shadow) = (Get<Outline>(), Node.GetExact<Shadow>());
        if (holdsUntilDrawn) BeforeDrawPass.Join(this);
        Apply();
    }

    protected override void OnDisable() => BeforeDrawPass.Leave(this);

    protected override void OnLateUpdate()
    {
        if (LockAtRuntime) Apply();
    }
}
