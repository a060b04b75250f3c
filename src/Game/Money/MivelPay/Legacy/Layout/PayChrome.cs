/*
 * Dresses an older page around its forms, working on nodes found by name and skipping those that
 * are absent. Frame places the header and fits the scroll view below it, and hands that view to
 * Configure for its feel. Hero paints through HeroGraphics before it rounds the card and sets the
 * copy, while Sign writes the single-character marks of the header and the hero. Sizes are design
 * lengths multiplied by Dp.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelPayPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>What stands around the forms of an older page: background, header, scroll view and hero.</summary>
static class PayChrome
{
    static readonly Color Night = Color.Hex("#070706");

    /// <summary>
    /// Top counts downwards from the upper edge of the copy. The rows leave 6 between them: 22 to
    /// 28, and 28 + 56 = 84 to 90.
    /// </summary>
    static readonly (string Name, float Top, float Height, float Width, bool Wraps)[] HeroCopy =
    [
        ("MivelPayHeroEyebrow", 0, 22, 132, false), ("MivelPayHeroTitle", 28, 56, 220, false),
        ("MivelPayHeroSub", 90, 44, 170, true),
    ];

    /// <summary>The header hangs from the top, and the scroll view takes the rest.</summary>
    public static void Frame(Node root, float top, float sides, float bottom, float gap)
    {
        var inner = LudoMivelAAAFinalPrototypeLayoutCommon.FindPanelShellInner(root);
        if ((inner ?? root).Nearest("MivelPayPanelChrome") is { } chrome)
        {
            chrome.Box.HangFromTop().Put(new(0, -top), new(-2 * sides, HeaderChromeHeight));
            chrome.Active = true;
            root.MaybeBelow("MivelPayPanelHeader")?.Box.FillParent();
            chrome.MoveLast();
        }
        var scroll = LudoMivelAAAFinalPrototypeLayoutCommon.ResolveOuterPanelScroll(root);
        // The top inset clears the header: with the growing page's 18, 58 and 16 the view starts
        // 92 * Dp down.
        scroll?.Box.FillParent().Stretch(sides, bottom, sides, top + HeaderChromeHeight + gap);
        Configure(scroll);
    }

    public static void Configure(ScrollView? scroll)
    {
        if (scroll == null) return;
        // The shared setup goes first, so that the movement values below have the last word.
        LudoMivelAAAFinalPrototypeLayoutCommon.EnsureScrollRectConfigured(scroll);
        scroll.Node.MaybeChild("Viewport")?.GetOrAdd<ClipRect>();
        (scroll.Movement, scroll.Elasticity) = (ScrollMovement.Elastic, 0.12f);
        (scroll.Deceleration, scroll.Sensitivity) = (0.135f, 28);
    }

    public static void Background(Node root)
    {
        if (root.MaybeBelow("Inner") is not { } inner) return;
        inner.Get<Picture>()?.Color = Night;
        inner.Parent?.Get<Picture>()?.Color = Night;
        // Found again by name on later passes, so the gradient is added once and its colours are
        // set only then.
        var background = inner.MaybeChild("MivelPayHtmlBg") ?? inner.Filled("MivelPayHtmlBg").Loose()
            .Add<LudoMivelAAAHomeVerticalGradient>(sky =>
                (sky.TopColor, sky.BottomColor, sky.TakesHits) = (Color.Hex("#111007"), Night, false)).Node;
        background.Active = true;
        background.MoveFirst();
        background.MaybeChild("MivelPayHtmlBgWash")?.Get<Picture>()?.Color = new(1, 0.84f, 0.22f, 0.04f);
    }

    public static void Header(Node root)
    {
        if (root.MaybeBelow("MivelPayPanelHeader") is not { } header) return;
        if (header.Get<RowGroup>() is { } row)
        {
            (row.ControlWidth, row.ControlHeight, row.ExpandWidth, row.ExpandHeight) = (true, true, false, false);
            (row.ChildAlignment, row.Spacing) = (Alignment.Left, 12 * Dp);
        }
        if (header.MaybeBelow("MivelPayPanelHeaderTitleWrap") is { } titles)
        {
            // The row does not expand its children, so the titles' flexible width takes the space
            // that the fixed square buttons leave.
            titles.Wide(least: 180 * Dp, flexible: 1).Stacking();
            foreach (var text in titles.AllBelow<Label>(inactive: true))
            {
                text.Get<LayoutHint>()?.FlexibleWidth = 1;
                text.Box.HangFromTop().Pivot = Anchor.TopLeft;
            }
        }
        foreach (var (name, sign) in ((string, string)[])[("Back", "←"), ("Wallet", "W")])
        {
            var button = header.MaybeChild($"MivelPayPanel{name}Button");
            button?.Box.FixSquare(42 * Dp);
            Sign(button?.MaybeChild("Label")?.Get<Label>(), sign, 18);
        }
    }

    public static void HeroGraphics(Node? hero)
    {
        if (hero == null) return;
        // The blue is only for a hero without a picture; an existing one keeps its colour.
        if (hero.Get<Picture>() is null) hero.Tint(new(0.259f, 0.647f, 1));
        // Without a gradient child, the hero's own gradient is switched off and the plain picture
        // shows.
        if (hero.MaybeChild("MivelPayHeroGradient") is { } gradient) gradient.Box.Stretch();
        else hero.Get<LudoMivelAAAHomeVerticalGradient>()?.Enabled = false;
    }

    public static void Hero(Node? hero)
    {
        if (hero == null) return;
        HeroGraphics(hero);
        LudoMivelAAAHomePanelHeroChromeUtility.ApplyRoundHeroCard(hero, 31, PanelHeroKind.MivelPay);
        LudoMivelAAAFinalPrototypeLayoutCommon.ResetTopStretchChild(hero.Box, HeroHeight);
        hero.Box.AskForRow(HeroHeight);
        if (hero.MaybeChild("MivelPayHeroSymbol") is { } symbol) Symbol(symbol);
        if (hero.MaybeChild("Copy") is not { } copy) return;
        copy.Box.Stretch(18 * Dp, 15 * Dp, 72 * Dp, 12 * Dp);
        foreach (var (name, top, height, width, wraps) in HeroCopy)
        {
            if (copy.MaybeChild(name)?.Get<Label>() is not { } text) continue;
            text.Box.At(Anchor.TopLeft, new(0, -top * Dp), new Vector2(width, height) * Dp, Anchor.TopLeft);
            // Taken out of automatic layout, or a group on the copy could undo the position just
            // set.
            text.Get<LayoutHint>()?.Ignore = true;
            (text.Overflow, text.Wrap) = (TextOverflow.Free, wraps);
            // Only the eyebrow has a top of 0. It is stripped of unsupported emoji and trimmed,
            // but keeps its old text if nothing would be left.
            if (top > 0) LudoMivelAAATextEmojiSupport.Apply(text);
            else text.Text = LudoMivelAAATextEmojiSupport.StripUnsupportedEmoji(text.Text)?.Trim().UnlessBlank()
                ?? text.Text;
            if (name == "MivelPayHeroTitle") (text.LineSpacing, text.CharacterSpacing) = (-28, -1.1f);
        }
    }

    static void Symbol(Node symbol)
    {
        symbol.GetOrAdd<LayoutHint>().Ignore = true;
        // Anchored and pivoted at the bottom right: 22 in from the right edge and 10 up, as a
        // square of 78.
        symbol.Box.At(Anchor.BottomRight, new(-22 * Dp, 10 * Dp), new(78 * Dp), Anchor.BottomRight);
        symbol.Get<Picture>()?.Color = new(1, 1, 1, 0.08f);
        symbol.MaybeChild("Label")?.Box.Stretch();
        var letter = symbol.GetBelow<Label>(inactive: true);
        letter?.Color = new(1, 1, 1, 0.78f);
        Sign(letter, "M", 34);
    }

    /// <summary>
    /// Accepts null, because callers pass on the result of a lookup that may find no label.
    /// </summary>
    static void Sign(Label? label, string sign, float size)
    {
        if (label == null) return;
        (label.Text, label.Size, label.FontStyle) = (sign, size * Dp, FontStyle.Bold);
        (label.Align, label.Wrap, label.TakesHits) = (TextAlign.Center, false, false);
    }
}
