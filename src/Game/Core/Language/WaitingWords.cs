using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>
/// The words and dashes that stand in for something on its way, as code writes them: "Loading tickets...", "CHECKING",
/// "Please wait…", "—". A label shows them only when the wait lasts.
/// </summary>
static partial class WaitingWords
{
    /// <summary>Whole sentences that stand where an answer has yet to say more.</summary>
    static readonly HashSet<string> StandIns =
    [
        "Play your best run.", "Get ready for the next cup.", "Final standings.", "Current availability",
        "Tournament details appear when an event is available.", "Schedule to be announced", "No results available",
        "Fees and prizes load after sign-in", "Linked browsers will appear here.",
        "Available rewards and qualification requirements are shown here when a referral offer is active.",
    ];

    const int Longest = 120;

    public static bool Match(string text) =>
        text.Length <= Longest && (Words().IsMatch(text) || StandIns.Contains(text));

    /// <summary>
    /// Not among them is what a card comes up to say, such as "Reconnecting...": it would be empty at first.
    /// </summary>
    [GeneratedRegex(@"\b(loading|checking)\b|(^|\s)(—|--?|\.\.\.|…)$|^-- |^(calculating|cancelling|confirming|"
        + "fetching|joining|opening|please wait|processing|refreshing|saving|sending|starting|submitting|updating)"
        + @"\b.*(\.\.\.|…)$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Words();
}
