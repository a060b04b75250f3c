/*
 * Maps the card's flags to fixed alphas of one gold for three glows and a shadow. Nothing is
 * remembered between calls, so each call to ApplyState must be given the full state.
 */
namespace LudoMivel.Game;

/// <summary>Tints the gold glows of a card by its state.</summary>
public sealed class LudoMivelCountryClassicCardVisual : Component
{
    public static readonly Color Gold = Color.Bytes(255, 214, 0);

    [MayBeEmpty] public Picture? topGlow, bottomGlow, cornerGlow;
    [MayBeEmpty] public Shadow? outerDepth;

    public void ApplyState(bool selected, bool highlighted, bool pressed, bool interactable)
    {
        var (top, bottom, corner, depth) = selected ? (0.105f, 0.078f, 0.06f, 0.052f)
            : highlighted ? (0.068f, 0.052f, 0.04f, 0.034f)
            : (0.043f, 0.039f, 0.027f, 0.02f);
        // A press adds a little light under a cap and leaves the corner alone. On a selected card
        // the top would reach 0.123 and is held at 0.12, while the bottom gets 0.092 and the depth
        // 0.064.
        if (pressed && interactable)
            (top, bottom, depth) =
                (Math.Min(top + 0.018f, 0.12f), Math.Min(bottom + 0.014f, 0.1f), Math.Min(depth + 0.012f, 0.065f));
        Light(topGlow, top);
        Light(bottomGlow, bottom);
        Light(cornerGlow, corner);
        outerDepth?.Color = Gold.WithAlpha(depth);
    }

    static void Light(Picture? glow, float alpha)
    {
        if (glow != null) (glow.Color, glow.TakesHits) = (Gold.WithAlpha(alpha), false);
    }
}
