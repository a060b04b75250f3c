/*
 * Tests the pages that home's Duel and Arena cards open, where a player picks a fee and starts an
 * Elite match. Open signs in and taps the card, Page gives the view on screen, and the backend's
 * cash tells what was really paid. Several tests hold, replace or fail the operator's replies, to
 * check that old fees are never charged and that lost data comes back by itself.
 */
namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>The pages behind home's Duel and Arena cards, over Elite's panel and against the operator.</summary>
public sealed class EntryPageTests : IDisposable
{
    readonly WholeApp app = new(new() { HousePlayers = null });

    /// <summary>
    /// Looked up at each use, because loading home again, as Play Again does, would leave a kept
    /// reference pointing at the old view.
    /// </summary>
    static EntryReferenceView Page => Find.First<EntryReferenceView>()!;

    public void Dispose() => app.Dispose();

    /// <summary>
    /// For a fee of 250 the duel pays 2 x 250 less a tenth, which is 450. The arena's pool is 900,
    /// and its first prize of 65 percent is 585.
    /// </summary>
    [Theory]
    [InlineData("Duel", "FIND OPPONENT", "D 450")]
    [InlineData("Arena", "FIND PLAYERS", "D 585")]
    public void The_chosen_fee_is_shown_with_its_prize_and_is_the_one_that_is_paid(string mode, string find, string win)
    {
        Open(mode);
        Hand.WaitFor(find);
        Hand.Tap("Fee1");
        Hand.WaitFor("Selected entry: D 250");
        Assert.Equal((win, "D 1,000"), (Page.First!.Text, Page.Balance!.Text));
        Assert.Equal([false, true, false], Enumerable.Range(0, 3).Select(Page.IsSelected));

        Hand.Tap(find);
        Hand.WaitUntil(() => app.Backend.Cash(LudoMivelSession.UserId) == 750);
        Assert.Equal(mode.ToLowerInvariant(), LudoMivelClassicEliteMatchContext.CurrentSubmode);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void Its_button_is_gold_at_once_when_the_fees_are_known()
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.Wait(1);
        // The first visit may show the loading state once and then the ready one. The second must
        // be ready from its first visible frame, since the fees are already known; any state in
        // between would lengthen the list and fail.
        Assert.Equal(["False Loading|Loading entry fees...", "True FIND OPPONENT|Selected entry: D 100"], Opening());
        Hand.Back();
        Hand.Wait(1);
        Assert.Equal(["True FIND OPPONENT|Selected entry: D 100"], Opening());

        // What button and line say, frame by frame, and again only when it changes.
        List<string> Opening()
        {
            Hand.Tap("ReferenceDuel");
            List<string> said = [];
            // Steps single frames, because a longer wait could pass over a state that shows only
            // briefly.
            for (var frame = 0; frame < 120; frame++)
            {
                Hand.Frame();
                // The page takes a moment to appear, and frames before that have no button to
                // read.
                if (!Hand.Sees("PagePlayButton")) continue;
                var now = $"{Page.Play!.Interactable} {Page.PlayLabel!.Text}|{Page.Status!.Text}";
                if (said.LastOrDefault() != now) said.Add(now);
            }
            return said;
        }
    }

    [Fact]
    public void A_fee_that_has_changed_since_it_was_shown_is_not_paid()
    {
        const string Tiers = "game/get-elite-match-templates.php";
        // The first visit gets made-up fees, so that the page remembers a D 50 which the
        // operator's real list does not confirm.
        app.Http.Answers[Tiers] = (200,
            """{"duel":[{"id":901,"match_variant":"elite","fee":50},{"id":902,"match_variant":"elite","fee":250}]}""");
        Open("Duel");
        Hand.WaitFor("Selected entry: D 50");
        Hand.Back();
        Hand.Wait(1);
        app.Http.Answers.Clear();
        // The real list is held back, so the page still offers the remembered D 50 when the button
        // is tapped.
        app.Transport.Holds = request => request.Url.Contains(Tiers);
        Hand.Tap("ReferenceDuel");
        Hand.Tap("FIND OPPONENT");
        Hand.WaitFor("The entry fee has changed. Please choose again.");
        app.Transport.Release();
        Hand.Wait(1);
        Assert.Equal(1000, app.Backend.Cash(LudoMivelSession.UserId));
        // Once the list is released the page has moved to a current fee, and the cash is
        // untouched.
        Assert.True(Hand.Sees("Selected entry: D 100"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Fees_that_could_not_be_loaded_come_by_themselves_once_the_line_is_back(bool isClassic)
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.WaitFor("ReferenceDuel");
        Hand.Wait(1);
        // This part of the path occurs in both Classic's and Elite's requests, so one fault serves
        // both cases.
        app.Http.FaultOf = path => path.Contains("match-templates") ? HttpFault.NoConnection : HttpFault.None;
        if (isClassic) ClassicHand.Open();
        else Hand.Tap("ReferenceDuel");
        Hand.WaitFor(isClassic ? "Could not load entry fees." : "Could not load Elite entry fees.");
        // Stays cut off for a good while, so that the page must go on trying after more than one
        // failure. No tap follows: the fees have to appear within 8 seconds of the connection's
        // return.
        Hand.Wait(12);
        app.Http.FaultOf = _ => HttpFault.None;
        Hand.WaitFor(isClassic ? "Find Duel Match" : "FIND OPPONENT", 8);
    }

    [Fact]
    public void The_balance_comes_back_with_the_wallet_though_it_is_the_same()
    {
        Open("Duel", country: "SN");
        Hand.WaitFor("FIND OPPONENT");
        Hand.WaitUntil(() => Page.Balance!.Text == "$100");
        app.Http.FaultOf = path => path.Contains("get-wallet") ? HttpFault.ServerError : HttpFault.None;
        Refresh();
        Hand.Tap("Fee1");
        // After a failed refresh the old amount may not stay on show as if it were current.
        Hand.WaitUntil(() => Page.Balance!.Text == EntryReferenceView.Nothing);
        app.Http.FaultOf = _ => HttpFault.None;
        Refresh();
        // The amount is $100 as before the failure. A label that is updated just when the number
        // changes would stay blank here, so the return of the wallet itself has to redraw it.
        Hand.WaitUntil(() => Page.Balance!.Text == "$100");

        static void Refresh()
        {
            Hand.Wait(3);
            Find.First<LudoMivelAAAHomeLiveDataBackendBinder>()!.Refresh("test");
            Hand.Wait(1);
        }
    }

    [Fact]
    public void Play_Again_leads_back_to_the_page_with_its_fee()
    {
        Open("Arena");
        Hand.WaitFor("FIND PLAYERS");
        Hand.Tap("Fee1");
        Hand.Tap("FIND PLAYERS");
        Hand.WaitUntil(() => app.Backend.Cash(LudoMivelSession.UserId) == 750);
        // Asked for while the match context still exists; the home scene loaded next reads the
        // request and opens the page by itself.
        Assert.True(LudoMivelClassicEliteMatchContext.RequestReplay());
        App.Scenes.Load(SceneNames.Home);
        Hand.Frame();
        Hand.WaitFor("PagePlayButton");
        Assert.Equal("D 250", Page.FeeLabels[1].Text);
        // The selection can arrive later than the fee labels, so it is waited for and not read at
        // once.
        Hand.WaitUntil(() => Page.IsSelected(1));
        Assert.True(Page.Arena);
    }

    /// <summary>
    /// The smallest wait possible lies between home and the tap, so the currency must be known
    /// without a visit to the wallet. A fee of 500 leaves 9500 of 10000, and one of 10 leaves 90 of
    /// 100.
    /// </summary>
    [Theory]
    [InlineData("NG", "₦500", 9500), InlineData("SN", "$10", 90)]
    public void Each_currency_has_its_own_fees_on_show_before_the_wallet_was_ever_opened(
        string country, string fee, decimal left)
    {
        app.SignIn("Amie", country);
        app.Open(SceneNames.Home);
        Hand.Tap("ReferenceDuel");
        Hand.WaitFor($"Selected entry: {fee}");
        Hand.Tap("FIND OPPONENT");
        Hand.WaitUntil(() => app.Backend.Cash(LudoMivelSession.UserId) == left);
    }

    [Fact]
    public void Its_rules_open_over_it_and_afterwards_the_Elite_card_opens_Elites_own_panel()
    {
        Open("Arena");
        Hand.WaitFor("FIND PLAYERS");
        Hand.Wait(0.2);
        Hand.Tap("PageInfoButton");
        Hand.WaitFor("Elite Arena Rules");
        Hand.Back();
        Hand.Tap("PageBackButton");
        Hand.Tap("MoreGamesButton");
        Hand.Tap("EliteCardButton");
        Hand.Tap("EliteDuelSwitch");
        Hand.Wait(0.2);
        // The page lies over the same Elite panel that this card opens, so it must be gone and may
        // not cover the panel's own hero.
        Assert.False(Hand.Sees("PagePlayButton"));
        Assert.True(Hand.Sees("EliteDuelModeHero"));
    }

    [Theory]
    [InlineData("GM"), InlineData("SN")]
    public void A_short_balance_leads_to_the_wallet(string country)
    {
        Open("Duel", country: country);
        Hand.WaitFor("FIND OPPONENT");
        // The dearer fees lie outside the visible part of the row, so it is scrolled and left to
        // settle before Fee5 is tapped.
        Hand.Scroll("Fee1", -30);
        Hand.Wait(0.5);
        Hand.Tap("Fee5");
        // With a fee above the balance the start button turns into the way to the wallet.
        Hand.Tap("Insufficient Balance · Add funds");
        Hand.WaitUntil(() => LudoMivelSceneNavigator.Active!.Wallet.Phase == RoutePhase.Visible);
    }

    [Fact]
    public void It_speaks_French()
    {
        Open("Arena", "fr");
        Hand.WaitFor("FIND PLAYERS");
        // Hides home behind the page, so that its texts do not count in the search for missing
        // French.
        LudoMivelAAAHomeController.Instance!.Node.Get<FadeGroup>()!.Alpha = 0;
        Assert.Empty(French.Missing("Amie"));
    }

    /// <summary>
    /// The sign-in comes first, because country and language decide the currency and the texts that
    /// home shows.
    /// </summary>
    void Open(string mode, string language = "en", string country = "GM")
    {
        app.SignIn("Amie", country, language);
        app.Open(SceneNames.Home);
        Hand.WaitFor("Reference" + mode);
        Hand.Tap("Reference" + mode);
    }
}
