namespace LudoMivel.Game;

/// <summary>What a player may choose to be called. Longer names from before stay until they are changed.</summary>
public static class DisplayName
{
    public const int Longest = 20;
    public const string Rule = "Enter a display name with 2–20 characters.";

    public static bool Is(string trimmed) => trimmed.Length is >= 2 and <= Longest && ReadableName.Is(trimmed);
}
