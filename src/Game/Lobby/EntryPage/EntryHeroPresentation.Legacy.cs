namespace LudoMivel.Game;

// The page on fractions of its parent. The layout record replaced it; shown in "Legacy.Entry.Duel" and its twin.
public sealed partial class EntryHeroPresentation
{
    static readonly Color Bright = Color.Hex("#F9FBFF"), Quiet = Color.Hex("#CDD9E9"), Money = Color.Hex("#FFDA79");

    [MayBeEmpty] public Label? HeroHeading { get; set; }
    [MayBeEmpty] public Label? Eyebrow { get; set; }
    [MayBeEmpty] public Node? Hero { get; set; }
    [MayBeEmpty] public Node? Wordmark { get; set; }

    /// <summary>The strip that carries the facts of the match.</summary>
    [MayBeEmpty] public Node? OldMeta { get; set; }

    public static void Place(Box? rect, float x, float y, float width, float height) =>
        rect?.Node.Spanning(x, y, x + width, y + height).Box.Scale = Vector2.One;

    public static void Tint(Label? text, Color color)
    {
        if (text != null) (text.HasGradient, text.Color) = (false, color);
    }

    public void ApplyTextColors()
    {
        if (View == null || Prototype is { Enabled: true }) return;
        TintAll(Bright, Title, View.Duration, View.Entry, View.Platform);
        TintAll(Quiet, Subtitle, View.Status);
        TintAll(Money, View.First, View.Second, View.Balance);
        Tint(View.PlayLabel, Color.Black);
        for (var i = 0; i < Math.Min(View.Fees.Count, View.FeeLabels.Count); i++)
            Tint(View.FeeLabels[i],
                View.Fees[i].Node.GetBelow<HomeReferenceSurface>() is { Top: { R: > 0.7f, G: > 0.5f } }
                    ? Color.Black
                    : Bright);
    }

    void PlaceByFractions(EntryReferenceView view)
    {
        foreach (var older in (ReadOnlySpan<Node?>)[Wordmark, Hero, HeroHeading?.Node, Eyebrow?.Node])
            older?.Active = false;
        Centre(Title, view.Arena ? "Arena" : "Duel", 46, 58);
        Place(Title?.Box, 0.2f, 0.918f, 0.6f, 0.065f);
        Centre(Subtitle, view.Arena ? "Four players. One board." : "One opponent. Your best moves.", 27, 32);
        Show(Subtitle?.Box, 0.08f, 0.715f, 0.84f, 0.04f);
        Show(Art, 0.37f, 0.77f, 0.26f, 0.115f);
        if (view.Duration is { } facts && OldMeta != null)
        {
            if (facts.Node.Parent != OldMeta) facts.Node.SetParent(OldMeta);
            facts.Enabled = true;
            Place(Sized(facts, 27, 31).Box, 0.03f, 0.1f, 0.94f, 0.8f);
            Show(OldMeta.Box, 0.06f, 0.655f, 0.88f, 0.057f);
        }
        foreach (var text in view.Node.EachBelow<Label>(inactive: true))
            if (text.Text == "Choose entry") Place(Sized(text, 34, 40).Box, 0.06f, 0.603f, 0.88f, 0.035f);
        for (var i = 0; i < view.Fees.Count; i++)
            Place(view.Fees[i].Box, 0.06f + 0.302f * (i % 3), 0.522f - 0.08f * (i / 3), 0.276f, 0.062f);
        Place(view.Node.MaybeChild("EntryMatchDetails")?.Box, 0.06f, 0.25f, 0.88f, 0.17f);
        Place(view.Node.MaybeChild("EntryWallet")?.Box, 0.06f, 0.18f, 0.88f, 0.055f);
        Place(view.Status?.Box, 0.06f, 0.135f, 0.88f, 0.03f);
        Place(view.Play?.Box, 0.07f, 0.065f, 0.86f, 0.06f);
        if (view.PlayLabel != null) Sized(view.PlayLabel, 32, 40);
    }

    static void TintAll(Color color, params ReadOnlySpan<Label?> texts)
    {
        foreach (var text in texts) Tint(text, color);
    }

    static void Show(Box? rect, float x, float y, float width, float height)
    {
        rect?.Node.Active = true;
        Place(rect, x, y, width, height);
    }

    static void Centre(Label? text, string words, float least, float size)
    {
        if (text != null) (Sized(text, least, size).Text, text.Align) = (words, TextAlign.Center);
    }

    static Label Sized(Label text, float least, float size)
    {
        text.TextStyle = text.TextStyle with { Size = size, AutoSize = true, MinSize = least, MaxSize = size };
        return text;
    }
}
