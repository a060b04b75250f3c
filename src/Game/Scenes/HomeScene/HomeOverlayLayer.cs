/*
 * Builds what is shown on top of home and wires its buttons to the home controller or the limit
 * presenter. The dialogs go into one overlay layer, while the toast hangs straight from the root
 * with its own canvas. Card and LimitNotice build theirs alike: a hidden overlay, a shade that can
 * be tapped, and a sheet that grows with its text. Titles and messages start empty and have to be
 * written before an overlay is shown.
 */
namespace LudoMivel.Game;

/// <summary>What lies over the lobby and its panels: the cards, the purchase summary, and the toast.</summary>
static class HomeOverlayLayer
{
    public static void Build(Node root, LudoMivelAAAHomeController home)
    {
        var layer = root.Filled(HomeNames.OverlayLayer);
        Card(layer, "RulesOverlay", "RulesCloseButton", home.HideAllOverlays);
        Card(layer, "ConfirmOverlay", "ConfirmActionButton", home.ConfirmPrimaryAction);
        LimitNotice(layer);
        LudoMivelMivelPayPaymentMethodOverlayHierarchy.Build(layer);
        var summary = layer.PurchaseSummary(home.ConfirmPurchaseSummary, home.HideAllOverlays).Node;
        // All three ways to pay do the same: they hide the overlays, then open the deposit. The
        // names must match those made by PurchaseSummary, as in "PurchaseSummaryPayBankButton", or
        // the lookup throws.
        foreach (var way in (string[])["Mobile", "Card", "Bank"])
            summary.FindBelow($"PurchaseSummaryPay{way}Button")!.Get<Button>()!
                .Calling(home.HideAllOverlays).Calling(home.OpenDeposit);
        Toast(root);
    }

    static void Card(Node layer, string name, string button, Action close)
    {
        var overlay = layer.Filled(name).Hidden().Whooshing().Carrying<FadeGroup>();
        // Reaches 400 past the layer on each side, so the dimming also covers screen that lies
        // outside the layer.
        overlay.Filled("Shade", -400, -400, -400, -400).Tint(AppVisualPalette.ModalScrim).Node
            .Tappable().Calling(close).ShowsState = false;
        // The height of 0 is only a start, since Fitted sizes the sheet to its content. The width
        // stays 920, of which the padding leaves 920 - 2 * 56 = 808 for the text.
        var card = overlay.Centred(name + "Sheet", 920, 0).Column(36).Padded(56).Fitted();
        // The sheet takes hits itself, so a tap on its text does not fall through to the shade
        // behind it.
        card.Surface(ModalSheet.Look, takesHits: true);
        card.Item(name + "TitleText").Write("", 56, Font.Bold, AppVisualPalette.GoldRim, TextAlign.Left).Wrap = true;
        card.Paragraph(name + "BodyText", "", 40);
        card.Item(button).High(124).Button(SurfaceLook.GoldButton, "Got it", size: 44).Calling(close);
    }

    static void LimitNotice(Node layer)
    {
        // One action for the shade, the OK button and the cross, so the three ways out behave
        // alike.
        Action hide = LudoMivelResponsiblePlayLimitPresenter.Hide;
        var overlay = layer.Filled(LudoMivelResponsiblePlayLimitPresenter.OverlayName).Hidden().Whooshing()
            .Carrying<FadeGroup>();
        overlay.Filled("OverlayDimButton", -400, -400, -400, -400).Tint(AppVisualPalette.ModalScrim).Node
            .Tappable().Calling(hide).ShowsState = false;
        var card = overlay.Centred("ResponsiblePlayLimitSheet", 920, 0).Column(28).Padded(56).Fitted();
        card.Surface(ModalSheet.Look, takesHits: true);
        card.Item("ResponsiblePlayLimitOverlayTitleText").High(84)
            .Write("", 56, Font.Bold, AppVisualPalette.GoldRim, TextAlign.Left);
        card.Paragraph("ResponsiblePlayLimitOverlayBodyText", "", 40);
        // Adds to the column's spacing: 28 + 4 + 28 puts 60 between the message and the first
        // button, instead of 28.
        card.Item("Gap").High(4);
        card.Item("ResponsiblePlayLimitOpenButton").High(124).Button(SurfaceLook.GoldButton, "Open Responsible Play")
            .Calling(LudoMivelResponsiblePlayLimitPresenter.OpenResponsiblePlay);
        card.Item("ResponsiblePlayLimitOkButton").High(112).Button(SurfaceLook.NavyButton, "OK").Calling(hide);
        // Loose takes the cross out of the column, so it keeps to the corner and does not become a
        // last row under OK.
        card.Hung("OverlayCloseButton", Anchor.TopRight, new(-44, -43), new(CloseCross.CanvasSide), Anchor.TopRight)
            .Loose().Crossed().Button(SurfaceLook.NavyButton).Calling(hide);
    }

    /// <summary>On a canvas of its own, since the screens that lie over home speak through it too.</summary>
    static void Toast(Node root)
    {
        // Clear of the buttons at the foot of those screens, and as wide as their cards: it covers no half headings.
        var toast = root.Footed(HomeNames.Toast, 0, up: 310, sides: 46).Hidden().Column().Padded(40, 30, 40, 30);
        // The order counts only because HasOwnOrder is set along with it; without that the toast
        // would be sorted with its parent canvas. Fitted gives the toast its height, which starts
        // at 0.
        toast.Fitted().Add<Canvas>(canvas => (canvas.Order, canvas.HasOwnOrder) = (CanvasOrders.SystemToast, true));
        toast.Surface(new SurfaceLook(Color.Hex("#2F64A0"), Color.Hex("#24507F"), AppVisualPalette.GoldRim, 36));
        // Wrapping lets a long message grow downwards in lines, which the fitted height follows.
        toast.Item("AAAToastText").Write("", 38, Font.Bold, AppVisualPalette.Text).Wrap = true;
    }
}
