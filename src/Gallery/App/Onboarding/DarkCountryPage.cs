/*
 * Builds the dark country page once, as a tree of nodes with its parts in public fields, and
 * leaves its behaviour to components added later. The constructor lays out everything, with Dot
 * and Card making the repeated pieces; Carrying then puts a component on the canvas and returns
 * the page, so that calls can be chained. The order of creation is the order of drawing, from the
 * glow at the back to the black cover in front. Group, Mivel and Wordmark serve the code that
 * wires the controllers.
 */
using static LudoMivel.Gallery.OlderStartWords;

namespace LudoMivel.Gallery;

/// <summary>The black and gold country page, for whichever controller, motion and keeper a scene puts on it.</summary>
sealed class DarkCountryPage
{
    /// <summary>
    /// The order matters: card 0 belongs to the first market and so on, and a selected index is
    /// read back against this array. The code also picks the flag picture, so "GM" leads to
    /// "LudoMivelCountryFlags/gm".
    /// </summary>
    public static readonly (string Name, string Code, string Currency)[] Markets =
        [("Gambia", "GM", "GMD"), ("Nigeria", "NG", "NGN"), ("Others", "INTL", "USD")];

    /// <summary>
    /// Set by its initialiser, which runs before the constructor's body, so everything there can
    /// already build on it.
    /// </summary>
    public readonly Node Canvas = Page("DarkCountryCanvas", Color.Bytes(5, 5, 5));
    public readonly Node Orb, Content, TopBar, Hero, Panel, Note, Cover;
    public readonly Node[] Dots, Cards;
    public readonly Button Continue, Back, Help;

    public DarkCountryPage()
    {
        Orb = Glow(Canvas.Centred("GlowOrb", 900, 900, up: 545), Gold.WithAlpha(0.22f)).Node;
        Dots = [.. Enumerable.Range(0, 4).Select(Dot)];
        Content = Canvas.Centred("Content", 980, 1780);
        TopBar = Content.Centred("TopBar", 880, 96, up: 780);
        Back = Pill(TopBar.Hung("BackButton", Anchor.Left, default, new(96)), "‹", size: 56);
        Help = Pill(TopBar.Hung("HelpButton", Anchor.Right, default, new(96)), "?");
        // The controllers only log these two.
        Back.Clicked.Add(() => App.Back.Press());
        Help.Clicked.Add(OnlyALook.Say);
        Hero = Content.Centred("Hero", 900, 200, up: 560);
        Heading(Hero.Centred("Title", 900, 90, up: 20), "Choose your country", 68);
        Line(Hero.Centred("Subtitle", 900, 50, up: -60), "Where are you from?", 36);
        Panel = Content.Centred("CountryPanel", 900, 700, up: 60).Tint(Color.Bytes(24, 22, 18), 36).Node;
        Cards = [.. Markets.Select(Card)];
        Continue = Pill(Content.Centred("ContinueButton", 880, 108, up: -680), "Continue", gold: true);
        Note = Line(Content.Centred("Note", 860, 46, up: -780), CountrySceneUI.Hint, 30).Node;
        // Created last so that it lies over the whole page, and made clear on the next line so
        // that the page is visible until something raises its alpha.
        Cover = Canvas.Filled("BlackFade").Tint(Color.Black).Node;
        Group(Cover).Alpha = 0;
    }

    /// <summary>
    /// Asking twice gives the same group, so a controller and a motion that both want the cover's
    /// group end up sharing one.
    /// </summary>
    public static FadeGroup Group(Node node) => node.GetOrAdd<FadeGroup>();

    public static Box Mivel(Node parent, float size) => parent.Centred("Mivel", size, size).Show("Brand/mivel").Box;

    public static Label Wordmark(Node parent, string name) => parent.Item(name).Write("", 30, Font.Bold, Color.White);

    public DarkCountryPage Carrying<T>(Action<T> setUp) where T : Component, new()
    {
        Canvas.Add(setUp);
        return this;
    }

    /// <summary>
    /// Later pieces lie over earlier ones: glow, shadow, then glass with the logo inside. The
    /// shadow is 230 wide and the glass 220, so 5 units of it show on each side.
    /// </summary>
    public DarkCountryPage WithLogoCard()
    {
        Glow(Content.Centred("Logo Card Yellow Glow", 700, 700), Gold.WithAlpha(0.3f));
        Content.Centred("Logo Card Soft Shadow", 230, 230).Tint(Color.Black.WithAlpha(0.5f), 56);
        Content.Centred("Logo Card Glass", 220, 220).Tint(Plate, 56).Node
            .Centred("Mivel Dice Logo", 180, 180).Show("Brand/appIcon");
        return this;
    }

    /// <summary>
    /// The four dots stand at x -405, -135, 135 and 405, which is even about the middle, and their
    /// y switches between -480 and -380 as i is even or odd.
    /// </summary>
    Node Dot(int i) => Canvas.Hung($"DiceDot_{i}", Anchor.Middle, new(270 * i - 405, i % 2 * 100 - 480), new(24))
        .With(dot =>
        {
            Glow(dot.Centred("Glow", 110, 110), Gold.WithAlpha(0.4f));
            dot.Filled("Core").Tint(Gold, 12);
        });

    /// <summary>
    /// The cards are centred at 220, 0 and -220. At 196 high that leaves 24 between them, and 32 to
    /// the edge of the 700 high panel. Highlight, Badge, CheckCircle and CheckMark are fetched by
    /// name when a controller is wired, so those names must stay.
    /// </summary>
    Node Card((string Name, string Code, string Currency) market, int place) =>
        Panel.Centred(market.Name + "Card", 836, 196, up: 220 - 220 * place).With(card =>
        {
            card.Tint(Color.Bytes(8, 8, 8), 28).Node.Tappable();
            card.Filled("Highlight").Tint(Gold.WithAlpha(0.2f), 28);
            card.Placed("Flag", 36, 53, 135, 90).Show("LudoMivelCountryFlags/" + market.Code.ToLowerInvariant());
            Heading(card.Placed("Name", 205, 62, 330, 70), market.Name, 48, TextAlign.Left);
            var badge = card.Placed("Badge", 560, 68, 130, 60).Tint(Gold.WithAlpha(0.14f), 30).Node;
            badge.Filled("Currency").Write(market.Currency, 30, Font.Bold, Gold);
            var check = card.Hung("CheckCircle", Anchor.Right, new(-40, 0), new(64)).Tint(Gold, 32).Node;
            check.Filled("CheckMark").Write("✓", 40, Font.Bold, Dark);
        });
}
