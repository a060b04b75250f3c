/*
 * Builds a bundle from a reply row and words it for a list. Of prefers the explicit fields and
 * otherwise runs the two extractors over the row's texts, and Label joins whatever parts were
 * found.
 */
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>A data bundle. Size and validity come from its description where they are not given.</summary>
public sealed partial record FixedProductDto(string Size, string Validity, decimal Price, string Description)
{
    public static FixedProductDto Of(ReplyRow row)
    {
        // The order matters: the first text that yields a result wins, separately for size and
        // validity.
        string[] texts = [row.Text("description"), row.Text("package_label"), row.Text("raw_description")];
        return new(row.Text("data_amount").Or(First(ExtractDataSize)), row.Text("validity").Or(First(ExtractValidity)),
            row.Number("destination_amount", "amount", "provider_amount"),
            row.Text("package_label", "description", "amount_label", "raw_description"));

        string First(Func<string, string> extract) => texts.Select(extract).FirstOrDefault(found => found != "", "");
    }

    /// <summary>
    /// "1.5gb" becomes "1.5 GB", and "2G" becomes "2 GB" because only the unit's first letter is
    /// kept.
    /// </summary>
    public static string ExtractDataSize(string text) => DataSize().Match(text) is { Success: true } size
        ? $"{size.Groups[1]} {char.ToUpperInvariant(size.Groups[2].Value[0])}B" : "";

    public static string ExtractValidity(string text)
    {
        // A counted span goes before the bare words, so "Daily 3 days" gives "3 Days".
        if (Span().Match(text) is not { Success: true } span)
            return text.HoldsAny("daily") ? "1 Day" : text.HoldsAny("weekly") ? "7 Days"
                : text.HoldsAny("monthly") ? "30 Days" : "";
        // The pattern allows at most nine digits, so neither the parse nor the multiplication by 7
        // can overflow.
        var count = long.Parse(span.Groups[1].Value);
        var plural = count == 1 ? "" : "s";
        // The first letter is enough to tell the pattern's units apart; "2 weeks" becomes "14
        // Days".
        return char.ToLowerInvariant(span.Groups[2].Value[0]) switch
        {
            'h' => $"{count} Hours",
            'w' => $"{count * 7} Days",
            'm' => $"{count} Month{plural}",
            _ => $"{count} Day{plural}",
        };
    }

    /// <summary>
    /// Empty parts are skipped, as is a price of zero. With nothing left it shows the description,
    /// and without that "Package 1" for index 0.
    /// </summary>
    public string Label(string currency, int index) => string
        .Join(" | ", ((string[])[Size, Validity, Price > 0 ? $"{currency} {Price.Short()}".Trim() : ""])
            .Where(part => part != ""))
        .Or(Description).Or($"Package {index + 1}");

    [GeneratedRegex(@"([0-9]+(?:\.[0-9]+)?)\s*(GB|MB|KB|G)", RegexOptions.IgnoreCase)]
    private static partial Regex DataSize();

    [GeneratedRegex(@"([0-9]{1,9})\s*-?\s*(day|hr|hour|week|month)", RegexOptions.IgnoreCase)]
    private static partial Regex Span();
}
