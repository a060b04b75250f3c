/*
 * Keeps a page open while something changes on the server side, and checks that the page catches
 * up without a tap. Follow does this for the table of pages: it walks there from home, types,
 * moves a prize in the ledger and waits for the new sum. With a notice the page has 8 seconds,
 * without one 70. The remaining tests apply the same idea to a game that was too dear, spent
 * attempts, an ended offer and a support ticket.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.MoneyArea;

/// <summary>A page that is open while money comes by itself.</summary>
public sealed class OpenPagesTests : IDisposable
{
    /// <summary>The taps that lead to a page from home, what is typed there, and where it shows the money.</summary>
    static readonly Dictionary<string, Page> Pages = new()
    {
        ["wallet"] = new("WalletTotal", "", "", "BalanceValue", "D 1,000", "D 1,500"),
        ["deposit"] = new("WalletTotal WalletListDepositButton", "WalletDepositAmountInput", "120",
            "BalanceValue", "D 1,000", "D 1,500"),
        ["withdraw"] = new("WalletTotal WalletListWithdrawButton", "WalletWithdrawAmountInput", "120",
            "WalletWithdrawHeroAmount", "D 0", "D 500"),
        ["shop"] = new("WalletTotal WalletListMivelShopButton", "", "",
            "MivelShopCashBalanceValue", "D1,000.00", "D1,500.00"),
        ["airtime"] = new("WalletTotal WalletListMivelPayButton MivelPayDashboardAirtimeButton", "AirtimeAmountInput",
            "120", "MivelPayAvailableBalanceText", "D 0.00", "D 500.00"),
        ["cup"] = new("ReferenceMivelCup", "", "",
            "MivelCupBalance", "Available balance  D 1,000.00", "Available balance  D 1,500.00"),
        ["history"] = new("ReferenceNavHistory HistoryTabAll", "HistorySearchInput", "prize",
            "HistoryResultCount", "0 records", "1-1 of 1 record"),
    };

    readonly NoticeApp notices = new();

    /// <summary>
    /// Taken from the table's keys, so a page added there is tested without further work.
    /// </summary>
    public static TheoryData<string> Names => [.. Pages.Keys];

    public void Dispose() => notices.Dispose();

    [Theory, MemberData(nameof(Names))]
    public void Shows_it_and_keeps_what_was_typed(string name) => Follow(Pages[name], hasNotice: true);

    [Fact]
    public void Shows_it_without_a_notice_too_at_the_next_look_at_the_wallet() =>
        Follow(Pages["shop"], hasNotice: false);

    [Fact]
    public void What_was_too_dear_can_be_entered_once_the_money_is_there()
    {
        var app = notices.Whole;
        // Takes 995 of the 1,000 in the play account. The 5 left are too little for the game until
        // the deposit of 900 makes it 905.
        app.Get<Ledger>().Move(new("adjustment", "1", "Spent"), Account.Play(app.Player), Account.House("GMD"), 995);
        notices.Home("device");
        NoticeApp.Tap("MoreGamesButton", "ClassicCardButton");
        Hand.WaitFor("Insufficient Balance");
        app.Get<Wallets>().Give(new("deposit", "1", "Deposit"), app.Player, 900);
        Hand.WaitUntil(() => !Hand.Sees("Insufficient Balance"), 8);
    }

    [Fact]
    public void Coins_that_come_buy_the_next_attempt()
    {
        var (app, combat) = (notices.Whole, Operator.Contest.GlobalCombat);
        var (entries, round) = (app.Get<ContestEntries>(), app.Get<ContestCalendar>().Current(combat, app.Player));
        // Uses up the free attempts directly on the server. Each run is closed before the next
        // join, so none is left open to be resumed.
        for (var free = 0; free < combat.FreeAttempts; free++)
        {
            entries.Start(entries.Join(round, app.Player), app.Player);
            app.Get<SoloRuns>().Close(combat.PlayedAs, round.Id);
        }
        notices.Home("device");
        NoticeApp.Tap("MoreGamesButton", "GlobalCombatCardButton");
        // Seen once no free attempt is left; it must come before the coins do, or they would not
        // be what brings "Play Again".
        Hand.WaitFor("INVITE A FRIEND");
        app.Get<Wallets>().GiveCoins(new("gift", "coins", "Coins"), app.Player, 500);
        Hand.WaitFor("Play Again", 70);
    }

    [Fact]
    public void An_offer_that_has_ended_leaves_the_shop()
    {
        var app = notices.Whole;
        app.Skip(DepositOffers.Grace);
        notices.Home();
        Shopper.Enter();
        NoticeApp.Tap("Offers");
        Hand.WaitFor("Daily deposit bonus");
        // Switched off behind the open shop's back. The page is not touched afterwards, so only
        // its own refresh can remove the offer.
        app.Backend.Ask("POST", "operator/offers/switch", "", """{"id":1,"on":false}""");
        app.Skip(TimeSpan.FromHours(25));
        Hand.Wait(31);
        Assert.False(Hand.Sees("Daily deposit bonus"));
    }

    [Fact]
    public void A_ticket_shows_the_answer_and_keeps_the_reply_that_is_written()
    {
        var (app, input) = (notices.Whole, LudoMivelSupportTicketDetailSystemV4.Prefix + "ReplyInput");
        notices.Home("device");
        // The first ticket in a fresh app has the number 1, which the launcher and the answer
        // below rely on.
        app.Get<Tickets>().Open(app.Player, "general", "Hello", "First", 0);
        LudoMivelWebSupportCenterLauncher.OpenTicket(1);
        Hand.WaitFor("First");
        // The draft is typed before the answer arrives, so a refresh that rebuilt the input would
        // lose it and fail the last check.
        Hand.Fill(input, "One more thing");
        app.Get<Tickets>().Answer(1, "Which match was it?");
        Hand.WaitFor("Which match was it?", 8);
        Assert.Equal("One more thing", Find.Active(input)!.Get<InputField>()!.Text);
    }

    void Follow(Page page, bool hasNotice)
    {
        var app = notices.Whole;
        notices.Home(hasNotice ? "device" : "");
        // Way holds node names parted by blanks, tapped in turn with a pause for each page to
        // open.
        foreach (var step in page.Way.Split(' '))
        {
            Hand.Tap(step);
            Hand.Wait(0.8);
        }
        if (page.Field != "") Hand.Fill(page.Field, page.Typed);
        // Checked first so that the later wait cannot be met by a sum that was there from the
        // start.
        Assert.Equal(page.Before, Text());

        // The prize goes to the withdrawable account, so the withdraw page climbs from D 0 to D
        // 500 while the wallet's total goes from D 1,000 to D 1,500. In history its record must
        // also match the typed search "prize".
        app.Get<Ledger>().Move(new(Contests.PrizeKind, "1", "Local Cup"), Account.House("GMD"),
            Account.Withdrawable(app.Player), 500);

        Hand.WaitUntil(() => Text() == page.After, hasNotice ? 8 : 70, page.After);
        if (page.Field != "") Assert.Equal(page.Typed, Find.Active(page.Field)!.Get<InputField>()!.Text);
        Assert.Empty(app.Errors);

        // Finds the node anew at each call, so it still works when the page has replaced its
        // labels; inactive ones are read too.
        string Text() => Find.Any(page.Money)!.GetBelow<Label>(inactive: true)!.Text;
    }

    /// <summary>
    /// An empty Field means that nothing is typed and nothing is checked for being kept.
    /// </summary>
    sealed record Page(string Way, string Field, string Typed, string Money, string Before, string After);
}
