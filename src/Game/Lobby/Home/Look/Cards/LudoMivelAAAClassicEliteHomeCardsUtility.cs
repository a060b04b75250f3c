/*
 * Finds each recipe's card under the home root, by its current or older name, and writes the
 * recipe's colours, words and sizes into the parts that exist. After the cards are styled, the
 * layout utility sets heights and positions, and the tap cues are placed last. Missing parts are
 * skipped, so partly authored cards are accepted. Sizes are given in design pixels and pass
 * through Hpx.
 */
using static LudoMivel.Game.HomeDesign;
using static LudoMivel.Game.LudoMivelAAAHomeModeCardLayoutUtility;

namespace LudoMivel.Game;

/// <summary>Paints each mode card from its <see cref="ModeCardRecipe"/>.</summary>
public static class LudoMivelAAAClassicEliteHomeCardsUtility
{
    /// <returns>How many cards were found.</returns>
    public static int ApplyFromRoot(Node? homeRoot, bool renameLegacyCards)
    {
        if (homeRoot == null) return 0;
        List<Node> cards = [];
        foreach (var recipe in ModeCardRecipe.All)
        {
            if (homeRoot.FirstBelow(recipe.Name, recipe.OlderName ?? recipe.Name) is not { } card) continue;
            // Event cards keep the name they were found under, even when renaming is asked for.
            if (renameLegacyCards && !recipe.IsEvent) card.Name = recipe.Name;
            Style(card, recipe);
            cards.Add(card);
        }
        // Runs after Style because the layout keeps each badge's current width, which Style has
        // just set. The class name is needed, since this class's own ApplyFromRoot hides the
        // imported one.
        if (cards.Count > 0) LudoMivelAAAHomeModeCardLayoutUtility.ApplyFromRoot(homeRoot);
        foreach (var card in cards)
            card.MaybeBelow("ModeTapCue")?.Box.At(Anchor.BottomRight, new(-Hpx(10), Hpx(8)), new(Hpx(28)));
        return cards.Count;
    }

    /// <summary>In pixels of the design.</summary>
    public static float EstimatePillWidth(string label) => Math.Clamp(label.Length * 5.2f + 14, 52, 110);

    static void Style(Node card, ModeCardRecipe recipe)
    {
        var inner = InnerOf(card);
        // Without a ModeArt strip, the inner node stands in, so the icon and badge are searched
        // for there.
        var art = inner.MaybeChild("ModeArt") ?? inner;
        if (recipe.Face is { } face) card.Get<Picture>()?.Color = face;
        Edge(card, recipe.Palette.HoverStroke.WithAlpha(0.28f), 1.25f);
        Fill(inner.MaybeChild("ModeCardTopGlow"), recipe.Glow);
        Fill(inner.MaybeChild("ModeCornerGlow"), recipe.Glow);
        Fill(IconPart(art, "IconRing") ?? inner.MaybeBelow("ModeIconRing"),
            recipe.Palette.HoverStroke.WithAlpha(recipe.SoftAlpha));
        var effect = card.Get<LudoMivelAAAHomeCardButtonFX>();
        effect?.ConfigureGameCardPrototypeMotion();
        effect?.ApplyModePalette(recipe.Palette);

        StyleIcon(IconPart(art, "Icon") ?? card.MaybeBelow("ModeIcon"), recipe);
        // Prefers a direct child named like a badge; failing that, takes the parent of the first
        // Label found below the art.
        if ((art.Children.FirstOrDefault(IsBadge) ?? art.MaybeBelow("Label")?.Parent) is { } badge)
        {
            Letter(badge, recipe.Badge, recipe.Accent, 7.6f);
            AnchorBadgeTopRight(badge, Hpx(EstimatePillWidth(recipe.Badge)));
        }
        if (card.MaybeBelow("ModeName")?.Get<Label>() is { } title)
            (title.Text, title.Size) = (recipe.Title, Hpx(recipe.Title.Length <= 10 ? 19 : 17.5f));
        if (card.MaybeBelow("Players") is { } row) StylePills(row, recipe);
        var cue = card.MaybeBelow("ModeTapCue");
        cue?.Get<Outline>()?.Color = recipe.Accent.WithAlpha(0.34f);
        cue?.MaybeBelow("Glyph")?.Get<Label>()?.Color = recipe.Accent;
    }

    static void StyleIcon(Node? icon, ModeCardRecipe recipe)
    {
        Fill(icon, Color.Black.WithAlpha(recipe.BackingAlpha));
        if (Letter(icon, recipe.Glyph, recipe.Accent, recipe.GlyphSize) is { } glyph)
            (glyph.CharacterSpacing, glyph.FontStyle) = (recipe.GlyphSpacing, FontStyle.Bold);
    }

    static void StylePills(Node row, ModeCardRecipe recipe)
    {
        if (!recipe.IsEvent)
        {
            row.HoldHeight(Hpx(BadgeHeightCss));
            row.Get<RowGroup>()?.Spacing = Hpx(5);
        }
        // The second pill may carry either name. It is renamed to suit the card's kind: ModeTime
        // for an event, ModeTypeB otherwise.
        var (name, other) = recipe.IsEvent ? ("ModeTime", "ModeTypeB") : ("ModeTypeB", "ModeTime");
        var second = row.FirstBelow(name, other);
        second?.Name = name;
        StylePill(row.MaybeBelow("ModeType"), recipe.First);
        StylePill(second, recipe.Second);
    }

    static void StylePill(Node? node, ModeCardRecipe.Pill pill)
    {
        Fill(node, pill.Fill);
        Edge(node, pill.Edge, 1);
        Letter(node, pill.Word, pill.Ink, 7.2f)?.CharacterSpacing = 0.35f;
        // "DUEL" would need 4 * 5.2 + 14 = 34.8 and is raised to 52, for both preferred and
        // minimum width. A ten-letter word prefers 66 but may shrink to 56.
        var width = EstimatePillWidth(pill.Word);
        if (node?.Get<LayoutHint>() is { } hint)
            (hint.PreferredWidth, hint.MinWidth, hint.PreferredHeight) =
                (Hpx(width), Hpx(Math.Min(width, 56)), Hpx(BadgeHeightCss));
    }

    /// <summary>
    /// Answers null when there is no node or no text in it, so callers can set further properties
    /// with a null check.
    /// </summary>
    static Label? Letter(Node? node, string words, Color color, float sizeCss)
    {
        if (node?.FirstText is not { } text) return null;
        (text.Text, text.Color, text.Size) = (words, color, Hpx(sizeCss));
        return text;
    }

    static void Fill(Node? node, Color color) => node?.Get<Picture>()?.Color = color;

    static void Edge(Node? node, Color color, float distance)
    {
        if (node?.Get<Outline>() is { } edge) (edge.Color, edge.Distance) = (color, new(distance, -distance));
    }
}
