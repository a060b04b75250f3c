using static LudoMivel.Game.Legacy.WalletDrawerWords;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps the money drawers dark and gold. They bring their own look now; shown in "Legacy.Wallet.Drawer".
/// </summary>
[Single]
public sealed class LudoMivelWalletDrawerPremiumV3 : Component
{
    public const string RuntimeName = nameof(LudoMivelWalletDrawerPremiumV3);

    const float RefreshInterval = 0.08f;

    double nextRefresh;

    public static void AutoInstall()
    {
        if (Find.First<LudoMivelWalletDrawerPremiumV3>(inactive: true) is null)
            new Node(RuntimeName).Carrying<LudoMivelWalletDrawerPremiumV3>().KeepAcrossLoads();
    }

    // Scenes keep an index of their names, so there is no cache here that could go stale.
    protected override void OnUpdate()
    {
        if (App.Clock.UnscaledTime < nextRefresh) return;
        nextRefresh = App.Clock.UnscaledTime + RefreshInterval;
        foreach (var drawer in Find.Named("WalletAccountActionSheet")) AddAccountDrawerLook.Apply(drawer);
        foreach (var sheet in Find.Named("PurchaseSummarySheet"))
            SummaryDrawerLook.Apply(sheet, OlderMoneyWords.Loaded("PurchaseSummaryOverlay") ?? sheet.Parent ?? sheet,
                OlderMoneyWords.Loaded("OverlayDimButton"));
        foreach (var review in Find.Named("WalletV3ReviewOverlay")) StyleReview(review);
    }

    static void StyleReview(Node review)
    {
        if (MoneyPrototypeLayout.For(review) is not null) return;
        if (review.GetBelow<WalletOverlayReference>(inactive: true) is not null) return;
        review.Get<Picture>()?.Color = Shade(0.78f);
        foreach (var button in review.AllBelow<Button>(inactive: true).Select(button => button.Node))
            if (button.Name.HoldsAny("confirm", "cancel", "edit")) GildButton(button, button.Name.HoldsAny("confirm"));
    }
}
