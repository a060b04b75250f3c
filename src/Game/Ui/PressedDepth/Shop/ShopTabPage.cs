namespace LudoMivel.Game;

/// <summary>The page that a tab of the coin shop stands for, looked up again when the shop has changed.</summary>
sealed class ShopTabPage
{
    Node? root, page;
    int revision;

    /// <summary>Nothing for an object that is no tab, or whose page is missing.</summary>
    public bool? IsShown(Node tab)
    {
        if (root is null || root.Revision != revision)
            (root, revision, page) = (tab.Root, tab.Root.Revision, Search(tab));
        return page?.Active;
    }

    static Node? Search(Node tab)
    {
        var name = tab.Name switch
        {
            "MivelShopTab_Packs" => "MivelShopPacksPanel",
            "MivelShopTab_Offers" => "MivelShopOffersPanel",
            _ => null,
        };
        return name is null ? null : tab.MaybeAbove("MivelShopHighVisPanel")?.MaybeBelow(name);
    }
}
