/*
 * Finds a country in a JSON row or a plain value and turns it into text for the screen. FormatName
 * decides what counts as a country, and its empty string means none. FormatCompact shortens that
 * result to a code, and the last two public methods join name or code to other text.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Countries beside names and in subtitles, out of rows that name the field in many ways.</summary>
public static class LudoMivelCountryDisplayHelper
{
    /// <summary>
    /// FormatCompact looks a code up by the name FormatName returned, so names here must be spelt
    /// as title case makes them: "united states" becomes "United States", then "US".
    /// </summary>
    static readonly (string Code, string Name)[] Known =
    [
        ("KE", "Kenya"), ("NG", "Nigeria"), ("GB", "United Kingdom"), ("SN", "Senegal"), ("SL", "Sierra Leone"),
        ("GM", "Gambia"), ("US", "United States"), ("GH", "Ghana"), ("LR", "Liberia"),
    ];

    /// <summary>
    /// Tried in this order until one gives a country, so a player's own field wins over a plain
    /// "country".
    /// </summary>
    static readonly string[] Fields =
    [
        "player_country_name", "playerCountryName", "profile_country_name", "profileCountryName", "user_country_name",
        "userCountryName", "player_country_code", "playerCountryCode", "profile_country_code", "profileCountryCode",
        "user_country_code", "userCountryCode", "country_name", "countryName", "country", "nationality",
        "country_code", "countryCode", "country_iso", "countryIso", "country_alpha2", "countryAlpha2",
        "iso_country_code", "isoCountryCode", "flag_country_code", "flagCountryCode",
    ];

    public static string ResolveFromJsonObject(string? row) =>
        FirstCountry(Fields.Select(field => JsonScan.Text(row, field)));

    /// <summary>The name of the first value that is a country.</summary>
    public static string FirstCountry(params IEnumerable<string?> values) =>
        values.Select(FormatName).FirstOrDefault(name => name != "") ?? "";

    /// <summary>Codes become names where we know them. "Global" and its like are no country.</summary>
    public static string FormatName(string? value)
    {
        var upper = value?.Trim().ToUpperInvariant() ?? "";
        if (upper is "" or "INTL" or "INTERNATIONAL" or "GLOBAL" or "WORLD" or "ALL") return "";
        if (Array.Find(Known, country => country.Code == upper).Name is { } name) return name;
        // An unknown pair of letters stays a code in capitals. Longer text is lowered first,
        // because title casing leaves words in full capitals alone: "SOUTH AFRICA" becomes "South
        // Africa".
        return upper.Length == 2 ? upper : CultureInfo.InvariantCulture.TextInfo.ToTitleCase(upper.ToLowerInvariant());
    }

    public static string FormatCompact(string? value)
    {
        var name = FormatName(value);
        return Array.Find(Known, country => country.Name == name).Code ?? name;
    }

    public static string PrefixSubtitle(string? country, string? subtitle)
    {
        var (name, text) = (FormatName(country), subtitle?.Trim() ?? "");
        if (text == "") return name;
        // An empty name counts as contained, so without a country the text comes back with no
        // separator.
        return Contains(text, name) ? text : $"{name} | {text}";
    }

    public static string AppendCompactToName(string? playerName, string? country)
    {
        var (name, code) = (playerName.IsBlank() ? "Player" : playerName!.Trim(), FormatCompact(country));
        return Contains(name, code) ? name : $"{name} | {code}";
    }

    static bool Contains(string text, string part) => text.Contains(part, StringComparison.OrdinalIgnoreCase);
}
