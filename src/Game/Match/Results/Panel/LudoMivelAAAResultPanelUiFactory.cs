namespace LudoMivel.Game;

/// <summary>
/// Knows the result panel: its parts, how a model is written onto it, its colours and how it is built. The panel is
/// alive, but covered by the page of <see cref="ResultPrototypeLayout"/>.
/// </summary>
public static partial class LudoMivelAAAResultPanelUiFactory
{
    public const float RefWidth = 1080, RefHeight = 1920, HtmlWidth = 390;

    static readonly Color Bg0 = Color.Hex("050507"), Bg1 = Color.Hex("0D0D14");
    static readonly Color TextMain = Color.Hex("FFF8EA"), TextSoft = Color.Hex("BDB5A6"),
        TextMuted = Color.Hex("76727F");
    static readonly Color Gold = Color.Hex("FFD600"), Green = Color.Hex("29D884"), Red = Color.Hex("FF4B5F");
    static readonly Color Blue = Color.Hex("42A5FF"), Violet = Color.Hex("B85CFF"), Cyan = Color.Hex("08E7C9");
    static readonly Color PanelFill = new(0.063f, 0.063f, 0.094f, 0.94f), PanelBorder = Color.White.WithAlpha(0.1f);
    static readonly Color RowFill = Color.White.WithAlpha(0.04f), RowBorder = Color.White.WithAlpha(0.075f);
    static readonly Color ButtonFill = Color.White.WithAlpha(0.07f);

    /// <summary>The panel is designed 390 units wide.</summary>
    public static float S(float units) => units * RefWidth / HtmlWidth;

    /// <summary>The same in whole units, for paddings.</summary>
    public static int Si(float units) => (int)MathF.Round(S(units));

    /// <summary>Gives an object the outline that it may already have.</summary>
    static void ApplyOutline(Node node, Color color) => (node.Get<Outline>() ?? node.Add<Outline>()).Color = color;

    static void ApplyShadow(Node node, Color color, float right, float up)
    {
        var shadow = DropShadows(node).FirstOrDefault() ?? node.Add<Shadow>();
        (shadow.Color, shadow.Distance) = (color, new Vector2(right, up));
    }

    /// <summary>An outline is a shadow too, but none that falls.</summary>
    static IEnumerable<Shadow> DropShadows(Node node) => node.All<Shadow>().Where(shadow => shadow is not Outline);
}
