/*
 * Writes a DepthLook to an object's scale, card, outline and shadow, either in one go or a share
 * at a time. An easing calls Approach each frame and asks HasScale and HasColors whether it may
 * stop. A null part is skipped when writing and counts as arrived when comparing.
 */
namespace LudoMivel.Game;

/// <summary>What a pressed-depth control writes to; a part that it does not drive is missing.</summary>
readonly record struct DepthParts(Box Box, Vector2 RestingScale, Graphic? Card, Outline? Outline, Shadow? Shadow)
{
    /// <summary>
    /// The last two are compared with squared distances, so they mean 0.001 of scale and 0.01 of
    /// shadow offset.
    /// </summary>
    const float ColorStep = 0.002f, ScaleStep = 1e-6f, DistanceStep = 1e-4f;

    public void ShowScale(in DepthLook look) => Box.Scale = RestingScale * look.Scale;

    public void ShowColors(in DepthLook look)
    {
        if (Card != null) Card.Color = look.Card;
        if (Outline != null) (Outline.Color, Outline.Distance) = (look.Outline, look.OutlineDistance);
        if (Shadow != null) (Shadow.Color, Shadow.Distance) = (look.Shadow, look.ShadowDistance);
    }

    /// <summary>Goes a share of the way from whatever the object shows now.</summary>
    public void Approach(in DepthLook look, float share)
    {
        // The target is relative to the resting scale: at rest 2, a look of 0.98 leads to 1.96.
        Box.Scale = Vector2.Lerp(Box.Scale, RestingScale * look.Scale, share);
        if (Card != null) Card.Color = Card.Color.Blend(look.Card, share);
        // The outline's distance is not eased; only ShowColors writes it.
        if (Outline != null) Outline.Color = Outline.Color.Blend(look.Outline, share);
        if (Shadow == null) return;
        Shadow.Color = Shadow.Color.Blend(look.Shadow, share);
        Shadow.Distance = Vector2.Lerp(Shadow.Distance, look.ShadowDistance, share);
    }

    public bool HasScale(in DepthLook look) =>
        Vector2.DistanceSquared(Box.Scale, RestingScale * look.Scale) < ScaleStep;

    public bool HasColors(in DepthLook look) => (Card == null || IsClose(Card.Color, look.Card))
        && (Outline == null || IsClose(Outline.Color, look.Outline))
        && (Shadow == null || IsClose(Shadow.Color, look.Shadow)
            && Vector2.DistanceSquared(Shadow.Distance, look.ShadowDistance) < DistanceStep);

    static bool IsClose(Color a, Color b) => MathF.Abs(a.R - b.R) < ColorStep && MathF.Abs(a.G - b.G) < ColorStep
        && MathF.Abs(a.B - b.B) < ColorStep && MathF.Abs(a.A - b.A) < ColorStep;
}
