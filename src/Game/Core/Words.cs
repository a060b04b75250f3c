namespace LudoMivel.Game;

/// <summary>Small things that all code does with texts.</summary>
static class Words
{
    /// <summary>A backend word as it is compared: trimmed, in lower case.</summary>
    public static string Word(this string? text) => text?.Trim().ToLowerInvariant() ?? "";

    public static bool IsBlank(this string? text) => string.IsNullOrWhiteSpace(text);

    /// <summary>The trimmed text, or another one in place of a blank.</summary>
    public static string Or(this string? text, string other) => text.IsBlank() ? other : text!.Trim();

    /// <summary>The first that is not blank, trimmed; else empty.</summary>
    public static string FirstNonEmpty(params ReadOnlySpan<string?> texts)
    {
        foreach (var text in texts)
            if (!text.IsBlank()) return text!.Trim();
        return "";
    }

    /// <summary>In any letter case.</summary>
    public static bool SameAs(this string? text, string other) =>
        string.Equals(text, other, StringComparison.OrdinalIgnoreCase);

    /// <summary>Its letters and digits alone, in lower case, for matching.</summary>
    public static string Bare(this string text) => string.Concat(text.Where(char.IsLetterOrDigit)).ToLowerInvariant();
}
