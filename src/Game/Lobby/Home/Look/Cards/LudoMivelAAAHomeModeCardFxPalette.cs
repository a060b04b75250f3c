/*
 * Pairs a stroke and a glow colour, each with its own alpha, for the recipes and card effects to
 * read.
 */
namespace LudoMivel.Game;

/// <summary>The outline and the glow of a mode card under the pointer.</summary>
public readonly record struct LudoMivelAAAHomeModeCardFxPalette(Color HoverStroke, Color HoverGlow)
{
    /// <summary>
    /// Duel and Arena copy earlier fields, so Classic and Elite must stay before them in the
    /// initialising order.
    /// </summary>
    public static readonly LudoMivelAAAHomeModeCardFxPalette
        Classic = Of("#F5A623", 0.38f, "#FFD166", 0.2f), Elite = Of("#E24367", 0.36f, "#FF5C7A", 0.19f),
        Cup = Of("#176B4D", 0.34f, "#52C878", 0.18f), Combat = Of("#315D82", 0.34f, "#79A9D1", 0.19f),
        Duel = Classic, Arena = Elite;

    static LudoMivelAAAHomeModeCardFxPalette Of(string stroke, float strokeAlpha, string glow, float glowAlpha) =>
        new(Color.Hex(stroke).WithAlpha(strokeAlpha), Color.Hex(glow).WithAlpha(glowAlpha));
}
