using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>
/// Whether others can read a player's name. It has something to see, and no signs that the eye passes over: with those,
/// one name could look like another.
/// </summary>
public static partial class ReadableName
{
    // It makes one picture of several, as in a family.
    const int Joiner = 0x200D;

    // Letters by their kind, and blank all the same.
    const string Blank = "\u115F\u1160\u2800\u3164\uFFA0";

    public static bool Is(string name) => name.EnumerateRunes().All(IsPlain) && name.EnumerateRunes().Any(IsSeen)
        && !UnseenInWord().IsMatch(name);

    static bool IsPlain(Rune sign) => sign.Value == Joiner
        || !Rune.IsControl(sign) && Rune.GetUnicodeCategory(sign) != UnicodeCategory.Format
            && !Blank.Contains(sign.ToString());

    static bool IsSeen(Rune sign) => Rune.IsLetterOrDigit(sign) || Rune.IsSymbol(sign) || Rune.IsPunctuation(sign);

    /// <summary>What shapes a picture does nothing to a letter; only a key's picture begins with a digit.</summary>
    [GeneratedRegex(@"(^|[\p{L}\p{N}\s])[\u034F\u200D\uFE00-\uFE0F](?!\u20E3)")]
    private static partial Regex UnseenInWord();
}
