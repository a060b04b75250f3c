/*
 * Holds the fixed data that the styling and layout utilities read; nothing here touches a node.
 * All lists the four recipes for styling, while Cards maps node names to recipes for layout and
 * effects. The static fields build on each other from top to bottom, so the recipes must come
 * before All, and All before Cards. Pill's factories turn a word and hex colours into finished
 * pills.
 */
using Palette = LudoMivel.Game.LudoMivelAAAHomeModeCardFxPalette;

namespace LudoMivel.Game;

/// <summary>What sets one mode's card apart: its names, its words and its colours.</summary>
sealed record ModeCardRecipe(string Name, string? OlderName, string Title, string Glyph, string Badge, Palette Palette)
{
    public static readonly ModeCardRecipe
        Classic = new("ClassicCardButton", "DuelCardButton", "Classic", "2/4", "GAMBIA", Palette.Classic)
        {
            Accent = Color.Hex("#FFD166"), Glow = Color.Hex("#F5A623").WithAlpha(0.2f), SoftAlpha = 0.12f,
            GlyphSize = 17, GlyphSpacing = -1.4f,
            First = Pill.Tinted("DUEL", "#F5A623", "#FFD98A"), Second = Pill.Tinted("ARENA", "#D9691D", "#FFC499"),
        },
        Elite = new("EliteCardButton", "ArenaCardButton", "Elite", "★", "GLOBAL", Palette.Elite)
        {
            Accent = Color.Hex("#FF5C7A"), SoftAlpha = 0.105f, GlyphSize = 19, BackingAlpha = 0.32f,
            Face = Color.Bytes(17, 17, 25),
            First = Pill.Tinted("DUEL", "#E24367", "#FFB8C6"), Second = Pill.Tinted("ARENA", "#B92E2A", "#FFBBA8"),
        },
        Cup = new("DalasiCardButton", "LocalCupCardButton", "Local Cup", "🏆", "TODAY", Palette.Cup)
        {
            Accent = Color.Hex("#FFD166"), SoftAlpha = 0.11f, IsEvent = true,
            First = Pill.Solid("CUP", "#176B4D"), Second = Pill.Time("DALASI", "#52C878", "#A5EDBD"),
        },
        Combat = new("GlobalCombatCardButton", null, "Global Combat", "🌍", "GLOBAL", Palette.Combat)
        {
            Accent = Color.Hex("#79CFF2"), SoftAlpha = 0.12f, IsEvent = true,
            First = Pill.Solid("EVENT", "#315D82"), Second = Pill.Time("COIN", "#79A9D1", "#79CFF2"),
        };

    /// <summary>
    /// This is the order in which cards are searched for and styled.
    /// </summary>
    public static readonly ModeCardRecipe[] All = [Classic, Elite, Cup, Combat];

    /// <summary>The cards that are laid out and given effects; the last two are an older pair.</summary>
    public static readonly (string Name, ModeCardRecipe Recipe)[] Cards =
        [.. All.Select(recipe => (recipe.Name, recipe)), ("DuelCardButton", Classic), ("ArenaCardButton", Elite)];

    /// <summary>
    /// Colours the glyph, the badge's text and the tap cue.
    /// </summary>
    public required Color Accent { get; init; }

    public required Pill First { get; init; }

    public required Pill Second { get; init; }

    /// <summary>
    /// The alpha of the icon ring, whose colour comes from the palette's HoverStroke.
    /// </summary>
    public required float SoftAlpha { get; init; }

    /// <summary>
    /// Falls back to the glow of the recipe's own palette; only Classic sets another.
    /// </summary>
    public Color Glow { get; init; } = Palette.HoverGlow;

    /// <summary>
    /// Null leaves the card's picture in its authored colour; only Elite sets it.
    /// </summary>
    public Color? Face { get; init; }

    public float GlyphSize { get; init; } = 18;

    public float GlyphSpacing { get; init; } = -0.4f;

    /// <summary>
    /// How dark the black backing behind the icon is; Elite lowers it to 0.32.
    /// </summary>
    public float BackingAlpha { get; init; } = 0.42f;

    /// <summary>Its second pill tells a time or a currency, not a second kind of match.</summary>
    public bool IsEvent { get; init; }

    public sealed record Pill(string Word, Color Fill, Color Edge, Color Ink)
    {
        public static Pill Tinted(string word, string fill, string ink) => Of(word, fill, 0.18f, 0.45f, ink);

        public static Pill Solid(string word, string fill) => Of(word, fill, 0.8f, 0.45f, "#FFFFFF");

        public static Pill Time(string word, string fill, string ink) => Of(word, fill, 0.12f, 0.34f, ink);

        /// <summary>
        /// Fill and edge share one colour and differ only in alpha: a tinted pill fills at 0.18 and
        /// is edged at 0.45, a solid one fills at 0.8.
        /// </summary>
        static Pill Of(string word, string fill, float alpha, float edge, string ink) =>
            new(word, Color.Hex(fill).WithAlpha(alpha), Color.Hex(fill).WithAlpha(edge), Color.Hex(ink));
    }
}
