/*
 * Checks when the cards that nobody asked for may appear: a winner's announcement, the notice of a
 * left match, the last result and an unfinished payment. Visitor brings the app to a named screen,
 * EverythingComes makes all four due through queues, stored marks and prepared HTTP answers, and
 * Hand then waits, taps and goes Back like a player. On a busy screen the cards must stay away,
 * and in the lobby they come one by one. Other tests send a link, a late result, a paid checkout
 * or news at an awkward moment.
 */
namespace LudoMivel.Game.Tests.AppArea;

/// <summary>What comes by itself leaves a player alone who plays, searches, writes or decides.</summary>
public sealed class InterruptionTests : IDisposable
{
    const string Champion = "Meet your champion.", Update = "MatchLeftCard", Result = "You Lost";
    const string Drawer = "I Have Paid";
    const string ResultPath = "match/get-match-result.php", StatusPath = "wallet/digital/get-payment-intent-status.php";
    /// <summary>
    /// Rank 2 in a duel is what makes the result card read "You Lost". The match id has to be the
    /// 77 that the tests mark as pending or unseen.
    /// </summary>
    const string Lost = """{"success":true,"match":{"match_id":77,"mode_key":"duel"},"local_player":{"rank":2}}""";

    static readonly string[] Cards = [Champion, Update, Result, Drawer];

    readonly Visitor visitor = new();

    public void Dispose() => visitor.Dispose();

    /// <param name="back">What shows after one Back. In the lobby, null, that is one of the cards.</param>
    [Theory]
    [InlineData("Duel board", "QuitConfirmPopup"), InlineData("Solo board", "QuitConfirmPopup")]
    [InlineData("MivelCup board", "QuitConfirmPopup"), InlineData("Search", Update)]
    [InlineData("Play Free search", "PlayFreeStartButton"), InlineData("Practice settings", "Bubble")]
    [InlineData("Menu", null), InlineData("Game cards", null)]
    [InlineData("Local Cup", "ClassicCardButton"), InlineData("MivelCup entry", "MivelCupLeaders")]
    [InlineData("Edit profile", "ProfileV3EditButton"), InlineData("New ticket", "SupportOpenTicketAction")]
    [InlineData("Payout details", "WalletAccountsAddButton")]
    [InlineData("Withdrawal review", "WithdrawReferencePage"), InlineData("Deposit review", "DepositReferencePage")]
    [InlineData("Airtime review", "AirtimePhoneInput"), InlineData("Pack review", "MivelShopFeaturedBuyButton")]
    [InlineData("Play limits", "Entry1Button"), InlineData("Break confirmation", "24 hours")]
    [InlineData("Delete account", "SettingsDeleteAccountButton")]
    public void Nothing_comes_between_a_player_and(string screen, string? back)
    {
        visitor.Visit(LiveScreens.Named(screen));
        // A text in each shown field gives Choices something to lose if the screen is rebuilt or
        // left.
        foreach (var field in Find.All<InputField>().Where(field => field.Node.IsShown)) field.Text = "12";
        Hand.Wait(0.5);
        // Both snapshots have to be taken before EverythingComes, since they are the measure for
        // all that follows.
        var (buttons, choices) = (Buttons(), Choices());

        EverythingComes();
        // Five looks, half a second apart, also catch a card that comes late or is gone again by
        // the end.
        for (var look = 0; look < 5; look++)
        {
            Hand.Wait(0.5);
            Assert.DoesNotContain(Cards, Hand.Sees);
            // Buttons holds only those whose centre a tap reaches, so a button that is still drawn
            // but covered counts as lost. New buttons are allowed.
            Assert.Empty(buttons.Except(Buttons()));
        }
        Assert.Equal(choices, Choices());
        Hand.Back();
        // Back has to do what it does on this screen without any cards. From a search it leads to
        // a page where the notice may come, so there the notice itself is the sign.
        Hand.WaitUntil(() => back is null ? Cards.Any(Hand.SeesUncovered) : Hand.SeesUncovered(back),
            what: $"the way back to {back ?? "the lobby"}");
    }

    [Theory, InlineData("Search"), InlineData("Arena search")]
    public void No_page_opens_between_a_search_and_its_board(string search)
    {
        visitor.Visit(LiveScreens.Named(search));
        App.Device.Links.Follow("ludomivel://legal");
        // Delaying the board's scene widens the gap after the search, in which the legal page
        // could slip in.
        App.Scenes.Delays[SceneNames.Gameplay] = 1;
        // The wait ends with whichever comes first, the page or the board's clock, and the next
        // line tells which it was.
        Hand.WaitUntil(() => PageView.Current is not null || Hand.SeesUncovered("MatchClock"), 60);
        Assert.Null(PageView.Current);
    }

    [Fact]
    public void What_has_waited_comes_in_the_lobby_one_after_the_other()
    {
        visitor.Visit(LiveScreens.Named("Edit profile"));
        EverythingComes();
        Hand.Wait(3);
        // The first Back leads from the form to the profile, the second to the lobby. Nothing may
        // count as shown before that.
        Hand.Back();
        Hand.Wait(1);
        Hand.Back();
        var seen = new List<string>();
        while (seen.Count < Cards.Length)
        {
            // The order of the cards is left open: each round accepts any card not seen so far.
            Hand.WaitUntil(() => Cards.Except(seen).Any(Hand.SeesUncovered),
                what: $"more than {string.Join(", ", seen)}");
            // Single fails when two cards lie open at once. Back then closes the card, without
            // which the next one couldn't come.
            seen.Add(Assert.Single(Cards, Hand.SeesUncovered));
            Hand.Back();
        }
    }

    /// <summary>It comes while the last match is still being asked about, before the search's sheet.</summary>
    [Theory, InlineData("Duel", "PagePlayButton"), InlineData("Classic", "ClassicFixedActionButton")]
    public void A_notice_makes_way_for_a_search_and_comes_after_it(string page, string find)
    {
        visitor.Visit(LiveScreens.Named(page));
        // Holding this request keeps the game between the tap and the search's sheet, so the
        // notice arrives exactly in that gap.
        visitor.App.Transport.Holds = request => request.Url.Contains("prepare-new-classic-elite-match");
        Hand.Tap(find);
        Hand.Wait(0.3);
        LeftMatchHomeNotice.MarkPending("It was cancelled.");
        LeftMatchHomeNotice.TryShowForActiveScene();
        visitor.App.Transport.Release();
        // Cancel has to be uncovered, so the notice must have given way. It may not be lost by
        // that: it is expected again once the search is cancelled.
        Hand.WaitUntil(() => Hand.SeesUncovered("Cancel"), what: "a free way out of the search");
        Hand.Tap("Cancel");
        Hand.WaitUntil(() => Hand.SeesUncovered(Update), what: "the notice");
    }

    [Theory, InlineData("Arena"), InlineData("Classic")]
    public void Where_a_match_is_chosen_only_the_notice_comes(string page)
    {
        visitor.Visit(LiveScreens.Named(page));
        EverythingComes();
        Hand.Wait(3);
        Assert.Equal([Update], Cards.Where(Hand.Sees));
        // Back closes the notice only; the page beneath has to be still there.
        Hand.Back();
        Hand.Wait(1);
        Assert.True(LiveScreens.Named(page).Shows);
    }

    [Fact]
    public void The_last_result_comes_to_who_searched_and_cancelled_meanwhile()
    {
        visitor.Visit(LiveScreens.Named(LiveScreens.Home));
        var answers = visitor.App.Http.Answers;
        // While the match counts as processing, the result stays pending and the search can begin.
        // The answer is exchanged during the search, so the result becomes known at the worst
        // moment.
        answers[ResultPath] = (200, """{"success":false,"code":"match_processing"}""");
        PendingMatchResultState.SetPending("77");
        Find.First<MatchResultReconnectBootstrap>()!.TryShowPendingResult();
        visitor.Visit(LiveScreens.Named("Arena search"));
        answers[ResultPath] = (200, Lost);
        Hand.Tap("Cancel");
        Hand.WaitFor("PagePlayButton");
        Hand.Wait(3);
        // Cancelling leads to the Arena page, where a match is chosen, so the result still waits.
        // Only the Back to the lobby brings it.
        Assert.False(Hand.Sees(Result));
        Hand.Back();
        Hand.WaitFor(Result);
    }

    [Fact]
    public void A_result_that_is_known_late_leaves_a_form_alone()
    {
        visitor.Visit(LiveScreens.Named("New ticket"));
        visitor.App.Http.Answers[ResultPath] = (200, Lost);
        PendingMatchResultState.SetPending("77");
        Find.First<MatchResultReconnectBootstrap>()!.TryShowPendingResult();
        Hand.Wait(3);
        Assert.True(Hand.SeesUncovered("SupportOpenTicketSubjectInput"));
        // This Back closes the form and shows the list of tickets, which isn't the lobby either.
        // The result comes after the second one.
        Hand.Back();
        Hand.WaitFor("SupportOpenTicketAction");
        Assert.False(Hand.Sees(Result));
        Hand.Back();
        Hand.WaitFor(Result);
    }

    /// <summary>It was closed, and is paid in the system's browser.</summary>
    [Theory, InlineData("MivelCup entry"), InlineData("Menu"), InlineData("Game cards")]
    public void A_checkout_that_is_paid_later_leads_nobody_away_from(string screen)
    {
        visitor.Visit(LiveScreens.Named(screen));
        visitor.App.Http.Answers[StatusPath] = (200, """{"success":true,"status":"fulfilled"}""");
        Checkout().MarkDismissed();
        LudoMivelDirectPaymentController.EnsureInstance().ResumeQuietPollingIfPending();
        // The stored payment disappears once the "fulfilled" answer was handled. Only from then on
        // do the two seconds show whether the player is led away.
        Hand.WaitUntil(() => PendingDigitalPayment.Stored is null);
        Hand.Wait(2);
        Assert.True(LiveScreens.Named(screen).Shows);
    }

    [Theory, InlineData("Deposit"), InlineData("Local Cup"), InlineData("Ticket"), InlineData("Shop")]
    [InlineData("Duel board"), InlineData("Arena search")]
    public void News_leaves_the_buttons_of_a_pages_head_free(string screen)
    {
        visitor.Visit(LiveScreens.Named(screen));
        var head = Buttons().Where(name => name.Contains("Back") || name.Contains("Refresh") || name.Contains("Help"));
        var before = head.ToList();
        // Without this check, a screen whose buttons have other names would pass with nothing
        // compared.
        Assert.NotEmpty(before);
        ForegroundNotificationPopupHost.Enqueue(new(new PushMessage("News", "", new Dictionary<string, string>())));
        Hand.WaitFor("News");
        Hand.Wait(0.5);
        Assert.Empty(before.Except(Buttons()));
    }

    static PendingDigitalPayment Checkout()
    {
        var payment = new PendingDigitalPayment("REF", "airtime", "https://checkout.example/1", "print");
        // The payment is saved under the session's user, so a user has to be known by then.
        payment.Save(LudoMivelSession.UserId);
        return payment;
    }

    /// <summary>
    /// Makes all four cards due at once. Each answer is set before the step that may ask for it, as
    /// a request sent earlier would meet the old one.
    /// </summary>
    void EverythingComes()
    {
        var answers = visitor.App.Http.Answers;
        LudoMivelPublicWinnerAnnouncementPopup.Enqueue("local_cup", 900, "Cup", "1ST", "Binta", "9", "D 9", "", "", "");
        LeftMatchHomeNotice.MarkPending("It was cancelled.");
        LeftMatchHomeNotice.TryShowForActiveScene();
        answers[ResultPath] = (200, Lost);
        UnseenResults.Add("77");
        // "pending" keeps the payment open and its drawer due; "fulfilled" would settle it and
        // clear what is stored.
        answers[StatusPath] = (200, """{"success":true,"status":"pending"}""");
        Checkout();
        LudoMivelDirectPaymentController.EnsureInstance().ResumeQuietPollingIfPending();
    }

    /// <summary>Those that a tap reaches.</summary>
    static HashSet<string> Buttons() =>
    [
        .. Find.All<Button>().Where(button => button.Node.IsShown
            && HitTest.At(button.Box.ToScreen(button.Box.Rect.Center)) is { } hit && hit.Node.IsBelow(button.Node))
            .Select(button => button.Node.FullPath),
    ];

    /// <summary>
    /// Each entry joins a name with its value, so a changed text, a switched toggle and a vanished
    /// field all make the arrays differ.
    /// </summary>
    static string[] Choices() =>
    [
        .. Find.All<InputField>().Where(field => field.Node.IsShown).Select(field => $"{field.Node.Name} {field.Text}"),
        .. Find.All<Toggle>().Where(it => it.Node.IsShown).Select(it => $"{it.Node.Name} {it.IsOn}"),
    ];
}
