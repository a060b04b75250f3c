using System.Globalization;
using System.Text;

namespace LudoMivel.Game;

/// <summary>Names as they are searched and sorted: without accents and capitals.</summary>
static class CountrySearch
{
    /// <summary>What people type for a country whose name and code they don't.</summary>
    static readonly Dictionary<string, string> ShortNames = new() { ["uk"] = "GB", ["usa"] = "US", ["uae"] = "AE" };

    /// <param name="key">In plain letters.</param>
    public static bool IsCode(string key, string code) =>
        code.Equals(ShortNames.GetValueOrDefault(key, key), StringComparison.OrdinalIgnoreCase);

    public static string Plain(string text) => string.Concat(text.Normalize(NormalizationForm.FormD)
        .Where(letter => char.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark))
        .ToLowerInvariant().Normalize(NormalizationForm.FormC);
}
