/*
 * ApplyFromRoot lays out each card named in ModeCardRecipe.Cards, then fixes the heights of the
 * grid and its rows. The styling utility calls it after painting and shares its helpers for
 * finding the inner node, the icon parts and the badges. ApplyHoverChrome stands apart and only
 * sets glow alphas for a given pointer state.
 */
using static LudoMivel.Game.HomeDesign;

namespace LudoMivel.Game;

/// <summary>Gives the mode cards and their grid their heights and short words, and lights a card's glows.</summary>
public static class LudoMivelAAAHomeModeCardLayoutUtility
{
    public const float CardHeightCss = 145, ArtHeightCss = 58, RowGapCss = 11;
    public const float BadgeInsetCss = 7, BadgeHeightCss = 20;

    static readonly string[] OlderParts = ["ModeMetaRow", "PlayersTag", "TapCueEdgeBar"];

    public static void ApplyIfNeeded(Node? homeRoot) => ApplyFromRoot(homeRoot);

    public static void ApplyFromRoot(Node? homeRoot)
    {
        if (homeRoot == null) return;
        var isAny = false;
        foreach (var (name, recipe) in ModeCardRecipe.Cards)
        {
            // Falls back to a search by name beyond the home root, so a card placed elsewhere is
            // still laid out.
            if ((homeRoot.MaybeBelow(name) ?? Find.Named(name).FirstOrDefault()) is not { } card) continue;
            ApplyCardLayout(card, recipe);
            isAny = true;
        }
        // The grid is left alone when no card was found.
        if (!isAny || homeRoot.MaybeBelow("GameGrid") is not { } grid) return;
        HoldGridHeight(grid);
        foreach (var row in grid.Children) row.HoldHeight(Hpx(CardHeightCss));
    }

    /// <summary>Two rows of two cards, or as many as there are.</summary>
    public static void HoldGridHeight(Node grid)
    {
        var cards = ModeCardRecipe.Cards.Count(card => grid.MaybeBelow(card.Name) is not null);
        // Rounds up to whole rows: 5 cards make 3 rows, and fewer than 3 still hold 2. The last
        // row has no gap below it, so 2 rows take 2 * 156 - 11 = 301 and 3 take 457.
        var rows = Math.Max(2, (cards + 1) / 2);
        grid.HoldHeight(Hpx(rows * (CardHeightCss + RowGapCss) - RowGapCss));
    }

    public static void ApplyHoverChrome(Node? card, bool hover, bool pressed)
    {
        if (card == null || card.Get<LudoMivelHomeControl3D>() is not null) return;
        // Pressed wins over hover. The top glow is 0.65 at rest, 0.832 under the pointer and 0.598
        // when pressed; each value is absolute, so repeated calls do not build up.
        var (inner, light) = (InnerOf(card), pressed ? 0.92f : hover ? 1.28f : 1);
        inner.MaybeChild("ModeCardTopGlow")?.Get<FadeGroup>()?.Alpha = 0.65f * light;
        inner.MaybeChild("ModeCornerGlow")?.Get<FadeGroup>()?.Alpha = 0.75f * light;
        inner.MaybeChild("ModeCardBottomGlow")?.Get<FadeGroup>()?.Alpha = hover ? 0.483f : 0.42f;
    }

    internal static Node InnerOf(Node card) => card.MaybeChild("Inner") ?? card;

    /// <summary>The strip's "ModeIcon" or "ModeIconRing", also under an older name that ends in "CardIcon…".</summary>
    internal static Node? IconPart(Node strip, string part) => strip.MaybeChild("Mode" + part)
        ?? strip.Children.FirstOrDefault(child => child.Name.EndsInAny("Card" + part))
        ?? strip.MaybeBelow("Mode" + part);

    internal static bool IsBadge(Node node) => node.Name.EndsInAny("Pill") || node.Name.Contains("Badge");

    internal static void AnchorBadgeTopRight(Node badge, float width)
    {
        // Taken out of the layout group, which would otherwise place the badge itself and undo the
        // anchoring.
        badge.Get<LayoutHint>()?.Ignore = true;
        badge.Box.At(Anchor.TopRight, new(-Hpx(BadgeInsetCss)), new(Math.Max(width, Hpx(46)), Hpx(BadgeHeightCss)));
    }

    static void ApplyCardLayout(Node card, ModeCardRecipe recipe)
    {
        card.HoldHeight(Hpx(CardHeightCss));
        card.Box.SetHeight(Hpx(CardHeightCss));
        var inner = InnerOf(card);
        if (inner.MaybeChild("ModeArt") is { } art) ApplyArt(art, recipe.Glyph);
        var info = inner.MaybeChild("ModeInfo");
        info?.Box.Stretch(top: Hpx(ArtHeightCss));
        info?.Get<LayoutHint>()?.MinHeight = Hpx(44);
        foreach (var name in OlderParts) inner.MaybeBelow(name)?.Active = false;
        Write(inner.MaybeBelow("ModeType"), recipe.First.Word);
        // Accepts both names because styling may have renamed the second pill to either.
        Write(inner.FirstBelow("ModeTypeB", "ModeTime"), recipe.Second.Word);
        var cue = inner.MaybeChild("ModeTapCue");
        cue?.Get<Picture>()?.Color = Color.White.WithAlpha(0.065f);
        cue?.MaybeChild("TapCueEdgeBar")?.Active = false;
    }

    static void ApplyArt(Node art, string glyph)
    {
        (art.Box.AnchorMin, art.Box.AnchorMax, art.Box.Pivot) = (Anchor.TopLeft, Anchor.TopRight, Anchor.Top);
        (art.Box.Position, art.Box.SizeDelta) = (Vector2.Zero, new(0, Hpx(ArtHeightCss)));
        // A row group would arrange the children again and move the badges from their corner.
        art.Remove<RowGroup>();
        var icon = IconPart(art, "Icon");
        icon?.FirstText?.Text = glyph;
        // Copied to an array first, because MoveLast reorders the children during the loop. The
        // icon is left out even if its name fits a badge.
        foreach (var badge in art.Children.Where(child => child != icon && IsBadge(child)).ToArray())
        {
            AnchorBadgeTopRight(badge, badge.Box.Width);
            badge.MoveLast();
        }
    }

    /// <summary>
    /// Writes to the pill's Label child if there is one, otherwise to a label on the pill itself.
    /// </summary>
    static void Write(Node? pill, string word) => (pill?.MaybeChild("Label") ?? pill)?.Get<Label>()?.Text = word;
}
