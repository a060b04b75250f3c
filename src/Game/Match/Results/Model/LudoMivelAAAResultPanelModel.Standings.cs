/*
 * Turns reported ranking rows into the rows the panel lists. BuildRankRows fills gaps in each row,
 * such as a missing rank or name, and asks BuildRankSubtitle for the text under the name, which
 * depends on the panel's state and the place.
 */
using System.Globalization;

namespace LudoMivel.Game;

public sealed partial class LudoMivelAAAResultPanelModel
{
    const int MostRankRows = 4;

    /// <summary>
    /// Rows are cut to four and numbered before null ones are dropped, so a null row uses up a
    /// place and those after it keep their position: a third row without a rank still shows 3.
    /// </summary>
    public static IReadOnlyList<LudoMivelAAAResultRankRow> BuildRankRows(
        IReadOnlyList<Popup.ResultRowData?>? rows, LudoMivelAAAResultPanelState state, bool isArena) =>
    [
        .. from entry in (rows ?? []).Take(MostRankRows).Index()
           where entry.Item is not null
           let row = entry.Item
           let rank = row.rank < 1 ? entry.Index + 1 : row.rank
           let country = LudoMivelCountryDisplayHelper.FirstCountry(row.countryName, row.countryCode)
           select new LudoMivelAAAResultRankRow(
               Rank: state == LudoMivelAAAResultPanelState.Refund ? "✓" : Digits(rank),
               CountryCode: row.countryCode ?? "",
               PlayerName: row.playerName.IsBlank() ? "Player" : row.playerName,
               Subtitle: LudoMivelCountryDisplayHelper.PrefixSubtitle(country,
                   BuildRankSubtitle(row, state, isArena, rank)),
               Score: Digits(row.score),
               AvatarUrl: row.avatarUrl ?? "",
               AvatarId: row.avatarId ?? "",
               Initials: InitialsForName(row.playerName),
               Avatar: row.avatar),
    ];

    public static string BuildRankSubtitle(Popup.ResultRowData row, LudoMivelAAAResultPanelState state, bool isArena,
        int rank)
    {
        // This and the refund check come before the amount, so nothing reads as credited while it
        // is pending or returned.
        if (state == LudoMivelAAAResultPanelState.Processing) return "Settlement pending";
        if (state == LudoMivelAAAResultPanelState.Refund) return "Entry refunded";
        // Also catches a null amount, which the Trim below could not take.
        if (IsZeroPrizeText(row.amountText)) return "No prize";
        var amount = row.amountText.Trim();
        // In an Arena, "D 126" at rank 2 gives "2nd winner · D 126 credited"; at rank 3 the amount
        // stands alone.
        return (isArena, rank) switch
        {
            (true, 1) => $"1st winner · {amount} credited",
            (true, 2) => $"2nd winner · {amount} credited",
            (false, 1) => $"Winner · {amount} credited",
            _ => amount,
        };
    }

    /// <summary>Of the first and the last word, or the first two letters of a single one.</summary>
    public static string InitialsForName(string? playerName)
    {
        var name = playerName.Or("P");
        var words = name.Split([' ', '_', '-'], StringSplitOptions.RemoveEmptyEntries);
        // "ana_maria lopez" gives "AL" and "Ludo" gives "LU". A name made only of separators has
        // no words, so it takes the first branch and words[0] is not touched.
        return (words.Length < 2 ? Letters(name, 2) : Letters(words[0], 1) + Letters(words[^1], 1)).ToUpperInvariant();
    }

    /// <summary>Whole letters: one may take several characters.</summary>
    static string Letters(string text, int count) =>
        new StringInfo(text) is var letters && letters.LengthInTextElements > count
        ? letters.SubstringByTextElements(0, count)
        : text;

    static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);
}
