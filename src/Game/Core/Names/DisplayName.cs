namespace LudoMivel.Game;

/// <summary>What a player may choose to be called. Longer names from before stay until they are changed.</summary>
public static class DisplayName
{
    public const int Longest = 20;
    public const string Rule = "Enter a display name with 2–20 characters.";

    /// <summary>What is wrong with a name, in words for its owner; null for a good one.</summary>
    public static string? Problem(string trimmed) =>
        trimmed.Length is < 2 or > Longest ? Rule : ReadableName.Is(trimmed) ? null : ReadableName.Rule;
}
