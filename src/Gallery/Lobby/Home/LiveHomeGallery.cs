/*
 * Lists gallery scenes for the moving parts of home: hero slides, older shared heroes, mode
 * sheets, the winner popup and the deposit offer. Each entry holds a function that builds its
 * scene when opened, so nothing is made while the list is read. The hero and button scenes start
 * from Page, which sets up input and a canvas with a padded column. The sheets and popups go
 * through the overlay gallery and call the game's own runtime with sample values.
 */
namespace LudoMivel.Gallery;

/// <summary>Home's live content, each piece alone: "Hero.Slides", "ModeInfo.Duel", "Winner", "DepositOffer".</summary>
public static class LiveHomeGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Hero.Slides", _ => Heroes([0, 3, 4, 5], null)),
        new("Hero.Contests", _ => Heroes([1, 2, 6], new()
        {
            local_cup = new() { state = "live", event_title = "Banjul Cup", prize_pool_label = "D5,000" },
            global_combat = new() { state = "live" },
        })),
        new("Legacy.Hero.TextSwap", _ => SharedHero("HeroCopyStack")),
        new("Legacy.Hero.Panels", _ => SharedHero("HeroSlide_Reward")),
        new("ModeInfo.Buttons", _ => InfoButtons(Page())),
        Sheet("Duel", "duel", "rules"),
        Sheet("Arena", "arena", "tiers"),
        Sheet("LocalCup", "local", "rules"),
        Sheet("GlobalCombat", "combat", "rules"),
        OverlayGalleryScene.Over("Winner", _ => LudoMivelPublicWinnerAnnouncementPopup.Enqueue("local_cup", 1,
            "Banjul Cup", "Local Cup champion", "Fatou Jallow", "1,240", "D5,000", "avatar_2", "GM", "")),
        OverlayGalleryScene.Over("Legacy.Winner", _ =>
        {
            // The authored view is taken away before the announcement is queued, so that the popup
            // has to do without it. The sample values are the same as above, which keeps the two
            // looks comparable.
            LudoMivelPublicWinnerAnnouncementPopup.AuthoredView.Value = null;
            LudoMivelPublicWinnerAnnouncementPopup.Enqueue("local_cup", 1, "Banjul Cup", "Local Cup champion",
                "Fatou Jallow", "1,240", "D5,000", "avatar_2", "GM", "");
        }),
        OverlayGalleryScene.Over("DepositOffer", _ => LudoMivelDailyDepositOfferPopupController.EnsureExists()
            .ShowPopup(new()
            {
                id = 1,
                popup_title = "Today's top-up bonus",
                popup_message = "Your next deposit within 24 hours earns 10% extra play money, on up to GMD 2000.",
                currency_code = "GMD",
                min_deposit = "200",
                bonus_cash_percent = "10",
            })),
    ];

    /// <summary>
    /// Name only labels the entry, while mode and tab are what the sheet is asked for:
    /// "ModeInfo.LocalCup" opens "local" at "rules". The instance is ensured on opening.
    /// </summary>
    static SceneEntry Sheet(string name, string mode, string tab) => OverlayGalleryScene.Over($"ModeInfo.{name}",
        _ => LudoMivelModeInfoOverlayRuntime.EnsureInstance().Show(mode, tab));

    /// <summary>The sheet finds them by their names, and has its figures from home's binders.</summary>
    static void InfoButtons(Node page)
    {
        // The client goes on the canvas node, so the page must lie under a canvas, as one from
        // Page does. It gets its configuration before the binders are refreshed.
        page.GetAbove<Canvas>()!.Node.Add<LudoMivelBackendClient>(line => line.config = LudoMivelBackendConfig.Load());
        HeadToHeadBinder.OnHost(HeadToHeadMode.Duel).Refresh();
        HeadToHeadBinder.OnHost(HeadToHeadMode.Arena).Refresh();
        foreach (var mode in (string[])["Duel", "Arena", "Cup", "Combat"])
            page.Item(mode + "Row").FixedHeight(130).Row(20).With(row =>
            {
                row.Item(mode + "RulesButton").Share(1).Button(SurfaceLook.NavyButton, $"{mode}: rules");
                // Modes that begin with C are named differently: Cup gives "CupInfoTabTiersButton"
                // but Duel gives "DuelPrizeTiersButton". The test looks at the first letter only,
                // so a new mode with a C would follow Cup.
                row.Item(mode + (mode[0] is 'C' ? "InfoTabTiersButton" : "PrizeTiersButton")).Share(1)
                    .Button(SurfaceLook.NavyButton, "Prize Tiers");
            });
    }

    static Node Page()
    {
        Stage.Input();
        return Stage.Canvas("HeroCanvas").Backed().Filled("Heroes").Column(16).Padded(50, 20, 50, 20);
    }

    static void Heroes(int[] slides, ContestSpotlightResponse? spotlights)
    {
        var (page, content) = (Page(), new HeroContent());
        // One content object serves all the views and takes the spotlights, or null, before the
        // first of them is drawn.
        content.Take(spotlights);
        foreach (var index in slides)
        {
            var view = new HeroView(HeroSlides.Build(page), content);
            // Without spotlights the numbers close up by two: 3, 4 and 5 are drawn as 1, 2 and 3,
            // and 0 stays 0 instead of becoming -2. With spotlights 1, 2 and 6 are used as they
            // are.
            view.Draw(spotlights is null ? Math.Max(0, index - 2) : index, animate: false);
        }
        page.Add<OnlyALook>();
    }

    static void SharedHero(string copyName)
    {
        var hero = Page().Item("HeroSlider").High(515);
        hero.Filled("HeroGradientFill").Add<LudoMivelAAAHomeVerticalGradient>();
        hero.Hung("MascotStage", Anchor.BottomRight, Vector2.Zero, new(440)).Show("Brand/mivelHappy");
        // The name of this node is the only difference between the two scenes that call this
        // method.
        hero.Between("HeroCopy", 0.04f, 0.3f, 0.63f, 0.94f).Filled(copyName).Column(8).With(copy =>
        {
            copy.Item("HeroEyebrow").Row().Item("PromoKickerText").Write("", 24, Font.Bold, Color.Black);
            copy.Item("PromoTitleText").High(240).Say("", 66, Font.Black, Color.Black, TextAlign.Left);
        });
        LudoMivelAAAHomeHeroSliderLayoutUtility.EnsureSharedHeroActionsVisible(hero);
        // The binder is added when the opener shows the hero, by which time the copy and the
        // actions are in place.
        hero.Add<Opener>().Show = node => node.Add<LudoMivelAAAHomeLobbyActionBinder>();
    }
}
