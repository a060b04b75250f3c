namespace LudoMivel.Game;

/// <summary>The names and words in which the shop's two lists differ.</summary>
/// <param name="SlotList">Holds authored slots, in the functional layout.</param>
sealed record ShopSection(string Kind, string SlotList, string Card, string Title, string Nothing, float EmptyHeight)
{
    public static readonly ShopSection
        Packs = new("Pack", "MivelShopShopGrid", "MivelShopCoinPacksCard", "Coin Packs",
            "No coin packs available for your country.", 118),
        Offers = new("Offer", "MivelShopOffersList", "MivelShopActiveOffersCard", "Offers",
            "No offers available right now.", 68);

    public static readonly ShopSection[] Both = [Packs, Offers];

    /// <summary>Holds rows copied from a template, in the template layout.</summary>
    public string Grid => $"MivelShop{Kind}Grid";

    public string Prefix => $"MivelShop{Kind}_";
    public string Panel => $"MivelShop{Kind}sPanel";
    public string Template => $"MivelShop{Kind}RowTemplate";
    public string EmptyState => $"MivelShop{Kind}EmptyState";
    public string RetryButton => $"MivelShop{Kind}RetryButton";

    /// <summary>The slots or rows of a list, shown or not.</summary>
    public Node[] RowsIn(Node? list) =>
        [.. list?.Children.Where(child => child.Name.StartsWith(Prefix) && !IsFurniture(child)) ?? []];

    public static bool IsFurniture(Node child) =>
        Array.Exists(["EmptyState", "Template", "RetryButton"], ending => child.Name.EndsWith(ending));

    /// <summary>They leave at once, so that no search finds them beside their successors.</summary>
    public void DestroyRowsIn(Node? list)
    {
        foreach (var row in RowsIn(list)) row.DestroyNow();
    }
}
