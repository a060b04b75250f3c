/*
 * Builds the shop panel in several layouts under a given layer: Tabbed, which WithShortcuts
 * extends, OnePage, and Dashboard, which DarkGrid extends. Tabbed makes grids with one template
 * each, while OnePage and Dashboard end in Stocked, which makes the slots, enlarges their
 * lettering, adds the notices and only then attaches the panel controller. The steps find each
 * other's nodes by name, mostly through ShopSection, and many lookups assume a hit, so a list must
 * exist before the step that fills it.
 */
using static LudoMivel.Gallery.OlderWalletWords;
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelShopPanelLayoutUtility;

namespace LudoMivel.Gallery;

/// <summary>The shop as a panel of home, under the names by which each of its forms is laid out.</summary>
static class OlderShopPanels
{
    /// <summary>
    /// Shop is the prefix of most node names, as in MivelShopTabsCard. Name comes from the
    /// locator's constant, so the panels built here keep the name that the locator holds.
    /// </summary>
    const string Shop = "MivelShop", Name = LudoMivelAAAMivelShopPanelLocator.LegacyPanelName;

    /// <summary>Its lists lie bare in their pages: the layout builds their scrolls.</summary>
    public static Node Tabbed(Node layer, string name) =>
        layer.Panel(name, "MivelShop", "Coins and offers").Holding(page =>
        {
            // The page lies inside the scroll view, so the search goes upward, and it counts
            // inactive nodes too. Scaling that box by 1.45 enlarges all that the page holds.
            Magnify(page.GetAbove<ScrollView>(inactive: true)!.Box, 1.45f);
            var main = page.Item(Shop + "MainCard").Column(20);
            Tabs(main, Shop + "TabsCard");
            foreach (var section in ShopSection.Both)
            {
                var list = main.Item(section.Panel).Column();
                list.Item(section.Grid);
                // The binder's own would be too small to read or to hit.
                Chip(list, section.RetryButton, "Retry", gold: true).Node.Hidden().FixedHeight(80);
            }
            // The templates go into the grids made by the loop above. The lookups are by name and
            // unchecked, so these two calls cannot move ahead of it.
            PackDetails(LudoMivelAAAMivelShopCardFactory.EnsurePackTemplate(main.FindBelow(ShopSection.Packs.Grid)!));
            OfferDetails(
                LudoMivelAAAMivelShopCardFactory.EnsureOfferTemplate(main.FindBelow(ShopSection.Offers.Grid)!));
        });

    /// <summary>No controller and no binder: the repair brings them.</summary>
    public static Node WithShortcuts(Node layer) =>
        Tabbed(layer, LudoMivelAAAMivelShopPanelLocator.HighVisPanelName).Holding(page =>
            Chips(page, "Shortcuts", Shop, "OfferDepositButton:Deposit", "OfferReferButton:Refer",
                "HistoryButton:History"));

    /// <summary>
    /// The panel starts without content and Ensure has to bring it: Stocked looks up both slot
    /// lists right afterwards and does not check for their absence.
    /// </summary>
    public static Node OnePage(Node layer)
    {
        var panel = layer.Panel(Name, "MivelShop");
        // A static flag, lowered for the length of the Ensure call. Afterwards it is set to true
        // outright, not put back to an earlier value.
        LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = false;
        LudoMivelAAAMivelShopFunctionalRuntimeEnsure.Ensure(panel, Name);
        LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = true;
        return Stocked(panel);
    }

    public static Node Dashboard(Node layer)
    {
        var panel = layer.Panel(Name, "MivelShop", "Coins and offers").Holding(page =>
        {
            Hero(Block(page, CoinsCard));
            Balances(Flat(page.Item(Shop + "BalanceStrip"), Night).EnsureRow(20, padding: new(30)));
            Featured(page.Item(Shop + "FeaturedSection").Column(20));
            Tabs(page, Shop + "Tabs");
            // List returns the bare slot list, so the arrangement is chosen here: packs in a grid
            // of two columns, offers in a single one.
            List(page, ShopSection.Packs).Grid(new(446, Wf(118)), new(Wf(10)), columns: 2);
            List(page, ShopSection.Offers).Column(OfferSpacing);
            // The instance is looked up at the press, not at building; with no home controller
            // present, the press does nothing.
            Chip(page, Shop + "HistoryButton", "History")
                .Calling(() => LudoMivelAAAHomeController.Instance?.OpenTransactionHistory());
            page.Paragraph(Shop + "V2Notice", "Mivel Coins are for play and cannot be withdrawn.", 30);
        });
        panel.HeaderButton(Shop + "HighVisPanelRefreshButton", HomeIcon.Kind.Refresh);
        panel.Item(Marker).Item(Shop + "V2Root");
        return Stocked(panel).Carrying<LudoMivelAAAMivelShopV2Controller>();
    }

    /// <summary>The dashboard's packs, each with a picture. The grid places what is in a card.</summary>
    public static Node DarkGrid(Node layer)
    {
        var panel = Dashboard(layer);
        foreach (var slot in panel.FindBelow(ShopSection.Packs.SlotList)!.Children)
        {
            // The slot list also holds the empty notice and the retry button that Stocked added,
            // hence the null check here and the prefix test below, which keeps pictures off those
            // two. The group is destroyed at once, so it is gone before the grid component is
            // attached.
            slot.Get<ColumnGroup>()?.DestroyNow();
            if (slot.Name.StartsWith(ShopSection.Packs.Prefix)) slot.Item("PackIcon").Show("Shop/coins");
        }
        return panel.Carrying<LudoMivelMivelShopMivelPayGridOnlyV1>();
    }

    /// <summary>The rows are measured for a smaller canvas.</summary>
    static void Magnify(Box sheet, float times)
    {
        // The offsets are read before Span changes the anchors. With times at 1.45, 1 / times is
        // about 0.69, so the box is anchored to the left 69% and top 69% of its parent; scaled by
        // 1.45 from the top left corner, it covers the full area again. This holds for a sheet
        // that was stretched over its whole parent.
        var (corner, size) = (new Vector2(sheet.OffsetMin.X, sheet.OffsetMax.Y), sheet.SizeDelta / times);
        sheet.Span(new(0, 1 - (1 / times)), new(1 / times, 1), Anchor.TopLeft).Put(corner, size).Scale = new(times);
    }

    /// <summary>The lines that the binder would add by itself are too small to read, and overfill the row.</summary>
    static void PackDetails(Node row)
    {
        var texts = row.Child("TextCol")!;
        row.Child("PriceSide")!.Wide(160, 160, 0);
        Line(texts, "DescriptionLabel", "", 17, Dim).CutToOneLine();
        // Both boxes are 22 high, so the offsets 22 and 0 stack them without a gap, the wallet
        // type above. They are 160 wide and end 176 to the right of the text column, which puts
        // them under the price, whose side was fixed at 160 above.
        foreach (var (name, y) in ((string, float)[])[("WalletTypeLabel", 22), ("WpuLabel", 0)])
            texts.Hung(name, Anchor.BottomRight, new(176, y), new(160, 22)).Loose()
                .Write("", 16, Font.Regular, Dim, TextAlign.Right);
    }

    /// <summary>Each of these lines repeats the row's terms or its note, so they have no label to write into.</summary>
    static void OfferDetails(Node row)
    {
        // The matches are copied to an array first, because the loop adds nodes to the very tree
        // that is being searched.
        foreach (var name in (string[])["Detail", "Description", "Subtitle"])
            foreach (var part in row.EachNamed("Copy", "OfferBottom").ToArray()) part.Item(name).Loose();
    }

    /// <summary>The binder's own would be too small to read or to hit. Both fit the room of one offer.</summary>
    static void Notices(Node list, ShopSection section)
    {
        // The old notices go before the new ones are made: both bear the same names, so a later
        // sweep would take the new ones as well. The array keeps the search apart from the
        // destroying.
        foreach (var plain in list.EachNamed(section.EmptyState, section.RetryButton).ToArray()) plain.DestroyNow();
        list.Item(section.EmptyState).Hidden().FixedHeight(56).Say(section.Nothing, 32, Font.Bold, Dim);
        Chip(list, section.RetryButton, "Retry", gold: true).Node.Hidden().FixedHeight(96);
    }

    /// <summary>The plain slots are lettered for a smaller canvas.</summary>
    static Node Stocked(Node panel)
    {
        // Expects both slot lists to exist already. Run it once for a panel: the text sizes are
        // multiplied in place, so a second run would enlarge them again.
        var packs = panel.FindBelow(ShopSection.Packs.SlotList)!;
        var offers = panel.FindBelow(ShopSection.Offers.SlotList)!;
        ShopSlots.EnsureAuthoredPackSlots(packs, 8);
        ShopSlots.EnsureAuthoredOfferSlots(offers, 4);
        // Each child must still be a slot with a column group, as the unchecked lookup demands;
        // the notices join this list only further down.
        foreach (var slot in packs.Children) slot.Padded(30).Get<ColumnGroup>()!.ChildAlignment = Alignment.Left;
        // The size is multiplied first and the height taken from the result: a price of size 10
        // becomes 32 in a box 48 high, any other text of size 10 becomes 23 in a box of 34.5.
        // Inactive labels are included, so slots hidden for now match when they are shown.
        foreach (var text in packs.AllBelow<Label>(inactive: true))
            text.Node.High((text.Size *= text.Node.Name == "PackPrice" ? 3.2f : 2.3f) * 1.5f);
        foreach (var text in offers.AllBelow<Label>(inactive: true)) text.Size *= 1.9f;
        foreach (var side in offers.AllNamed("LiSide")) side.Wide(110);
        // Comes after the enlarging, or the notices' own sizes would be multiplied too.
        Notices(packs, ShopSection.Packs);
        Notices(offers, ShopSection.Offers);
        return panel.Carrying<LudoMivelAAAMivelShopPanelController>();
    }

    static void Tabs(Node parent, string name)
    {
        var tabs = parent.Item(name).Row(16);
        Chip(tabs, Shop + "Tab_Packs", "Coin Packs", gold: true);
        Chip(tabs, Shop + "Tab_Offers", "Offers");
    }

    /// <summary>
    /// Returns the padded inner node, not the card, so whatever a caller adds stays within the
    /// margin.
    /// </summary>
    static Node Block(Node parent, string name) =>
        Flat(parent.Item(name), Night).Filled("Inner").Column(14, Alignment.Left).Padded(36);

    /// <summary>
    /// Inner begins with no height at the top of the card and is fitted to its content, so it grows
    /// with the slots. What is returned is the empty slot list beneath the title.
    /// </summary>
    static Node List(Node page, ShopSection section)
    {
        var inner = Flat(page.Item(section.Panel).Column().Item(section.Card), Night).Topped("Inner", 0);
        Line(inner.Column(20).Padded(36).Fitted(), "Title", section.Title, 30, Dim);
        return inner.Item(section.SlotList);
    }

    static void Hero(Node card)
    {
        card.Hung("Art", Anchor.BottomRight, new(-30, 30), new(300)).Loose().Show("Shop/chest");
        Line(card, Shop + "HeroEyebrow", "MivelShop", 30, Gold);
        Line(card, Shop + "HeroTitle", "Your coins", 72);
        card.Paragraph(Shop + "HeroSubtitle", "Mivel Coins are for play and cannot be withdrawn.", 32);
        Line(card, ShopChrome.CoinsValue, "-- MVC", 110, Gold);
        // An empty item that only lengthens the column, leaving room at the foot for the art,
        // which is hung loose and takes no space of its own.
        card.Item("Room").High(140);
    }

    static void Balances(Node strip)
    {
        foreach (var (name, caption) in ((string, string)[])[("Cash", "Cash balance"), ("Spendable", "Spendable")])
        {
            var figure = strip.Item(name).Column(6).Share(1);
            Line(figure, "Caption", caption, 26, Dim);
            Line(figure, $"{Shop}{name}BalanceValue", "--", 42);
        }
        Chip(strip, Shop + "ViewWalletButton", "Wallet");
    }

    static void Featured(Node section)
    {
        var card = Block(section, Shop + "FeaturedOfferCard");
        Line(card.Item(Shop + "FeaturedBadge").Column(), "Label", "", 28, Gold);
        Line(card, Shop + "FeaturedTitle", "", 52);
        card.Paragraph(Shop + "FeaturedSubtitle", "", 32);
        Line(card, Shop + "FeaturedCoins", "", 72, Gold);
        Line(card, Shop + "FeaturedPrice", "", 46);
        // The buttons are a row of the section, below the card and not inside it.
        var actions = section.Item("Actions").Row(20).High(Wf(56));
        Chip(actions, Shop + "FeaturedDetailsButton", "Details");
        Chip(actions, Shop + "FeaturedBuyButton", "Buy", gold: true);
    }
}
