namespace LudoMivel.Game;

/// <summary>The icons of the match flow that are one letter of a text.</summary>
public static class LudoMivelAAAMatchFlowIcons
{
    public const string RadarMivel = "P", LocalAvatar = "P", PlayerYellow = "Y", PlayerBlue = "B", OpponentAvatar = "R",
        Wallet = "$", Seats = "S", Dice = "D", Network = "N", Check = "✓";

    public static void Apply(Label? text, string glyph, float size, Color color, FontStyle style)
    {
        if (text == null) return;
        (text.Markup, text.Wrap, text.TakesHits, text.Align) = (false, false, false, TextAlign.Center);
        (text.Text, text.Size, text.Color, text.FontStyle) = (glyph, size, color, style);
    }
}
