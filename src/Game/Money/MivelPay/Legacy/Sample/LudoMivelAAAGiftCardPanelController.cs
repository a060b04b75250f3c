/*
 * Keeps the chosen brand, amount and country of a sample panel and writes them, with a computed
 * total, into its chips, summary rows and cards. OnWake reads the chip colours and connects the
 * inputs; OnEnable finishes the layout and sets the country. Each choice then takes the same path:
 * store the id, then Show repaints everything from the stored ids. If the panel also has the newer
 * controller, this one switches itself off and sets up nothing.
 */
using static System.FormattableString;
using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// A gift card's brand, amount and country, and what it would cost; it buys nothing.
/// <see cref="LudoMivelReloadlyGiftCardPanelController"/> replaced it; shown in "Legacy.MivelPay.Sample".
/// </summary>
[Single]
public sealed class LudoMivelAAAGiftCardPanelController : Component
{
    public static readonly (string Id, string Label, string Subtitle)[] Brands =
    [
        ("GooglePlay", "Google Play", "Games & apps"), ("Amazon", "Amazon", "Shopping"),
        ("Apple", "Apple", "App Store"),
        ("Netflix", "Netflix", "Entertainment"), ("Spotify", "Spotify", "Music"), ("Steam", "Steam", "Games"),
        ("PlayStation", "PlayStation", "Gaming"), ("Xbox", "Xbox", "Gaming"), ("Uber", "Uber", "Rides & food"),
        ("Airbnb", "Airbnb", "Travel"),
    ];

    public static readonly string[] AmountIds = ["5", "10", "25"];

    static readonly OrderedDictionary<string, string> CountryNames = new()
    {
        ["GM"] = "Gambia", ["NG"] = "Nigeria", ["GH"] = "Ghana", ["SN"] = "Senegal", ["LR"] = "Liberia",
        ["US"] = "United States",
    };

    static readonly ChipLook Blank = new(Color.White, Color.White, Color.White);
    static readonly ChipLook Faint = new(new(1, 1, 1, 0.065f), new(1, 1, 1, 0.08f), Color.White);

    /// <summary>
    /// These are the current choice as well as the initial one: SelectBrand, SelectAmount and
    /// ApplyCountry overwrite them.
    /// </summary>
    public string defaultCountryCode = "", defaultBrandId = "GooglePlay", defaultAmountId = "10";
    public float dalasiPerUsd = 72;

    /// <summary>
    /// Null until OnWake has got past StandsDown, so selecting and asking for the summary need that
    /// first.
    /// </summary>
    SampleChoice brands = null!, amounts = null!;
    ChipLook idleChip = Blank, idleBrand = Faint, active = Blank;

    (string Name, string Subtitle) Brand => brands.Option?.Split([" — ", " - "], StringSplitOptions.TrimEntries) switch
    {
        [var name, var subtitle, ..] => (name, subtitle),
        [var name] => (name, ""),
        _ => Array.Find(Brands, brand => brand.Id == defaultBrandId) is (not null, var name, var subtitle)
            ? (name, subtitle) : (defaultBrandId, "Gift card"),
    };

    string Amount => amounts.Option ?? "$" + defaultAmountId;

    /// <summary>
    /// A code that isn't in the table is shown as it is.
    /// </summary>
    string Country => CountryNames.GetValueOrDefault(defaultCountryCode, defaultCountryCode);

    /// <summary>
    /// "10" at 72 gives "D 720", and "25" gives "D 1,800". An id that is no whole number counts as
    /// 10 dollars.
    /// </summary>
    string Total =>
        Invariant($"D {Math.Round((int.TryParse(defaultAmountId, out var usd) ? usd : 10) * dalasiPerUsd):N0}");

    public void SelectBrand(string id)
    {
        defaultBrandId = id;
        Show(pulsing: brands.Button(id));
    }

    public void SelectAmount(string id)
    {
        defaultAmountId = id;
        Show(pulsing: amounts.Button(id));
    }

    public SummaryRow[] GetPurchaseSummaryRows() =>
    [
        new("Brand", brands.Option ?? Brand.Name), new("Country", Country), new("Amount", Amount),
        new("Total To Pay", Total), new("Deduct From", "Withdrawable Balance"),
    ];

    protected override void OnWake()
    {
        if (StandsDown()) return;
        LudoMivelAAAHomeThemeApplier.ApplyMoneyPanelTheme(Node);
        LudoMivelAAATextInputFieldUtility.EnsureTextViewports(Node);
        Node.GetOrAdd<LudoMivelAAAGiftCardPanelInteractions>();
        // Must come before the first Show, which paints over the very chips that the colours are
        // read from.
        CapturePalette();
        // Brand splits an option at this dash again to get name and subtitle, so the two must
        // agree.
        brands = new(Node, "GiftCardBrandDropdown", "GiftCardBrand_",
            [.. Brands.Select(brand => (brand.Id, $"{brand.Label} — {brand.Subtitle}"))]);
        amounts = new(Node, "GiftCardAmountDropdown", "GiftCardAmountChip_",
            [.. AmountIds.Select(id => (id, "$" + id))]);
        brands.Wire(SelectBrand);
        amounts.Wire(SelectAmount);
        if (Node.DropDownNamed("GiftCardCountryDropdown") is not { } countries) return;
        // Options that were authored are kept. They have to begin with the country's code, as the
        // handler takes the first word: "GM Gambia" gives "GM".
        if (countries.Options is [])
            countries.AddOptions(CountryNames.Select(country => $"{country.Key} {country.Value}"));
        countries.Changed.Add(index => ApplyCountry(countries.Options[index].Text.Split(' ')[0]));
    }

    protected override void OnEnable()
    {
        // Asked on each enable, as the other controller may have been added since waking.
        if (StandsDown()) return;
        LudoMivelAAAHomeThemeApplier.ApplyMoneyPanelTheme(Node);
        LudoMivelAAADropdownLayoutUtility.EnsureDropdownLayouts(Node);
        if (brands.DropDown is null) LudoMivelAAAGiftCardBrandScrollUtility.EnsureBrandScroll(Node);
        ApplyCountry("");
    }

    /// <summary>
    /// Grows the box to 1.04 and back within 0.2 seconds. The smaller of the two ratios applies: at
    /// 0.04 s the rise is half done and at 0.14 s the fall is, and both give 1.02.
    /// </summary>
    static IEnumerator Pulse(Box box)
    {
        const float Rise = 0.08f, Fall = 0.12f;
        var start = App.Clock.RealTime;
        for (var time = 0f; time < Rise + Fall; time = (float)(App.Clock.RealTime - start))
        {
            box.Scale = new(1 + (0.04f * Math.Min(time / Rise, (Rise + Fall - time) / Fall)));
            yield return null;
        }
        // The last frame in the loop can come before the fall is complete, so the size is set
        // exactly here.
        box.Scale = Vector2.One;
    }

    /// <summary>
    /// Not just a question: it also sets Enabled, to false if the newer controller is there and to
    /// true if not.
    /// </summary>
    bool StandsDown() => !(Enabled = Get<LudoMivelReloadlyGiftCardPanelController>() is null);

    void CapturePalette()
    {
        // The panel is expected to be authored with 10 chosen and 5 not, as these two chips stand
        // for the two looks.
        idleChip = ChipLook.Of(Node.MaybeBelow("GiftCardAmountChip_5"), Blank);
        active = ChipLook.Of(Node.MaybeBelow("GiftCardAmountChip_10"), Blank);
        idleBrand = ChipLook.Of(Node.MaybeBelow("GiftCardBrand_Amazon"), Faint) with { Text = idleChip.Text };
        // An idle chip that is all but clear gives no usable look, so fill and border come from
        // Faint and the theme; the text colours read above are kept.
        if (idleChip.Fill.A >= 0.01f) return;
        idleChip = Faint with { Text = idleChip.Text };
        active = new(LudoMivelAAAHomeTheme.ChipActiveFill, LudoMivelAAAHomeTheme.ChipActiveBorder, active.Text);
    }

    void ApplyCountry(string code)
    {
        defaultCountryCode = code.Or(LudoMivelRuntimeFallbackResolver.ResolveCountryCode(null));
        Show(pulsing: null);
    }

    /// <summary>
    /// Repaints the whole panel from the stored choice, so the ids must be set before the call.
    /// </summary>
    void Show(Node? pulsing)
    {
        brands.Show(defaultBrandId, idleBrand, active);
        amounts.Show(defaultAmountId, idleChip, active);
        foreach (var (row, value) in ((string, string)[])[("Brand", Brand.Name), ("Country", Country),
            ("Amount", Amount)])
            Node.TextAt($"GiftCardSummary{row}Row", "Value")?.Text = value;
        // The balance cards are reused: this one shows the brand, and the country's card shows the
        // total.
        Card("GiftCardWithdrawableCard", "PRODUCT", Brand.Name, Brand.Subtitle);
        Card("GiftCardCountryCard", "TOTAL TO PAY", Total, Amount + " gift card");
        // Only an active component can animate; the new values are shown in either case.
        if (pulsing is not null && IsActiveAndEnabled) Run(Pulse(pulsing.Box));
    }

    /// <summary>
    /// Fills one card, or does nothing if the panel lacks it; a label that is missing is passed
    /// over.
    /// </summary>
    void Card(string name, string label, string amount, string sub)
    {
        if (Node.MaybeBelow(name) is not { } card) return;
        card.TextAt("Label")?.Text = label;
        card.TextAt("Amount")?.Text = amount;
        card.TextAt("Sub")?.Text = sub;
        card.Hide("Mini");
    }
}
