namespace LudoMivel.Game;

/// <summary>How a pressed-depth control looks in one state, and how fast an eased one gets there.</summary>
public readonly record struct DepthLook
{
    /// <param name="drop">How far the shadow lies below the card.</param>
    public DepthLook(Color card, Color outline, Color shadow, float drop, float scale = 1, float speed = 0) =>
        (Card, Outline, Shadow, ShadowDistance, Scale, Speed) =
            (card, outline, shadow, new Vector2(0, -drop), scale, speed);

    public Color Card { get; init; }
    public Color Font { get; init; } = Color.White;
    public Color Outline { get; init; }
    public Vector2 OutlineDistance { get; init; } = new(1, -1);
    public Color Shadow { get; init; }
    public Vector2 ShadowDistance { get; init; }

    /// <summary>Multiplies the object's resting scale.</summary>
    public float Scale { get; init; }

    public float Speed { get; init; }
}
