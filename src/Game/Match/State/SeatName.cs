namespace LudoMivel.Game;

/// <summary>The name shown on a seat.</summary>
static class SeatName
{
    public const int Longest = 32;

    /// <summary>
    /// The first name that is there, cut to what a seat holds, but never inside a pair of characters.
    /// </summary>
    public static string Of(int seat, params ReadOnlySpan<string?> names)
    {
        foreach (var name in names)
            if (!name.IsBlank()) return Cut(name!.Trim());
        return $"Player {seat}";
    }

    static string Cut(string name) =>
        name.Length <= Longest ? name : name[..(char.IsHighSurrogate(name[Longest - 1]) ? Longest - 1 : Longest)];
}
