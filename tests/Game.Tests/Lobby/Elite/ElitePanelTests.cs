/*
 * Drives Elite's panel inside a whole app whose backend replies can be replaced through
 * app.Http.Answers and whose requests are listed in app.Http.Sent. Most tests call Open, which
 * signs in, shows home and taps through to the panel. They then tap or call the controller's
 * Reference members and compare what it shows with what was sent. Answers must be set before Open,
 * because the tiers are loaded on the way to the panel.
 */
namespace LudoMivel.Game.Tests.LobbyArea;

public sealed class ElitePanelTests : IDisposable
{
    const string Tiers = "game/get-elite-match-templates.php";

    readonly WholeApp app = new();

    /// <summary>
    /// Looked up anew at each use, so it still serves after a test has left the panel and opened it
    /// again.
    /// </summary>
    static LudoMivelAAAElitePanelController Panel => Find.First<LudoMivelAAAElitePanelController>()!;

    public void Dispose() => app.Dispose();

    [Fact]
    public void Each_sub_mode_keeps_its_tier_and_shows_its_exact_prizes_also_after_leaving()
    {
        Open();
        Hand.Tap("EliteEntry_250");
        Hand.Tap("EliteArenaSwitch");
        Hand.Tap("EliteEntry_500");
        // Four entries of 500 make 2,000. The prizes come to 1,170 + 630 = 1,800, nine tenths of
        // that, split 65 to 35.
        Assert.Equal(("D 1,170", "D 630"), (Panel.ReferenceFirst, Panel.ReferenceSecond));

        Hand.Tap("EliteEntryRulesLink");
        Hand.Tap("Read the full rules");
        Hand.WaitFor("Four players, in Elite");
        // The full rules lie over the short ones, so the first back must uncover the short rules
        // and the next one the panel.
        Hand.Back();
        Hand.Wait(0.5);
        Hand.WaitFor("Elite Arena Rules");
        Hand.Back();
        Assert.Equal((false, true), (Hand.Sees("Elite Arena Rules"), Hand.Sees("Find Elite Arena")));
        Hand.Back();
        EliteHand.Open();
        Hand.WaitFor("Find Elite Arena");
        Assert.Equal(500, Panel.SelectedEntryEquivalent);
        Hand.Tap("EliteDuelSwitch");
        // Duel still has the 250 chosen before the switch to Arena. Two entries make 500, the
        // winner gets 450, and a dash stands where there is no second prize.
        Assert.Equal((250, "D 450", "—"),
            (Panel.SelectedEntryEquivalent, Panel.ReferenceFirst, Panel.ReferenceSecond));
    }

    [Fact]
    public void Play_again_finds_its_tier_although_the_tiers_come_later()
    {
        Open(() =>
        {
            // The selection is stored before home opens, at a time when no tiers are loaded. The
            // panel must keep the wish until tier 914 arrives, and must open without a tap.
            LudoMivelClassicEliteMatchContext.SetSelection("elite", "arena", 914, 914, 1000);
            LudoMivelClassicEliteMatchContext.RequestReplay();
        }, tap: false);
        Hand.WaitFor("Find Elite Arena");
        Assert.Equal(914, Panel.ReferenceSelected.EntryFeeId);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_short_balance_pays_nothing_and_leads_to_the_wallet(bool onEntryPage)
    {
        // The same tier is tried on two roads: through Elite's card to the panel, or through
        // home's own duel button to the entry page.
        Open(tap: !onEntryPage);
        if (onEntryPage) Hand.Tap("ReferenceDuel");
        Hand.Wait(1);
        Panel.ReferenceSelect(4);
        Assert.Equal(("Insufficient Balance", false), (Panel.ReferenceAction, Panel.ReferenceCanPlay));
        Hand.Tap("EliteAddFundsButton");
        Hand.WaitUntil(() => LudoMivelSceneNavigator.Active!.Wallet.Phase == RoutePhase.Visible);
        // The quote is the first request of a paid search, so its absence shows that nothing was
        // begun.
        Assert.DoesNotContain(app.Http.Sent, path => path.Contains("quote"));
    }

    /// <summary>
    /// The last row is refused with status 200: the success field in the body decides, not the
    /// status alone. Some codes put the panel's own words before the server's message, others show
    /// the message bare.
    /// </summary>
    [Theory]
    [InlineData(402, "INSUFFICIENT_BALANCE", "Elite queue failed. No.")]
    [InlineData(409, "ACTIVE_NORMAL_QUEUE_EXISTS", "Elite queue failed. No.")]
    [InlineData(403, "COOL_OFF_ACTIVE", "No.")]
    [InlineData(200, "QUOTE_EXPIRED", "No.")]
    public void A_refused_join_is_told_and_leaves_nothing_behind(int status, string code, string said)
    {
        const string Join = "matchmaking/join-elite-queue.php";
        app.Http.Answers[Join] = (status, $$"""{"success":false,"code":"{{code}}","message":"No."}""");
        Open();
        Hand.Tap("Find Elite Duel");
        Hand.WaitFor(said);
        // A conflict with a normal queue is tried once more after the first refusal, which makes
        // two joins. The other refusals end at the first.
        Assert.Equal(status == 409 ? 2 : 1, app.Http.Sent.Count(path => path == Join));
        Assert.Equal(("", "", true),
            (OpenEntry.Query, App.Settings.GetText("CurrentMatchModeKey"), Panel.ReferenceCanPlay));
    }

    [Theory]
    [InlineData("waiting", "Searching opponent")]
    [InlineData("matched", "Opponent found")]
    public void The_sheet_follows_a_search_whose_match_is_not_ready_yet(string state, string said)
    {
        // Three dollar signs are needed because the JSON itself ends in two closing braces, which
        // would end a hole in a string with two.
        app.Http.Answers["matchmaking/check-elite-matchmaking-status.php"] = (200,
            $$$"""{"success":true,"state":"{{{state}}}","message":"Table 12.","data":{"match_id":"12"}}""");
        Open();
        Hand.Tap("Find Elite Duel");
        // The server's own message shows that a status reply has been taken in; before that the
        // title would prove nothing.
        Hand.WaitUntil(() => Panel.ReferenceStatus.StartsWith("Table 12."));
        Assert.Equal(said, Find.Active("MatchFlowStatusTitleText")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Leaving_while_the_last_match_is_checked_pays_nothing()
    {
        Open();
        Panel.ReferencePlay();
        // Back follows play with no frame between, so the check of the last match is still under
        // way when the player leaves.
        Panel.ReferenceBack();
        Hand.Wait(2);
        // The check did go out, so the missing quote comes from leaving and not from a search that
        // never started.
        Assert.Contains(app.Http.Sent, path => path.Contains("prepare-new"));
        Assert.DoesNotContain(app.Http.Sent, path => path.Contains("quote"));
    }

    /// <summary>
    /// A failed request and a reply that cannot be read give different reasons, while the line
    /// about missing fees and the dead action are the same for both.
    /// </summary>
    [Theory]
    [InlineData(404, "{}", "Could not load Elite entry fees.")]
    [InlineData(200, "<html>", "No active Elite tiers from server.")]
    public void Without_tiers_it_says_why_and_offers_nothing(int status, string body, string said)
    {
        app.Http.Answers[Tiers] = (status, body);
        Open(shown: "No Elite entry fees are available right now.");
        Hand.WaitFor(said);
        Assert.Equal(("Unavailable", false), (Panel.ReferenceAction, Panel.ReferenceCanPlay));
    }

    [Fact]
    public void Tiers_of_one_amount_get_a_card_each_and_the_tapped_one_is_chosen()
    {
        // The fees are out of order and two are equal, so the cards must follow the reply and
        // cannot be told apart by amount.
        app.Http.Answers[Tiers] = (200, """
            {"duel":[{"id":1,"match_variant":"elite","fee":750},{"id":2,"match_variant":"elite","fee":100},
                     {"id":3,"match_variant":"elite","fee":100}]}
            """);
        Open();
        var cards = Find.Active("EliteDuelEntryGrid")!.AllBelow<Button>();
        Assert.Equal(["EliteEntry_750", "EliteEntry_100", "EliteEntry_100"], cards.Select(card => card.Node.Name));
        // Both cards of 100 bear the same name, so the click is raised on the one meant instead of
        // tapping by name.
        cards[1].Clicked.Raise();
        Assert.Equal(2, Panel.ReferenceSelected.EntryFeeId);
        // Choosing by amount would colour both cards of 100; choosing by id colours one.
        Assert.Single(cards, card => card.Get<Picture>()!.Color == ElitePalette.DuelAction.Normal);
    }

    [Fact]
    public void The_card_under_the_pointer_does_not_look_chosen()
    {
        Open();
        var card = Find.Active("EliteEntry_250")!;
        App.Input.Hear(RawInput.Move(card.Box.ToScreen(card.Box.Rect.Center)));
        Hand.Wait(0.1);
        var face = card.Get<Picture>()!.Color;
        // One comparison covers two facts: the face has its plain fill, and the check mark has the
        // face's colour and so cannot be seen.
        Assert.Equal((ElitePalette.HeroFill, face), (face, card.FindBelow("EliteEntryCheck")!.Get<Picture>()!.Color));
    }

    [Fact]
    public void Outside_its_scene_the_panel_loads_by_itself_and_makes_the_cards_it_lacks()
    {
        app.SignIn("Amie");
        App.Scenes.Show("Test", _ =>
        {
            new Node("Backend").Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
            var panel = Stage.Canvas("Canvas").Filled("ElitePanel");
            LudoMivelAAAElitePanelVisualUtility.ApplyElitePanelLayout(panel);
            // This card is taken out after the layout has made it, so the six cards at the end
            // include one made again for its tier.
            panel.FindBelow("EliteEntry_5000")!.DestroyNow();
        });
        Hand.WaitFor("Find Elite Duel");
        Assert.Equal(6, Find.Active("EliteDuelEntryGrid")!.AllBelow<Button>().Count);
    }

    [Fact]
    public void It_reads_in_French()
    {
        app.SignIn("Amie", language: "fr");
        app.Open(SceneNames.Home);
        Hand.Wait(0.5);
        Hand.Tap("MoreGamesButton");
        // Texts that home itself leaves untranslated are noted first and subtracted below, so that
        // the test answers for Elite's texts alone.
        var atHome = French.Missing().ToArray();
        EliteHand.Open();
        Hand.WaitFor("Find Elite Duel");
        Assert.Equal("Duel · 2 joueurs", Find.Active("EliteDuelSwitchText")!.Get<Label>()!.Shown);
        foreach (var mode in (string[])["Duel", "Arena"])
        {
            Hand.Tap($"Elite{mode}Switch");
            Panel.Get<RulesOverlay>()!.OpenRules();
            Hand.Wait(0.1);
            Assert.Empty(French.Missing().Except(atHome));
            // The rules must be closed before the next turn, which taps a switch underneath them.
            Hand.Back();
        }
    }

    /// <summary>
    /// Runs before between signing in and opening home, for state that home must find when it
    /// starts. With tap false it returns at once and ignores shown, so the caller must wait for its
    /// own screen.
    /// </summary>
    void Open(Action? before = null, bool tap = true, string shown = "Find Elite Duel")
    {
        app.SignIn("Amie");
        before?.Invoke();
        app.Open(SceneNames.Home);
        if (!tap) return;
        EliteHand.Open();
        Hand.WaitFor(shown);
        Hand.Wait(0.2);
    }
}
