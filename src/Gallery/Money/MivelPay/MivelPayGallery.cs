using static LudoMivel.Gallery.OlderPayWords;
using static LudoMivel.Gallery.RealHome;
using static LudoMivel.Game.LudoMivelMivelPayPanelController;

namespace LudoMivel.Gallery;

/// <summary>The older generations of the services, on the live forms.</summary>
public static class MivelPayGallery
{
    /// <summary>
    /// Sample and Branded build the same panel; Branded then runs the branding utility over it, so
    /// the two can be compared.
    /// </summary>
    public static readonly SceneEntry[] Entries =
    [
        WithPanel("Legacy.MivelPay.Stacked", layer => Hub(layer, Stacked, ServiceTab.Airtime)),
        WithPanel("Legacy.MivelPay.Growing", layer => Hub(layer, Growing, ServiceTab.Dashboard)),
        new("Legacy.MivelPay.PayWith", _ => PayWith()),
        WithPanel("Legacy.MivelPay.Topup", layer => Magnified(layer, "AirtimeDataPanel", 640, 1100).Hidden()),
        WithPanel("Legacy.MivelPay.GiftCard", OlderGiftCards.InHome),
        new("Legacy.MivelPay.Sample", _ => WalletGallery.Shown(OlderGiftCards.Sample(Canvas()))),
        new("Legacy.MivelPay.Branded", _ => LudoMivelMivelPayBrandingUtility.Apply(
            WalletGallery.Shown(OlderGiftCards.Sample(Canvas())))),
    ];

    /// <summary>
    /// For scenes that do not go through WithPanel. It brings its own input and a backend client,
    /// whose config is loaded here.
    /// </summary>
    static Node Canvas()
    {
        Stage.Input();
        var canvas = Stage.Canvas("OlderPayCanvas").Carrying<SelfStyled>().Backed();
        canvas.Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
        return canvas;
    }

    /// <summary>
    /// The order matters: the content and the review modal are built first, so their nodes exist
    /// when the controllers are added, and the first tab is chosen last, when the other controllers
    /// are on the panel.
    /// </summary>
    static Node Hub(Node layer, Action<Node> content, ServiceTab first)
    {
        var panel = layer.Panel("MivelPayPanel", "MivelPay").Holding(content);
        MivelPayScene.Review(panel.ScaledPage().Filled("MivelPayReviewModal"));
        panel.Carrying<LudoMivelMivelPayPanelController>().Carrying<LudoMivelAAAMivelPayPanelLayoutDriver>()
            .Carrying<LudoMivelReloadlyTopupPanelController>().Carrying<LudoMivelReloadlyGiftCardPanelController>()
            .Add<LudoMivelAAAMivelPayV2Controller>(heroes => heroes.inspectorAuthoredLayout = false);
        panel.Add<LudoMivelAAAMivelPayPanelController>().SetServiceTab(first);
        return panel;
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
        // Card returns its inner node, so the height has to be set on the parent, which is the
        // card's outer frame. This single selector stands apart from the forms, whereas Growing
        // puts one in each form.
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
        // The name goes into the node's name and the title onto the button: "GiftCard" makes
        // "MivelPayDashboardGiftCardButton", labelled "Gift Cards".
        foreach (var (name, title) in ((string, string)[])[("Airtime", "Airtime"), ("Data", "Data"),
            ("GiftCard", "Gift Cards")])
            dashboard.Item($"MivelPayDashboard{name}Button").High(150).Button(SurfaceLook.NavyButton, title);

        // AirtimeForm returns the form's node, so the payment selector is added below its fields.
        var airtime = AirtimeForm(Service(page, "airtimeService", "MivelPayAirtimeServiceCard"));
        Field(airtime, "MivelPayPayWithDropdown", "Pay with");
        var data = Recipient(Service(page, "dataService", "MivelPayDataServiceCard"), "Data");
        Field(data, "AirtimeDataPackageDropdown", "Bundle");
        // Three payment selectors share this page, so the ones for data and gift cards have names
        // of their own.
        Field(data, "MivelPayDataPayWithDropdown", "Pay with");
        data.MainButton("DataSubmitButton", "Review");
        Field(GiftForm(Service(page, "giftCardService", "MivelPayGiftCardServiceCard")), "MivelPayGiftPayWithDropdown",
            "Pay with");
    }

    /// <summary>The two builders measure in smaller units than a canvas has.</summary>
    static Node Magnified(Node canvas, string name, float width, float height)
    {
        // The frame keeps the builder's own size and is scaled to 1000 units wide. A 640 by 1100
        // form is scaled by 1.5625 and covers 1000 by about 1719; a width of 360 is scaled by
        // about 2.78.
        var frame = canvas.Centred(name, width, height);
        frame.Box.Scale = new(1000 / width);
        return frame;
    }

    static void PayWith()
    {
        var content = Magnified(Canvas(), "Content", 360, 500).Column(12);
        LudoMivelMivelPayPanelUiBuilder.EnsurePayWithAndTabs(content);
        // Chips with the same parent form one group, within which one is chosen. The first chip is
        // taken as chosen at the start, so it must be the one the builder drew that way.
        foreach (var group in content.AllBelow<Button>().GroupBy(chip => chip.Node.Parent))
        {
            // Declared inside the loop, so each group's handlers share one variable and groups do
            // not affect one another.
            var chosen = group.First().Node;
            foreach (var chip in group)
                chip.Calling(() =>
                {
                    // Tapping the chosen chip swaps its colours with themselves, which changes
                    // nothing.
                    SwapColours(chip.Node, chosen);
                    chosen = chip.Node;
                });
        }
    }

    /// <summary>
    /// Moves the chosen look by trading colours, so the look itself is defined only by the builder.
    /// Both chips need a Picture and an Outline of their own and a Label below them. The tuples
    /// read both values before writing either.
    /// </summary>
    static void SwapColours(Node one, Node other)
    {
        var (a, b) = (one.Get<Picture>()!, other.Get<Picture>()!);
        (a.Color, b.Color) = (b.Color, a.Color);
        var (rim, otherRim) = (one.Get<Outline>()!, other.Get<Outline>()!);
        (rim.Color, otherRim.Color) = (otherRim.Color, rim.Color);
        var (title, otherTitle) = (one.GetBelow<Label>()!, other.GetBelow<Label>()!);
        (title.Color, otherTitle.Color) = (otherTitle.Color, title.Color);
    }
}
