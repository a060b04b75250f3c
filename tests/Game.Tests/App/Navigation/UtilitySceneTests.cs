using static LudoMivel.Game.LudoMivelStandaloneHomePanelSceneState;

namespace LudoMivel.Game.Tests.AppArea;

public sealed class UtilitySceneTests : OverHome
{
    static StandInSupport Support => The<StandInSupport>();

    static StandInPanel Panel(string name) => Find.Any(name)!.Get<StandInPanel>()!;

    /// <summary>
    /// The last value is the entry that Prepare should leave: "prepare" for the legal panel,
    /// "refresh" for the other four.
    /// </summary>
    [Theory]
    [InlineData(SceneNames.Profile, "ProfilePanel", "refresh")]
    [InlineData(SceneNames.History, "HistoryCenterPanel", "refresh")]
    [InlineData(SceneNames.Notifications, "NotificationsPanel", "refresh")]
    [InlineData(SceneNames.RewardsRefer, "ReferEarnPanel", "refresh")]
    [InlineData(SceneNames.LegalResponsible, "LegalPanel", "prepare")]
    public void It_loads_once_sleeps_while_hidden_and_is_prepared_once_a_visit(string scene, string panel, string asked)
    {
        Start();
        Show(scene);
        // The sheet uses up the first Back, so the scene must still be on top; the panel's own
        // button then leaves it.
        Panel(panel).HasSheet = true;
        Back();
        Assert.Equal(scene, OnTop);
        Tap($"{panel}BackButton");
        Assert.Equal(Lobby, OnTop);
        Assert.All(App.Scenes.Find(scene)!.Roots, root => Assert.False(root.Active));

        // Open, close and open again with no step between count as one visit. The scene is thus
        // opened three times in this test but prepared twice, and finding both entries on one
        // panel shows that it was not loaded anew.
        LudoMivelUtilitySceneCache.Open(scene);
        LudoMivelUtilitySceneCache.CloseAll();
        LudoMivelUtilitySceneCache.Open(scene);
        Assert.Equal(scene, OnTop);
        Settle();
        Assert.Equal(scene, OnTop);
        Assert.Equal([asked, asked], Panel(panel).Asked);
        Assert.Single(Find.All<InputRouter>(), router => router.Enabled);
    }

    /// <summary>
    /// A quick load ends on the history, and Back returns to the profile. A cancelled one is still
    /// loading when Back is pressed, so that press is spent on the load. After a failed one no Back
    /// is pressed, as it would already leave the profile.
    /// </summary>
    [Theory, InlineData("quick"), InlineData("cancelled"), InlineData("failed")]
    public void A_scene_opened_inside_another_leads_back_to_it_and_costs_no_extra_press(string load)
    {
        Start();
        Show(SceneNames.Profile);
        if (load == "cancelled") App.Scenes.Delays[SceneNames.History] = 1;
        if (load == "failed") App.Scenes.Failing.Add(SceneNames.History);
        Tap("ProfileGameHistoryButton");
        // The tab is "games" in all three cases, so it is set by the tap and not by a load that
        // succeeds.
        Assert.Equal((load == "quick" ? SceneNames.History : SceneNames.Profile, "games"), (OnTop, HistoryTabId));
        if (load != "failed") Back();
        // Goes past the delay of 1, so a cancelled load that still came through would be caught by
        // the next assertion.
        Hand.Wait(1.5);
        Assert.Equal(SceneNames.Profile, OnTop);
        Back();
        Assert.Equal(Lobby, OnTop);
    }

    /// <summary>
    /// From home the wallet and then the rewards are opened before the mission, so three presses
    /// lead to the rewards, the wallet and the lobby. Started in the rewards scene itself, a single
    /// press leads to the lobby.
    /// </summary>
    [Theory, InlineData(Lobby), InlineData(SceneNames.RewardsRefer)]
    public void A_mission_opens_its_route_over_home_and_Back_leads_to_the_missions_or_home(string start)
    {
        Start(start);
        if (start == Lobby)
        {
            Open(Routes.Wallet);
            Show(SceneNames.RewardsRefer);
        }
        Tap("RewardsCenterV3MissionTenMatchesButton");
        // Waits for the route instead of a fixed time, because a start in the rewards scene has no
        // home loaded yet to open it over.
        Hand.WaitUntil(() => OnTop == SceneNames.Classic);
        string[] ways = start == Lobby ? [SceneNames.RewardsRefer, SceneNames.Wallet, Lobby] : [Lobby];
        foreach (var page in ways)
        {
            Back();
            Assert.Equal(page, OnTop);
        }
    }

    [Fact]
    public void Alone_a_scene_brings_what_it_needs_and_Back_loads_home()
    {
        Start(Elsewhere);
        // The cache refuses without home, while the standalone route loads the history as the
        // active scene. A blank tab name ends up as "transactions".
        Assert.False(LudoMivelUtilitySceneCache.Open(SceneNames.History));
        Assert.True(LudoMivelHistoryStandaloneRoute.Open(" "));
        Settle();
        Assert.Equal((SceneNames.History, "transactions"), (App.Scenes.Active!.Name, HistoryTabId));
        // The backend client must be there although home, which was never loaded here, cannot have
        // brought it.
        Assert.NotNull(LudoMivelBackendClient.ResolveActive());
        Back();
        Assert.Equal(Lobby, OnTop);
    }

    [Fact]
    public void Settings_lead_to_support_and_back_and_on_to_the_legal_pages()
    {
        Start();
        SettingsQuickCache.Open();
        Settle();
        // The delay outlasts the Settle in Tap, so Back falls into the load and calls it off. The
        // wait of 1 then passes the 0.5 after which the legal page would have come.
        App.Scenes.Delays[SceneNames.LegalResponsible] = 0.5;
        Tap("SettingsLegalRow");
        Back();
        Hand.Wait(1);
        Assert.True(Hand.Sees("SettingsPanel") && !LudoMivelUtilitySceneCache.OwnsBack);
        Tap("SettingsSupportRow");
        Assert.True(Hand.Sees("SupportPanel") && !Hand.Sees("SettingsPanel"));
        Back();
        // Builds a stack of settings, legal page and responsible play; the three presses below
        // take it down one page at a time and end in the lobby.
        Tap("SettingsLegalRow");
        Tap("LegalV3ResponsiblePlayButton");
        Assert.True(Hand.Sees("ResponsiblePlayPanel") && !SettingsQuickCache.IsVisible);
        Back();
        Assert.True(Hand.Sees("LegalPanel") && !Hand.Sees("ResponsiblePlayPanel"));
        Back();
        Assert.True(Hand.Sees("SettingsPanel") && !Hand.Sees("ResponsiblePlayPanel"));
        Back();
        Assert.Equal(Lobby, OnTop);
    }

    [Fact]
    public void A_page_takes_the_place_of_the_settings_in_the_frame_of_the_tap()
    {
        Start();
        SettingsQuickCache.Open();
        Settle();
        // Hand.Tap is used because Tap would settle first and so hide a few frames in which
        // neither page, or both, could be seen.
        Hand.Tap("SettingsLegalRow");
        Assert.True(Hand.Sees("LegalPanel") && !Hand.Sees("SettingsPanel"));
    }

    /// <summary>
    /// A ticket number above zero wins over the page, so page 0 with 42 still opens ticket 42. Page
    /// 1 opens a ticket even for 0, page 2 opens the bot, and 0 with 0 leaves the panel's "refresh"
    /// as the last entry.
    /// </summary>
    [Theory, InlineData(1, 0, "ticket 0"), InlineData(1, 42, "ticket 42"), InlineData(0, 42, "ticket 42")]
    [InlineData(2, -1, "bot"), InlineData(0, 0, "refresh")]
    public void Support_shows_the_page_of_the_last_request(int page, int ticket, string asked)
    {
        Start();
        // Both requests are made before any step, so the second replaces the first, and ticket 7
        // must not reach the panel at all.
        NativeSupportRoute.Open(NativeSupportRoute.TicketsPage, 7);
        NativeSupportRoute.Open(page, ticket);
        Settle();
        Assert.Equal(asked, Support.Asked[^1]);
        Assert.DoesNotContain("ticket 7", Support.Asked);
        Back();
        Assert.Equal((Lobby, true), (OnTop, IsLoaded(SceneNames.SettingsSupport)));
    }

    [Fact]
    public void A_prefilled_message_is_laid_down_once_and_keeps_what_it_is_about()
    {
        Start();
        // The text arrives trimmed, and the numbers reach the panel as match 0, deposit 55 and
        // withdrawal 0. The second opening has no prefill: it clears the context and must not lay
        // the message down again.
        PrepareSupportPrefill(" My deposit ", 0, 55, 0);
        NativeSupportRoute.Open(NativeSupportRoute.AssistantPage);
        Settle();
        Assert.Equal("0 55 0", Support.About);
        Back();
        NativeSupportRoute.Open();
        Settle();
        Assert.Equal("", Support.About);
        Assert.Single(Support.Asked, "message My deposit");
    }

    [Theory, InlineData(Lobby, true), InlineData(Lobby, false)]
    [InlineData(Elsewhere, true), InlineData(Elsewhere, false)]
    public void A_result_comes_back_after_support(string scene, bool prototypeLayout)
    {
        Start(scene);
        var result = new Node("ShownResult");
        NativeSupportRoute.OpenFromResult(result);
        Settle();
        Assert.Equal((SceneNames.SettingsSupport, false), (OnTop, result.Active));
        // Set after the opening, because the support panel does not exist until its scene is
        // loaded.
        Support.HasPrototypeLayout = prototypeLayout;
        Back();
        // With home below, support stays loaded for the next visit; from a scene without home it
        // is unloaded. The result is shown again in both cases.
        Assert.Equal((scene, true, scene == Lobby), (OnTop, result.IsActive, IsLoaded(SceneNames.SettingsSupport)));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_result_comes_back_when_support_does_not_come(bool fails)
    {
        Start();
        if (fails) App.Scenes.Failing.Add(SceneNames.SettingsSupport);
        // Keeps the load under way when Back is pressed, in both cases. Opening from a result
        // hides it, so a load that ends without support must bring it back; the wait of 2 goes
        // past the delay.
        App.Scenes.Delays[SceneNames.SettingsSupport] = 1;
        var result = new Node("ShownResult");
        NativeSupportRoute.OpenFromResult(result);
        Back();
        Hand.Wait(2);
        Assert.Equal((Lobby, true), (OnTop, result.Active));
    }

    [Fact]
    public void Support_from_the_sign_in_leads_back_there()
    {
        Start(SceneNames.Login, signedIn: false);
        NativeSupportRoute.OpenFromLogin();
        Settle();
        Tap("SupportPanelBackButton");
        // Assert.Single also shows that support was unloaded and not kept hidden beside the
        // sign-in.
        Assert.Equal(SceneNames.Login, Assert.Single(App.Scenes.All).Name);
    }

    [Fact]
    public void Support_lies_over_the_profile_whichever_was_loaded_first()
    {
        Start();
        // Settings and support share one scene, which is thereby loaded before the profile. Load
        // order alone would then leave support underneath.
        SettingsQuickCache.Open();
        Settle();
        Show(SceneNames.Profile);
        Tap("ProfileV3SupportButton");
        Assert.Equal(SceneNames.SettingsSupport, OnTop);
        Back();
        Assert.Equal(SceneNames.Profile, OnTop);
    }

    /// <summary>
    /// Over a lobby of order 0 the scene gets 5000, and with a route open 30120. A lobby at 31000
    /// pushes it to 31100, which is 100 above. At 32700 it gets 32760 and not 32800, so the order
    /// has an upper bound.
    /// </summary>
    [Theory, InlineData(0, false, 5000), InlineData(0, true, 30120), InlineData(31000, true, 31100)]
    [InlineData(32700, false, 32760)]
    public void It_is_drawn_over_the_lobby_and_over_a_route(int lobbyOrder, bool overRoute, int order)
    {
        Start();
        Home.Node.Root.Get<Canvas>()!.Order = lobbyOrder;
        if (overRoute) Open(Routes.Classic);
        Show(SceneNames.Profile);
        Assert.Equal(order, Panel("ProfilePanel").Node.Root.Get<Canvas>()!.Order);
    }

    void Show(string scene)
    {
        Assert.True(LudoMivelUtilitySceneCache.Open(scene));
        Settle();
    }
}
