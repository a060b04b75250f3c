namespace LudoMivel.Game;

/// <summary>How a token is sized and how it moves. Lengths in units of the screen's design, times in seconds.</summary>
public sealed record GameplayTokenSettings
{
    public static readonly GameplayTokenSettings Default = new();

    public float BaseCellScaleMultiplier { get; init; } = 1;
    public float MovableScaleMultiplier { get; init; } = 1.02f;
    public float SelectedScaleMultiplier { get; init; } = 1.04f;
    public float ActiveScaleBoost { get; init; } = 1.02f;

    /// <summary>The peak of the swell during a slide.</summary>
    public float ActiveMovingScaleMultiplier { get; init; } = 1.03f;

    /// <summary>For the tokens of seats 1 to 4.</summary>
    public IReadOnlyList<float> SeatScaleMultipliers { get; init; } = [1, 1, 1, 1];

    public float HiddenAlpha { get; init; }
    public float VisualRotationOffsetZ { get; init; }

    /// <summary>Where a token stands beside the middle of its cell.</summary>
    public Vector2 AnchorCenterOffset { get; init; } = new(0, 2);

    public bool NormalizeTokenRectSize { get; init; } = true;
    public float TokenRectSizeCellRatio { get; init; } = 0.9f;
    public float MinTokenRectSize { get; init; } = 42;
    public float MaxTokenRectSize { get; init; } = 64;

    public bool EnhanceSharedCellReadability { get; init; } = true;
    public Color SharedCellOutlineColor { get; init; } = new(1, 1, 1, 0.72f);
    public Vector2 SharedCellOutlineDistance { get; init; } = new(1.5f, -1.5f);
    public Color SharedCellShadowColor { get; init; } = new(0, 0, 0, 0.45f);
    public Vector2 SharedCellShadowDistance { get; init; } = new(2, -2);

    /// <summary>0 puts the token on its cell at once.</summary>
    public float StepSlideSeconds { get; init; } = 0.12f;

    /// <summary>How high the picture hops over each cell; 0 slides flat.</summary>
    public float StepHopHeight { get; init; }

    /// <summary>How high a token that may move jumps on its place, to be chosen.</summary>
    public float MovableJumpHeight { get; init; }

    /// <summary>The height at the deepest point of the landing; 1 lands without a squash.</summary>
    public float StepLandSquash { get; init; } = 1;
    public float StepSettleDuration { get; init; } = 0.02f;

    public float KillReturnDuration { get; init; } = 0.45f;
    public float KillReturnArcHeight { get; init; } = 20;
    public float KillReturnPeakScale { get; init; } = 1.05f;
    public float KillFlashDuration { get; init; } = 0.18f;
    public float FinishFlashDuration { get; init; } = 0.24f;
    public float FinishFlashScaleMultiplier { get; init; } = 1.15f;
}
