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

    // On any letter. The fonts draw others only where one of the signs above has them in it.
    const string Accents = @"\u0300\u0301\u0303\u0309\u0323";

    public static bool Is(string name) => !name.Any(char.IsSurrogate) && Written().IsMatch(Composed(name));

    /// <summary>The one way to store a name, however its accents are typed. Yoruba's dot below is often a line.</summary>
    public static string Composed(string name) => name.Replace('\u0329', '\u0323').Normalize();

    /// <summary>What can be drawn of a name from before the rule, if anything.</summary>
    public static string PartOf(string name) => Undrawn().Replace(name, "").Trim();

    [GeneratedRegex($@"^ *[{Signs}][{Signs}{Accents} ]*\z")]
    private static partial Regex Written();

    [GeneratedRegex($"[^{Signs}{Accents} ]")]
    private static partial Regex Undrawn();
}
