using LudoMivel.Operator;
using static LudoMivel.Game.Tests.PlayFreeHand;

namespace LudoMivel.Game.Tests.ContestsArea;

public sealed class PlayFreePanelTests : IDisposable
{
    readonly WholeApp app = new();

    public PlayFreePanelTests() => app.SignIn("Amie");

    static bool IsSearching => LudoMivelPracticeModeLauncher.Resolve().IsMatchmaking;

    public void Dispose() => app.Dispose();

    [Fact]
    public void Back_closes_one_thing_at_a_time()
    {
        app.Open(SceneNames.Home);
        TapTile();
        Assert.Equal("0 / 1, 0 / 5, 0 / 25", Goals());
        Assert.Equal(PlayFreePalette.Green, Find.Active(Start)!.Get<Picture>()!.Color);
        Hand.Tap("PlayFreeRulesRowButton");
        Hand.WaitFor("Your milestones");
        Hand.Back();
        Assert.True(Hand.Sees(Start) && !Hand.Sees("Your milestones"));
        Hand.Back();
        Hand.WaitUntil(() => !Hand.Sees(Start));
        Assert.Empty(app.Errors);
    }

    [Theory, InlineData(""), InlineData("PlayFreeAcademyV3RulesBackButton")]
    public void From_the_game_cards_its_rules_lead_back_to_them(string back)
    {
        app.Open(SceneNames.Home);
        Hand.Tap("MoreGamesButton");
        Hand.WaitFor("ClassicCardButton");
        Hand.Tap("HeroActionMivelPayButton");
        Hand.WaitFor("Your milestones");
        Hand.Wait(1);
        if (back == "") Hand.Back();
        else Hand.Tap(back);
        Hand.WaitUntil(() => !Hand.Sees("Your milestones") && Hand.Sees("ClassicCardButton"));

        Hand.Tap("HeroActionJoinCupButton");
        Hand.WaitFor(Start);
        Assert.False(Hand.Sees("Your milestones"));
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void Its_header_keeps_off_a_notch()
    {
        app.Open(SceneNames.Home);
        App.Screen.SafeArea = new(Vector2.Zero, App.Screen.Size - new Vector2(0, 150));
        TapTile();
        var title = Find.Active("PlayFreePanelHeaderTitleText")!.Box;
        Assert.True(title.ScreenPosition.Y + title.Height / 2 < App.Screen.SafeArea.Max.Y);
    }

    [Theory]
    [InlineData("cancel", HttpFault.None), InlineData("back", HttpFault.None), InlineData("wait", HttpFault.None)]
    [InlineData("cancel", HttpFault.Silence), InlineData("back", HttpFault.LostReply)]
    [InlineData("wait", HttpFault.Silence)]
    public void Every_way_out_of_a_search_leaves_a_panel_that_can_search_again(string way, object fault)
    {
        app.Open(SceneNames.Home);
        Search();
        Hand.Wait(1);
        Assert.Single(app.Get<MatchQueue>().Waiting());
        app.Http.Fault = (HttpFault)fault;
        if (way == "cancel") Hand.Tap(Cancel);
        if (way == "back") Hand.Back();
        for (var second = 0; second < 32 && IsSearching; second++) app.Skip(TimeSpan.FromSeconds(1));
        Hand.Wait(0.1);

        Assert.False(IsSearching || Hand.Sees(Cancel));
        Assert.Equal(way == "wait", Hand.Sees("No opponent found. Try again shortly."));
        Assert.Empty(app.Get<MatchQueue>().Waiting());
        app.Http.Fault = HttpFault.None;
        Hand.Tap(Start);
        Hand.WaitUntil(() => app.Get<MatchQueue>().Waiting().Count == 1);
        Assert.Equal(1000, app.Get<Wallets>().Cash(app.Player));
    }

    [Theory]
    [InlineData("GM", "D1"), InlineData("NG", "NGN 20"), InlineData("GH", "USD 0.02")]
    public void A_win_is_worth_about_the_same_in_every_currency(string country, string shown)
    {
        app.SignIn("Ba", country);
        app.Open(SceneNames.Home);
        TapTile();
        Assert.Equal(shown, Text("PlayFreeV3RewardValueText"));
    }

    [Fact]
    public void A_match_that_is_found_but_incomplete_is_asked_for_until_it_is_given_up()
    {
        const string Found =
            """{"success":true,"state":"matched","data":{"match_id":7,"mode":"duel","shared_mode":true}}""";
        List<string> asked = [];
        app.Transport.Answer = request =>
        {
            if (!request.Url.Contains("/matchmaking/") && !request.Url.Contains("cancel-unsynced"))
                return app.Http.Answer(request);
            asked.Add(Path.GetFileNameWithoutExtension(new Uri(request.Url).AbsolutePath));
            return new(200, Found);
        };
        app.Open(SceneNames.Home);
        TapTile();
        asked.Clear();
        Hand.Tap(Start);
        Hand.WaitFor("Match did not start in time. Please try again.", 50);

        Assert.Equal(["join-queue", "player-ready", .. Enumerable.Repeat("get-gameplay-session", 40),
            "cancel-unsynced-match"], asked);
        Assert.False(IsSearching);
    }

    [Theory]
    [InlineData(HttpFault.LostReply)]
    [InlineData(HttpFault.ServerError)]
    public void An_academy_that_could_not_be_loaded_says_so_and_is_loaded_by_a_tap(HttpFault fault)
    {
        app.Http.Fault = fault;
        app.Open(SceneNames.Home);
        TapTile();
        Hand.WaitFor("Could not load Practice Academy.", 60);
        app.Http.Fault = HttpFault.None;
        Hand.Tap("RETRY");
        Hand.WaitFor("No entry fee · Practice Duel");
        Hand.WaitUntil(() => !Hand.Sees("PlayFreeStatusText"));
    }

    [Theory]
    [InlineData("""{"practice_enabled":true,"games_completed":7,"games_left":43}""", "")]
    [InlineData("""{"practice_enabled":true,"games_completed":3,"max_games":50}""", "Practice Academy completed.")]
    [InlineData("""{"games_left":4,"reason":" Closed today. "}""", "Closed today.")]
    [InlineData("""{"practice_enabled":true,"games_left":4,"entry_amount":"0.5"}""",
        "Practice entry must remain free.")]
    public void The_backend_decides_who_may_start_and_a_bare_refusal_changes_nothing(string practice, string reason)
    {
        var body = $$"""{"success":true,"practice":{{practice}}}""";
        app.Transport.Answer = request => request.Url.Contains("academy") ? new(200, body) : app.Http.Answer(request);
        app.Open(SceneNames.Home);
        var service = LudoMivelPracticeModeService.Resolve();
        Hand.WaitUntil(() => service.LoadedOnce && !service.IsLoading);
        Assert.Equal(reason, service.GetStartBlockReason());

        body = """{"success":false,"message":"Later."}""";
        List<bool> heard = [];
        service.Refresh(heard.Add);
        service.Refresh(heard.Add);
        Hand.WaitUntil(() => !service.IsLoading);
        Assert.Equal([false, false], heard);
        Assert.Equal((reason, "Later."), (service.GetStartBlockReason(), service.LastError));
    }

    [Fact]
    public void A_graduate_finds_the_goals_again_and_is_led_on_to_Classic()
    {
        app.Transport.Answer = request => request.Url.Contains("academy")
            ? new(200, """{"success":true,"practice":{"games_completed":50,"wins":7}}""")
            : app.Http.Answer(request);
        app.Open(SceneNames.Home);
        TapTile();
        Hand.Tap("My academy");
        Hand.WaitFor("Academy Completed");
        Assert.Equal("DONE, DONE, DONE", Goals());
        Hand.Tap(Start);
        Hand.WaitFor("50 / 50 GAMES");
        Hand.Wait(1);
        Assert.Equal(PlayFreePalette.Green, Find.Active("GraduationDepositOfferButton")!.Get<Picture>()!.Color);
        Hand.Back();
        Hand.Tap(Start);
        Hand.Tap("Play Classic");
        Hand.WaitFor(ClassicHand.Action);

        AuthService.ClearAuthState();
        Assert.False(AcademyState.Load().IsOver);
    }

    [Fact]
    public void The_earlier_panel_unfolds_its_steps_in_their_order()
    {
        app.OpenGallery("Legacy.PlayFree");
        Hand.WaitFor("PlayFreeHowDrawerToggle");
        Assert.False(Hand.Sees("PlayFreeHowStep_1"));
        Assert.Equal(Color.Hex("#07070A"), Find.Active("PlayFreePanelChrome")!.Get<Picture>()!.Color);
        Assert.Equal(34, Find.Active("PlayFreePanel")!.GetBelow<ScrollView>()!.Sensitivity);
        Hand.Tap("PlayFreeHowDrawerToggle");
        Hand.WaitFor("PlayFreeHowStep_3");
        Assert.Equal("123",
            string.Concat(Find.Active("PlayFreeHowDrawerBody")!.Children.Select(step => step.Name[^1])));
    }

    [Fact]
    public void The_earliest_panel_starts_a_search_and_Back_ends_it()
    {
        app.OpenGallery("Legacy.PlayFree");
        Hand.WaitFor("Start Free Game");
        Hand.Tap("Start Free Game");
        Hand.WaitUntil(() => app.Get<MatchQueue>().Waiting().Count == 1);
        Hand.Wait(1);
        Hand.Back();
        Hand.WaitUntil(() => app.Get<MatchQueue>().Waiting().Count == 0 && !Hand.Sees(Cancel));
    }

    [Fact]
    public void An_older_panel_becomes_todays_and_nothing_of_it_is_left_beside()
    {
        app.OpenGallery("Legacy.PlayFree.Academy");
        Hand.WaitFor("50 LEFT");
        app.OpenGallery("PlayFree.Polished");
        Hand.WaitFor("No entry fee · Practice Duel");
        var panel = Find.Active("PlayFreePanel")!;
        var overview = panel.FindBelow("PlayFreeAcademyV3Overview")!;
        Assert.Equal([.. PlayFreeChecks.Sections, "PlayFreeRulesRowButton"],
            overview.Children.Where(section => section.Active).Select(section => section.Name));
        Assert.Equal("PlayFreeFixedFooter", Assert.Single(Find.Named(Start, inactive: true)).Parent!.Name);
        Assert.Single(Find.Named("PlayFreeProgressFill"));
        Assert.Equal("0 / 1, 0 / 5, 0 / 25", Goals());
        Hand.Tap("PlayFreePanelHistoryButton");
        Hand.WaitFor("Match history");
        Hand.Back();
        Hand.Tap("PlayFreeRulesRowButton");
        Hand.WaitFor("Your milestones");
        Hand.Back();
        Hand.Tap(Start);
        Hand.WaitUntil(() => app.Get<MatchQueue>().Waiting().Count == 1);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void A_goal_that_is_built_anew_keeps_its_own_button_and_nothing_else()
    {
        const string row = "PlayFreeAcademyV3Mission_Wins";
        App.Scenes.Register([new SceneEntry("Trial.Goals", _ =>
        {
            var panel = Stage.Canvas("Trial").Panel("PlayFreePanel", "Play Free");
            var goal = panel.Item(row);
            goal.Item("OlderIcon");
            goal.Item("OwnButton").Tappable();
            LudoMivelAAAPlayFreeGreenHtmlParity.Apply(panel);
            LudoMivelAAAPlayFreeGreenHtmlParity.Apply(panel);
        })]);
        app.Open("Trial.Goals");
        Assert.Equal("PlayFreeGoalIconWell Copy StatePill PlayFreeV3WinMissionText OwnButton",
            string.Join(' ', Find.Any(row)!.Children.Select(part => part.Name)));
    }

    [Theory]
    [InlineData(50, "1 10 25 40 50"), InlineData(7, "1 1 4 6 7"), InlineData(1, "1 1 1 1 1")]
    public void Milestones_are_spread_over_the_games(int games, string targets) =>
        Assert.Equal(targets, string.Join(' ', LudoMivelAAAPlayFreeAcademyV3Controller.MilestonesOf(games)));

    [Theory]
    [InlineData("PlayFreeRewardSection", "reward is nested"), InlineData("PlayFreeV3ProgressShell", "missing Progress")]
    public void The_checks_of_the_build_find_a_part_in_the_wrong_place(string moved, string fault)
    {
        app.Open(SceneNames.Practice);
        var panel = Find.Active("PlayFreePanel")!;
        panel.FindBelow(moved)!.SetParent(panel.FindBelow("PlayFreeAcademyV3MissionsCard"));
        LudoMivelAAAPlayFreeGreenHtmlParity.Apply(panel);

        LudoMivelAAAPlayFreePanelVisualUtility.ApplyRuntimeLayoutPolish = true;
        Assert.Contains(fault,
            Assert.Throws<InvalidOperationException>(() => LudoMivelAAAPlayFreeGreenHtmlParity.Apply(panel)).Message);
    }
}
