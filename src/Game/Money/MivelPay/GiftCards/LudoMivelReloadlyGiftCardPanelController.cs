using static LudoMivel.Game.ReloadlyGiftCardApi;

namespace LudoMivel.Game;

/// <summary>Gift cards: a country's brands, narrowed by a search, and the amounts of the chosen one.</summary>
[Single, Order(11000)]
public sealed partial class LudoMivelReloadlyGiftCardPanelController : ServiceForm
{
    const int MostCards = 12;
    const float LogoPatience = 20;

    static readonly string[] CredentialWords =
        ["credential", "reloadly", "unauthorized", "api key", "auth_token", "auth token"];

    // An address has no picture until it has come; one that failed is asked again with the next catalogue.
    static readonly PerRun<Dictionary<string, Sprite?>> Logos = new(() => new(StringComparer.OrdinalIgnoreCase));

    (string Iso, string Name)[] countries = [];
    GiftCardProductDto[] allProducts = [];
    string countryIso = "", noCountries = "Loading countries...", noProducts = "Loading products...";
    string productsIso = "", noAmounts = "Select amount";
    int productId, amountIndex, productLoadGeneration;
    bool loadingCountries;

    public GiftCardProductDto? SelectedProduct =>
        Products.FirstOrDefault(it => it.Id == productId) ?? Products.FirstOrDefault();

    public GiftCardProductDto.Amount? SelectedAmount =>
        SelectedProduct?.Amounts.ElementAtOrDefault(SelectedProduct.Id == productId ? amountIndex : 0);

    protected override Label? StatusLine =>
        Node.TextAt("GiftCardQuoteSummaryText") ?? Node.TextAt("GiftCardBackendNote");

    GiftCardProductDto[] Products => Typed("GiftCardProductSearchInput") is { Length: > 0 } search
        ? Array.FindAll(allProducts, it => $"{it.Brand} {it.Name}".HoldsAny(search)) : allProducts;

    public void EnsureGiftCardTabReady()
    {
        manualReviewBlocked = false;
        Refresh();
    }

    public override void Refresh()
    {
        Install();
        if (Node.FieldNamed(RecipientInput) is { Text: "" } recipient)
            recipient.Text = AuthService.GetPlayerEmail().Or(PlayerDataManager.Instance?.PlayerEmail ?? "");
        if (Client is not { } client)
        {
            noCountries = noProducts = "Sign in required";
            Redraw();
            Refuse("Sign in to load gift cards.");
            return;
        }
        LoadOrders();
        RefreshWalletBalance();
        foreach (var (address, _) in Logos.Value.Where(logo => logo.Value is null).ToArray())
            Logos.Value.Remove(address);
        if (loadingCountries) return;
        loadingCountries = true;
        if (countries is []) SetStatus("Loading gift card countries...");
        client.Get(CountriesPath, TakeCountries);
    }

    protected override bool TryBind()
    {
        if (Node.DropDownNamed("GiftCardBrandDropdown") is not { } brands) return false;
        if (Node.DropDownNamed(PhoneCountries) is { } phones)
        {
            phones.AddOptions(Countries.All.Select(it => $"{it.Code} {it.Name}"));
            phones.SetSilently(Math.Max(0, Countries.All.Index().FirstOrDefault(it => it.Item.Code == OwnCountry).Index));
            phones.ShowValue();
        }
        brands.Changed.Add(index => Select(Products[index], 0));
        Node.DropDownNamed("GiftCardCountryDropdown")?.Changed.Add(index => SelectCountry(countries[index].Iso));
        Node.DropDownNamed("GiftCardAmountDropdown")?.Changed.Add(index => Select(SelectedProduct!, index));
        Node.FieldNamed("GiftCardProductSearchInput")?.Changed.Add(_ => SelectionChanged());
        if (!IsOnHub) Node.BindOnly(PreviewPurchase, "GiftCardSubmitButton");
        Node.BindOnly(AskHowToPay, "GiftCardHowToPayButton");
        Node.BindOnly(ViewGiftCardOrders, "GiftCardViewOrdersButton");
        Node.BindOnly(() => CloseCodeReveal(), "GiftCardCodeCloseButton", "GiftCardCodeSheetScrim");
        return true;
    }

    protected override void Draw()
    {
        var (products, product) = (Products, SelectedProduct);
        Node.DropDownNamed("GiftCardCountryDropdown").OfferOrSay(countries.Select(it => $"{it.Iso} {it.Name}"),
            Array.FindIndex(countries, it => it.Iso == countryIso), noCountries);
        Node.DropDownNamed("GiftCardBrandDropdown")
            .OfferOrSay(products.Select(it => it.Label), Array.IndexOf(products, product),
            noProducts.Or("No gift cards available"));
        Node.DropDownNamed("GiftCardAmountDropdown").OfferOrSay(product?.Amounts.Select(it => it.Label) ?? [],
            Array.IndexOf(product?.Amounts ?? [], SelectedAmount), noAmounts);
        var cards = Node.MaybeBelow("GiftCardProductList")
            .Slots("GiftCardProductCard_", Math.Min(products.Length, MostCards));
        foreach (var (card, shown) in cards.Zip(products)) ShowCard(card, shown, shown == product);
        if (cards is not []) LayOutOlderPage();
        ShowLogo(Node.MaybeBelow("GiftCardProductLogo") ?? Node.MaybeBelow("GiftCardPanelBrandLogo"), product);
        Node.MaybeBelow("GiftCardLoadingOverlay")?.Active = IsBusy;
        ShowWhetherHeld();
        UpdateTotalPayFromQuote();
    }

    protected override void OnDisable() => manualReviewBlocked = false;

    string Typed(string field) => Node.FieldNamed(field)?.Text.Trim() ?? "";

    void TakeCountries(LudoMivelBackendResult result)
    {
        loadingCountries = false;
        if (IsDestroyed) return;
        var (told, own) = (GiftCardResponseParser.ParseCountries(result.Body), OwnCountry);
        if (told is not []) countries = told;
        else if (countries is []) countries = [(own, LudoMivelRealCountryPrefs.GetEnglishCountryName(own).Or(own))];
        var offered = ((string[])[countryIso, own])
            .FirstOrDefault(iso => countries.Any(it => it.Iso == iso), countries[0].Iso);
        if (countryIso == "") TellIfAbroad(offered);
        SelectCountry(offered);
    }

    void SelectCountry(string iso)
    {
        if (iso != countryIso) (allProducts, productId, productsIso, manualReviewBlocked) = ([], 0, "", false);
        (countryIso, noProducts, noAmounts) = (iso, "Loading products...", "Loading amounts...");
        if (allProducts is []) SetStatus($"Loading gift cards for {iso}...");
        FormChanged();
        LoadProducts(iso);
    }

    void LoadProducts(string iso)
    {
        var generation = ++productLoadGeneration;
        Client?.Get($"{ProductsPath}?country_iso={Uri.EscapeDataString(iso)}", result =>
        {
            if (IsDestroyed || generation != productLoadGeneration) return;
            var reply = ReplyRow.Of(result.Body);
            var isGood = result.Success && reply.Exists;
            if (isGood) allProducts = GiftCardResponseParser.ParseProducts(result.Body, out productsIso);
            (noProducts, noAmounts) =
                isGood ? ("", "Select amount") : ("Could not load brands", "Could not load amounts");
            SelectionChanged();
            if (!isGood)
                Refuse(BuildCatalogFailureReason("Could not load gift cards for " + iso, result, CredentialWords));
            else if (allProducts is []) Refuse(reply.Message.Or($"No gift cards available for {iso}."));
        });
    }

    void Select(GiftCardProductDto product, int amount)
    {
        (productId, amountIndex) = (product.Id, amount);
        SelectionChanged();
    }

    void SelectionChanged()
    {
        FormChanged();
        UpdateQuoteSummaryPreview();
    }

    void ShowCard(Node card, GiftCardProductDto product, bool isChosen)
    {
        if (card.AllBelow<Label>(inactive: true) is [var title, var line, ..])
        {
            (title.Text, line.Text) = (product.Label, product.Subtitle(productsIso.Or(countryIso)));
            if (card.Get<ProfileCardSurface>() is { } face)
                (face.Gold, title.Color, line.Color) = isChosen ? (true, Color.Black, Color.Black)
                    : (false, ActivityPrototypeLayout.White, ActivityPrototypeLayout.Muted);
        }
        card.Wire(() => Select(product, 0));
        ShowLogo(card.MaybeChild("Logo"), product);
    }

    void ShowLogo(Node? frame, GiftCardProductDto? product)
    {
        if (frame?.Get<Picture>() is not { } picture) return;
        var address = product?.LogoUrl ?? "";
        if (Logos.Value.TryAdd(address, null)) AvatarDownload.Start(address, call =>
        {
            Logos.Value[address] = LudoMivelAvatarRuntime.CreateSprite(AvatarDownload.Read(call));
            if (!IsDestroyed) Redraw();
        }, LogoPatience);
        (picture.Sprite, picture.Enabled) = (Logos.Value[address], Logos.Value[address] is not null);
    }
}
