/*
 * Runs Classic's panel inside a whole app that talks to a test operator, and checks choices,
 * refusals, cancelled searches, lost connections and refunds. Start signs a player in and opens
 * home, after which the taps of ClassicHand lead to the panel. Tests bend the operator through
 * app.Http, where Answers replaces the reply for a path, FaultOf makes a path fail and Sent shows
 * what was asked. The money is read from the backend and not from the screen, starting at 1000.
 */
using System.Text.Json;
using static LudoMivel.Game.Tests.ClassicHand;

namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>Classic's panel in a whole app, against the operator.</summary>
public sealed class ClassicPanelTests : IDisposable
{
    const string Wallet = "wallet/get-wallet.php", Templates = "game/get-match-templates.php";
    const string Prepare = "match/prepare-new-classic-elite-match.php", Join = "matchmaking/join-queue.php";

    /// <summary>
    /// Without house players a lone search finds no opponent, which the tests of cancelling and of
    /// giving up depend on.
    /// </summary>
    readonly WholeApp app = new(new() { HousePlayers = null });

    static string Status => Text("ClassicStatusText");
    static string[] Cards => [.. Find.All<Button>().Select(card => card.Node.Name).Where(IsCard)];
    decimal Cash => app.Backend.Cash(LudoMivelSession.UserId);

    public void Dispose() => app.Dispose();

    [Fact]
    public void Each_sub_mode_keeps_its_choice_and_the_panel_comes_back_as_it_was_left()
    {
        Start();
        Open();
        // The duel opens on 250 by itself: two entries make 500, and less a tenth the winner gets
        // 450.
        Hand.WaitFor("Entry D 250 · Win D 450");
        Hand.Tap("ClassicEntry_50");
        Hand.Tap("ClassicArenaSwitch");
        // The arena still has its own entry of 100 although the duel was just set to 50: the pool
        // of 360 splits into 234 and 126.
        Assert.Equal(["D 360", "D 234", "D 126"], ((string[])["One", "Two", "Three"]).Select(Prize));
        Hand.Tap("ClassicDuelSwitch");
        Assert.Equal("Entry D 50 · Win D 90", Text("ClassicFixedActionSubText"));

        Choose("arena", 25);
        Hand.Tap("ClassicPanelBackButton");
        Assert.False(Hand.Sees(ClassicHand.Action));
        Open();
        Hand.Wait(0.3);
        // An arena entry of 25 has a pool of 4 x 25 less a tenth, which is 90. Seeing it after the
        // reopening proves that both the sub-mode and its fee were kept.
        Assert.Equal(("Find Arena Match", "D 90"), (Text("ClassicFixedActionText"), Prize("One")));
        Assert.Empty(app.Errors);

        static string Prize(string box) => Text("ClassicPrizeValue" + box);
    }

    [Fact]
    public void Back_closes_the_rules_and_only_then_the_panel()
    {
        Start();
        Choose("arena");
        Hand.Tap("View rules");
        Hand.Tap("Read the full rules");
        Hand.WaitFor("Four players, two prizes");
        // Three layers are open here, and each Back may close just the topmost: the full rules,
        // then the short ones, then the panel.
        Hand.Back();
        Assert.Equal("Classic Arena Rules", Text("ClassicRulesTitle"));
        Hand.Back();
        Assert.Equal((false, true), (Hand.Sees("ClassicRulesTitle"), Hand.Sees(ClassicHand.Action)));
        Hand.Back();
        Assert.False(Hand.Sees(ClassicHand.Action));
    }

    [Fact]
    public void A_search_locks_the_panel_and_a_cancel_gives_back_the_entry_and_the_panel()
    {
        Start();
        Choose(fee: 100);
        Hand.Tap(ClassicHand.Action);
        Hand.WaitUntil(() => Cash == 900);
        // The mode is stored for the time of the search, and the check after the cancel expects it
        // to be empty again.
        Assert.Equal("classic", App.Settings.GetText("CurrentMatchModeKey"));
        Assert.False(Find.Active("ClassicArenaSwitch")!.Get<Button>()!.Interactable);

        Hand.Wait(0.5);
        Hand.Back();
        Hand.WaitFor("Find Duel Match");
        Assert.Equal((1000, "", ""), (Cash, Status, App.Settings.GetText("CurrentMatchModeKey")));
        Hand.Wait(0.5);
        // A second search that is paid like the first shows that the cancel left no lock behind.
        Hand.Tap(ClassicHand.Action);
        Hand.WaitUntil(() => Cash == 900);
    }

    /// <summary>
    /// The balance of 99.99 is one hundredth short of the entry of 100. The other rows cover a
    /// refusal with its own words, a failed wallet request and a failed check for an earlier match.
    /// </summary>
    [Theory]
    [InlineData(Wallet, 200, """{"total_cash_balance":"99.99"}""", "Insufficient balance for D 100.")]
    [InlineData(Wallet, 200, """{"success":false,"error":"Wallet is locked."}""", "Wallet is locked.")]
    [InlineData(Wallet, 500, "{}", "Unable to refresh wallet balance.")]
    [InlineData(Prepare, 500, "{}", "Could not verify previous Classic/Elite match state. Please try again.")]
    public void A_refused_start_says_why_and_pays_nothing(string path, int status, string body, string told)
    {
        Start();
        Choose(fee: 100);
        app.Http.Answers[path] = (status, body);
        Hand.Tap(ClassicHand.Action);
        Hand.WaitFor(told);
        // The join request is what takes the entry, so its absence from the sent paths proves that
        // nothing was paid.
        Assert.DoesNotContain(Join, app.Http.Sent);
        Assert.True(Find.Active("ClassicEntry_10")!.Get<Button>()!.Interactable);
    }

    /// <summary>
    /// Leaving in the very frame of the start and leaving one frame later meet the checks at
    /// different points.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Who_leaves_during_the_checks_pays_nothing(int frames)
    {
        Start();
        Choose();
        Hand.Wait(0.2);
        // Called directly and not by a tap, so that the test alone decides how many frames pass
        // before the panel closes.
        Find.First<LudoMivelAAAClassicPanelController>()!.BeginClassicMatch();
        for (var frame = 0; frame < frames; frame++) Hand.Frame();
        LudoMivelSceneNavigator.Active!.CloseClassic();
        Hand.Wait(1);
        Assert.DoesNotContain(Join, app.Http.Sent);
        // The panel must be ready for a new start, not stuck in the one that was broken off.
        Open();
        Hand.WaitFor("Find Duel Match");
    }

    [Fact]
    public void A_short_balance_leads_to_the_wallet()
    {
        // A balance of exactly 100 still covers an entry of 100, so "Add funds" may not show until
        // 250 is chosen.
        app.Http.Answers[Wallet] = (200, """{"total_cash_balance":100}""");
        Start();
        Choose(fee: 100);
        Assert.False(Hand.Sees("Add funds"));
        Hand.Tap("ClassicEntry_250");
        Assert.False(Find.Active(ClassicHand.Action)!.Get<Button>()!.Interactable);
        Hand.Tap("Add funds");
        Hand.WaitUntil(() => LudoMivelSceneNavigator.Active!.Wallet.Phase == RoutePhase.Visible);
        Assert.False(Hand.Sees(ClassicHand.Action));
    }

    [Fact]
    public void Unusual_fees_take_the_cards_in_order_and_the_marked_card_is_the_one_that_is_paid()
    {
        var templates = ((decimal[])[5, 10, 10.5m, 20, 30, 40, 250]).Select((fee, index) =>
            new { id = index + 1, entry_fee_id = index + 1, mode = "duel", entry_fee = fee, max_players = 2 });
        app.Http.Answers[Templates] = (200, JsonSerializer.Serialize(new { success = true, templates }));
        Start();
        Open();
        Hand.WaitFor("Find Duel Match");
        // Seven fees are offered but six cards are expected, so 250 gets none. The name of a card
        // keeps the plain number 10.5, while the button text writes it as 10.50.
        Assert.Equal(["5", "10", "10.5", "20", "30", "40"], Cards.Select(name => name.Split('_')[1]));
        Assert.StartsWith("Entry D 5 ", Text("ClassicFixedActionSubText"));
        Hand.Tap("ClassicEntry_10.5");
        Assert.StartsWith("Entry D 10.50 ", Text("ClassicFixedActionSubText"));
        Hand.Tap("ClassicArenaSwitch");
        // The list holds duels alone, which leaves the arena without an entry and its prizes
        // without a number.
        Assert.Equal(("Mode Unavailable", "-"), (Text("ClassicFixedActionText"), Text("ClassicPrizeValueOne")));
    }

    [Fact]
    public void Without_a_connection_it_says_so_and_the_next_visit_loads()
    {
        // The list of entries fails while the other requests go through, so the player still gets
        // signed in and reaches the panel.
        app.Http.FaultOf = path => path == Templates ? HttpFault.NoConnection : HttpFault.None;
        Start();
        Open();
        Hand.WaitFor("Mode Unavailable");
        Assert.NotEqual("", Status);
        Assert.Empty(Cards);
        app.Http.FaultOf = _ => HttpFault.None;
        Hand.Back();
        Open();
        Hand.WaitFor("Find Duel Match");
        Assert.Equal("", Status);
    }

    [Theory]
    [InlineData("duel")]
    [InlineData("arena")]
    public void A_list_that_could_not_be_loaded_changes_no_chosen_entry(string mode)
    {
        Start();
        Choose(mode);
        // The choice of 10 is made before the connection goes. It differs from the duel's own
        // first choice of 250, so a reset by the empty list would show at the end.
        Hand.Back();
        app.Http.FaultOf = path => path == Templates ? HttpFault.NoConnection : HttpFault.None;
        Open();
        Hand.WaitFor("Mode Unavailable");
        app.Http.FaultOf = _ => HttpFault.None;
        // Nothing is tapped here: the open panel has to try again by itself within the 20 seconds.
        Hand.WaitFor(mode == "duel" ? "Find Duel Match" : "Find Arena Match", 20);
        Assert.StartsWith("Entry D 10 ", Text("ClassicFixedActionSubText"));
    }

    [Theory]
    [InlineData("duel")]
    [InlineData("arena")]
    public void A_search_that_finds_nobody_ends_in_the_lobby_with_the_entry_back(string mode)
    {
        Start();
        Choose(mode);
        Hand.Tap(ClassicHand.Action);
        Hand.WaitUntil(() => Cash == 990);
        // First the entry of 10 is taken, then the search runs out and returns it without any tap.
        Hand.WaitUntil(() => Cash == 1000, 25);
        Hand.WaitUntil(() => !Hand.Sees("MatchFlowHelpButton") && !Hand.Sees(ClassicHand.Action), 3);
    }

    [Fact]
    public void A_match_that_never_becomes_complete_is_given_up_and_its_entry_comes_back()
    {
        Start();
        // The status says "matched" but carries no match details, so the app can never finish
        // joining and has to give up after a time.
        app.Http.Answers["matchmaking/check-matchmaking-status.php"] = (200, """{"success":true,"state":"matched"}""");
        Choose();
        Hand.Tap(ClassicHand.Action);
        Hand.Wait(3);
        // Moves past the waiting time at once instead of playing 65 seconds frame by frame.
        app.Skip(TimeSpan.FromSeconds(65));
        Hand.WaitFor("Could not confirm match start. Please return to Home and try again.");
        Hand.WaitUntil(() => Hand.Sees(PendingRefunds.Notice), 10);
        Assert.Equal(1000, Cash);
    }

    [Fact]
    public void It_speaks_French()
    {
        Start("fr");
        Open();
        // Home lies behind the panel; it is made transparent so that the search for missing French
        // is about the panel and its rules.
        LudoMivelAAAHomeController.Instance!.Node.Get<FadeGroup>()!.Alpha = 0;
        foreach (var mode in (string[])["duel", "arena"])
        {
            Choose(mode);
            Find.First<LudoMivelAAAClassicAuthoredOverlayController>()!.OpenRules();
            Assert.Empty(French.Missing("Amie"));
            // Closes the rules, which would otherwise lie over the switch that the next round
            // taps.
            Hand.Back();
        }
    }

    static bool IsCard(string name) => name.StartsWith("ClassicEntry_", StringComparison.Ordinal);

    /// <summary>
    /// Replies that must already hold while home loads have to be set before this call.
    /// </summary>
    void Start(string language = "en")
    {
        app.SignIn("Amie", language: language);
        app.Open(SceneNames.Home);
    }
}
