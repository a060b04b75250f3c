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
    public static bool IsIcon(Label? text) => text == null || HasWord(text.Font.Family, iconFonts)
        || (text.Text.Length < 3 && HasWord(text.Node.Name, iconWords));

    public static void Apply(Label? text)
    {
        if (text == null || IsIcon(text) || SettingsFullPageView.Owns(text.Node)) return;
        text.CharacterSpacing = 0;
        var isInButton = text.Node.GetAbove<Button>(inactive: true) is not null;
        if (isInButton) LudoMivelButtonTypography.ApplyFont(text);
        var isProse = IsProse(text);
        var isHeading = !isProse && (isInButton || text.Size >= HeadingSize || HasWord(text.Node.Name, headingWords));
        if (!isInButton) text.Font = isHeading ? VisualPolishTheme.Current.Bold : Font;
        if (isProse || isHeading) (text.FontStyle, text.Weight) = (text.FontStyle & ~FontStyle.Bold, 400);
    }

    static bool IsProse(Label text) => HasWord(text.Node.Name, proseWords)
        || proseNames.Contains(text.Node.Name, StringComparer.OrdinalIgnoreCase)
        || text.Node.GetAbove<InputField>(inactive: true) is not null;

    static bool HasWord(string text, string[] words)
    {
        foreach (var word in words)
            if (text.Contains(word, StringComparison.OrdinalIgnoreCase)) return true;
        return false;
    }
}
