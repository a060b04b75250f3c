/*
 * Opens older screens one at a time and uses them as a player would, by the names of their nodes.
 * Open registers the gallery's scenes beside the game's own and starts the app in one of them; Tap
 * and Text then act on what is there. Each test has its own WholeApp with Amie signed in, whose
 * 1000 in cash is the base for checking stakes and refunds. Cases that taps cannot reach are made
 * by calling a binder directly, cutting the connection or replacing the transport's answer.
 */
using LudoMivel.Game.Legacy;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>The older lobbies, panels and cards of the gallery, against the real operator.</summary>
public sealed class OlderHomeTests : IDisposable
{
    readonly WholeApp app = new();

    public OlderHomeTests() => app.SignIn("Amie");

    /// <summary>
    /// Read from the operator's wallets and not from a label, so it shows whether money has really
    /// moved.
    /// </summary>
    decimal Cash => app.Get<Wallets>().Cash(app.Player);

    [Fact]
    public void The_binders_follow_the_operator_and_say_when_they_cannot()
    {
        Open("Legacy.Home.Router");
        Assert.Equal(["Amie", "A", "GMD", "1", "0", "D0", "0 live"], Texts("PlayerNameText", "AvatarLetter",
            "CurrencyChipText", "OnlineNowValueText", "LiveMatchesValueText", "PaidTodayValueText", "LiveCount"));
        Assert.Matches("^D ?1,?000", Text("CashBalanceText"));

        // Cutting the connection does not itself change the screen. The clock is moved on so that
        // the binders ask again, and each label then has its own sign of failure.
        app.Http.Fault = HttpFault.NoConnection;
        app.Skip(TimeSpan.FromSeconds(46));
        Hand.WaitUntil(() => Texts("CashBalanceText", "OnlineNowValueText", "LiveCount") is ["ERR", "-", "--"], 60);

        // The connection is still cut, so a missing sign-in must be told apart from a failed
        // request.
        SignOut();
        HomeBalances.Refresh();
        Assert.Equal(["Sign in", "AUTH REQUIRED"], Texts("CoinBalanceText", "WalletStatusText"));
    }

    /// <summary>
    /// A name counts when it stands in the player's record, here under data. The name of a bank
    /// does not, nor does one in a reply that reports failure. The foreign id 99 must not replace
    /// the player's own in any case.
    /// </summary>
    [Theory]
    [InlineData("""{"data":{"display_name":"\u00C9lise","user_id":99}}""", "Élise")]
    [InlineData("""{"success":true,"bank":{"name":"Trust Bank","id":99}}""", "Amie")]
    [InlineData("""{"success":false,"name":"Nobody"}""", "Amie")]
    public void Only_the_players_own_record_names_the_player(string reply, string name)
    {
        Open("Legacy.Home.Router");
        var id = LudoMivelSession.UserId;
        Find.First<LudoMivelHomeTopbarProfileBinder>()!.ApplyProfileJson(reply);
        Assert.Equal((name, name, id), (Text("PlayerNameText"), LudoMivelSession.PlayerName, LudoMivelSession.UserId));
    }

    [Theory]
    [InlineData("Router", "NavWallet", "walletPage"), InlineData("Router", "DalasiCardButton", "dalasiDrawer")]
    [InlineData("Controller", "ProfileButton", "profilePage"), InlineData("Navigator", "NavSupport", "SupportPanel")]
    [InlineData("Navigator", "DalasiCardButton", "RideroVarPanel")]
    public void A_button_opens_its_page_and_Back_closes_it(string lobby, string button, string page)
    {
        Open("Legacy.Home." + lobby);
        Tap(button);
        Assert.True(IsShown());
        Hand.Back();
        Hand.Wait(0.6);
        Assert.False(IsShown());
        Assert.Empty(app.Errors);

        bool IsShown() => Find.Nodes().Any(node => node.Name.StartsWith(page));
    }

    [Fact]
    public void The_slider_turns_shares_the_code_and_names_only_a_real_count()
    {
        App.Settings.SetText("ReferralCode", "AMIE7");
        Open("Legacy.Home.Router");
        // Going back from the first slide wraps round to the last, 4/4. No count is known yet, so
        // the title has no number.
        Tap("Previous");
        Assert.Equal(["Online Now", "4/4"], Texts("Title", "Counter"));
        // The unknown count, -1, is left out of the sum: 3 + 4 + 0 = 7.
        Find.First<LudoMivelHomeHeroSliderBackendBridge>()!.SetModeCounts(3, -1, 4, 0);
        Assert.Equal(("7 Online Now", 7), (Text("Title"), App.Settings.GetInt("LudoMivel_OnlineNow")));
        Tap("Dot_02", "Cta");
        Assert.Contains("referral code: AMIE7.", App.Device.Clipboard.Text);
        // Nothing is tapped any more, so the slider must get there by turning itself.
        Hand.WaitUntil(() => Text("Counter") == "4/4", 5);
    }

    [Fact]
    public void The_entry_panel_pays_the_fee_that_was_picked_and_none_without_a_pick()
    {
        Open("Legacy.Home.ModeEntry");
        Tap("PrimaryButton");
        Assert.Equal(("Select a Duel entry fee first.", 1000), (Text("AAAToastText"), Cash));
        // The fee is taken from the binder's own list, so the test holds whatever the second entry
        // costs.
        var second = Find.First<LudoMivelAAADuelPanelBackendBinder>(inactive: true)!.Entries[1];
        Tap($"Fee_{second.Entry}", "PrimaryButton");
        Hand.WaitUntil(() => Cash == 1000 - second.EntryAmount);
        // Leaving the search must give the whole stake back.
        Hand.Back();
        Hand.WaitUntil(() => Cash == 1000);
    }

    [Theory, InlineData("Duel"), InlineData("Arena")]
    public void An_unseen_overlay_starts_and_stops_its_search(string mode)
    {
        Open("Legacy.Home.Overlays");
        Tap($"Start{mode}Button");
        Hand.WaitUntil(() => Cash < 1000);
        // The flow is hidden by code, as the overlay cannot be seen or tapped. Cash below 1000
        // showed that the search had taken its stake; the return to 1000 shows that it was
        // stopped.
        Find.Any(mode + "MatchFlowOverlay")!.Get<HeadToHeadFlowController>()!.HideFlow();
        Hand.WaitUntil(() => Cash == 1000);
    }

    [Fact]
    public void A_worn_home_that_is_the_first_scene_is_repaired_and_its_hero_opens_the_banners_page()
    {
        // Registers a damaged home as the only scene and starts in it, so no earlier scene can
        // have prepared anything. Open is not used here because it would register the regular
        // scenes.
        App.Scenes.Register([new(SceneNames.Home, _ => StackLobbies.Worn())]);
        LudoMivelHomeSystemGate.MarkAbsent();
        App.Start(LoadHooks.All, SceneNames.Home);
        Hand.Wait(0.5);
        var (stack, track) = (Find.Any(HomeNames.Stack)!, Find.Any("HeroTrack")!);
        Assert.EndsWith("HomeScroll/Viewport/HomeStack", stack.FullPath);
        Assert.Equal([true, false, false, false], track.Children.Select(slide => slide.Active));
        Assert.False(LudoMivelAAAHomeLobbyTopbarSliderScrollFix.NeedsRepair(Find.Any(HomeNames.Content)!, stack));
        Assert.Empty(Find.Named("LudoMivelDeferredHomeRootRepair"));

        (track.Child(0).Active, track.Child(3).Active) = (false, true);
        // The fourth slide has just been forced on in place of the first, so the tap must follow
        // the slide that is active and not the slider's starting position.
        Tap("HeroSlider");
        Assert.True(Find.Any("DuelPanel")!.IsActive);
        Assert.True(Find.First<LudoMivelAAAHomeHeroSliderController>(inactive: true)!.IsPaused);
    }

    [Fact]
    public void Late_figures_become_zero_in_the_players_money_and_a_sign_in_stays()
    {
        // Signing in again replaces Amie before the scene opens, so that a zero in naira can be
        // told from one in the default dalasi.
        app.SignIn("Chidi", "NG");
        Open("Legacy.Home.Approved");
        var (cash, coins) = (Find.Named("Value").First().Get<Label>()!, Find.Named("Value").Last().Get<Label>()!);
        (cash.Text, coins.Text) = ("...", "Sign in");
        // After this wait the placeholder "..." has become a zero, while "Sign in" is a real
        // answer and must stay.
        Hand.Wait(1);
        Assert.Matches("^₦ ?0$", cash.Text);
        Assert.Equal(("Sign in", false), (coins.Text, Find.Any("HeroSlide_Stray")!.Active));
    }

    [Fact]
    public void The_duel_overlay_is_repaired_once_and_only_where_it_must_be()
    {
        Open("Legacy.DuelOverlay.Sync");
        var overlay = Find.Any("DuelMatchFlowOverlay")!;
        // Counted before the item is damaged. An equal count at the end shows that the repair is
        // complete, that the extra Title is gone and that the second Apply added nothing.
        var parts = overlay.SelfAndBelow().Count();
        var item = overlay.FindBelow("DuelMatchSyncItem3")!;
        foreach (var child in item.Children.ToArray()) child.DestroyNow();
        item.Item("Title").Add<Label>();
        overlay.FindBelow("DuelMatchFlowEntryText")!.Get<Label>()!.Text = "D 100";

        LudoMivelAAADuelMatchFlowLayoutApplier.Apply(overlay);
        LudoMivelAAADuelMatchFlowLayoutApplier.Apply(overlay);
        Hand.Frame();
        Assert.Equal(["Dot", "Copy", "LoadingDot"], item.Children.Select(child => child.Name));
        Assert.Equal((parts, "D 100"), (overlay.SelfAndBelow().Count(), Text("DuelMatchFlowEntryText")));
    }

    [Fact]
    public void The_cup_card_joins_once_for_two_taps_frees_the_screen_and_starts_the_run()
    {
        Open("Legacy.Cup.Card");
        var card = Find.First<LocalCupPanelBackendBinder>()!;
        Assert.StartsWith("JOIN - ", Text("JoinText"));
        // The second call comes before any frame has passed, while the first join is still under
        // way, and must not send another request.
        card.TriggerPrimaryAction();
        card.TriggerPrimaryAction();
        Hand.Wait(3);
        Assert.Single(app.Transport.Requests, request => request.Url.Contains("local-cup/join.php"));
        Hand.Tap("PLAY");
        app.WaitForScene(SceneNames.Gameplay);
        Assert.True(LudoMivelLocalCupRunState.HasRun);
    }

    [Fact]
    public void The_cup_card_does_not_call_the_cup_over_for_a_player_who_is_signed_out()
    {
        Open("Legacy.Cup.Card");
        var card = Find.First<LocalCupPanelBackendBinder>()!;
        SignOut();
        card.Refresh();
        Assert.Equal(["Sign in to view Local Cup", "UNAVAILABLE"], Texts("Sub", "JoinText"));
        // With the service gone the card falls back to its closed texts. Merely being signed out,
        // as above, must read UNAVAILABLE instead.
        card.eventService!.DestroyNow();
        card.Refresh();
        Assert.Equal(["Local Cup service...", "ENDED", "RESULTS"], Texts("CupTitle", "LiveText", "JoinText"));
    }

    [Fact]
    public void The_full_leaderboard_lists_the_operators_rows_a_hundred_at_most_and_its_failures()
    {
        Open("Legacy.Cup.Leaderboard");
        var panel = Find.First<LudoMivelLocalCupFullLeaderboardPanel>()!;
        Assert.Matches(@"^\d+ results?$", Text("Count"));

        // Row n scores 9000 - n, so the first shows 8999. Of the 150 rows sent, 100 are listed.
        var rows = Enumerable.Range(1, 150).Select(n => $$"""{"display_name":"Fox {{n}}","best_score":{{9000 - n}}}""");
        Answer(new(200, $$"""{"rows":[{{string.Join(',', rows)}}]}"""));
        Assert.Equal("100 results", Text("Count"));
        Assert.True(Hand.Sees("8999"));
        Answer(new(500, ""));
        Assert.Equal("Could not load leaderboard. HTTP 500", Text("Count"));

        // The older endpoint is turned into the current path, with the player's country and the
        // event added to the query.
        panel.leaderboardEndpoint = "/api/local-cup/leaderboard.php";
        panel.SetCurrentEvent("12", null);
        Assert.Equal("local-cup/get-leaderboard.php?country_code=GM&event_id=12", panel.BuildLeaderboardPath());
        Hand.Back();
        // The transport still answers 500, so what counts here is that the request is made, not
        // what comes of it.
        Tap("ViewResultsButton");
        Assert.Contains(app.Transport.Requests, request => request.Url.Contains("create-web-handoff"));

        // The reply stands for every later request too, until it is replaced.
        void Answer(HttpReply reply)
        {
            app.Transport.Answer = _ => reply;
            Tap("RefreshButton");
        }
    }

    [Fact]
    public void The_polish_darkens_the_yellow_button_and_keeps_larger_margins()
    {
        Open("Legacy.Duel.Polished");
        var button = Find.Any("DuelFindMatchButton")!;
        Assert.Equal(Color.Hex("#0D0B02"), button.GetBelow<Label>()!.Color);
        Assert.Equal(126.034, button.Get<LayoutHint>()!.MinHeight, 0.01);
        // A top margin of 90 is set by hand before the polish runs again. It must survive, while
        // the other sides keep the polish's own 37, 37 and 63.
        var column = button.GetAbove<ScrollView>()!.Content!.Node.Padded(top: 90).Get<ColumnGroup>()!;
        LudoMivelAAADuelPanelAuthoredPolish.ApplyVisualPolish(Find.Named("DuelPanel").Single());
        Assert.Equal(new(37, 37, 90, 63), column.Padding);
    }

    [Fact]
    public void A_sheet_outside_its_scene_stands_still_wraps_its_status_and_hides_the_older_overlays()
    {
        Open("Legacy.MatchFlow.Copy");
        var (sheet, older) = (Find.Any("MatchFlowPanel")!, new Node("ArenaMatchFlowOverlay"));
        var help = sheet.Item("MatchFlowHelpButton").Item("Label").Add<Label>(label => label.Text = " X ");
        LudoMivelAAAHomePanelLayoutRuntime.RefreshOnOpen(sheet, sheet.Name);
        Assert.Equal((false, "×"), (older.Active, help.Text));
        Assert.True(Find.Any("MatchFlowStatusDescText")!.Get<Label>()!.Wrap);
        // The product is about 273.07; half a unit either way is allowed.
        Assert.Equal(104 * 2.6256983, Find.Any("MatchFlowDynamicStatus")!.Box.Height, 0.5);
    }

    [Theory, InlineData(GlobalCombatVisualRuntimeMode.LegacyPanel, 392)]
    [InlineData(GlobalCombatVisualRuntimeMode.BakedScene, 100)]
    public void A_contest_panel_is_laid_out_anew_unless_it_lives_in_its_scene(
        GlobalCombatVisualRuntimeMode mode, float head)
    {
        Open("Legacy.Cup.Grid");
        var (panel, block) = (Find.Any("GlobalCombatPanel")!, Find.Any("GlobalCombatPanelHead")!.FixedHeight(100));
        LudoMivelAAAGlobalCombatPanelLayoutUtility.RuntimeMode = mode;
        // Hiding and showing the panel makes it open under the mode just set. The head was fixed
        // at 100 beforehand, so 392 means that it was laid out anew and 100 that it was left
        // alone.
        panel.Hidden().Active = true;
        Hand.Wait(0.1);
        Assert.Equal(head, block.Box.Height);
        Assert.Equal(mode == default, panel.Get<LudoMivelAAAGlobalCombatPanelLayoutDriver>()!.Enabled);
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Finds hidden nodes too and takes the first of that name, so it can read a closed panel. It
    /// throws if there is no such node or label.
    /// </summary>
    static string Text(string name) => Find.Named(name, inactive: true).First().Get<Label>()!.Text;

    static string[] Texts(params string[] names) => Array.ConvertAll(names, Text);

    /// <summary>
    /// Wipes all settings and not just the sign-in, so anything a test has stored there is lost as
    /// well.
    /// </summary>
    static void SignOut()
    {
        App.Settings.DeleteAll();
        LudoMivelSession.Clear();
    }

    /// <summary>
    /// The wait after each tap lets a panel finish opening before the next name is looked for.
    /// </summary>
    static void Tap(params string[] names)
    {
        foreach (var name in names)
        {
            Hand.Tap(name);
            Hand.Wait(0.6);
        }
    }

    /// <summary>
    /// The scenes must be registered before Start looks one up. The game's own are included so that
    /// a gallery scene can lead on to them, as the cup card does to Gameplay.
    /// </summary>
    void Open(string scene)
    {
        App.Scenes.Register([.. SceneList.All, .. GalleryList.All]);
        App.Start(LoadHooks.All, scene);
        Hand.Wait(0.8);
    }
}
