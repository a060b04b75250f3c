using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>
/// Whether others can read a player's name: it is written in letters and signs that the app's fonts have. What the eye
/// passes over is none of them, or one name could look like another.
/// </summary>
public static partial class ReadableName
{
    public const string Rule = "Use Latin letters, digits and simple signs, without emoji.";

    // Latin with the letters of Africa, Europe, Vietnam and the Pacific, Greek and Cyrillic.
    const string Signs = @"!-~\u00A1-\u00AC\u00AE-\u017FƁɓƊɗƉɖƏəƎǝƐɛƑƒƔɣƆɔƘƙƝɲƠơƯưƲʋƳƴǍ-ǜǦ-ǫǸ-ǿȘ-țʻʼ"
        + @"\u0386-\u03CE\u0400-\u0481\u048A-\u0513ḌḍḤḥḾḿṄṅṆṇṚṛṢṣṬṭẀ-ẅẒẓẞ\u1EA0-\u1EF9‘’–";

    const string Accents = @"\u0300-\u0304\u0306-\u030C\u031B\u0323\u0326-\u0328";

    public static bool Is(string name) => Written().IsMatch(name);

    /// <summary>What can be drawn of a name from before the rule, if anything.</summary>
    public static string PartOf(string name) => Undrawn().Replace(name, "").Trim();

    [GeneratedRegex($@"^ *[{Signs}][{Signs}{Accents} ]*\z")]
    private static partial Regex Written();

    [GeneratedRegex($"[^{Signs}{Accents} ]")]
    private static partial Regex Undrawn();
}
