namespace LudoMivel.Game;

/// <summary>The shop's two tabs, as its state and its callers name them.</summary>
public static class ShopTab
{
    public const string Packs = "packs", Offers = "offers";

    public static string Of(string? name) => name.SameAs(Offers) ? Offers : Packs;
}
