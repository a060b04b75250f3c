using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>Home with all the screens behind it, against the real operator.</summary>
public sealed class WholeHomeTests : IDisposable
{
    readonly WholeApp app = new();

    public WholeHomeTests() => app.SignIn("Amie");

    static LudoMivelAAAHomeController Lobby => LudoMivelAAAHomeController.Instance!;

    static Node Touched => HitTest.At(App.Screen.Size / 2)!.Node;

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_session_that_ends_while_home_is_open_leads_to_the_sign_in()
    {
        app.Open(SceneNames.Home);
        Hand.Wait(1);
        app.Get<Sessions>().EndAll(app.Player);

        app.Skip(TimeSpan.FromMinutes(1));

        app.WaitForScene(SceneNames.Login);
    }

    [Fact]
    public void The_next_player_of_a_device_sees_none_of_the_last_ones_money()
    {
        app.Open(SceneNames.Home);
        Hand.WaitFor("D 1,000.00");
        foreach (var tap in (string[])["ReferenceSettings", "SettingsLogoutRow", "LogoutButton"])
        {
            Hand.Tap(tap);
            Hand.Wait(0.5);
        }
        app.WaitForScene(SceneNames.Login);
        Hand.Wait(1);
        Hand.Tap("GoogleLoginButton");
        Hand.WaitFor("Create account");
        Hand.Fill("name", "Binta Jallow");
        Hand.Press(Key.Enter);
        app.WaitForScene(SceneNames.ProfileSetup);
        Hand.Wait(1);
        app.Http.FaultOf = path => path.Contains("get-wallet") ? HttpFault.NoConnection : HttpFault.None;
        Hand.Tap("ContinueButton");
        app.WaitForScene(SceneNames.Home);
        Hand.Wait(1);
        Hand.Tap("WalletTotal");
        Hand.WaitFor("Unable to load wallet.");
        Assert.False(Hand.Sees("D 1,000"));
    }

    [Theory]
    [InlineData("ReferenceScroll", """
        ReferenceDuel>DuelEntryPage ReferenceArena>ArenaEntryPage ReferenceMivelCup>MivelCupScreen
        ReferenceDeposit>DepositReferencePage ReferenceWithdraw>WithdrawReferencePage WalletTotal>WalletOverviewSubPanel
        ReferenceProfile>ProfilePanel ReferenceSettings>SettingsPanel ReferenceInvite>ReferEarnPanel
        ReferenceHowTo>RulesOverlay ReferenceSupport>SupportPanel ResponsiblePlayButton>ResponsiblePlayPanel
        ReferenceNavHistory>HistoryCenterPanel ReferenceNavRefer>ReferEarnPanel ReferenceNavMivel>SettingsPanel
        AcademyButton>PlayFreePanel ReferenceNotification>NotificationsPanel
        """)]
    [InlineData("ReferenceScroll", """
        ReferenceMenu>HomeDrawerRewardsButton>RewardsCenterPanel
        ReferenceMenu>HomeDrawerReferEarnButton>ReferEarnPanel ReferenceMenu>HomeDrawerLegalButton>LegalPanel
        ReferenceMenu>HomeDrawerHistoryButton>HistoryCenterPanel ReferenceMenu>HomeDrawerSupportButton>SupportPanel
        ReferenceMenu>HomeDrawerSettingsButton>SettingsPanel ReferenceMenu>HomeDrawerMivelPayButton>MivelPay
        """)]
    [InlineData("HomeScroll", """
        ProfileChipButton>ProfilePanel CashWalletButton>WalletPanel ClassicCardButton>ClassicPanel
        EliteCardButton>ElitePanel DalasiCardButton>RideroVarPanel GlobalCombatCardButton>GlobalCombatPanel
        NotificationButton>NotificationsPanel CoinWalletButton>MivelShop
        """)]
    public void Each_card_tab_and_row_leads_to_its_screen_and_Back_to_the_same_place(string list, string ways)
    {
        app.Open(SceneNames.Home);
        App.Screen.Size = new(1080, 1700);
        Hand.Frame();
        if (list == "HomeScroll") Hand.Tap("MoreGamesButton");
        var scroll = Lobby.Node.MaybeBelow(list)!.Get<ScrollView>()!;
        Hand.Scroll(list, -1);
        Assert.True(scroll.Content!.Position.Y > 1);
        foreach (var way in ways.Split([' ', '\n']).Select(way => way.Split('>')))
        {
            foreach (var tap in way[..^1]) Hand.Tap(tap);
            var place = scroll.Content.Position.Y;
            Hand.WaitUntil(() => HitTest.At(App.Screen.Size / 2)?.Node.FullPath.Contains(way[^1]) == true, 3, way[^1]);
            Hand.Wait(0.3);
            Hand.Back();
            Hand.Wait(0.3);
            Assert.True(Touched.IsBelow(scroll.Node), $"After {way[^2]}: {Touched.FullPath}");
            Assert.Equal(place, scroll.Content.Position.Y, 0.5f);
        }
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_academys_reward_leads_to_the_rewards_centre_and_back()
    {
        app.Open(SceneNames.Home);
        Hand.Tap("AcademyButton");
        Hand.WaitFor("PlayFreeRewardsRowButton");
        Hand.Tap("PlayFreeRewardsRowButton");
        Hand.WaitFor("RewardsCenterClaimButton");
        Hand.Wait(0.5);
        Hand.Back();
        Hand.WaitFor("PlayFreeRewardsRowButton");
        Assert.Empty(app.Errors);
    }

    [Theory, InlineData("", "PageView"), InlineData("search", "MatchFlowPanel"), InlineData("profile", "Profile")]
    public void A_leaderboard_that_comes_late_covers_nothing_that_was_opened_meanwhile(string opened, string seen)
    {
        app.Open(SceneNames.Home);
        Hand.Tap("MoreGamesButton");
        Find.First<LudoMivelAAAHomeLobbyActionBinder>()!.SetHeroSlide(HeroContent.Cup);
        Hand.Wait(0.3);
        app.Transport.Holds = request => request.Url.EndsWith(LudoMivelWebContestCenterLauncher.HandoffEndpoint);
        Hand.Tap("HeroActionMivelPayButton");
        if (opened == "profile") Hand.Tap("ProfileChipButton");
        if (opened == "search")
        {
            ClassicHand.Choose();
            Hand.Tap(ClassicHand.Action);
        }
        Hand.Wait(1);

        Assert.Equal(1, app.Transport.Release());
        Hand.Wait(1);
        Assert.StartsWith(seen, Touched.FullPath);
        Assert.Empty(app.Errors);
    }

    [Theory]
    [InlineData("ReferenceMenu HomeDrawerMivelPayButton", "Back", "ReferenceScroll")]
    [InlineData("MoreGamesButton CoinWalletButton", "Back", "ReferenceScroll")]
    [InlineData("MoreGamesButton CoinWalletButton", "LobbyBackButton", "ReferenceScroll")]
    [InlineData("MoreGamesButton CoinWalletButton", "HomeMenuButton", "HomeDrawer")]
    [InlineData("ReferenceMenu HomeDrawerRewardsButton RewardsCenterV3MivelShopButton", "RewardsCenterPanelBackButton",
        "ReferenceScroll")]
    [InlineData("ReferenceProfile ProfileV3KycAction", "ProfileV3BackButton", "ReferenceScroll")]
    [InlineData("MoreGamesButton CoinWalletButton LobbyBackButton ReferenceMenu HomeDrawerMivelPayButton", "",
        "MivelPay")]
    public void A_page_that_is_long_on_its_way_opens_only_for_a_player_who_still_waits(
        string asked, string then, string seen)
    {
        app.Open(SceneNames.Home);
        app.Transport.Holds = request => request.Url.Contains("create-web-handoff");
        foreach (var tap in asked.Split(' '))
        {
            Hand.Tap(tap);
            Hand.Wait(0.5);
        }
        if (then == "Back") Hand.Back();
        else if (then != "") Hand.Tap(then);
        Hand.Wait(0.1);
        Assert.Equal(then == "", Hand.Sees("Opening MivelPay..."));

        Assert.NotEqual(0, app.Transport.Release());
        Hand.Wait(1);
        Assert.Contains(seen, Touched.FullPath);
        Assert.Empty(app.Errors);
    }

    [Theory, InlineData("ReferenceProfile", SceneNames.Profile)]
    [InlineData("ReferenceSupport", SceneNames.SettingsSupport)]
    public void A_page_that_is_still_being_loaded_does_not_open_over_the_menu(string button, string scene)
    {
        app.Open(SceneNames.Home);
        App.Scenes.Delays[scene] = 1;
        Hand.Tap(button);
        Hand.Tap("ReferenceMenu");
        Hand.Wait(2);
        Assert.True(Hand.SeesUncovered("HomeDrawerLegalButton"));
        Hand.Back();
        Hand.Wait(0.5);
        Assert.Contains("ReferenceScroll", Touched.FullPath);
    }

    [Fact]
    public void The_first_frame_takes_a_tap()
    {
        app.Open();
        app.WaitForScene(SceneNames.Home, 30);
        var menu = Lobby.Node.MaybeBelow("ReferenceMenu")!.Box;
        Hand.Frame();
        Hand.TapAt(menu.ToScreen(menu.Rect.Center));
        Assert.True(Lobby.IsHomeMenuOpen);
    }

    [Fact]
    public void Idle_cards_allocate_nothing_while_the_hero_turns()
    {
        app.Open(SceneNames.Home);
        Hand.Tap("MoreGamesButton");
        Hand.Wait(8);
        var hero = Find.First<LudoMivelAAAHomeLobbyActionBinder>()!;
        Find.Any("Operator")!.Active = false;
        // The least of some rounds: the first words the slides, and any may meet a question to the backend.
        Assert.Equal(0, Enumerable.Range(0, 4).Min(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var turn = 0; turn < HeroContent.Slides.Length; turn++)
            {
                hero.SetHeroSlide(hero.HeroIndex + 1);
                Hand.Wait(0.1);
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }));
    }

    [Fact]
    public void The_practice_slide_pays_in_the_players_money()
    {
        app.SignIn("Ada", "NG", "fr");
        app.Open(SceneNames.Home);
        Find.First<LudoMivelAAAHomeLobbyActionBinder>()!.ClearPracticeHeroOverride();
        Assert.Equal("₦1 / VICTOIRE", Lobby.Node.MaybeBelow("HeroStat_2")!.GetBelow<Label>(inactive: true)!.Shown);
    }

    [Theory]
    [InlineData("GM", "D100–5,000", "D 1,000"), InlineData("NG", "₦500–25,000", "₦20,000")]
    [InlineData("SN", "$10–500", "$20")]
    public void The_hero_names_what_Elite_costs_and_the_cups_first_prize(string country, string price, string prize)
    {
        app.SignIn("Ada", country);
        var fees = EntryFees.All.Single(fees => fees.Currency == app.Player.Currency).Elite;
        Assert.EndsWith(FormattableString.Invariant($"{fees[0].Fee}–{fees[^1].Fee:N0}"), price);
        Assert.Equal(price, HeroContent.InMarket(HeroContent.Elite).stats![0]);
        app.Open(SceneNames.Home);
        Hand.Tap("MoreGamesButton");
        Hand.WaitFor($"WIN\n{prize}\nTODAY.", 20);
    }

    [Fact]
    public void A_ticket_is_opened_on_its_form()
    {
        app.Open(SceneNames.Home);
        Lobby.OpenTicket();
        Hand.WaitFor("SupportOpenTicketSubjectInput");
    }

    [Fact]
    public void A_deposit_is_sent_once_and_as_it_was_reviewed()
    {
        var form = OpenForm("DepositPanel");
        Lobby.PreviewDepositPurchase();
        Hand.WaitFor("Enter an amount.");
        form.Amount = 250;
        Lobby.PreviewDepositPurchase();
        Hand.WaitFor("PAY WITH CARD");
        (form.Amount, form.SelectedMethod) = (900, "mobile");
        Lobby.ConfirmPurchaseSummary();
        Lobby.ConfirmPurchaseSummary();
        Hand.Wait(1);
        var sent = Assert.Single(app.Transport.Requests, request => $"{request.Url}".Contains("create-deposit"));
        Assert.Matches("250.*card|card.*250", System.Text.Encoding.UTF8.GetString(sent.Body!.Content));
    }

    [Theory]
    [InlineData(0, "Complete the missing withdrawal details.")]
    [InlineData(500, "Insufficient balance for amount plus fee."), InlineData(200, "REQUEST WITHDRAWAL")]
    public void Only_a_whole_withdrawal_that_the_balance_covers_is_put_up_for_review(int amount, string said)
    {
        app.Get<Ledger>().Move(new("prize", "1", "Won"), Account.House("GMD"), Account.Withdrawable(app.Player), 300);
        OpenForm("WithdrawPanel").Amount = amount;
        Lobby.PreviewWithdrawPurchase();
        Hand.WaitFor(said);
        Assert.Equal(amount == 200, Hand.Sees("PurchaseSummaryConfirmButton"));
    }

    Form OpenForm(string name)
    {
        app.Open(SceneNames.Home);
        var form = Lobby.Objects.Find(HomeNames.PanelLayer)!.Panel(name, name).Add<Form>();
        Lobby.OpenSheet(name);
        Hand.Wait(1);
        return form;
    }

    sealed class Form : Component, IDepositPanel, IWithdrawPanel
    {
        public int Amount { get; set; }

        public string SelectedMethod { get; set; } = "card";

        public void SelectMethod(string method) => SelectedMethod = method;

        public int GetSelectedAmountValue() => Amount;

        public string GetSelectedProviderLabel() => "Wave";

        public string GetMobilePhoneText() => "7001234";

        public string GetTransferProofText() => "";

        public string GetCardContactText() => "amie@play.example";

        public LudoMivelAAAPurchaseSummaryOverlay.SummaryRow[] GetPurchaseSummaryRows() => [new("Amount", $"{Amount}")];

        public bool TryValidateForSummary(out string error)
        {
            error = "Enter an amount.";
            return Amount > 0;
        }

        public bool TryReadWithdrawForm(out LudoMivelAAAWithdrawForm form)
        {
            form = new()
            {
                amount = Amount, method = "mobile_money", provider = "wave", accountName = "Amie",
                accountNumber = "7001234",
            };
            return Amount > 0;
        }
    }
}
