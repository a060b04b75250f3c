/*
 * Looks for the prize from the closest source to the loosest: labels on the reply, labels on its
 * data, the cup's slide, then a scan of the raw text. In cuts the label that wins down to its
 * amount.
 */
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>Finds the Local Cup's prize in the hero slider reply.</summary>
public static partial class CupPrize
{
    /// <summary>The amount alone where the label holds one; empty without a label.</summary>
    public static string In(BackendHeroResponse? reply, string body)
    {
        var label =
            Words.FirstNonEmpty(reply?.FirstLabel(), reply?.data?.FirstLabel(), OnSlides(reply), InText(body));
        label = label.Replace("<br>", "\n").Replace("<br/>", "\n").Replace("<br />", "\n");
        // "Win D2,000 today" gives "D2,000"; a label without an amount is returned whole.
        return Amount().Match(label).Value.Or(label);
    }

    static string? OnSlides(BackendHeroResponse? reply)
    {
        var data = reply?.data;
        BackendHeroSlide?[]?[] lists =
            [reply?.slides, data?.slides, data?.hero_slides, data?.heroSlides, data?.banners, data?.items];
        // The first list with entries decides alone; a later list is not tried even if this one
        // holds no cup.
        return Array.Find(lists, list => list is { Length: > 0 })?.OfType<BackendHeroSlide>().Where(IsCup)
            .Select(slide => slide.FirstLabel().Or(Amount().Match(slide.title ?? "").Value))
            .FirstOrDefault(prize => prize != "");
    }

    /// <summary>
    /// Only the first filled field is judged, so "local_cup" passes as "localcup"; a slide with
    /// none of them filled passes too.
    /// </summary>
    static bool IsCup(BackendHeroSlide slide) =>
        Words.FirstNonEmpty(slide.key, slide.target, slide.primary_action, slide.eyebrow, slide.badge, slide.title)
            .Word().Replace(" ", "").Replace("_", "").Replace("-", "") is var kind
        && (kind == "" || kind.Contains("cup") || kind.Contains("dalasi") || kind.Contains("local"));

    /// <summary>
    /// Labels go before numbers; a number of 2000 becomes "D2000", and a negative one counts as
    /// none.
    /// </summary>
    static string InText(string body) => Words.FirstNonEmpty(
        JsonScan.Quoted(body, "dalasi_cup_prize_label", "local_cup_prize_label", "prize_pool_label",
            "prize_label", "amount_label"),
        JsonScan.Number(body, "dalasi_cup_prize_amount", "local_cup_prize_amount", "prize_pool", "prize_amount")
            is >= 0 and var amount ? FormattableString.Invariant($"D{amount}") : "");

    // The mark must begin a word, or "Round 2" would hold two dalasi.
    [GeneratedRegex(@"(?<!\p{L})(?:D|₦|₵|CFA\s?|L\$)\s?\d[\d,]*(?:\.\d+)?", RegexOptions.IgnoreCase)]
    private static partial Regex Amount();
}
