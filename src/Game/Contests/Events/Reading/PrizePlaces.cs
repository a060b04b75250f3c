/*
 * Turns a prize tier's first and last place into text, writing a range only when the end lies
 * beyond the start, so 4 to 4 reads as one place.
 */
namespace LudoMivel.Game;

/// <summary>The words for the places of a prize tier.</summary>
public static class PrizePlaces
{
    public static string BuildRankLabel(int start, int end, int fallbackStart)
    {
        if (start < 1) start = fallbackStart;
        return start < end ? $"{start}-{end}" : $"{start}";
    }

    public static string BuildPlaceTitle(int start, int end) =>
        start < 1 ? "Prize Tier" : start < end ? $"Ranks {start}-{end}" : $"{start}{Suffix(start)} Place";

    /// <summary>
    /// The last two digits are tried first: 111 leaves 11 and gets "th", while 21 gets "st".
    /// </summary>
    static string Suffix(int place) => (place % 100, place % 10) switch
    {
        ( >= 11 and <= 13, _) => "th",
        (_, 1) => "st",
        (_, 2) => "nd",
        (_, 3) => "rd",
        _ => "th",
    };
}
