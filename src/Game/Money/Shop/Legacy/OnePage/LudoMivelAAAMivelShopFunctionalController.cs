/*
 * Keeps the last coin count it was given and writes it to the panel's label, at once and again on
 * enable.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The coin figure of the one-page shop panel; shown in "Legacy.Shop.OnePage".</summary>
[Single]
public sealed class LudoMivelAAAMivelShopFunctionalController : Component
{
    /// <summary>
    /// While this is null, no count has been set and the label keeps its text.
    /// </summary>
    int? wyvornCoins;

    public void SetWyvornCoins(int count)
    {
        wyvornCoins = Math.Max(0, count);
        RefreshWyvornCoinsLabel();
    }

    public void RefreshWyvornCoinsLabel()
    {
        if (wyvornCoins is { } count)
            Node.Maybe<Label>(ShopChrome.CoinsValue)?.Text = LudoMivelMivelShopFormatUtil.FormatCoins(count) + " WC";
    }

    protected override void OnEnable() => RefreshWyvornCoinsLabel();
}
