/*
 * Sorts a label into heading, prose or neither, and sets its font and weight by that. Apply skips
 * icons and texts on a full settings page, and leaves the font of a button's label to
 * LudoMivelButtonTypography. IsIcon and IsOnFullPage also serve the other text styles.
 */
namespace LudoMivel.Game;

/// <summary>Chooses the font of a text by what its object is called.</summary>
public static class AppVisualTypography
{
    const float HeadingSize = 40;

    static readonly string[]
        iconFonts = ["Awesome", "Symbols"],
        iconWords = ["icon", "glyph", "symbol"],
        proseWords = ["subtitle", "description", "message", "body", "hint", "note", "footer"],
        proseNames = ["sub", "detail", "copy"],
        headingWords = ["title", "heading"];

    public static Font Font => VisualPolishTheme.Current.Regular;

    /// <summary>Shows a sign and no words, so its font is its own.</summary>
    public static bool IsIcon(Label? text) => text == null || text.Font.Family.HoldsAny(iconFonts)
        || (text.Text.Length < 3 && text.Node.Name.HoldsAny(iconWords));

    public static void Apply(Label? text)
    {
        if (text == null || IsIcon(text) || IsOnFullPage(text.Node)) return;
        text.CharacterSpacing = 0;
        var isInButton = text.Node.GetAbove<Button>(inactive: true) is not null;
        if (isInButton) LudoMivelButtonTypography.ApplyFont(text);
        var isProse = IsProse(text);
        // Prose is ruled out first, because "subtitle" also contains "title". The size limit is
        // inclusive: 40 makes a heading.
        var isHeading = !isProse && (isInButton || text.Size >= HeadingSize || text.Node.Name.HoldsAny(headingWords));
        if (!isInButton) text.Font = isHeading ? VisualPolishTheme.Current.Bold : Font;
        // Boldness comes from the font alone here, so the bold style is taken off. A text that is
        // neither kind keeps its style and weight.
        if (isProse || isHeading) (text.FontStyle, text.Weight) = (text.FontStyle & ~FontStyle.Bold, 400);
    }

    /// <summary>The full-page settings set all their texts themselves.</summary>
    internal static bool IsOnFullPage(Node node) => ScreenOwners.Of(node, ScreenKind.SettingsFullPage) is not null;

    /// <summary>
    /// The short names must match whole: "copy" is prose, "copybutton" is not by that rule.
    /// </summary>
    static bool IsProse(Label text) => text.Node.Name.HoldsAny(proseWords)
        || proseNames.Contains(text.Node.Name, StringComparer.OrdinalIgnoreCase)
        || text.Node.GetAbove<InputField>(inactive: true) is not null;
}
