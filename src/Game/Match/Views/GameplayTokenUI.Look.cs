namespace LudoMivel.Game;

public sealed partial class GameplayTokenUI
{
    FadeGroup group = null!;
    Outline? outline;
    Shadow? shadow;
    Vector2 baseVisualScale = Vector2.One;
    Vector2 baseRootScale = Vector2.One;
    Color baseImageColor = Color.White;

    /// <summary>Turns the picture upright on the screen, however the objects above it are turned.</summary>
    public void ForceUprightNow()
    {
        if (Visual == null || Visual.Parent is not { } parent) return;
        var above = parent.Box.Place;
        Visual.Box.Turn = -float.RadiansToDegrees(MathF.Atan2(above.M12, above.M11));
    }

    void ApplyAll()
    {
        if (SelectionRing != null) SelectionRing.Enabled = isSelected;
        if (MovableIndicator != null) MovableIndicator.Active = isMovable;
        SetUpTapTargets();
        ApplyReadabilityEffects();
        ApplyState();
        Rescale();
    }

    void ApplyState()
    {
        var usable = isShown && isInteractable;
        group.Alpha = isShown ? 1 : Settings.HiddenAlpha;
        group.Interactable = group.TakesHits = usable;
        if (Button != null) Button.Interactable = usable;
    }

    // Only the picture that the button shows its state on takes taps.
    void SetUpTapTargets()
    {
        if (Button != null) Button.TargetGraphic ??= Image;
        foreach (var graphic in Node.AllBelow<Graphic>(inactive: true))
            graphic.TakesHits = Button != null && graphic == Button.TargetGraphic;
    }

    void Rescale()
    {
        if (Visual == null) return;
        Box.Turn = 0;
        Visual.Box.Turn = Settings.VisualRotationOffsetZ - boardRotationZ;
        Visual.Box.Scale = baseVisualScale * ScaleFactor;
        if (MovableIndicator == null) return;
        MovableIndicator.Box.Turn = Visual.Box.Turn;
        MovableIndicator.Box.Scale = new Vector2(sharedCellScale);
    }

    /// <summary>Raises the picture on the screen, while the token itself stays on the board.</summary>
    void Lift(float height)
    {
        if (Visual != null && Visual != Node) Visual.Box.Position = OnBoard(new Vector2(0, height));
    }

    /// <summary>A direction of the screen on the turned board.</summary>
    Vector2 OnBoard(Vector2 onScreen) =>
        boardRotationZ == 0
            ? onScreen
            : Vector2.Transform(onScreen, Matrix3x2.CreateRotation(-float.DegreesToRadians(boardRotationZ)));

    float ScaleFactor
    {
        get
        {
            var factor = pop * Math.Max(Settings.SeatScaleMultipliers[seat - 1], 0.75f)
                * sharedCellScale
                * Math.Max(Settings.BaseCellScaleMultiplier, 0.4f);
            if (isMovable) factor *= Settings.MovableScaleMultiplier;
            if (isSelected) factor *= Settings.SelectedScaleMultiplier;
            if (IsActiveToken && !IsMovingStep) factor *= Settings.ActiveScaleBoost;
            return factor;
        }
    }

    void Resize()
    {
        if (!Settings.NormalizeTokenRectSize || cellSize <= 0) return;
        var side = cellSize * Math.Clamp(Settings.TokenRectSizeCellRatio, 0.35f, 1.2f);
        side = Math.Min(Math.Max(side, Settings.MinTokenRectSize), Settings.MaxTokenRectSize);
        Box.SetWidth(side);
        Box.SetHeight(side);
    }

    // An outline and a shadow keep tokens apart that were shrunk to share a cell.
    void CreateReadabilityEffects()
    {
        if (!Settings.EnhanceSharedCellReadability || Image == null) return;
        outline = Image.Node.GetOrAdd<Outline>();
        shadow = Image.Node.All<Shadow>().FirstOrDefault(s => s is not Outline) ?? Image.Node.Add<Shadow>();
    }

    void ApplyReadabilityEffects()
    {
        if (outline == null || shadow == null) return;
        outline.Color = Settings.SharedCellOutlineColor;
        outline.Distance = Settings.SharedCellOutlineDistance;
        shadow.Color = Settings.SharedCellShadowColor;
        shadow.Distance = Settings.SharedCellShadowDistance;
        outline.Enabled = shadow.Enabled = sharedCellScale < 0.999f;
    }
}
