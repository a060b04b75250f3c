namespace LudoMivel.Game;

static class Words
{
    /// <summary>A backend word as it is compared: trimmed, in lower case.</summary>
    public static string Word(this string? text) => text?.Trim().ToLowerInvariant() ?? "";

    public static bool IsBlank(this string? text) => string.IsNullOrWhiteSpace(text);

    /// <summary>The trimmed text, or another one in place of a blank.</summary>
    public static string Or(this string? text, string other) => text.IsBlank() ? other : text!.Trim();
}
