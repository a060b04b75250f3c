/*
 * Uses the real home as a player would, with taps, pointer moves and waits, and reads positions,
 * colours and texts off its nodes. Home has a front page and, behind More games, a page of cards,
 * so tests of a card go there first. Many tests note a value at rest, disturb it, and compare
 * again; the waits between let an animation finish or catch it halfway. A few tests need no screen
 * and call a text builder or a sanitizer directly.
 */
namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>The real home, used by hand.</summary>
public sealed class HomeLookTests : AtHome
{
    static LudoMivelAAAHomeController Lobby => LudoMivelAAAHomeController.Instance!;

    /// <summary>
    /// Finds nodes at any depth under home. An unknown name gives null, which shows up only where
    /// the result is used.
    /// </summary>
    static Node Named(string name) => Lobby.Node.MaybeBelow(name)!;

    [Fact]
    public void BackLeavesTheDrawerThenTheCardsWhichKeepTheirScroll()
    {
        // A short screen, so that the cards do not fit and there is something to scroll.
        App.Screen.Size = new(1080, 1500);
        Open();
        Assert.False(Hand.Sees("ClassicCardButton"));
        Hand.Tap("More games");
        Hand.Drag("GridTitleRow", new(0, 40));
        Hand.Wait(0.5);
        // Read after the wait, since a guard on the scroll could still put the cards back in the
        // meantime.
        var scrolled = Named("HomeStack").Box.Position;
        Assert.True(scrolled.Y > 10, "The guard has put the cards back at the top.");

        Lobby.ToggleHomeMenu();
        Hand.Back();
        Assert.False(Lobby.IsHomeMenuOpen);
        // Asking for home while the cards are open must not close them; that is left to the back
        // press below.
        Lobby.ShowHome();
        Assert.True(Hand.Sees("ClassicCardButton"));
        Hand.Back();
        Assert.False(Hand.Sees("ClassicCardButton"));
        Hand.Tap("More games");
        // Compared exactly: the page of cards comes back as it was left, not at its top.
        Assert.Equal(scrolled, Named("HomeStack").Box.Position);
    }

    [Theory, InlineData("ClassicCardButton"), InlineData("CashWalletButton"), InlineData("NotificationButton")]
    public void ACardLightsUpWhileThePointerIsOnIt(string name)
    {
        Open();
        Hand.Tap("More games");
        var card = Named(name);
        var rest = Brightness();
        Point(card.Box.ScreenPosition);
        Assert.True(Brightness() > rest + 0.03f);
        // A corner of the screen, away from the card, so the light must go out again.
        Point(Vector2.One);
        Assert.Equal(rest, Brightness());

        // The red part of the first surface's upper colour stands for the brightness, which is
        // enough to tell lit from unlit.
        float Brightness() => card.AllBelow<HomeReferenceSurface>()[0].Top.R;

        static void Point(Vector2 place)
        {
            App.Input.Hear(RawInput.Move(place));
            // Half a second lets the change of colour finish; read sooner, the exact comparison at
            // rest would fail.
            Hand.Wait(0.5);
        }
    }

    /// <summary>
    /// The first text is a path of taps parted by spaces, so "ReferenceMenu Legal" opens the menu
    /// and then taps Legal.
    /// </summary>
    [Theory]
    [InlineData("ReferenceDuel", "ElitePanel"), InlineData("ReferenceArena", "ElitePanel")]
    [InlineData("ReferenceDeposit", "WalletPanel"), InlineData("ReferenceWithdraw", "WalletPanel")]
    [InlineData("WalletTotal", "WalletPanel"), InlineData("AcademyButton", "PlayFreePanel")]
    [InlineData("ReferenceProfile", "ProfilePanel"), InlineData("ReferenceNotification", "NotificationsPanel")]
    [InlineData("ReferenceNavMivel", "SettingsPanel"), InlineData("ReferenceInvite", "ReferEarnPanel")]
    [InlineData("ReferenceHowTo", "RulesOverlay"), InlineData("ReferenceMenu Legal", "LegalPanel")]
    [InlineData("ReferenceMenu HomeDrawerRewardsButton", "RewardsCenterPanel")]
    [InlineData("MoreGamesButton DalasiCardButton", "RideroVarPanel")]
    [InlineData("MoreGamesButton GlobalCombatCardButton", "GlobalCombatPanel")]
    [InlineData("MoreGamesButton CashWalletButton", "WalletPanel")]
    public void TapsLeadToAScreenAndBackLeavesIt(string taps, string screen)
    {
        Open();
        // With their scenes switched off these routes open panels inside home, where the test can
        // find them.
        foreach (var route in
            new[] { Routes.Elite, Routes.Wallet, Routes.Practice, Routes.LocalCup, Routes.GlobalCombat })
            route.UsesScene = false;
        // Panels that home has not built are made under the expected name, so that the tap has
        // somewhere to lead.
        var panel = Lobby.Objects.Find(screen) ?? Named(HomeNames.PanelLayer).Panel(screen, screen);
        foreach (var tap in taps.Split(' '))
        {
            Hand.Tap(tap);
            Hand.Wait(0.5);
        }
        Assert.True(panel.IsShown);
        Hand.Back();
        Assert.False(panel.IsShown);
        // Back leaves the screen and no more: a path through More games ends on the cards, the
        // others on the front page.
        Assert.Equal(taps.StartsWith("MoreGames"), Hand.Sees("ClassicCardButton"));
    }

    [Fact]
    public void TheInformationSheetGrowsWithItsTextAndTakesBack()
    {
        Open();
        var view = Find.First<HomeReferenceView>()!;
        var (sheet, safe) = (Named("InfoSheet").Box, Named("InfoSafe").Box);
        view.Info("Title", "");
        Hand.Frame();
        // The height is turned into units in which the safe area is 430 wide, so the check holds
        // on any screen size.
        Assert.Equal(196, sheet.Height / safe.Width * 430, 0.1f);
        view.Info("Title", string.Join('\n', Enumerable.Repeat("Line", 200)));
        Hand.Frame();
        // Two hundred lines would outgrow the screen, so the sheet stops at 94 percent of the safe
        // height.
        Assert.Equal(0.94f, sheet.Height / safe.Height, 0.001f);
        Hand.Back();
        Assert.False(sheet.Node.IsActive);
    }

    [Fact]
    public void TheFrontPageFollowsNameNoticesLanguageAndSigningOut()
    {
        Open();
        LudoMivelSession.PlayerName = "émile";
        // Counts arrive as text. Above 99 the badge reads 99+, while a negative number or a word
        // shows no badge at all.
        foreach (var (count, shown) in new[] { ("5", "5"), ("100", "99+"), ("-1", null), ("many", null) })
        {
            LudoMivelHomeDataHub.FindOrCreate().ApplyNotifications(count);
            Hand.Wait(0.3);
            Assert.Equal(shown, TextAt("NoticeCount"));
        }
        // The greeting keeps the name as written; the initial alone is raised, accent included.
        Assert.Equal(("Welcome back, émile.", "É"), (TextAt("ReferenceGreeting"), TextAt("Initial")));

        LudoMivelOnboardingPrefs.SetLanguage("fr");
        Hand.Wait(0.3);
        Assert.Equal(("Bon retour, émile.", "SOLDE TOTAL"), (TextAt("ReferenceGreeting"), TextAt("WalletCaption")));
        Assert.DoesNotContain("Withdrawable", TextAt("WalletBreakdown"));

        AuthService.ClearAuthState();
        Hand.Wait(0.3);
        Assert.Equal(("Connexion", "Sign in to view your wallet"), (TextAt("WalletTotal"), TextAt("WalletLine")));
    }

    /// <summary>
    /// In the first row 10 + 5.5 gives 15.50, but one part without the other gives a dash, not a
    /// wrong sum. total_cash_balance beats total_cash, and a currency in the reply beats the
    /// country's. The last row has a total and a space before its colon, and still counts as
    /// failed.
    /// </summary>
    [Theory]
    [InlineData("GM", """{"play_balance":10,"withdrawable_balance":"5.5"}""", "D 15.50")]
    [InlineData("NG", """{"total_cash":1,"total_cash_balance":1234.5}""", "₦ 1,234.50")]
    [InlineData("KE", """{"total_cash":7}""", "$ 7.00")]
    [InlineData("GM", """{"total_cash":7,"currency_code":"XOF"}""", "XOF 7.00")]
    [InlineData("GM", """{"total_cash":7,"currency_symbol":"\u20b5"}""", "₵ 7.00")]
    [InlineData("GM", """{"play_balance":10}""", "—"), InlineData("GM", "", "—")]
    [InlineData("GM", """{"success" : false,"total_cash":7}""", "—")]
    public void TheWalletCardShowsOnlyWhatTheReplySays(string country, string reply, string total)
    {
        LudoMivelSession.CountryCode = country;
        Assert.Equal(total, WalletCardTexts.Of(reply, french: false).Total);
    }

    [Fact]
    public void TheKillSwitchHidesOlderEntriesAndNothingElse()
    {
        Open();
        var older = Named(HomeNames.Content).Item("QuickPlay").Tappable().Node;
        older.Item("Inner").Item("play_free-Label");
        // None of these may be hidden: the current button, a name that only begins alike, a panel
        // in its own layer, and a service outside home.
        Node[] spared =
        [
            Named("PracticeButton"), Named(HomeNames.Content).Item("PracticalTips"),
            Named(HomeNames.PanelLayer).Item("PlayFreePanel"), new("LudoMivelPracticeModeService"),
        ];
        LudoMivelPracticeHomeKillSwitch.Install();
        Assert.False(older.Active || Named("HomeDrawerPlayFreeButton").Active);
        // Older code may show the entry again, so the switch must keep watch and not hide it just
        // once.
        older.Active = true;
        Hand.Wait(0.6);
        Assert.False(older.Active);
        Assert.All(spared, node => Assert.True(node.Active, node.Name));

        // With the prototype off, PracticeButton loses its exemption and is hidden like the older
        // entries.
        Find.First<HomeReferenceView>()!.Prototype!.Enabled = false;
        Hand.Wait(0.6);
        Assert.False(spared[0].Active);
    }

    [Fact]
    public void ACardLiftsShrinksAndComesToRest()
    {
        Open();
        Hand.Tap("More games");
        var card = Named("EliteCardButton").Box;
        // Both are taken before any input, since the card itself moves and a middle read later
        // would drift with it.
        var (rest, middle) = (card.Position, card.ToScreen(card.Rect.Center));
        // The steps build on each other: hovering lifts the card, pressing brings it down and
        // shrinks it, and leaving must undo both.
        foreach (var (input, lift, scale) in new[]
        {
            (RawInput.Move(middle), 7.5385f, 1f), (RawInput.Press(middle), 0f, 0.975f), (RawInput.Leave(), 0f, 1f),
        })
        {
            App.Input.Hear(input);
            Hand.Wait(0.3);
            Assert.Equal(lift, card.Position.Y - rest.Y, 0.001f);
            Assert.Equal(scale, card.Scale.X, 0.0001f);
        }
    }

    [Theory, InlineData("ClassicCardButton"), InlineData("EliteCardButton"), InlineData("DalasiCardButton")]
    [InlineData("GlobalCombatCardButton"), InlineData("CashWalletButton"), InlineData("NotificationButton")]
    public void WordsKeepTheirColourWhileTheirCardIsPressed(string name)
    {
        Open();
        Hand.Tap("More games");
        // The cards must have finished appearing, or their changing colours would be noted as the
        // colours at rest.
        Hand.Wait(1);
        var card = Named(name);
        var rest = Inks();
        App.Input.Hear(RawInput.Press(card.Box.ToScreen(card.Box.Rect.Center)));
        Hand.Wait(0.5);
        // Pressing may tint the card's face, but not the words on it.
        Assert.Equal(rest, Inks());

        Color[] Inks() => [.. card.AllBelow<Label>().Select(label => label.Color)];
    }

    [Fact]
    public void InstallingAgainAddsNothing()
    {
        Open();
        Hand.Wait(0.5);
        // Hidden components are listed too, and the lists are compared item by item, so replacing
        // a component would fail as much as adding one.
        var before = Lobby.Node.AllBelow<Component>(inactive: true);
        Lobby.Get<LudoMivelAAAHomeLobbyInteractions>()!.Install();
        Assert.Equal(before, Lobby.Node.AllBelow<Component>(inactive: true));
        Assert.NotNull(Named("OnlineNowDot").Get<LudoMivelAAAHomePulseRingFx>());
    }

    [Fact]
    public void ADecorationThatCameTwiceLosesItsSecondCopyOnly()
    {
        var panel = new Node("Panel");
        var (first, inner) = (panel.Add<LudoMivelAAAHomeBrandPulse>(), new Node("Inner", panel));
        panel.Add<LudoMivelAAAHomeBrandPulse>();
        inner.Add<LudoMivelAAAHomeBrandPulse>();
        // A copy counts as one too many only on the same node, so the pulse on Inner is left
        // alone.
        Assert.Equal(1, LudoMivelAAAPanelPrefabSanitizer.SanitizePanelHierarchy(panel));
        // A second pass finds nothing, so the cleaning can be repeated without harm.
        Assert.Equal(0, LudoMivelAAAPanelPrefabSanitizer.SanitizePanelHierarchy(panel));
        Assert.Equal(first, Assert.Single(panel.All<LudoMivelAAAHomeBrandPulse>()));
        Assert.NotNull(inner.Get<LudoMivelAAAHomeBrandPulse>());
    }

    [Fact]
    public void ASlidingDrawerEndsInItsPlaceHoweverOftenItIsTurnedRound()
    {
        Open();
        // The fast mode is turned off so that the drawer takes time to slide and can be turned
        // round on the way.
        FastNavigationMode.IsOn = false;
        // An odd number of turns leaves the drawer opening, and 0.1 seconds is too short for any
        // slide to finish.
        for (var turn = 0; turn < 5; turn++)
        {
            Lobby.ToggleHomeMenu();
            Hand.Wait(0.1);
        }
        // Still below zero, so the last turn did catch it on its way.
        Assert.True(Named("HomeDrawerMenu").Box.Position.Y < 0);
        Hand.Wait(1);
        // Had a turn taken the place halfway as its new goal, the drawer would rest somewhere
        // other than 36.
        Assert.Equal(36, Named("HomeDrawerMenu").Box.Position.Y);
        Assert.Equal(1, FadeGroup.AlphaAt(Named("HomeDrawerLegalButton")));
    }
}
