using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

/// <summary>Gift cards: a country's brands, narrowed by a search, and the amounts of the chosen one.</summary>
[Single, Order(11000)]
public sealed partial class LudoMivelReloadlyGiftCardPanelController : ServiceForm
{
    const string Root = "wallet/reloadly/";
    const int MostCards = 12;
    const float LogoPatience = 20;

    // An address is asked once; until its picture is there, and when it never comes, it has none.
    static readonly PerRun<Dictionary<string, Sprite?>> Logos = new(() => new(StringComparer.OrdinalIgnoreCase));

    (string Iso, string Name)[] countries = [];
    GiftCardProduct[] allProducts = [];
    string countryIso = "", noCountries = "Loading countries...", noProducts = "Loading products...";
    int productId, amountIndex, productLoadGeneration;
    bool loadingCountries;

    public GiftCardProduct? SelectedProduct =>
        Products.FirstOrDefault(it => it.Id == productId) ?? Products.FirstOrDefault();

    public GiftCardProduct.Amount? SelectedAmount =>
        SelectedProduct?.Amounts.ElementAtOrDefault(SelectedProduct.Id == productId ? amountIndex : 0);

    protected override Label? StatusLine =>
        Node.TextAt("GiftCardQuoteSummaryText") ?? Node.TextAt("GiftCardBackendNote");

    GiftCardProduct[] Products => Typed("GiftCardProductSearchInput") is { Length: > 0 } search
        ? Array.FindAll(allProducts, it => $"{it.Brand} {it.Name}".HoldsAny(search)) : allProducts;

    public override void Refresh()
    {
        Install();
        if (Node.FieldNamed(RecipientInput) is { Text: "" } recipient)
            recipient.Text = AuthService.GetPlayerEmail().Or(PlayerDataManager.Instance?.PlayerEmail ?? "");
        if (Client is not { } client)
        {
            noCountries = noProducts = "Sign in required";
            Redraw();
            SetStatus("Sign in to load gift cards.", warning: true);
            return;
        }
        LoadOrders();
        if (Host is null) RefreshWalletBalance(client);
        if (loadingCountries) return;
        loadingCountries = true;
        client.Get(Root + "get-gift-countries.php", TakeCountries);
    }

    protected override bool TryBind()
    {
        if (Node.DropDownNamed("GiftCardBrandDropdown") is not { } brands) return false;
        brands.Changed.Add(index => Select(Products[index], 0));
        Node.DropDownNamed("GiftCardCountryDropdown")?.Changed.Add(index => SelectCountry(countries[index].Iso));
        Node.DropDownNamed("GiftCardAmountDropdown")?.Changed.Add(index => Select(SelectedProduct!, index));
        Node.FieldNamed("GiftCardProductSearchInput")?.Changed.Add(_ => SelectionChanged());
        Node.BindOnly(PreviewPurchase, "GiftCardSubmitButton", "MivelPayGiftSummaryItem");
        Node.BindOnly(ViewGiftCardOrders, "GiftCardViewOrdersButton");
        Node.BindOnly(() => CloseCodeReveal(), "GiftCardCodeCloseButton", "GiftCardCodeSheetScrim");
        return true;
    }

    protected override void Draw()
    {
        var (products, product) = (Products, SelectedProduct);
        Node.DropDownNamed("GiftCardCountryDropdown").Offer(countries.Select(it => $"{it.Iso} {it.Name}"),
            Array.FindIndex(countries, it => it.Iso == countryIso), noCountries);
        Node.DropDownNamed("GiftCardBrandDropdown")
            .Offer(products.Select(it => it.Label), Array.IndexOf(products, product),
            noProducts.Or("No gift cards available"));
        Node.DropDownNamed("GiftCardAmountDropdown").Offer(product?.Amounts.Select(it => it.Label) ?? [],
            Array.IndexOf(product?.Amounts ?? [], SelectedAmount), "Select amount");
        var cards = Node.MaybeBelow("GiftCardProductList")
            .Slots("GiftCardProductCard_", Math.Min(products.Length, MostCards));
        foreach (var (card, shown) in cards.Zip(products)) ShowCard(card, shown, shown == product);
        if (cards is not []) LudoMivelAAAMivelPayPanelLayoutUtility.RebuildAfterContentBind(Node);
        ShowLogo(Node.MaybeBelow("GiftCardProductLogo") ?? Node.MaybeBelow("GiftCardPanelBrandLogo"), product);
        Node.MaybeBelow("GiftCardLoadingOverlay")?.Active = IsBusy;
        Node.MaybeBelow("GiftCardManualReviewPanel")?.Active = IsHeld;
        ShowSubmit("GiftCardSubmitButton", Host is null ? "REVIEW GIFT CARD ORDER" : "PURCHASE GIFT CARD");
        ShowTotal();
    }

    string Typed(string field) => Node.FieldNamed(field)?.Text.Trim() ?? "";

    void TakeCountries(LudoMivelBackendResult result)
    {
        loadingCountries = false;
        if (IsDestroyed) return;
        var (reply, own) = (ReplyRow.Of(result.Body), LudoMivelSession.CountryCode);
        (string Iso, string Name)[] told =
        [
            .. from row in reply.Rows("countries")
               let iso = row.Text("iso", "iso_code", "code", "isoName").ToUpperInvariant()
               where iso != ""
               select (iso, row.Text("name", "iso_name").Or(iso)),
        ];
        if (told is not []) countries = told;
        else if (countries is []) countries = [(own, LudoMivelRealCountryPrefs.GetEnglishCountryName(own).Or(own))];
        SelectCountry(((string[])[countryIso, own])
            .FirstOrDefault(iso => countries.Any(it => it.Iso == iso), countries[0].Iso));
    }

    void SelectCountry(string iso)
    {
        if (iso != countryIso) (allProducts, productId) = ([], 0);
        (countryIso, noProducts) = (iso, "Loading products...");
        FormChanged();
        var generation = ++productLoadGeneration;
        Client?.Get($"{Root}get-gift-cards.php?country_iso={Uri.EscapeDataString(iso)}", result =>
        {
            if (IsDestroyed || generation != productLoadGeneration) return;
            var reply = ReplyRow.Of(result.Body);
            var isGood = result.Success && reply.Exists;
            (allProducts, noProducts) = isGood ? (GiftCardProduct.In(result.Body), "")
                : (allProducts, "Could not load brands");
            SelectionChanged();
            if (!isGood) Refuse(CatalogFailure("Could not load gift cards for " + iso, result));
            else if (allProducts is []) Refuse(reply.Message.Or($"No gift cards available for {iso}."));
        });
    }

    void Select(GiftCardProduct product, int amount)
    {
        (productId, amountIndex) = (product.Id, amount);
        SelectionChanged();
    }

    void SelectionChanged()
    {
        FormChanged();
        UpdateQuoteSummaryPreview();
    }

    void ShowCard(Node card, GiftCardProduct product, bool isChosen)
    {
        if (card.AllBelow<Label>(inactive: true) is [var title, var line, ..])
            (title.Text, line.Text) = (product.Label, product.Amounts is [var least, .., var most]
                ? $"{least.Label} - {most.Label}" : product.Amounts.FirstOrDefault()?.Label ?? "");
        card.Get<ProfileCardSurface>()?.PrototypeRim = isChosen ? ActivityPrototypeLayout.Gold : Color.Hex("#476480");
        card.Wire(() => Select(product, 0));
        ShowLogo(card.MaybeChild("Logo"), product);
    }

    void ShowLogo(Node? frame, GiftCardProduct? product)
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
