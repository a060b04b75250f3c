/*
 * Builds the shop scene's node tree when its Entry is loaded. Build lays a hidden root with one
 * scrolling page, filled by Balance, Tabs, Packs and Offers, and puts the sheets in a separate
 * host on the canvas. Packs and offers are not created from data here: each list gets a fixed set
 * of hidden slots, made by PackSlot and OfferSlot and told apart by a letter. The shop's
 * controllers are attached after the tree they sit on is complete, and the scene controller gets a
 * node of its own.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using Kind = LudoMivel.Game.LegalPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The coin shop over home or the wallet: the balance, a featured pack, the packs and the offers.</summary>
public static partial class MivelShopScene
{
    /// <summary>
    /// Number of slots in the pack grid and also in the offer list, lettered A to L. A higher count
    /// runs on through the alphabet, and past 26 the names stop being letters.
    /// </summary>
    const int Slots = 12;

    static readonly Color Night = Color.Hex("#0A192D"), Mint = Color.Hex("#6FE3B1");

    public static readonly SceneEntry Entry = new(SceneNames.MivelShop, _ => Build());

    static void Build()
    {
        var canvas = Stage.Canvas("MivelShopCanvas").Carrying<LudoMivelMivelShopFreshLayoutMarker>();
        // Alpha 0 keeps this full-size layer unseen. It is made before the root, so the shop lies
        // above it.
        canvas.Filled("MivelShopInputBlocker").Tint(Night.WithAlpha(0));
        var panel = canvas.Filled("MivelShopRoot").Hidden().Carrying<FadeGroup>().Filled("MivelShopHighVisPanel");
        panel.Item("MivelShopFunctionalRoot").Hidden();
        var page = panel.Filled("MivelShopFreshAuthoredRoot").DesignPage();
        var body = page.PageBody("Scroll");
        Balance(body.Item("MivelShopPanelHead"));
        // Packs start shown and offers hidden, which has to agree with the gold fill Tabs gives to
        // the packs chip.
        body.Item("MivelShopMainCard").Column(14).With(main =>
        {
            Tabs(main.Item("MivelShopTabsCard"));
            Packs(main.Item("MivelShopPacksPanel").Column(14));
            Offers(main.Item("MivelShopOffersPanel").Hidden().Column(14));
        });
        var header = page.Topped("MivelShopPageHeader", DesignWords.HeaderHeight);
        // The count of 2 matches the two header actions added below; the second needs place 1 so
        // that it doesn't land on the first.
        var (title, subtitle) = header.PageHeader("MivelShopHighVisPanelBackButton", buttons: 2);
        (title.Text, subtitle.Text) = ("MivelShop", "Coins and offers");
        header.HeaderAction("MivelShopRefreshButton", Kind.Refresh);
        header.HeaderAction("MivelShopHistoryButton", Kind.Clock, place: 1);
        // The host hangs on the canvas beside MivelShopRoot, so the root's hidden state and fade
        // don't extend to the sheets.
        Sheets(canvas.Filled("MivelShopLocalPanelHost").Carrying<MivelShopLocalPanelHost>().ScaledPage());
        panel.Carrying<LudoMivelMivelShopFreshLayoutMarker>().Carrying<LudoMivelAAAMivelShopPanelBackendBinder>()
            .Carrying<LudoMivelAAAMivelShopPanelController>().Carrying<LudoMivelMivelShopFreshViewController>()
            .Carrying<LudoMivelAAAMivelShopPanelMotion>();
        new Node("MivelShopSceneController").Add<MivelShopSceneController>();
    }

    /// <summary>
    /// Two columns that meet at 72 + 170 = 242, coins on the left and cash on the right. Labels
    /// take 14 to 32 from the top and values 32 to 60.
    /// </summary>
    static void Balance(Node card)
    {
        card.High(76).Slab();
        card.Hung("Coin", Anchor.Left, new(16, 0), new(44)).Show("Modes/coin");
        card.Placed("MivelShopWyvornCoinsLabel", 72, 14, 160, 18)
            .Say("Your coins", 13, Font.Regular, Muted, TextAlign.Left);
        // The name comes from a constant in ShopChrome, so change it there and not with a literal
        // here.
        card.Placed(ShopChrome.CoinsValue, 72, 32, 170, 28).Say("", 22, Font.Bold, Gold, TextAlign.Left);
        card.Placed("CashLabel", 242, 14, 130, 18).Say("Cash balance", 13, Font.Regular, Muted, TextAlign.Right);
        card.Placed("MivelShopCashBalanceValue", 242, 32, 130, 28).Say("", 17, Font.Bold, White, TextAlign.Right);
    }

    /// <summary>
    /// Paints the starting state: packs chosen in gold with black text, offers dark and muted.
    /// Nothing here repaints the chips when the choice changes.
    /// </summary>
    static void Tabs(Node bar)
    {
        bar.High(48).Row(4).Padded(4).Tint(Night, corner: 15);
        Chip("MivelShopTab_Packs", "Coin Packs", Gold, Color.Black);
        Chip("MivelShopTab_Offers", "Offers", Night, Muted);

        void Chip(string name, string text, Color fill, Color ink)
        {
            var chip = bar.Item(name).Share(1).Tint(fill, corner: 12).Node;
            chip.Tappable().ShowsState = false;
            chip.Filled("Label", 8, 4, 8, 4).Say(text, 15, Font.Bold, ink);
        }
    }

    /// <summary>
    /// The grid is 2 × 189 + 12 = 390 wide. With all twelve slots shown it has six rows, 6 × 204 +
    /// 5 × 12 = 1284 high.
    /// </summary>
    static void Packs(Node page)
    {
        Featured(page.Item("MivelShopFeaturedCard"));
        var card = page.Item("MivelShopCoinPacksCard").Column(12);
        var grid = card.Item("MivelShopShopGrid").Grid(new(189, 204), new(12), columns: 2);
        // The cast is needed because 'A' + i is an int: without it the first slot would be named
        // MivelShopPack_Slot65 instead of SlotA.
        for (var i = 0; i < Slots; i++) PackSlot(grid.Item($"MivelShopPack_Slot{(char)('A' + i)}").Hidden());
        Emptiness(card, ShopSection.Packs);
        page.Prose("MivelShopNotice", "Mivel Coins are for play and cannot be withdrawn.", 12, Font.Regular, Muted)
            .Align = TextAlign.Center;
        page.Item("MivelShopRestoreButton").High(44).SlabButton("Refresh purchases", size: 14);
    }

    static void Featured(Node card)
    {
        var face = card.High(214).Slab(22);
        (face.PrototypeTop, face.PrototypeRim) = (Color.Hex("#24476B"), Color.Hex("#C9A24B"));
        // Made before the art so that it lies behind it. Both are centred on 308 across: 228 + 80
        // and 244 + 64.
        card.Placed("FeaturedGlow", 228, 0, 160, 160).Show("Shop/glow");
        card.Placed("MivelShopFeaturedArt", 244, 14, 128, 128).Show("Shop/stacks");
        card.Placed("MivelShopFeaturedTimer", 20, 18, 216, 18).Say("", 12, Font.Bold, Mint, TextAlign.Left);
        card.Placed("MivelShopFeaturedTitle", 20, 38, 216, 26).Say("", 19, Font.Bold, White, TextAlign.Left);
        card.Placed("MivelShopFeaturedCoins", 20, 64, 216, 38).Say("", 30, Font.Bold, Gold, TextAlign.Left);
        card.Placed("MivelShopFeaturedDescription", 20, 104, 216, 38)
            .Say("", 13, Font.Regular, Muted, TextAlign.TopLeft);
        // The bottom row runs price to 150, Details 156 to 248 and Buy 256 to 370, so widening one
        // means moving its neighbours.
        card.Placed("MivelShopFeaturedPrice", 20, 150, 130, 46).Say("", 21, Font.Bold, White, TextAlign.Left);
        card.Placed("MivelShopFeaturedDetailsButton", 156, 150, 92, 46).SlabButton("Details", size: 14);
        card.Placed("MivelShopFeaturedBuyButton", 256, 150, 114, 46).SlabButton("Buy", gold: true);
    }

    /// <summary>
    /// Laid out for the grid's cell of 189 by 204. The art ends at 110, the title at 132 and the
    /// subtitle at 149; the button starts at 204 - 13 - 38 = 153.
    /// </summary>
    static void PackSlot(Node slot)
    {
        Card(slot);
        slot.Placed("PackArt", 49, 18, 92, 92).Show("Shop/coins");
        slot.Topped("PackTitle", 24, down: 108, sides: 10).Say("", 16, Font.Bold, White);
        slot.Topped("PackSub", 18, down: 131, sides: 8).Say("", 12, Font.Regular, Muted);
        // The price is the buy button's own caption, renamed from "Label" so that it can be found
        // as PackPrice.
        slot.Footed("PriceButton", 38, up: 13, sides: 14).SlabButton("", gold: true)
            .Node.Child("Label")!.Name = "PackPrice";
        slot.Placed("BonusPill", 8, 8, 76, 20).Tint(Color.Hex("#B52C46"), corner: 10).Node
            .Filled("Label", 5, 1, 5, 1).Say("", 11, Font.Bold, White);
    }

    static void Offers(Node page)
    {
        var card = page.Item("MivelShopActiveOffersCard").Column(12);
        var list = card.Item("MivelShopOffersList").Column(12);
        for (var i = 0; i < Slots; i++) OfferSlot(list.Item($"MivelShopOffer_Slot{(char)('A' + i)}").Hidden());
        Emptiness(card, ShopSection.Offers);
        page.Item("MivelShopOfferTermsButton").High(44).SlabButton("Offer terms", size: 14);
    }

    /// <summary>
    /// The icon ends at 80 and the text starts at 90. The title's 206 carries it to 296, just short
    /// of the side text at 300.
    /// </summary>
    static void OfferSlot(Node slot)
    {
        Card(slot.High(104));
        slot.Hung("LiIcon", Anchor.Left, new(12, 0), new(68)).Show("Shop/gift");
        var main = slot.Filled("LiMain", 90, 16, 16, 16);
        main.Placed("LiTitle", 0, 0, 206, 24).Say("", 16, Font.Bold, White, TextAlign.Left);
        main.Filled("LiSub", top: 28).Say("", 13, Font.Regular, Muted, TextAlign.TopLeft);
        slot.Placed("LiSide", 300, 16, 74, 24).Say("", 13, Font.Bold, Gold, TextAlign.Right);
    }

    /// <summary>
    /// Makes a whole slot tappable. The tap target's own state display is turned off, and
    /// PrototypeButtonFace is given the slab to work on instead.
    /// </summary>
    static void Card(Node slot)
    {
        var face = slot.Slab();
        slot.Tappable().ShowsState = false;
        slot.Add<PrototypeButtonFace>(shown => shown.Face = face);
    }

    /// <summary>
    /// Both node names come from the section, which keeps packs and offers apart. The text is
    /// visible from the start and says the shop is loading, although its node is named as the empty
    /// state; Retry starts hidden.
    /// </summary>
    static void Emptiness(Node card, ShopSection section)
    {
        card.Item(section.EmptyState).High(72).Say("Loading MivelShop...", 15, Font.SemiBold, Muted);
        card.Item(section.RetryButton).Hidden().High(46).SlabButton("Retry", gold: true);
    }
}
