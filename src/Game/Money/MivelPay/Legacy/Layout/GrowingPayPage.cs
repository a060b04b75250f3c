/*
 * Arranges the five-page layout from the outside in: background and frame, then forms and cards,
 * then heroes, the order within each page, and last the scroll content. GrowingPayForm moves forms
 * between parents, so it runs before the pages sort their children. PayLeftovers hides what
 * remains of older layouts along the way, and PayChrome draws the surroundings.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelPayPanelLayoutUtility;
using static LudoMivel.Game.Legacy.PayShapes;
using Common = LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>The second generation: five pages in one scroll view, whose cards grow with what is in them.</summary>
static class GrowingPayPage
{
    const float Gap = 14 * Dp, LeastCard = 320 * Dp;

    static readonly string[] Heroes =
        ["MivelPayDashboardHero", "MivelPayAirtimeHero", "MivelPayDataHero", "MivelPayGiftHero", "MivelPayOrdersHero"];

    public static void Apply(Node root)
    {
        PayLeftovers.GateWalletCinematicShell(root);
        PayChrome.Background(root);
        PayChrome.Frame(root, HtmlPadTop, HtmlPadX, HtmlPadBottom, 16 * Dp);
        GrowingPayForm.RestoreHtmlV2StickySubmitButtons(root);
        Common.FindPanelShellInner(root)?.MaybeChild(Common.PanelFooterName)?.Active = false;
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(root);

        PayLeftovers.HideLegacyTopupModePills(root);
        PayLeftovers.Suppress(root);
        GrowingPayForm.Apply(root);
        foreach (var card in root.EachNamed([.. Forms, "MivelPayOrdersCard", .. Cards])) Card(card);
        root.MaybeBelow("GiftCardOrdersList")?.Growing(40 * Dp);
        PayLeftovers.CollapseHtmlV2HeaderSpacer(root);
        PayLeftovers.HideLegacyCompatibilityTabs(root);
        foreach (var hero in root.EachNamed(Heroes)) Hero(hero);
        foreach (var page in root.EachNamed(LudoMivelAAAMivelPayPanelController.Pages)) Page(page);
        // Comes after Card and the form pass, which call Growing on these nodes without a least
        // height.
        foreach (var card in root.EachNamed([.. Forms, .. Cards])) card.AtLeast(LeastCard);
        Content(Common.ResolveOuterPanelScroll(root));
    }

    static void Card(Node card)
    {
        // The column goes on the Inner child where there is one, and the card around it grows
        // along; otherwise the card is its own column.
        var column = card.MaybeChild("Inner") ?? card;
        column.GetOrAdd<FitContent>().FitHeightOnly();
        column.Stacking(Gap, keep: true);
        card.Growing();
    }

    static void Hero(Node hero)
    {
        var summary = hero.Nearest(hero.Name + "Summary");
        // A minimum height already set on the hero counts if it is above 1, else 198 * Dp does.
        // With a summary the result is at least 280 * Dp: 198 is raised to 280, while 300 stays.
        var least = hero.Get<LayoutHint>() is { MinHeight: > 1 } hint ? hint.MinHeight : 198 * Dp;
        hero.Growing(summary is null ? least : Math.Max(least, 280 * Dp));
        hero.MaybeChild("Inner")?.Stacking();
        if (summary is null) return;
        summary.Box.AskForRow(42 * Dp).Ignore = false;
        foreach (var figure in summary.Children)
        {
            figure.Box.AskForRow(38 * Dp);
            figure.Stacking(2 * Dp);
        }
    }

    /// <summary>The hero leads, and the forms close the page.</summary>
    static void Page(Node page)
    {
        page.Stacking(Gap)?.ChildAlignment = Alignment.Top;
        page.Growing();
        var hero = page.Children.FirstOrDefault(child => child.Name.HoldsAny("Hero"));
        hero?.MoveFirst();
        // Works on a copy, because MoveLast reorders the children during the loop. Moved cards
        // keep their order among themselves: form, note, orders becomes note, form, orders.
        foreach (var child in page.Children.ToArray())
            if (child != hero && child.Name.HoldsAny("ServiceCard", "OrdersCard", "FormCard")) child.MoveLast();
    }

    static void Content(ScrollView? scroll)
    {
        // A page without a scroll view or content is left as it is. Scrolling to the top waits
        // until the content has its column and its height fitting.
        if (scroll?.Content?.Node is not { } content) return;
        if (content.Stacking(Gap) is { } column)
        {
            column.ChildAlignment = Alignment.Top;
            content.Padded(bottom: (int)MathF.Round(HtmlPadBottom));
        }
        content.GetOrAdd<FitContent>().FitHeightOnly();
        Common.SafeScrollToTop(scroll);
    }
}
