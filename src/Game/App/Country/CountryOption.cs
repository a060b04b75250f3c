/*
 * Keeps the fixed table of markets and pairs its rows with the cards on a page. CreateOption
 * resolves a code or a name to a row and falls back to International. Link first brings the
 * authored options in line with the table, then hands out the cards that are left, sorts the
 * result and switches the cards on or off.
 */
namespace LudoMivel.Game;

/// <summary>A market that the country page can offer, and its card.</summary>
public sealed record CountryOption(
    string CountryName, string CountryCode, string CurrencyCode, string CurrencyDisplay, string Subtitle)
{
    /// <summary>
    /// Must stay above Table: static fields are initialised from top to bottom, and the row in
    /// Table would otherwise be null.
    /// </summary>
    static readonly CountryOption International =
        new("International", "INTL", "USD", "US Dollar (USD)", "Select your country");

    /// <summary>In the order of the page.</summary>
    static readonly CountryOption[] Table =
    [
        new("The Gambia", "GM", "GMD", "Dalasi (GMD)", "LudoMivel Gambia"),
        new("Nigeria", "NG", "NGN", "Naira (NGN)", "LudoMivel Nigeria"),
        International,
        new("Ghana", "GH", "GHS", "Cedi (GHS)", "LudoMivel Ghana"),
        new("Senegal", "SN", "XOF", "CFA (XOF)", "LudoMivel Senegal"),
        new("Liberia", "LR", "LRD", "Liberian Dollar (LRD)", "LudoMivel"),
    ];

    /// <summary>
    /// The first match wins, so a name that holds both "ghana" and "west africa" gives GH, not SN.
    /// </summary>
    static readonly (string Word, string Code)[] Words =
    [
        ("gambia", "GM"), ("ghana", "GH"), ("nigeria", "NG"), ("senegal", "SN"), ("west africa", "SN"),
        ("liberia", "LR"), ("other", "INTL"), ("global", "INTL"), ("intl", "INTL"), ("international", "INTL"),
    ];

    public LudoMivelCountryCard? Card { get; init; }

    public bool IsInternational => CountryCode == "INTL";

    /// <summary>
    /// Closed markets stay in Table, so their names and codes still resolve; Link only hides their
    /// cards.
    /// </summary>
    public bool IsOffered => CountryCode is "GM" or "NG" or "INTL";

    public bool IsSelectable => Card != null && Card.IsInteractable;

    /// <summary>
    /// Gives -1 for a code that is not in Table.
    /// </summary>
    public int CountryOrder => Array.FindIndex(Table, row => row.CountryCode == CountryCode);

    /// <summary>By its code, else by a word in its name; whatever is unknown is the international market.</summary>
    public static CountryOption CreateOption(string? name, string? code = null) =>
        WithCode(code) ?? WithCode(Array.Find(Words, row => name.Word().Contains(row.Word)).Code) ?? International;

    /// <summary>Gives every option its card and every card an option, and hides the cards of closed markets.</summary>
    public static List<CountryOption> Link(List<CountryOption> authored, List<LudoMivelCountryCard> cards)
    {
        // ConvertAll builds a new list, so the authored one stays unchanged.
        var options = authored.ConvertAll(option => option.Normalized());
        // The test is made card by card as the loop goes, so a card that is listed twice gets only
        // one option.
        foreach (var card in cards.Where(card => !options.Exists(option => option.Card == card)))
        {
            var inferred = CreateOption(card.Node.Name) with { Card = card };
            // An option of the same market that has no card yet takes this one. Without such an
            // option the inferred one is added, so two cards of one market both survive.
            var waiting =
                options.FindIndex(option => option.Card == null && option.CountryCode == inferred.CountryCode);
            if (waiting < 0) options.Add(inferred);
            else options[waiting] = options[waiting] with { Card = card };
        }
        // Options that got no card are dropped here, which the card access in the next line relies
        // on.
        options = [.. options.Where(option => option.Card != null).OrderBy(option => option.CountryOrder)];
        // Closed markets are hidden but stay in the returned list.
        foreach (var option in options) option.Card!.Node.Active = option.IsOffered;
        return options;
    }

    /// <summary>
    /// A miss in Words gives a null code, which matches no row, and so CreateOption ends at
    /// International.
    /// </summary>
    static CountryOption? WithCode(string? code) => Array.Find(Table, row => row.CountryCode.Word() == code.Word());

    CountryOption Normalized()
    {
        // The table overrules the authored name, code, currency code and subtitle. Only the card
        // and a currency text that was filled in are kept.
        var row = CreateOption(CountryName, CountryCode);
        return row with { Card = Card, CurrencyDisplay = CurrencyDisplay.Or(row.CurrencyDisplay) };
    }
}
