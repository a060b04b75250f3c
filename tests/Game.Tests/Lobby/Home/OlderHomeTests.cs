/*
 * Drives the older lobbies, panels and cards inside a whole running app and checks what the player
 * sees, how the cash moves and which requests go out. The constructor signs a player in, and most
 * tests then open a gallery scene, act by tapping or by calling a component found in the tree, and
 * wait until labels, wallet or requests show the outcome. Replies come from the operator unless a
 * test sets app.Transport.Answer, which then stands in for it. The small helpers at the end hold
 * the pauses that let a scene or a tap settle, so the checks after them read a finished screen.
 */
using LudoMivel.Game.Legacy;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>The older lobbies, panels and cards of the gallery, against the real operator.</summary>
public sealed class OlderHomeTests : IDisposable
{
    readonly WholeApp app = new();

    public OlderHomeTests() => app.SignIn("Amie");

    /// <summary>
    /// Read from the wallets again at each use, so a wait on it sees money move. The tests count on
    /// a start of 1000.
    /// </summary>
    decimal Cash => app.Get<Wallets>().Cash(app.Player);

    [Fact]
    public void The_binders_follow_the_operator_and_say_when_they_cannot()
    {
        Open("Legacy.Home.Router");
        Assert.Equal(["Amie", "A", "GMD", "1", "0", "D0", "0 live"], Texts("PlayerNameText", "AvatarLetter",
            "CurrencyChipText", "OnlineNowValueText", "LiveMatchesValueText", "PaidTodayValueText", "LiveCount"));
        Assert.Matches("^D ?1,?000", Text("CashBalanceText"));

        app.Http.Fault = HttpFault.NoConnection;
        // Nothing here asks for a refresh: time is moved on so that the binders read again by
        // themselves and meet the broken connection.
        app.Skip(TimeSpan.FromSeconds(46));
        Hand.WaitUntil(() => Texts("CashBalanceText", "OnlineNowValueText", "LiveCount") is ["ERR", "-", "--"], 60);

        SignOut();
        // The texts are checked straight after this call with no wait, so the signed-out state has
        // to be written at once, without a round trip to the operator.
        PlayerMoney.Moved();
        Assert.Equal(["Sign in", "AUTH REQUIRED"], Texts("CoinBalanceText", "WalletStatusText"));
    }

    [Fact]
    public void A_wallet_panel_that_has_read_the_wallet_refreshes_the_older_lobby()
    {
        Open("Legacy.Home.Router");
        // The prize is booked straight in the ledger, so the open lobby is not told of it. It must
        // reach 1,300 (1000 and 300) because the wallet panel's own refresh passes the news on.
        app.Get<Ledger>().Move(new("prize", "1", "Won"), Account.House("GMD"), Account.Withdrawable(app.Player), 300);

        new Node("WalletPanel").Add<LudoMivelWalletPanelBackendBinder>().Refresh();

        Hand.WaitUntil(() => Text("CashBalanceText") == "D 1,300", 3);
    }

    [Fact]
    public void A_snapshot_fills_what_it_knows_and_a_refused_wallet_says_why()
    {
        Open("Legacy.Home.Router");
        var binder = Find.First<LudoMivelLiveHomeBackendBinder>()!;
        (binder.tryHomeSnapshotEndpoint, binder.homeSnapshotEndpoint) = (true, "home/snapshot.php");
        // The refusal also comes with status 200, so it can be told from a success by its body
        // alone. The snapshot leaves out live matches, which therefore read 0, while its
        // ready-made paid label is shown as sent.
        app.Transport.Answer = request => new(200, request.Url.Contains("snapshot")
            ? """{"online_now":1520,"paid_today_label":"D 12,400"}"""
            : """{"success":false,"message":"Wallet closed"}""");

        binder.RefreshNow();
        Hand.Wait(0.5);

        Assert.Equal(["1520", "0", "D 12,400", "ERR", "Wallet closed"], Texts("OnlineNowValueText",
            "LiveMatchesValueText", "PaidTodayValueText", "CashBalanceText", "WalletStatusText"));
    }

    [Theory, InlineData("upload", 1), InlineData("preset", 0)]
    public void An_uploaded_photo_is_fetched_once_and_takes_the_place_of_the_initial(string type, int downloads)
    {
        Open("Legacy.Home.Router");
        using var photo = new SkiaSharp.SKBitmap(8, 8);
        var png = photo.Encode(SkiaSharp.SKEncodedImageFormat.Png, 90).ToArray();
        // The photo is given out when the address carries the avatar_t query; a request without it
        // gets a 404 and would leave the initial in place.
        app.Transport.Answer = request => request.Url.Contains("amie.png?avatar_t=") ? new(200, png) : new(404, "");

        // The same profile is applied twice, with time for a download after each. An upload must
        // still count one request in all, and a preset none, although it carries the same address.
        for (var read = 0; read < 2; read++)
        {
            Find.First<LudoMivelHomeTopbarProfileBinder>()!
                .ApplyProfileJson($$"""{"avatar_type":"{{type}}","avatar_url":"uploads/amie.png"}""");
            Hand.Wait(0.5);
        }

        Assert.Equal(downloads, app.Transport.Requests.Count(request => request.Url.Contains("amie.png")));
        Assert.Equal(downloads == 0, Hand.Sees("AvatarLetter"));
    }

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

        // Matched by the start of the name, so a page counts as shown even if its node's name goes
        // on after the given text.
        bool IsShown() => Find.Nodes().Any(node => node.Name.StartsWith(page));
    }

    [Fact]
    public void The_slider_turns_shares_the_code_and_names_only_a_real_count()
    {
        App.Settings.SetText("ReferralCode", "AMIE7");
        Open("Legacy.Home.Router");
        // Going back from the first banner wraps round to the last, hence 4/4.
        Tap("Previous");
        Assert.Equal(["Online Now", "4/4"], Texts("Title", "Counter"));
        // A count below zero adds nothing: 3, -1, 4 and 0 give 7, where a plain sum would give 6.
        // The total is also kept in the settings.
        Find.First<LudoMivelHomeHeroSliderBackendBridge>()!.SetModeCounts(3, -1, 4, 0);
        Assert.Equal(("7 Online Now", 7), (Text("Title"), App.Settings.GetInt("LudoMivel_OnlineNow")));
        Tap("Dot_02", "Cta");
        Assert.Contains("referral code: AMIE7.", App.Device.Clipboard.Text);
        // No tap leads here: the slider has to go on turning by itself after the dot was used.
        Hand.WaitUntil(() => Text("Counter") == "4/4", 5);
    }

    [Fact]
    public void The_promo_card_turns_rests_under_a_finger_and_turns_again_after_its_lobby_was_away()
    {
        Open("Legacy.Home.Promo");
        Hand.WaitFor("Special Offers", 4);
        Hand.Wait(3);
        // The tap comes 3 seconds after the offer appeared and starts the rest anew. The offer
        // must still be there 4.5 seconds later, and the next card must come within 0.6 more, so
        // the turn falls about 5 seconds after the touch.
        Hand.Tap("PromoTitleText");
        Hand.Wait(4.5);
        Assert.True(Hand.Sees("Special Offers"));
        Hand.WaitFor("Share Code", 0.6);

        var lobby = LudoMivelAAAHomeController.Instance!.Node;
        // Switched off and on with no frame between. The turning must start again by itself, or
        // the next card would not come.
        lobby.Active = false;
        lobby.Active = true;
        Hand.WaitFor("Claim Now", 4);
        Tap("PromoActionButton");
        Assert.True(Hand.Sees("RewardsCenterPanel"));
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_bottom_navigation_leads_to_its_pages_and_lights_what_is_open_or_pressed()
    {
        Open("Legacy.Home.Promo");
        foreach (var (entry, sight) in new[]
        {
            ("Wallet", "Welcome credit"), ("Profile", "Edit profile"), ("Settings", "Control your experience"),
            ("Support", "How can we help?"),
        })
        {
            Hand.Tap($"Nav{entry}Button");
            Hand.WaitFor(sight);
            Hand.Back();
            Hand.WaitFor("NavHomeButton");
            Hand.Wait(0.5);
        }
        Assert.Empty(app.Errors);
        Assert.Equal(["NavHomeButton"], Lit());
        var lobby = LudoMivelAAAHomeController.Instance!;
        // A press lights its entry beside the open page's, without replacing it; releasing one
        // that was not pressed lights nothing.
        lobby.SetNavPressed("Wallet", true);
        lobby.SetNavPressed("Profile", false);
        Assert.Equal(["NavHomeButton", "NavWalletButton"], Lit());

        // An entry counts as lit when its picture is fully opaque; a dimmed one has an alpha below
        // 1.
        static IEnumerable<string> Lit() => Find.All<LudoMivelAAAHomeNavButton>()
            .Where(button => button.Get<Picture>()!.Color.A == 1).Select(button => button.Node.Name);
    }

    [Fact]
    public void The_lobbys_header_keeps_its_place_and_the_particles_are_put_away()
    {
        Open("Legacy.Home.Promo");
        var (header, bell) = (Find.Any("LobbyHeader")!.Box, Find.Any("NotificationButton")!.Box);
        (bell.SizeDelta, bell.Position) = (new(200), new(50));
        Find.Any("BalanceBreakdown")!.Active = true;
        Hand.Frame();
        var place = bell.BoundsIn(header);
        // The centre is taken as a share of the header's width and height, so the check holds
        // whatever size the header has on this screen.
        Assert.Equal((84, 0.81, 0.964), (place.Width, Math.Round((place.Center.X - header.Rect.X) / header.Width, 3),
            Math.Round((place.Center.Y - header.Rect.Y) / header.Height, 3)));
        Assert.DoesNotContain(Find.Nodes(), node => node.Name is "BalanceBreakdown" or "ParticleLayer"
            || node.Name.StartsWith("GoldParticle_"));
        Assert.Equal(5.5f, Find.Any("ArtboardTopGlow")!.Get<LudoMivelAAAHomeArtboardGlowPulse>()!.Duration);
    }

    [Fact]
    public void The_entry_panel_pays_the_fee_that_was_picked_and_none_without_a_pick()
    {
        Open("Legacy.Home.ModeEntry");
        Tap("PrimaryButton");
        Assert.Equal(("Select a Duel entry fee first.", 1000), (Text("AAAToastText"), Cash));
        // The second entry is read from the binder rather than written here, so the test follows
        // the fees the operator offers. Back must return that fee in full, which brings the cash
        // to 1000 again.
        var second = Find.First<LudoMivelAAADuelPanelBackendBinder>(inactive: true)!.Entries[1];
        Tap($"Fee_{second.Entry}", "PrimaryButton");
        Hand.WaitUntil(() => Cash == 1000 - second.EntryAmount);
        Hand.Back();
        Hand.WaitUntil(() => Cash == 1000);
    }

    [Theory]
    [InlineData("Legacy.Home.ModeEntry", "PrimaryButton")]
    [InlineData("Legacy.Home.Overlays", "StartDuelButton")]
    [InlineData("Legacy.Duel.Polished", "DuelFindMatchButton")]
    public void Back_closes_an_older_panel_and_presses_nothing_else_in_it(string scene, string shown)
    {
        Open(scene);
        Hand.WaitUntil(() => Hand.SeesUncovered(shown));
        Hand.Back();
        Hand.Wait(0.5);
        // The second flag covers presses: Back must close the panel without setting off a button
        // whose answer is this sentence.
        Assert.Equal((false, false), (Hand.Sees(shown), Hand.Sees("This is only the look of the button.")));
    }

    [Theory]
    [InlineData("arena", "Entry: -"), InlineData("combatLive", "Global Combat")]
    [InlineData("combatRules", "Combat rules panel is already open.")]
    public void The_entry_panel_of_another_mode_says_what_it_can_and_takes_nothing(string mode, string said)
    {
        Open("Legacy.Home.ModeEntry");
        Find.First<ModeEntryPanelView>()!.SetModeId(mode);
        Hand.Tap("PrimaryButton");
        Hand.WaitFor(said);
        Assert.Equal(1000, Cash);
    }

    /// <summary>
    /// Cash tells of the search, as the overlay cannot be seen: the fee leaves when it starts and
    /// returns when it stops. That is also why the flow is hidden by a direct call and not by a
    /// tap.
    /// </summary>
    [Theory, InlineData("Duel"), InlineData("Arena")]
    public void An_unseen_overlay_starts_and_stops_its_search(string mode)
    {
        Open("Legacy.Home.Overlays");
        Tap($"Start{mode}Button");
        Hand.WaitUntil(() => Cash < 1000);
        Find.Any(mode + "MatchFlowOverlay")!.Get<HeadToHeadFlowController>()!.HideFlow();
        Hand.WaitUntil(() => Cash == 1000);
    }

    [Fact]
    public void A_worn_home_that_is_the_first_scene_is_repaired_and_its_hero_opens_the_banners_page()
    {
        App.Scenes.Register([new(SceneNames.Home, _ => StackLobbies.Worn())]);
        // Done before App.Start, so that the load hooks already find the gate marked when the worn
        // home comes up as the first scene.
        LudoMivelHomeSystemGate.MarkAbsent();
        App.Start(LoadHooks.All, SceneNames.Home);
        Hand.Wait(0.5);
        var (stack, track) = (Find.Any(HomeNames.Stack)!, Find.Any("HeroTrack")!);
        Assert.EndsWith("HomeScroll/Viewport/HomeStack", stack.FullPath);
        Assert.Equal([true, false, false, false], track.Children.Select(slide => slide.Active));
        Assert.False(LudoMivelAAAHomeLobbyTopbarSliderScrollFix.NeedsRepair(Find.Any(HomeNames.Content)!, stack));
        Assert.Empty(Find.Named("LudoMivelDeferredHomeRootRepair"));
        Assert.Equal((100, 85), (Find.Any("HomeMenuButton")!.Box.Width, Find.Any("HomeProfileAvatar")!.Box.Width));
        Assert.Equal("Amie", Text("PlayerNameText"));

        (track.Child(0).Active, track.Child(3).Active) = (false, true);
        Tap("HeroSlider");
        Assert.True(Find.Any("DuelPanel")!.IsActive);
        Assert.True(Find.First<LudoMivelAAAHomeHeroSliderController>(inactive: true)!.IsPaused);
    }

    [Fact]
    public void Of_spare_banners_the_service_and_the_first_bridge_stay()
    {
        App.Scenes.Show(SceneNames.Home, _ =>
        {
            // Both nodes carry a rotator and a bridge, and Spare comes first. The rotator is kept
            // by its service name and the bridge by its place in the order, so one part survives
            // on each node.
            foreach (var name in (string[])["Spare", "Rotator_Service"])
                new Node(name).Hidden().Carrying<LudoMivelAAAHomeBannerPanelRotator>()
                    .Add<LudoMivelAAAHomeBannerPanelClickBridge>();
        });

        new Node("Cleanup").Add<LudoMivelAAAHomeBannerRuntimeCleanup>();
        Hand.Frame();

        Assert.Equal("Rotator_Service", Find.All<LudoMivelAAAHomeBannerPanelRotator>(true).Single().Node.Name);
        Assert.Equal("Spare", Find.All<LudoMivelAAAHomeBannerPanelClickBridge>(true).Single().Node.Name);
    }

    [Fact]
    public void Todays_home_carries_nothing_of_the_older_lobbies()
    {
        app.Open(SceneNames.Home);
        // Hidden parts are searched too, since an older component that is switched off would still
        // be carried along. The namespace of PolledBinder marks what counts as older.
        Hand.Wait(1);

        // These two belong to the settings and the rewards.
        Assert.DoesNotContain(Find.All<Component>(inactive: true),
            part => part.GetType().Namespace == typeof(PolledBinder).Namespace
                && part is not (LanguageSettingsCleanView or LudoMivelAAARewardsCenterPanelInteractions));
    }

    [Fact]
    public void Late_figures_become_zero_in_the_players_money_and_a_sign_in_stays()
    {
        app.SignIn("Chidi", "NG");
        Open("Legacy.Home.Approved");
        // Two nodes share the name Value, so they are told apart by order: the first holds the
        // cash, the last the coins.
        var (cash, coins) = (Find.Named("Value").First().Get<Label>()!, Find.Named("Value").Last().Get<Label>()!);
        (cash.Text, coins.Text) = ("...", "Sign in");
        Hand.Wait(1);
        Assert.Matches("^₦ ?0$", cash.Text);
        Assert.Equal(("Sign in", false), (coins.Text, Find.Any("HeroSlide_Stray")!.Active));
    }

    [Fact]
    public void The_duel_overlay_is_repaired_once_and_only_where_it_must_be()
    {
        Open("Legacy.DuelOverlay.Sync");
        var overlay = Find.Any("DuelMatchFlowOverlay")!;
        var parts = overlay.SelfAndBelow().Count();
        var item = overlay.FindBelow("DuelMatchSyncItem3")!;
        // Removed at once rather than at the end of the frame, so the pass meets an item that
        // holds nothing but the older Title.
        foreach (var child in item.Children.ToArray()) child.DestroyNow();
        item.Item("Title").Add<Label>();
        overlay.FindBelow("DuelMatchFlowEntryText")!.Get<Label>()!.Text = "D 100";

        LudoMivelAAADuelMatchFlowLayoutApplier.Apply(overlay);
        LudoMivelAAADuelMatchFlowLayoutApplier.Apply(overlay);
        Hand.Frame();
        Assert.Equal(["Dot", "Copy", "LoadingDot"], item.Children.Select(child => child.Name));
        // The count was taken before the damage. Equal numbers show that the missing parts were
        // built again and that the second pass added nothing, while the entry text set by hand was
        // not overwritten.
        Assert.Equal((parts, "D 100"), (overlay.SelfAndBelow().Count(), Text("DuelMatchFlowEntryText")));
    }

    [Fact]
    public void The_cup_card_joins_once_for_two_taps_frees_the_screen_and_starts_the_run()
    {
        Open("Legacy.Cup.Card");
        var card = Find.First<LocalCupPanelBackendBinder>()!;
        Assert.StartsWith("JOIN - ", Text("JoinText"));
        // The second call comes before the first join can have been answered, so the card itself
        // must hold it back; a single join request may go out.
        card.TriggerPrimaryAction();
        card.TriggerPrimaryAction();
        Hand.Wait(3);
        Assert.Single(app.Transport.Requests, request => request.Url.Contains("local-cup/join.php"));
        Hand.Tap("PLAY");
        app.WaitForScene(SceneNames.Gameplay);
        Assert.True(LudoMivelLocalCupRunState.HasRun);
    }

    [Fact]
    public void Beside_the_panels_controller_the_card_joins_and_starts_one_run_through_its_flow()
    {
        Open("Legacy.Cup.Card");
        var card = Find.First<LocalCupPanelBackendBinder>()!;
        // The controller sits on the card's own node and is added before the first action, so that
        // joining and starting go through its flow.
        card.Node.Add<LudoMivelAAARideroVarPanelController>();
        card.TriggerPrimaryAction();
        Hand.WaitFor("PLAY");
        Hand.Wait(0.5);
        Assert.False(Hand.Sees("MatchmakingOverlay"));

        // Both calls fall in the same frame, as two quick taps would, and must lead to one
        // start-run request.
        card.TriggerPrimaryAction();
        card.TriggerPrimaryAction();

        app.WaitForScene(SceneNames.Gameplay, 30);
        Assert.Single(app.Transport.Requests, request => request.Url.Contains("local-cup/start-run"));
    }

    [Theory, InlineData("Hero", "Cup"), InlineData("Grid", "Combat")]
    public void An_older_contest_panel_joins_the_operators_event_and_Back_leaves_it(string scene, string prefix)
    {
        Open("Legacy.Cup." + scene);
        Tap(prefix + "MainButton");
        Hand.WaitUntil(() => app.Transport.Requests.Exists(request => request.Url.Contains("/join")));

        Hand.Back();
        Hand.WaitUntil(() => !Hand.Sees(prefix + "MainButton"));
        Assert.Empty(app.Errors);
    }

    [Theory, InlineData("Promo"), InlineData("Repaired"), InlineData("Approved")]
    public void An_older_lobby_opens_todays_contests_with_their_events(string lobby)
    {
        Open("Legacy.Home." + lobby);
        foreach (var (card, sight) in new[] { ("Dalasi", "LIVE CUP"), ("GlobalCombat", "LIVE COMBAT") })
        {
            Hand.Tap(card + "CardButton");
            Hand.WaitFor(sight);
            Hand.Back();
            Hand.WaitUntil(() => !Hand.Sees(sight));
            // A short pause after the sight is gone, so that the next tap does not land on a page
            // that is still closing.
            Hand.Wait(0.5);
        }
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_cup_card_does_not_call_the_cup_over_for_a_player_who_is_signed_out()
    {
        Open("Legacy.Cup.Card");
        var card = Find.First<LocalCupPanelBackendBinder>()!;
        // The session is cleared while the card is open, and the refresh has to show it at once.
        // Being signed out reads as UNAVAILABLE; ENDED and RESULTS appear when the event service
        // itself is gone.
        SignOut();
        card.Refresh();
        Assert.Equal(["Sign in to view Local Cup", "UNAVAILABLE"], Texts("Sub", "JoinText"));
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

        // Scores fall from 8999 for the first row to 8850 for the last. Of the 150 rows, 100 are
        // counted.
        var rows = Enumerable.Range(1, 150).Select(n => $$"""{"display_name":"Fox {{n}}","best_score":{{9000 - n}}}""");
        Answer(new(200, $$"""{"rows":[{{string.Join(',', rows)}}]}"""));
        Assert.Equal("100 results", Text("Count"));
        Assert.True(Hand.Sees("8999"));
        Answer(new(500, ""));
        Assert.Equal("Could not load leaderboard. HTTP 500", Text("Count"));

        // An older address is given on purpose: the path built from it drops the leading /api/,
        // names get-leaderboard.php instead and adds the country and the event.
        panel.leaderboardEndpoint = "/api/local-cup/leaderboard.php";
        panel.SetCurrentEvent("12", null);
        Assert.Equal("local-cup/get-leaderboard.php?country_code=GM&event_id=12", panel.BuildLeaderboardPath());
        Hand.Back();
        Tap("ViewResultsButton");
        // The transport still answers 500 from the last reply, so the check rests on the request
        // being sent and not on what comes back.
        Assert.Contains(app.Transport.Requests, request => request.Url.Contains("create-web-handoff"));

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
        // The top margin is raised above the polish's own before it is applied again. It must keep
        // its 90, while the other sides read 37, 37 and 63.
        var column = button.GetAbove<ScrollView>()!.Content!.Node.Padded(top: 90).Get<ColumnGroup>()!;
        LudoMivelAAADuelPanelAuthoredPolish.ApplyVisualPolish(Find.Named("DuelPanel").Single());
        Assert.Equal(new(37, 37, 90, 63), column.Padding);
    }

    [Fact]
    public void A_sheet_outside_its_scene_stands_still_wraps_its_status_and_hides_the_older_overlays()
    {
        Open("Legacy.MatchFlow.Copy");
        // The overlay is a node of its own and not a part of the sheet, so the refresh has to find
        // it elsewhere in the tree to switch it off.
        var (sheet, older) = (Find.Any("MatchFlowPanel")!, new Node("ArenaMatchFlowOverlay"));
        var help = sheet.Item("MatchFlowHelpButton").Item("Label").Add<Label>(label => label.Text = " X ");
        LudoMivelAAAHomePanelLayoutRuntime.RefreshOnOpen(sheet, sheet.Name);
        Assert.Equal((false, "×"), (older.Active, help.Text));
        Assert.True(Find.Any("MatchFlowStatusDescText")!.Get<Label>()!.Wrap);
        // The height is 104 scaled by 2.6256983, about 273.07, with half a unit allowed.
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
        // Switched off and on after the mode is set, so the panel is opened anew under that mode.
        // The head was fixed at 100 beforehand: the legacy panel lays it out at 392, the baked one
        // leaves it.
        panel.Hidden().Active = true;
        Hand.Wait(0.1);
        Assert.Equal(head, block.Box.Height);
        Assert.Equal(mode == default, panel.Get<LudoMivelAAAGlobalCombatPanelLayoutDriver>()!.Enabled);
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Hidden nodes count as well, and the first of several with the same name is taken. A name
    /// that is not found throws and so fails the test.
    /// </summary>
    static string Text(string name) => Find.Named(name, inactive: true).First().Get<Label>()!.Text;

    static string[] Texts(params string[] names) => Array.ConvertAll(names, Text);

    /// <summary>
    /// Clears the stored settings as well as the session in memory; with DeleteAll, other settings
    /// a test has saved go too.
    /// </summary>
    static void SignOut()
    {
        App.Settings.DeleteAll();
        LudoMivelSession.Clear();
    }

    /// <summary>
    /// Taps in the order given and pauses after each, so that a later name may be something the
    /// earlier tap has opened.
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
    /// The pause gives the scene's components time to start and fill their labels before the first
    /// check or tap.
    /// </summary>
    void Open(string scene)
    {
        app.OpenGallery(scene);
        Hand.Wait(0.8);
    }
}
