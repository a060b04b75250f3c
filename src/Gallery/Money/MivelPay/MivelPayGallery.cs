using LudoMivel.Game.Legacy;
using static LudoMivel.Gallery.OlderPayWords;

namespace LudoMivel.Gallery;

/// <summary>The older generations of the services, on the live forms.</summary>
public static class MivelPayGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.MivelPay.Stacked", _ => Hub(Stacked, LudoMivelMivelPayPanelController.ServiceTab.Airtime)),
        new("Legacy.MivelPay.Growing", _ => Hub(Growing, LudoMivelMivelPayPanelController.ServiceTab.Dashboard)),
        new("Legacy.MivelPay.PayWith", _ => PayWith()),
        new("Legacy.MivelPay.Topup", _ => Topup()),
        new("Legacy.MivelPay.Sample", _ => Sample()),
        new("Legacy.MivelPay.Branded", _ => Sample(isBranded: true)),
    ];

    static Node Canvas()
    {
        Stage.Input();
        var canvas = Stage.Canvas("OlderPayCanvas").Carrying<SelfStyled>().Backed();
        canvas.Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
        return canvas;
    }

    static void Hub(Action<Node> content, LudoMivelMivelPayPanelController.ServiceTab first)
    {
        var panel = Canvas().Panel("MivelPayPanel", "MivelPay").Holding(content);
        MivelPayScene.Review(panel.ScaledPage().Filled("MivelPayReviewModal"));
        panel.Carrying<LudoMivelMivelPayPanelController>().Carrying<LudoMivelAAAMivelPayPanelLayoutDriver>()
            .Carrying<LudoMivelReloadlyTopupPanelController>().Carrying<LudoMivelReloadlyGiftCardPanelController>()
            .Add<LudoMivelAAAMivelPayV2Controller>(heroes => heroes.inspectorAuthoredLayout = false);
        var tabs = panel.Add<LudoMivelAAAMivelPayPanelController>();
        App.Back.Add(tabs, BackRanks.UtilityScene, tabs.TryHandleBack);
        tabs.SetServiceTab(first);
        panel.Active = true;
    }

    /// <summary>One form serves airtime and data, so the data tab has no page of its own.</summary>
    static void Stacked(Node page)
    {
        var hero = page.Item("MivelPayHero");
        hero.Item("MivelPayHeroSymbol").Tint(Color.White, corner: 100).Node.Filled("Label")
            .Write("M", 34, Font.Bold, Color.White);
        var copy = hero.Filled("Copy");
        copy.Item("MivelPayHeroEyebrow").Write("DIGITAL SERVICES", 30, Font.Bold, Color.White, TextAlign.Left);
        copy.Item("MivelPayHeroTitle").Write("MivelPay", 96, Font.Bold, Color.White, TextAlign.Left);
        copy.Item("MivelPayHeroSub")
            .Write("Your cards and their codes.", 32, Font.Regular, Color.White, TextAlign.TopLeft);
        var tabs = page.Card("MivelPayChooseServiceCard").Item("MivelPayServiceTabRow").Row(16, expand: true).High(110);
        Chip(tabs, "MivelPayTabAirtime", "Airtime");
        Chip(tabs, "MivelPayTabGiftCard", "Gift Cards");
        Field(page.Card("MivelPayPayWithCard").With(inner => inner.Parent!.High(270)), "MivelPayPayWithDropdown",
            "Pay with");
        AirtimeForm(Service(page, "airtimeService", "MivelPayAirtimeServiceCard"));
        GiftForm(Service(page, "giftCardService", "MivelPayGiftCardServiceCard"));
        page.Card("MivelPayImportantCard")
            .Paragraph("MivelPayImportantNote", "Check the number: a top-up cannot be taken back.");
    }

    static void Growing(Node page)
    {
        var dashboard = page.Item("MivelPayDashboardRoot").Column();
        var balance = dashboard.Card("MivelPayDashboardHero");
        balance.Paragraph("Caption", "Withdrawable Balance");
        balance.Item("MivelPayAvailableBalanceText").Write("—", 96, Font.Bold, Color.White, TextAlign.Left);
        foreach (var (name, title) in ((string, string)[])[("Airtime", "Airtime"), ("Data", "Data"),
            ("GiftCard", "Gift Cards")])
            dashboard.Item($"MivelPayDashboard{name}Button").High(150).Button(SurfaceLook.NavyButton, title);

        var airtime = AirtimeForm(Service(page, "airtimeService", "MivelPayAirtimeServiceCard"));
        Field(airtime, "MivelPayPayWithDropdown", "Pay with");
        var data = Recipient(Service(page, "dataService", "MivelPayDataServiceCard"), "Data");
        Field(data, "AirtimeDataPackageDropdown", "Bundle");
        Field(data, "MivelPayDataPayWithDropdown", "Pay with");
        data.MainButton("DataSubmitButton", "Review");
        Field(GiftForm(Service(page, "giftCardService", "MivelPayGiftCardServiceCard")), "MivelPayGiftPayWithDropdown",
            "Pay with");
    }

    /// <summary>The two builders measure in smaller units than a canvas has.</summary>
    static Node Magnified(Node canvas, string name, float width, float height)
    {
        var frame = canvas.Centred(name, width, height);
        frame.Box.Scale = new(1000 / width);
        return frame;
    }

    static void PayWith() =>
        LudoMivelMivelPayPanelUiBuilder.EnsurePayWithAndTabs(Magnified(Canvas(), "Content", 360, 500).Column(12));

    static void Topup()
    {
        var canvas = Canvas();
        var panel = canvas.Filled("AirtimeDataPanel");
        var form = Magnified(panel, "Form", 640, 1100);
        form.Add<LudoMivelReloadlyTopupPanelController>().Install();
        MivelPayScene.Review(form.Centred("Sheets", 430, 740).With(sheets => sheets.Box.Scale = new(640 / 430f))
            .Filled("MivelPayReviewModal"));
    }

    static void Sample(bool isBranded = false)
    {
        var panel = Canvas().Panel("GiftCardPanel", "Gift Cards").Holding(page =>
        {
            if (isBranded) Head(page.Card("GiftCardPanelHead"));
            var figures = page.Item("GiftCardBalanceGrid").Row(20, expand: true);
            foreach (var name in (string[])["GiftCardWithdrawableCard", "GiftCardCountryCard"])
                figures.Card(name, 8).With(card =>
                {
                    card.Parent!.Wide(1, flexible: 1);
                    card.Paragraph("Label", "", 28);
                    card.Item("Amount").Write("", 54, Font.Bold, Color.White, TextAlign.Left);
                    card.Paragraph("Sub", "", 30);
                });
            var form = page.Card("GiftCardFormCard");
            form.Parent!.Filled("GiftCardFormAreaGlow").Loose().Tint(new(1, 0.84f, 0, 0.03f), corner: 40);
            var grid = form.Item("GiftCardBrandGrid").Grid(new(425, 130), new(20), columns: 2);
            foreach (var (id, label, _) in LudoMivelAAAGiftCardPanelController.Brands[..4])
                Chip(grid, "GiftCardBrand_" + id, label);
            var amounts = form.Item("Amounts").Row(16, expand: true).High(110);
            foreach (var id in LudoMivelAAAGiftCardPanelController.AmountIds)
                Chip(amounts, "GiftCardAmountChip_" + id, "$" + id, isChosen: id == "10");
            Field(form, "GiftCardCountryDropdown", "Country");
            foreach (var name in (string[])["Brand", "Country", "Amount"])
                form.Item($"GiftCardSummary{name}Row").High(60).With(row =>
                {
                    row.Filled("Caption").Write(name, 34, Font.Regular, AppVisualPalette.Muted, TextAlign.Left);
                    row.Filled("Value").Write("", 34, Font.Bold, Color.White, TextAlign.Right);
                });
        });
        panel.Carrying<LudoMivelAAAGiftCardPanelController>().Carrying<LudoMivelAAAGiftCardPanelMotion>().Active = true;
        if (isBranded) LudoMivelMivelPayBrandingUtility.Apply(panel);
    }

    static void Head(Node head)
    {
        head.Item("Band").High(16).Tint(Color.White, corner: 8).Node.Add<LudoMivelMivelPayFreshGradient>(band =>
            (band.StartColor, band.EndColor, band.Horizontal) = (Color.Hex("#FFE76B"), Color.Hex("#E47A00"), true));
        head.Paragraph("Tag", "Gift Cards", 30);
        head.Item("Title").Write("Gift Cards", 72, Font.Bold, Color.White, TextAlign.Left);
        head.Paragraph("Subtitle", "Shop digital gift cards from global brands.");
    }
}
