/*
 * Works out the prize pool of an entry and how it is split between first and second place. The
 * cards, the hero and the match start all get their amounts here, so what is shown and what is
 * handed to the queue agree.
 */
namespace LudoMivel.Game;

/// <summary>What an entry can win, in whole amounts.</summary>
public sealed record ClassicPrizes(
    MatchTemplateEntry Template, int Pool, int First, int Second, float FirstPercent, float SecondPercent)
{
    const float UsualFeePercent = 10;

    public PrizeTexts Texts => PrizeTexts.Of(Template.EntryFeeId, Template.TemplateId, Pool, First, Second);

    public static ClassicPrizes OfDuel(MatchTemplateEntry template)
    {
        var pool = ResolvePrizePool(template, fallbackPlayers: 2);
        // The Duel winner takes the whole pool.
        return new(template, pool, pool, 0, 100, 0);
    }

    public static ClassicPrizes OfArena(MatchTemplateEntry template, (float First, float Second) usualShares)
    {
        var pool = ResolvePrizePool(template, fallbackPlayers: 4);
        var firstPercent = Percent(template.FirstPrizePercent, usualShares.First);
        var secondPercent = Percent(template.SecondPrizePercent, usualShares.Second);
        var first = (int)MathF.Round(firstPercent / 100 * pool);
        // Second place gets at most what first place leaves. A pool of 3 at 50 and 50 percent
        // rounds to 2 and 2, so second is cut to 1 and the sum stays 3.
        var second = Math.Min((int)MathF.Round(secondPercent / 100 * pool), Math.Max(pool - first, 0));
        return new(template, pool, first, second, firstPercent, secondPercent);
    }

    public static ClassicPrizes Of(MatchTemplateEntry template, ClassicEntries entries) =>
        entries.IsDuel ? OfDuel(template) : OfArena(template, entries.ArenaShares);

    static int ResolvePrizePool(MatchTemplateEntry template, int fallbackPlayers)
    {
        // A pool named by the entry wins over the calculation. Otherwise a fee of 100 with 4
        // players and 10 percent kept gives 100 × 4 × 0.9 = 360.
        if (template.PrizePool > 0) return template.PrizePool;
        var players = template.MaxPlayers >= 1 ? template.MaxPlayers : fallbackPlayers;
        var kept = 1 - (decimal)Percent(template.PlatformFeePercent, UsualFeePercent) / 100;
        var pool = LudoMivelAAAEntryFeeAmountResolver.Resolve(template) * players * kept;
        // The cap keeps the cast to int from overflowing.
        return (int)Math.Min(Math.Round(pool, MidpointRounding.AwayFromZero), int.MaxValue);
    }

    /// <summary>
    /// A value of 0 or less counts as not given, and the usual one takes its place.
    /// </summary>
    static float Percent(float own, float usual) => Math.Clamp(own > 0 ? own : usual, 0, 100);
}
