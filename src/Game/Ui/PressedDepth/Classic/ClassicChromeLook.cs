/*
 * Holds the accents, strengths and check colours that LudoMivelClassicControl3D and ClassicChrome
 * read when painting.
 */
namespace LudoMivel.Game;

/// <summary>What a chosen Classic card or switch wears.</summary>
public sealed record ClassicChromeLook
{
    public static readonly Color Honey = Color.Hex("#F5A623");

    public Color DuelSelectedAccent { get; init; } = DepthPalette.Yellow;
    public Color ArenaSelectedAccent { get; init; } = Color.Hex("#54CFFF");

    public float SelectedOutlineAlpha { get; init; } = 0.92f;
    public float SelectedFillAlpha { get; init; } = 0.1f;
    /// <summary>
    /// A lower bound for chosen nodes; hovered ones get 0.72 of it.
    /// </summary>
    public float SelectedGlowAlpha { get; init; } = 0.18f;

    public Color CheckNormal { get; init; } = Color.Hex("#111111");
    public Color CheckHover { get; init; } = Honey;
    public Color CheckPressed { get; init; } = Honey;
    public Color CheckSelected { get; init; } = Honey;
}
