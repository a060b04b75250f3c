namespace LudoMivel.Game;

/// <summary>The colours of a card that has no look of its own.</summary>
sealed record NoticePalette(Color Fill, Color Border, Color Title, Color Body, Color Status, Color Dot)
{
    public static readonly NoticePalette
        Read = Of("#142844", "#486B9A", "#E5EBF4", "#B0BFD8", "#97A9C8") with { Dot = Color.White.WithAlpha(0.18f) },
        Unread = Of("#1C3552", "#486B9A", "#FFFFFF", "#B0BFD8", "#FFDA79");

    /// <summary>For a card that no notification stands behind.</summary>
    public static readonly NoticePalette
        LocalRead = Of("#090909", "#8A6500", "#B8B5AA", "#77746C", "#8F8B81")
            with
        { Dot = Color.White.WithAlpha(0.16f) },
        LocalUnread = Of("#221F13", "#8A6500", "#F8F6EF", "#949188", "#FFD52A");

    static NoticePalette Of(string fill, string border, string title, string body, string status) =>
        new(Color.Hex(fill), Color.Hex(border), Color.Hex(title), Color.Hex(body),
            Color.Hex(status), Color.Hex(status));
}
