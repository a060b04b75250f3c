using System.Text.RegularExpressions;

namespace LudoMivel.Tour;

/// <summary>Tells a test which texts a French player would have to read in English.</summary>
public static partial class French
{
    /// <summary>The texts on show that have words and no translation.</summary>
    /// <param name="names">People, brands and codes, which stay as they are.</param>
    public static string[] Missing(params string[] names) =>
    [
        .. Find.All<TextGraphic>().Where(text => text is { Enabled: true, Verbatim: false, Node.IsShown: true })
            .Select(text => text.Text).Where(text => !LudoMivelFrenchText.Knows(text))
            .SelectMany(text => text.Split(LudoMivelFrenchText.Joints, StringSplitOptions.TrimEntries))
            .Where(part => !LudoMivelFrenchText.Knows(part) && !names.Contains(part))
            .Where(part => LudoMivelFrenchText.Words().IsMatch(part) && !DayOrCode().IsMatch(part))
            .Distinct().Order(),
    ];

    /// <summary>For what is written in the player's language from the start, as the operator's pages are.</summary>
    public static string Or(string english, string french) =>
        LudoMivelOnboardingPrefs.GetLanguageCode() == "fr" ? french : english;

    /// <summary>
    /// Some dates are made in French, and every test begins on a first of March. A room's code, "#9CBDB1", has letters by
    /// chance.
    /// </summary>
    [GeneratedRegex(@"^([a-z]{3}\., )?\d+(er)? mars$|^#[0-9A-Z]+$")]
    private static partial Regex DayOrCode();
}
