using System.Globalization;
using System.Text;

namespace LudoMivel.Game;

/// <summary>Names as they are searched and sorted: without accents and capitals.</summary>
static class CountrySearch
{
    public static string Plain(string text) => string.Concat(text.Normalize(NormalizationForm.FormD)
        .Where(letter => char.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark))
        .ToLowerInvariant().Normalize(NormalizationForm.FormC);
}
