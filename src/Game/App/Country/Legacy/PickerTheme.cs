namespace LudoMivel.Game.Legacy;

/// <summary>The look of the country list, copied from the page below it so that the two match.</summary>
sealed record PickerTheme(
    Sprite CardSprite, Color Surface, Color Selected, Color Border, Color Gold, Vector2 BorderOffset, Color TextMuted,
    Sprite? PanelSprite, Color PanelColor, TexturePicture? Artwork)
{
    static readonly PerRun<Sprite> Frame = new(() => Generate(21.5f, 14, d => Edge(10.5f - d) - Edge(7.5f - d)));
    static readonly PerRun<Sprite> Bar = new(() => Generate(18.5f, 15, d => 13.5f - d));
    static readonly PerRun<Sprite> Ring = new(() => Generate(0, 0, r => Edge(26 - r) - Edge(21 - r)));

    public static Sprite RoundedBorderSprite => Frame.Value;

    public static Sprite RoundedSprite => Bar.Value;

    public static Sprite MagnifierRing => Ring.Value;

    /// <summary>For a page without cards to copy from.</summary>
    public static PickerTheme Plain => new(RoundedSprite, Color.Hex("#14294A"), Color.Hex("#24406B"),
        Color.Hex("#2E4863"), LWColors.GoldLight, new(2, -2), Color.Hex("#B0BFD8"), RoundedSprite, Color.Hex("#0A1830"),
        Artwork: null);

    /// <exception cref="InvalidOperationException">The page lacks what is to be copied.</exception>
    public static PickerTheme CaptureSceneTheme()
    {
        var controller = Find.First<LudoMivelCountrySceneController>(inactive: true)
            ?? throw Missing("CountryScene controller missing: cannot copy exact scene colors.");
        var card = controller.countries.Find(option => option is { CountryCode: "NG", Card: not null })?.Card
            ?? throw Missing("Nigeria country card missing: cannot copy exact scene style.");
        if ((card.background ?? card.Get<Picture>()) is not { Sprite: { } sprite } face)
            throw Missing("Source country card image/sprite missing.");
        var view = Find.First<RealMoneyCountryView>(inactive: true) ?? throw Missing("RealMoneyCountryView missing.");
        var panel = view.Node.AllBelow<Picture>(inactive: true).Find(image => image.Node.Name == "RealMoneyCountryV1");
        var artwork = Find.All<TexturePicture>(inactive: true)
            .Find(image => image.Texture != null && image.Node.Parent?.Name == "NavyWatermark");
        if (artwork == null) Log.Warning("[CountryPicker] CountryScene NavyWatermark not found; using blue fallback.");

        // A chosen Nigeria wears the selected colour, which would make every row look chosen.
        var surface = card is { isSelected: true, applyHtmlSelectedColors: true }
            ? card.normalBackground.WithAlpha(face.Color.A)
            : face.Color;
        return new(sprite, surface, card.selectedBackground, card.normalBorder, card.selectedBorder,
            (card.selectionOutline ?? card.Get<Outline>())?.Distance ?? new(2, -2),
            card.currencyText?.Color ?? Color.White, panel?.Sprite, panel?.Color ?? Color.White, artwork);
    }

    static InvalidOperationException Missing(string what) => new(what);

    static float Edge(float inside) => Math.Clamp(inside, 0, 1);

    /// <param name="alpha">By the distance from a square of that half size.</param>
    static Sprite Generate(float halfSize, float border, Func<float, float> alpha) => new(
        Texture.Paint(64, 64, (x, y) => Color.White.WithAlpha(Edge(alpha(Vector2.Max(
            Vector2.Abs(new Vector2(x, y) - new Vector2(31.5f)) - new Vector2(halfSize), Vector2.Zero).Length())))),
        new Border(border, border, border, border));
}
