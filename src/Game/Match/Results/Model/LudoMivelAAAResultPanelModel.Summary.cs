/*
 * Builds the summary rows of Duel and Arena panels, along with the country and ordinal texts they
 * need. Rows that do not apply come back as empty arrays and are spread into the list, so they
 * vanish without leaving a blank line. The solo run panels use the country row and the empty array
 * too.
 */
namespace LudoMivel.Game;

public sealed partial class LudoMivelAAAResultPanelModel
{
    /// <summary>
    /// Gives conditional spreads a typed empty branch.
    /// </summary>
    static readonly LudoMivelAAAResultSummaryRow[] NoSummary = [];

    public static IReadOnlyList<LudoMivelAAAResultSummaryRow> BuildMatchSummaryRows(
        LudoMivelAAAResultPanelState state, bool isArena, int localRank, bool hasPrize)
    {
        // A refund returns early, since prize rule, country and credit do not apply to it.
        if (state == LudoMivelAAAResultPanelState.Refund)
            return [new("Mode", isArena ? "Arena" : "Duel"), new("Wallet", "Refunded", true)];
        return
        [
            new("Mode", isArena ? "Arena · 2 Winners" : "Duel · 1 Winner"),
            .. CountryRow(),
            .. isArena ? ArenaPrizeRow(state, localRank) : [new("Prize Rule", "Winner Takes All")],
            hasPrize ? new("Wallet", "Withdrawable Balance", true) : new("Wallet Change", "No Credit"),
        ];
    }

    /// <summary>The country by which the player appears in standings; may be empty.</summary>
    public static string ResolveLocalCountryLabel() => LudoMivelCountryDisplayHelper.FirstCountry(
        App.Settings.GetText("country_name"), LudoMivelSession.CountryCode, App.Settings.GetText("country_code"),
        App.Settings.GetText("selected_country_code"), GameplaySessionData.CountryCode);

    /// <summary>
    /// 11, 12 and 13 are tested on the last two digits before the last digit counts, so 21 is
    /// "21st" but 111 is "111th". A rank below 1 is unknown and gives "-".
    /// </summary>
    public static string Ordinal(int rank) =>
        rank < 1 ? "-" : rank + (rank % 100 is 11 or 12 or 13 ? "th" : (rank % 10) switch
        {
            1 => "st",
            2 => "nd",
            3 => "rd",
            _ => "th",
        });

    static LudoMivelAAAResultSummaryRow[] CountryRow() =>
        ResolveLocalCountryLabel() is { Length: > 0 } country ? [new("Country", country)] : NoSummary;

    /// <summary>
    /// A draw or a pending settlement has no settled place, so it gets no row.
    /// </summary>
    static LudoMivelAAAResultSummaryRow[] ArenaPrizeRow(LudoMivelAAAResultPanelState state, int localRank) =>
        state switch
        {
            LudoMivelAAAResultPanelState.Victory => [new("Prize Tier", "1st Place")],
            LudoMivelAAAResultPanelState.RunnerUp => [new("Prize Tier", "2nd Place")],
            LudoMivelAAAResultPanelState.Defeat => [new("Your Rank", Ordinal(localRank) + " Place")],
            _ => NoSummary,
        };
}
