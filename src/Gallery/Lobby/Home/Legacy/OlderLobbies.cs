/*
 * Lobby builds one older home page, and Routed, Controlled and Navigated each connect its buttons
 * in another way. The first two go through Managed, which adds a hub with a panel manager and a
 * drawer manager holding sample pages. Navigated has no hub: it places its panels in a layer
 * beside the lobby and lets a navigator open them. Nodes are found by name throughout, so a name
 * given in Lobby or its helpers must match the one used in these three methods.
 */
using static LudoMivel.Gallery.OlderHomeWords;
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>One lobby on the older binders, under each of the three things that once led out of it.</summary>
static class OlderLobbies
{
    const string Sample = "In the older lobby, this page opened here.";

    /// <summary>
    /// The ids are also the keys used to open the pages, such as "settings" in Routed and
    /// "dailyBonus" in Managed, so the spelling must agree.
    /// </summary>
    static readonly (string Id, string Title)[] Pages =
    [
        ("profile", "Profile"), ("wallet", "Wallet"), ("notifications", "Notifications"), ("settings", "Settings"),
        ("dailyBonus", "Daily Bonus"), ("mivelShop", "MivelShop"), ("support", "Support"),
    ];

    public static void Routed()
    {
        var lobby = Managed();
        lobby.Carrying<LudoMivelHtmlHomeFlowController>().Add<HomeHardNavigationRouter>();
        lobby.ButtonAt("SettingsButton").Calling(() => lobby.Get<HomeHardNavigationRouter>()!.OpenPanel("settings"));
    }

    public static void Controlled()
    {
        var lobby = Managed();
        Button At(string name) => lobby.ButtonAt(name);
        // The references go by position, so their order matters. ButtonAt expects each name to
        // exist and to carry a button, and fails at once if not.
        lobby.Add<HomeLobbyController>().SetReferences(At("ProfileButton"), At("CoinWalletCard"),
            At("NotificationButton"), At("SettingsButton"), At("DalasiCardButton"), At("GlobalCombatCardButton"),
            At("DailyBonusCard"), At("MivelShopButton"), At("AISupportButton"), At("NavHome"), At("NavWallet"),
            At("NavProfile"), At("NavSupport"), lobby.GetBelow<ScrollView>());
    }

    public static void Navigated()
    {
        var lobby = Lobby();
        var navigator = lobby.Add<LudoMivelAAAHomeQuickNavigator>(added => added.homeRoot = lobby);
        // Added after the lobby under the same parent, so its panels lie above the page.
        var layer = lobby.Parent!.Filled("PanelLayer");
        // The shop's site is shown by today's lobby alone.
        LudoMivelWebMivelShopLauncher.Enabled = false;
        (string Panel, string Title, string Button, Action Open)[] ways =
        [
            ("Wallet", "Wallet", "NavWallet", navigator.OpenWallet),
            ("Profile", "Profile", "NavProfile", navigator.OpenProfile),
            ("Settings", "Settings", "SettingsButton", navigator.OpenSettings),
            ("Duel", "Duel", "DuelCard", navigator.OpenDuel), ("Arena", "Arena", "ArenaCard", navigator.OpenArena),
            ("RideroVar", "Local Cup", "DalasiCardButton", navigator.OpenLocalCup),
            ("GlobalCombat", "Global Combat", "GlobalCombatCardButton", navigator.OpenGlobalCombat),
            ("DailyBonus", "Daily Bonus", "DailyBonusCard", navigator.OpenDailyBonus),
            ("MivelShop", "MivelShop", "MivelShopButton", navigator.OpenMivelShop),
        ];
        // Each row makes a panel and binds the button that opens it: "RideroVar" gives
        // RideroVarPanel, titled Local Cup and opened by DalasiCardButton. The panels' back action
        // returns to home through the navigator.
        foreach (var (name, title, button, open) in ways)
        {
            SamplePanel(layer, name + "Panel", title, navigator.ShowHome);
            lobby.FindBelow(button)!.Bind(open);
        }
        // These two lead to panels the table has already made, so they are wired apart; a further
        // row would create the panel twice.
        lobby.ButtonAt("CoinWalletCard").Calling(navigator.OpenMivelShop);
        lobby.ButtonAt("ProfileButton").Calling(navigator.OpenProfile);
        lobby.FindBelow("NotificationButton")!.Hidden();
        // Stands outside the table because the navigator does not open it here. It is made before
        // the binder that deals with support buttons is added.
        SamplePanel(layer, "SupportPanel", "Support");
        lobby.Add<LudoMivelSupportPanelButtonBinder>();

        var hero = lobby.GetBelow<LudoMivelHomeHeroSlider>()!;
        // Both panels come from the loop above, so this must follow it.
        hero.dailyRewardPanel = layer.Child("DailyBonusPanel");
        hero.modePanelOrHomePlayPanel = layer.Child("DuelPanel");
        hero.onOffersClicked.Add(navigator.OpenMivelShop);
    }

    static Node Managed()
    {
        // The route scopes are put on the lobby before the hub and its panel manager are made, so
        // they are in force when the first page is opened.
        var lobby = Lobby().Carrying<WithoutRoutes>();
        Hub(Managers).Add<GlobalManagers>();
        var hero = lobby.GetBelow<LudoMivelHomeHeroSlider>()!;
        // The manager is looked up at the click and not now, so these handlers don't depend on the
        // order in which the hub is set up.
        hero.onDailyRewardClicked.Add(() => GameManager.Instance!.Panels!.OpenPanel("dailyBonus"));
        hero.onOffersClicked.Add(() => GameManager.Instance!.Panels!.OpenPanel("mivelShop"));
        hero.onReferAndEarnClicked.Add(() => HomeLobbyController.Toast("Copied."));
        hero.onOnlineNowClicked.Add(() => Find.First<DrawerManager>()!.OpenDrawer("combat"));
        return lobby;
    }

    static void Managers(Node hub)
    {
        // Pages and drawers are kept under this hidden node, and the managers receive them from
        // here by id.
        var templates = hub.Filled("Templates").Hidden();
        var panels = hub.Filled("PanelManager").Add<PanelManager>();
        foreach (var (id, title) in Pages)
        {
            var page = SamplePanel(templates, id + "Page", title);
            // The search includes inactive nodes, as the page sits under the hidden Templates
            // node.
            panels.Panels.Add(new(id, page.Add<BasicPanelView>(view => view.BackButton = page.GetBelow<Button>(true))));
        }
        var drawers = hub.Filled("DrawerManager");
        var dim = ManagersSample.Dim(drawers.Filled("DrawerDim"));
        var manager = drawers.Add<DrawerManager>(added =>
            (added.DimOverlayRoot, added.DimOverlayCanvasGroup, added.DimOverlayButton) =
            (dim.Node, dim.Get<FadeGroup>(), dim));
        // The hero's online button asks for "combat", so that id must remain in this list.
        foreach (var (id, title) in ((string, string)[])[("dalasi", "Local Cup"), ("combat", "Global Combat")])
        {
            var drawer = templates.Footed(id + "Drawer", 440).Column(24).Padded(56);
            drawer.Surface(SurfaceLook.Navy, takesHits: true);
            drawer.OlderLine("Heading", title, 56, Text);
            drawer.Paragraph("Body", Sample);
            var close = drawer.Offer("CloseButton", "Close");
            manager.Drawers.Add(new(id, drawer.Carrying<BackCloses>().Add<DrawerBase>(it => it.CloseButton = close)));
        }
    }

    /// <summary>
    /// With no back action given, null is passed on to the panel. BackCloses is added in either
    /// case.
    /// </summary>
    static Node SamplePanel(Node layer, string name, string title, Action? back = null) => layer
        .Panel(name, title, back: back).Holding(page => page.Card("Card").Paragraph("Body", Sample))
        .Carrying<BackCloses>();

    static Node Lobby()
    {
        var safe = Page();
        var lobby = safe.Filled("OlderLobby");
        // The bottom margin of 190 keeps the scroll clear of the navigation bar, which reaches 36
        // + 130 = 166.
        lobby.Filled("Scroll", 40, 190, 40, 40).Scrolling(24).Padded(4).With(page =>
        {
            TopBar(page.Item("TopBar").High(130).Row(20));
            page.Item("Wallets").High(170).Row(20).With(row =>
            {
                row.Tile("CashCard", "Cash Wallet", "CashBalanceText");
                // Tappable gives this tile the button that Controlled and Navigated look up on it;
                // the cash tile has none.
                row.Tile("CoinWalletCard", "Wyvorn Coins", "CoinBalanceText").Tappable();
            });
            page.OlderLine("WalletStatusText", "", 28, DangerRim, TextAlign.Center);
            Hero(page.Item("Banner").High(430));
            page.Item("Figures").High(150).Row(20).With(row =>
            {
                row.Tile("Online", "Online Now", "OnlineNowValueText");
                row.Tile("Matches", "Live matches", "LiveMatchesValueText");
                row.Tile("Paid", "Paid today", "PaidTodayValueText");
            });
            page.Item("Modes").High(150).Row(20).With(row =>
            {
                // All three tiles call their value LiveCount, so only the tile's own name tells
                // them apart.
                row.Tile("DuelCard", "Duel", "LiveCount");
                row.Tile("ArenaCard", "Arena", "LiveCount");
                row.Tile("CombatCard", "Global Combat", "LiveCount");
            });
            Keys(page.Item("Contests"), ("DalasiCardButton", "Local Cup"), ("GlobalCombatCardButton", "Global Combat"));
            // The whole card is a button, and that is what the lookups by this name get, not the
            // claim button inside it. The title's right margin of 380 clears that inner button,
            // which takes 24 + 320 = 344.
            page.Item("DailyBonusCard").High(140).Button(SurfaceLook.NavyButton).With(card =>
            {
                card.Filled("BonusTitle", 40, 30, 380, 30).Say("Daily Bonus", 40, Font.Bold, Text, TextAlign.Left);
                card.Hung("ClaimButton", Anchor.Right, new(-24, 0), new(320, 96))
                    .Button(SurfaceLook.GoldButton, "CLAIM", size: 32);
            });
            Keys(page.Item("Extras"),
                ("MivelShopButton", "MivelShop"), ("AISupportButton", "Support"), ("SettingsButton", "Settings"));
        });
        Keys(lobby.Footed("Navigation", 130, up: 36, sides: 44),
            ("NavHome", "Home"), ("NavWallet", "Wallet"), ("NavProfile", "Profile"), ("NavSupport", "Support"));

        // Without today's home root, this brings the older binders.
        LudoMivelHomeSystem.InstallBackendStackUnder(safe);
        return lobby.Carrying<LudoWyvornLiveCountsController>();
    }

    /// <summary>
    /// Sets the row's height itself, so callers need not. The keys share the width equally, and
    /// each tuple's name is what the lookups use.
    /// </summary>
    static void Keys(Node row, params (string Name, string Text)[] keys)
    {
        row.High(124).Row(16);
        foreach (var (name, text) in keys) row.OlderKey(name, text);
    }

    /// <summary>
    /// The notification button has a fixed width of 130, and the profile chip takes what is left.
    /// In the chip, the avatar ends at 18 + 96 = 114 and the name starts at 136.
    /// </summary>
    static void TopBar(Node bar)
    {
        var chip = bar.Item("ProfileButton").Share(1).Button(SurfaceLook.NavyButton).Node;
        chip.Hung("HomeProfileAvatar", Anchor.Left, new(18, 0), new(96)).Tint(Yellow, corner: 48).Node
            .Filled("AvatarLetter").Write("P", 52, Font.Bold, Night);
        chip.Filled("PlayerNameText", 136, 20, 150, 20).Say("Player", 46, Font.Bold, Text, TextAlign.Left);
        chip.Filled("CurrencyChipText", right: 30).Write("", 32, Font.Bold, GoldRim, TextAlign.Right);
        bar.Item("NotificationButton").Wide(130).Button(SurfaceLook.NavyButton, "!", size: 56);
    }

    /// <summary>
    /// The labels are empty until the slider has something to show. Along the bottom right,
    /// measured from the edge, the next button takes 44 to 140, the dots 160 to 360 and the
    /// previous button 380 to 476, so 20 stays free between them.
    /// </summary>
    static void Hero(Node hero)
    {
        hero.Surface(SurfaceLook.Navy);
        hero.Topped("Title", 90, down: 76, sides: 44).Say("", 70, Font.Bold, Text, TextAlign.Left);
        hero.Topped("Badge", 40, down: 32, sides: 44).Say("", 30, Font.Bold, GoldRim, TextAlign.Left);
        hero.Topped("Counter", 40, down: 32, sides: 44).Say("", 30, Font.Bold, Muted, TextAlign.Right);
        hero.Topped("Body", 100, down: 170, sides: 44).Say("", 36, Font.Regular, Muted, TextAlign.TopLeft);
        hero.Hung("Cta", Anchor.BottomLeft, new(44, 36), new(380, 104)).Button(SurfaceLook.GoldButton).Node
            .Filled("CtaText", 20, 10, 20, 10).Say("", 36, Font.Bold, Night);
        hero.Hung("Previous", Anchor.BottomRight, new(-380, 36), new(96)).Button(SurfaceLook.NavyButton, "‹");
        hero.Hung("Next", Anchor.BottomRight, new(-44, 36), new(96)).Button(SurfaceLook.NavyButton, "›");
        // A hidden pattern for the slider's dots. It is made tappable here so that whatever is
        // copied from it can be pressed too.
        var dot = hero.Hung("Dots", Anchor.BottomRight, new(-160, 70), new(200, 28)).Row(20).Item("Dot").Hidden();
        dot.Wide(28).Tint(GoldRim, corner: 14).Node.Tappable().ShowsState = false;
        hero.Add<LudoMivelHomeHeroSlider>(slider => slider.dotTemplate = dot);
        hero.Add<LudoMivelHomeHeroSliderBackendBridge>();
    }

    /// <summary>Today some of these pages are scenes, to which the panel manager would hand them.</summary>
    sealed class WithoutRoutes : Component
    {
        /// <summary>
        /// Kept so that each scope opened on waking can be closed again; without this list they
        /// would outlast the lobby.
        /// </summary>
        readonly List<IDisposable> scopes = [];

        /// <summary>
        /// Opens one scope for each HomePanelId, so a value added to that enum is covered without a
        /// change here.
        /// </summary>
        protected override void OnWake() => scopes.AddRange(Enum.GetValues<HomePanelId>()
            .Select(id => LudoMivelAdditiveRouteOwnership.BeginLegacyFallbackScope(id)));

        protected override void OnDestroy() => scopes.ForEach(scope => scope.Dispose());
    }
}
