/*
 * Builds a lobby as a single column of top bar, wallets, hero, grid title and game grid, and
 * offers it in two states. Worn puts it in a home root with panels, shade and menu, and Repair
 * then runs the older start-up hooks on such a root. Approved instead dresses the stack, spoils it
 * on purpose, adds the components that deal with that and leads its buttons to routes. Both states
 * share the private Stack method, whose node names are what later lookups go by.
 */
using static LudoMivel.Gallery.OlderHomeWords;
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The lobby as one stack, as the older repairs expect to find it.</summary>
public static class StackLobbies
{
    /// <summary>
    /// Name is a part of three node names: "Reward" gives "HeroSlide_Reward", "RewardTitle" and
    /// "RewardSubtitle". An empty Text still makes a subtitle node, as on the Live slide.
    /// </summary>
    static readonly (string Name, string Title, string Text, string Fill)[] Slides =
    [
        ("Reward", "Daily Reward", "Claim your streak bonus before midnight.", "#7A4B00"),
        ("Offers", "Special Offers", "Deposit bonuses and coin packs are waiting.", "#6A1F4B"),
        ("Refer", "Refer & Earn", "Share your code and earn rewards.", "#14523F"),
        ("Live", "Online Now", "", "#143A66"),
    ];

    /// <summary>
    /// Name with "CardButton" after it is the node that Approved looks up, so a name changed here
    /// must be changed there too.
    /// </summary>
    static readonly (string Name, string Title)[] Modes =
        [("Duel", "Duel"), ("Arena", "Arena"), ("Dalasi", "Local Cup"), ("GlobalCombat", "Global Combat")];

    /// <summary>A home root without its controller, its scroll and its measures.</summary>
    public static Node Worn()
    {
        var root = Page().Filled(LudoMivelHomeSystem.HomeRootName).Carrying<LudoMivelAAAHomeBannerRuntimeCleanup>()
            .Carrying<LudoMivelAAAHomeBannerPanelRotator>();
        Stack(root.Filled(HomeNames.Content));
        HeadToHeadPanels.Build(root.Filled(HomeNames.PanelLayer));
        root.Item("BannerBridge").Hidden().Add<LudoMivelAAAHomeBannerPanelClickBridge>();
        ModalSheet.Shade(root, HomeNames.Dim);
        HomeMenu.Build(root.Filled(HomeNames.Chrome));
        return root;
    }

    /// <summary>What the hooks do to a home that is the first scene.</summary>
    public static void Repair(Node root)
    {
        // Only the second hook is handed the root. The other two take no argument and have to find
        // the home themselves, so it must already stand in the scene when this is called.
        LudoMivelAAAHomeLobbySliderInstaller.AfterSceneLoad();
        LudoMivelAAAHomeLobbyTopbarSliderScrollFix.TryApplyFromRoot(root);
        LudoMivelAAAHomeRootRuntimeBootstrap.EnsureHomeRootScripts();
    }

    /// <summary>Faded, shrunk and under a stray slide, with figures that never come.</summary>
    public static void Approved()
    {
        var content = Page().Filled(HomeNames.Content, 48, 48, 48, 90);
        var stack = Stack(content);
        // Both looks are applied while the stack is whole, before it is faded to 0.2 and halved in
        // scale.
        OlderLobbyLook.Apply(stack);
        OlderHeroLook.Apply(stack);
        (stack.Add<FadeGroup>().Alpha, stack.Box.Scale) = (0.2f, new(0.5f));
        // The stray slide is a child of the content, beside the stack and outside the hero where
        // the other slides live.
        content.Filled("HeroSlide_Stray").Tint(DangerRim);
        // Added only when the fade, the scale and the stray slide are in place, so that the
        // components meet them from the start.
        stack.Carrying<LudoMivelApprovedHomeLobbyRuntimeGuard>().Add<LudoMivelApprovedHomeLobbyFallbackText>();

        // The lobby that opens the routes.
        stack.Add<PlainLobby>();
        // The card names and the routes are not the same words: Duel opens Classic and Arena opens
        // Elite.
        Lead("HeroSlider", Routes.Practice);
        Lead("DuelCardButton", Routes.Classic);
        Lead("ArenaCardButton", Routes.Elite);
        Lead("DalasiCardButton", Routes.LocalCup);
        Lead("GlobalCombatCardButton", Routes.GlobalCombat);

        // Finds the button by name in the finished stack, and opens the route by its id only when
        // tapped.
        void Lead(string button, RouteTraits route) =>
            stack.ButtonAt(button).Calling(() => ThroughLobby.Open(route.Id));
    }

    static Node Stack(Node content) => content.Filled(HomeNames.Stack).Column(23).With(stack =>
    {
        stack.Item("HomeTopBar").Row().With(TopBar);
        stack.Item("WalletRow").Row().With(row =>
        {
            // The names come from the home's design, so the row has as many cards as that list,
            // all of equal share. Each value reads "..." until a figure replaces it.
            foreach (var name in HomeDesign.WalletCardNames)
                Face(row.Item(name).Share(1)).Filled("Inner", 32, 20, 32, 20).Column(4, Alignment.Left).With(card =>
                {
                    Word(card.Item("Label"));
                    Word(card.Item("Value"), "...");
                });
        });
        stack.Item("HeroSlider").With(Hero);
        stack.Item("GridTitleRow").With(row =>
        {
            Word(row.Filled("GridTitleText"));
            var pill = Face(row.Hung("OnlineNowPill", Anchor.BottomRight, Vector2.Zero, new(330, 62)));
            pill.Hung("OnlineNowDot", Anchor.Left, new(22, 0), new(18)).Tint(Color.White, corner: 9);
            pill.Filled("OnlineNowText", 52, 6, 16, 6).Say("...", 28, Font.Bold, Text);
        });
        stack.Item("GameGrid").Grid(new(300), Vector2.Zero).With(grid =>
        {
            foreach (var (name, title) in Modes)
                grid.Item(name + "CardButton").Button(SurfaceLook.NavyButton, title, size: 54);
        });
    });

    static void TopBar(Node bar)
    {
        var chip = Face(bar.Item("ProfileChipButton"));
        var avatar = chip.Hung("HomeProfileAvatar", Anchor.Left, new(16, 0), new(60)).Tint(Color.White, corner: 30);
        var initial = avatar.Node.Filled("AvatarLetter").Write("", 44, Font.Bold, Night);
        var words = chip.Filled("ProfileChipText", 120, 10, 10, 10).Column();
        Word(words.Item("WelcomeText"));
        // A player's name is free text: it is shown as it stands, and with markup off a tag typed
        // into it is not read as one.
        var player = Word(words.Item("PlayerNameText"));
        (player.Verbatim, player.Markup) = (true, false);
        var actions = bar.Item("TopActions").Row();
        foreach (var name in (string[])["NotificationButton", "HomeMenuButton"])
            Word(Face(actions.Item(name)).Filled(name + "Text"));
        // Child 0 is the notification button, because the loop above makes it first. With the two
        // names swapped, the dot would sit on the menu button.
        var dot = actions.Child(0).Item("NotifyDot").Tint(Color.White, corner: 9).Node;
        chip.Add<ProfileChipIdentity>(who => (who.PlayerName, who.Initial, who.NotifyDot) = (player, initial, dot));
    }

    static void Hero(Node hero)
    {
        hero.Filled("HeroGradient");
        // Each slide fills the hero completely, so they lie on top of one another, with Live added
        // last. Nothing here picks one to show.
        foreach (var (name, title, text, fill) in Slides)
        {
            var slide = hero.Filled("HeroSlide_" + name).Tint(Color.Hex(fill)).Node;
            // Word writes at size 30, and the label it returns is then enlarged to 96 for the
            // title and 40 for the subtitle.
            Word(slide.Placed(name + "Title", 56, 70, 100, 100), title).Size = 96;
            Word(slide.Placed(name + "Subtitle", 56, 250, 100, 100), text).Size = 40;
            slide.Hung("Mascot", Anchor.Right, new(-30, 0), new(330)).Show("Brand/mivelHappy");
        }
        // The whole hero is one button. The controller is looked up at the moment of the tap, and
        // without one the tap does nothing.
        hero.Tappable().Calling(() => LudoMivelAAAHomeController.Instance?.OpenPromoAction()).ShowsState = false;
    }

    static Node Face(Node node) => node.Tint(NavyTop, corner: 30).Node.Edged(BlueRim);

    static Label Word(Node node, string text = "") => node.Write(text, 30, Font.Bold, Text);
}
