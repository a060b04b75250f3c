namespace LudoMivel.Game;

/// <summary>The colours of the victory rockets, one set after the other.</summary>
static class VictoryColors
{
    static readonly Color[][] Sets =
    [
        Of("#FFC62A", "#FF7918", "#FFF4BC"),
        Of("#FF4652", "#FF42B0", "#FFC4DC", "#FFFFFF"),
        Of("#34E2FF", "#3F76FF", "#AFECFF", "#FFFFFF"),
        Of("#34E07E", "#B1FF46", "#E0FFBA", "#FFFFFF"),
        Of("#A154FF", "#FF48DA", "#E7C3FF", "#FFFFFF"),
        Of("#FFCD30", "#FF485C", "#36DDFF", "#49E687", "#BA5BFF", "#FFFFFF"),
    ];

    /// <summary>The first set takes the result's own colour in.</summary>
    public static Color[] Set(int number, Color accent) => number % Sets.Length is > 0 and var at
        ? Sets[at]
        : [.. Sets[0], accent.Blend(Color.White, 0.18f)];

    static Color[] Of(params string[] colors) => Array.ConvertAll(colors, Color.Hex);
}
