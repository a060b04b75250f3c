/*
 * Turns the backend's country list into records, filling missing dial codes from the app's own
 * directory.
 */
namespace LudoMivel.Game;

/// <summary>A country whose phones can be topped up.</summary>
public sealed record CountryDto(string Iso, string Name, string DialCode, bool SupportsAirtime, bool SupportsData)
{
    public string DisplayName => Name.Or(Iso) + (DialCode == "" ? "" : $" ({DialCode})");

    /// <summary>Stands in for a list that could not be had.</summary>
    public static CountryDto Registered(string iso) => new(iso, LudoMivelRealCountryPrefs.GetEnglishCountryName(iso),
        LudoMivelCountryCallingCodeDirectory.Resolve(iso), SupportsAirtime: true, SupportsData: true);

    /// <summary>
    /// A row without an ISO code is dropped, as nothing could be ordered for it.
    /// </summary>
    public static CountryDto[] ParseCountriesBody(string? body) =>
        [.. ReplyRow.Of(body).Rows("countries").Select(Of).Where(it => it.Iso != "")];

    static CountryDto Of(ReplyRow row)
    {
        var iso = row.Text("iso_name", "iso_code", "code").ToUpperInvariant();
        // Takes the row's phone code, then its first calling code that is not empty, then the
        // directory's.
        var dial = row.Text("phone_code").Or(row.Texts("calling_codes").FirstOrDefault(code => code != "", ""))
            .Or(LudoMivelCountryCallingCodeDirectory.Resolve(iso));
        // Both "256" and "+256" become "+256", and an empty code stays empty.
        return new(iso, row.Text("name"), dial == "" ? "" : "+" + dial.TrimStart('+'), row.Flag("airtime_available"),
            row.Flag("data_available"));
    }
}
