/*
 * Walks through payout accounts and withdrawals as a player does, from the wallet through the
 * review and the operator's secure page to the ledger. A Depositor holds the running app and its
 * backend; Own gives it winnings and saved accounts, Quote fills in an amount and asks for the
 * review, and Decide answers on the secure page. The tests then compare what the screen says with
 * the balances and withdrawals the backend keeps. Trouble is staged by replacing replies, setting
 * a fault on the line, or holding requests back and releasing them later.
 */
using LudoMivel.Operator;
using static LudoMivel.Game.Tests.Depositor;
using static LudoMivel.Game.Tests.Payee;

namespace LudoMivel.Game.Tests.MoneyArea;

/// <summary>Payout accounts and withdrawals by taps, through the operator's pages.</summary>
public sealed class WithdrawalRoadTests
{
    /// <summary>
    /// The first three are method names as the backend stores them. The two addresses below are
    /// used to replace a reply, to hold a request back, or to see whether one was sent.
    /// </summary>
    const string Mobile = "mobile_money", Transfer = "bank_transfer", Coin = "stablecoin";
    const string Session = "wallet/payout/confirm/create-session.php", Saved = "wallet/get-saved-payout-details.php";

    [Fact]
    public void Quick_amounts_of_seven_digits_and_their_cents_are_not_cut()
    {
        using var player = new Depositor("NG");
        // Half of this balance is 1,234,567.89, the text waited for. Each label in view is then
        // asked whether its text was cut, since a cut amount would read as a smaller one.
        player.Own(2_469_135.78m);
        Payee.OpenPage();
        Hand.WaitFor("1,234,567.89");
        Assert.DoesNotContain(Find.All<Label>(), label => label.Node.IsShown && label.Typeset.IsCut);
    }

    [Theory]
    [InlineData("GM", "Mobile Money", "+220 700-1234", "7001234")]
    [InlineData("NG", "Bank Account", "0123 456 789", "0123456789")]
    public void A_player_deposits_plays_adds_an_account_and_withdraws(
        string country, string method, string typed, string kept)
    {
        using var player = new Depositor(country, options: Road.Short(20, house: true));
        Checkout("500");
        Answer("Pay");
        Hand.WaitUntil(() => Text("BalanceValue").EndsWith(",500"));
        Hand.Back();
        // The deposit can be played with but not withdrawn, so winnings have to come from matches.
        // A duel can be lost, hence up to ten tries for a withdrawable 150.
        for (var match = 0; match < 10 && player.Withdrawable < 150; match++) PlayDuel(player.App);
        // Noted before the withdrawal, to compare with the cash left after it.
        var cash = player.Cash;

        Hand.Tap("ReferenceWithdraw");
        Hand.Wait(0.5);
        Hand.Tap("WalletAddAccountButton");
        Hand.Tap(method);
        // In one country the number is typed in the app and carried over to the secure page; in
        // the other the secure page opens at once and asks for it.
        if (country == "GM")
        {
            Hand.Fill("WalletDrawerMobileNumberInput", typed);
            Hand.Tap("Review account details");
            Hand.Tap("Continue to secure setup");
        }
        else
        {
            Hand.WaitFor("Save account");
            Hand.Fill("number", typed);
        }
        SaveTyped();
        // The notice is expected just where the number was typed on the secure page.
        Assert.Equal(country == "NG", Hand.Sees("Withdrawal account added successfully."));

        Hand.Tap("WalletWithdrawAmountChip_max");
        // Read before confirming, because the amount leaves the balance at once.
        var winnings = player.Withdrawable;
        Hand.Tap("WalletWithdrawReviewButton");
        Hand.WaitFor(Confirm);
        Decide();
        // The whole of the winnings is gone from both figures while the payment is still under
        // way; what was deposited stays.
        Assert.Equal((0, cash - winnings), (player.Withdrawable, player.Cash));
        player.WaitForLedgerOnScreen(3);
        // Gives the operator time to pay, a second at a time. The stored number must be the digits
        // alone, without the spaces, dashes or country code that were typed.
        for (var i = 0; i < 22; i++) player.App.Skip(TimeSpan.FromSeconds(1));
        Assert.Equal((WithdrawalState.Paid, kept), (player.Withdrawals.Single().State, player.Withdrawals[0].Number));
        player.App.Backend.AssertBooksBalance();
        Assert.Empty(player.App.Errors);
    }

    /// <summary>
    /// The button names do not say what they do here: MakeDefault chooses coins, Delete mobile
    /// money and Save a bank account. Without a typed name the holder is the player's own. A bank
    /// typed in small letters is saved under its proper spelling, and the long international number
    /// loses its spaces, gets capitals and yields its bank by itself.
    /// </summary>
    [Theory]
    [InlineData("MakeDefault", "Mobile", Address, "", "", "stablecoin Polygon USDT " + Address)]
    [InlineData("Delete", "Mobile", "7005678", "Awa Ceesay", "", "mobile_money Wave Awa Ceesay 7005678")]
    [InlineData("Save", "Account", "12345678", "", "kairaba bank", "bank_transfer Kairaba Bank Amie 12345678")]
    [InlineData("Save", "Account", "sn08 sn01 0015 2000 0485 0000 3035", "", "",
        "bank_transfer Harbour Bank Amie SN08SN0100152000048500003035", "SN")]
    public void What_was_typed_in_the_app_is_not_typed_again(
        string choice, string form, string number, string name, string bank, string saved, string country = "GM")
    {
        using var player = new Depositor(country);
        OpenPage();
        Hand.Tap("WalletAddAccountButton");
        Hand.Tap($"WalletAccountSheet{choice}Button");
        Hand.Fill($"WalletDrawer{form}NumberInput", number);
        if (name != "") Hand.Fill($"WalletDrawer{form}NameInput", name);
        if (bank != "") Hand.Fill("WalletDrawerBankNameInput", bank);
        Hand.Tap("WalletAccountSheetSaveButton");
        Hand.Tap("Continue to secure setup");
        SaveTyped();
        // Single also proves that passing from the app to the secure page did not save the account
        // twice.
        var account = player.App.Get<PayoutAccounts>().Of(player.App.Player).Single();
        Assert.Equal(saved, $"{account.Method} {account.Network} {account.Holder} {account.Number}");
    }

    /// <summary>
    /// Net is the amount less the fee, converted where the payee has another currency. 50 less 1 is
    /// 49, and at 560 to the dollar that makes 27,440. 10.50 less 0.41 is 10.09, which would be
    /// 5,650.40 and arrives as 5,650. For coins, 797.50 less 72.50 leaves 725, the price of 10 at
    /// 72.50 each. The typed 10,50 also shows a decimal comma being understood.
    /// </summary>
    [Theory]
    [InlineData("GM", Mobile, "500", "Wave · •••• 1231|D 500.00|D 5.00|D 495.00", 495)]
    [InlineData("GM", Coin, "797.50", "polygon · •••• 9EE7|D 797.50|D 72.50|10 USDT", 10)]
    [InlineData("NG", Transfer, "1,000", "GTBank · •••• 1231|NGN 1,000.00|NGN 10.00|NGN 990.00", 990)]
    [InlineData("SN", Mobile, "50", "Wave · •••• 1231|$50.00|$1.00|XOF 27,440", 27440)]
    [InlineData("SN", Mobile, "10,50", "Wave · •••• 1231|$10.50|$0.41|XOF 5,650", 5650)]
    public void What_is_reviewed_goes_to_the_account_that_was_chosen(
        string country, string method, string amount, string review, decimal arrives)
    {
        using var player = new Depositor(country);
        // Two accounts are saved and the second is chosen, so that a withdrawal sent to the first
        // by default would be noticed by its number.
        player.Own(2000, method == Coin ? Mobile : method, method);
        Quote(amount, account: 1);
        string[] rows = ["Destination", "Amount", "Fee", "Net"];
        Assert.Equal(review, string.Join('|', rows.Select(row => Text($"WalletV3Review{row}Value"))));
        Decide();
        var sent = player.Withdrawals.Single();
        Assert.Equal((method == Coin ? Address : "7001231", arrives), (sent.Number, sent.Receives));
        Assert.Equal(2000 - sent.Amount, player.Withdrawable);
        player.WaitForLedgerOnScreen(3);
    }

    [Fact]
    public void Its_receipt_tells_the_fee_and_what_arrives()
    {
        using var player = new Depositor("SN");
        player.Own(100, Mobile);
        Quote("50");
        Decide();
        // One Back leaves the withdrawal page and one the wallet, to reach the History tab at
        // home.
        Hand.Back();
        Hand.Back();
        Hand.Tap("ReferenceNavHistory");
        Hand.Wait(0.5);
        Hand.Tap("HistoryTabAll");
        Hand.Tap("Withdrawal");
        Hand.WaitFor("You receive");
        Assert.True(Hand.Sees("Fee") && Hand.Sees("$1") && Hand.Sees("XOF 27,440"));
    }

    /// <summary>Both stood there for a few frames: the bare form, and that there was no account.</summary>
    [Fact]
    public void Around_the_secure_pages_the_form_is_covered_and_a_first_account_is_not_denied()
    {
        using var player = new Depositor();
        player.Own(500);
        OpenPage();
        Hand.Tap("WalletAddAccountButton");
        Hand.Tap("Mobile Money");
        Hand.Fill("WalletDrawerMobileNumberInput", "7001234");
        Hand.Tap("Review account details");
        Hand.Tap("Continue to secure setup");
        Hand.WaitFor("Save account");
        // The form must still be there under the secure page, so nothing bare shows when that page
        // opens or closes.
        Assert.True(Hand.Sees("Continue to secure setup"));
        Answer("Save account");
        // Looks frame by frame, for about a second at most, until the new account is shown. A
        // single check at the end would miss a denial that stood there for a few frames.
        for (var frame = 0; frame < 60 && !Hand.Sees("•••• 1234"); frame++)
        {
            Assert.False(Hand.Sees("No saved payout account"));
            Hand.Wait(0.016);
        }
        Quote("100");
        Hand.Tap(Confirm);
        Hand.WaitFor("Confirm withdrawal");
        // The review stays under the confirmation page in the same way, and one Back leaves both.
        Assert.True(Hand.Sees(Confirm));
        Hand.Back();
        Assert.False(Hand.Sees(Confirm));
    }

    /// <summary>The settings come anew at every visit, and the accounts after them.</summary>
    [Fact]
    public void Who_is_known_to_have_no_account_does_not_read_of_a_load()
    {
        using var player = new Depositor();
        OpenPage();
        Hand.WaitFor("Add a payout account");
        // The answer about saved accounts is held and never released, so the refresh hangs in just
        // the state where a loading text could replace the invitation.
        player.App.Transport.Holds = request => request.Url.Contains(Saved);
        Find.First<LudoMivelAAAWithdrawPanelBackendBinder>()!.RefreshProviders(forceRefresh: true);
        Hand.Wait(1);
        Assert.True(Hand.Sees("Add a payout account"));
    }

    [Fact]
    public void In_French_a_quick_sum_has_its_comma_in_the_field_too()
    {
        using var player = new Depositor(language: "fr");
        // A quarter of 1,350 is 337.5. The chip writes it with the comma that French uses, and the
        // review must read that back as 337.50 and not as 3,375.
        player.Own(1350, Mobile);
        OpenPage();
        Hand.Tap("WalletWithdrawAmountChip_100");
        Assert.Equal("337,5", Named("WalletWithdrawAmountInput").Get<InputField>()!.Text);
        Hand.Tap("WalletWithdrawReviewButton");
        Hand.WaitUntil(() => Text("WalletV3ReviewAmountValue") == "D 337.50");
    }

    [Theory]
    [InlineData("", "CONTINUE SECURELY")]
    [InlineData("250", "Withdrawal details changed. Review the fee again.")]
    [InlineData("back", "WalletTotal")]
    [InlineData("fault", "Your payout accounts could not be loaded.")]
    public void A_review_waits_for_the_accounts_unless_the_player_goes_on(string meanwhile, string seen)
    {
        using var player = new Depositor();
        player.Own(500, Mobile);
        var line = player.App.Transport;
        // Held before the app starts, so its first load of the accounts is still open when the
        // review is asked for.
        line.Holds = request => request.Url.Contains(Saved);
        player.Start();
        Quote("100");
        Hand.Wait(0.5);
        Assert.True(Hand.Sees("Loading your payout accounts..."));
        // Until the answer is in, the app cannot know whether there is an account and must not
        // claim that there is none.
        Assert.False(Hand.Sees("Withdrawal Account Required") || Hand.Sees("Add a payout account"));
        // What happens during the wait decides the outcome: stepping back or typing another amount
        // gives up the pending review, and a failed load ends it with a message. Left alone, it
        // opens by itself.
        if (meanwhile == "back") Hand.Back();
        else if (meanwhile == "fault") player.App.Http.Answers[Saved] = (500, "{}");
        else if (meanwhile != "") Hand.Fill("WalletWithdrawAmountInput", meanwhile);
        line.Release();
        Hand.WaitFor(seen);
        // The extra second would bring to light a review that opens late, after the player has
        // moved on.
        Hand.Wait(1);
        Assert.Equal(meanwhile == "", Hand.Sees("CONTINUE SECURELY"));
    }

    [Fact]
    public void Every_obstacle_is_explained_and_books_nothing()
    {
        using var player = new Depositor();
        // The first attempt comes before any account exists; the accounts needed for the other
        // obstacles are added after it.
        Quote("100");
        Assert.Equal("Withdrawal Account Required", Text("WalletV3ReviewTitle"));
        player.Own(500, Mobile, Coin);
        (string Amount, int Account, string Told)[] cases =
        [
            ("", 0, "Enter an amount greater than zero"), ("10", 0, "The minimum withdrawal for this method is D 25."),
            ("501", 0, "not have enough withdrawable balance"), ("400", 1, "Add at least D 35.00 more."),
            ("600", 1, "Your available withdrawable balance is D 500.00."),
        ];
        // The limits belong to the chosen account: mobile money starts at D 25, while for coins
        // 400 is short by 35, which puts the least at D 435. 501 is one more than the balance of
        // 500. OK closes each notice so that the next quote starts from the form.
        foreach (var (amount, account, told) in cases)
        {
            Quote(amount, account);
            Assert.Contains(told, Text("WalletV3ReviewSubtitle"));
            Hand.Tap("OK");
        }
        // The line is cut last, when amount and account are in order, so that the missing
        // connection is the one thing left to report.
        player.App.Http.Fault = HttpFault.NoConnection;
        Quote("100");
        Hand.WaitFor("No connection. Please try again.");
        Assert.Empty(player.Withdrawals);
    }

    [Theory]
    [InlineData("GM", true)]
    [InlineData("SN", false)]
    public void A_quote_that_changed_or_expired_is_not_confirmed(string country, bool onlyTheOperatorKnows)
    {
        using var player = new Depositor(country);
        player.Own(500, Mobile);
        Quote("100");
        // The field changes without telling the app, so the open review still shows 100.
        // Confirming has to compare the two itself, or the player would pay out a sum not seen in
        // the review.
        Named("WalletWithdrawAmountInput").Get<InputField>()!.SetSilently("200");
        Hand.Tap(Confirm);
        Hand.WaitFor("Withdrawal details changed. Review the fee again.");
        Assert.False(Hand.Sees(Confirm));

        Quote("100");
        // Exactly the life of a quote passes, and from that moment it no longer counts as valid.
        player.App.Skip(WithdrawalQuotes.Life);
        Hand.Tap(Confirm);
        Hand.WaitFor("This quote expired. Review the withdrawal again.");
        Assert.False(Hand.Sees(Confirm));
        // In one country the app asks for a session and learns of the expiry from the operator. In
        // the other it knows the expiry itself and never sends the request, neither for the
        // changed amount nor for the late one.
        Assert.Equal(onlyTheOperatorKnows, player.App.Http.Sent.Contains(Session));
        Assert.Empty(player.Withdrawals);
    }

    [Theory]
    [InlineData("SN", true), InlineData("FR", false)]
    public void Mobile_money_is_offered_where_it_arrives_and_coins_in_round_sums(string country, bool hasMobile)
    {
        using var player = new Depositor(country);
        player.Own(100, Coin);
        OpenPage();
        // The chips keep the names 100, 250 and 500 whatever they show. For coins a balance of 100
        // gives 10, 20 and 30 in place of the quarters 25, 50 and 75.
        Assert.Equal(["10", "20", "30", "Max"], ((string[])["100", "250", "500", "max"])
            .Select(chip => Named("WalletWithdrawAmountChip_" + chip).GetBelow<Label>()!.Text));
        // With an account already saved, this button leads to the list of accounts, and the button
        // there opens the choice of method.
        Hand.Tap("WalletAddAccountButton");
        Hand.WaitFor("WalletAccountsAddButton");
        Hand.Tap("WalletAccountsAddButton");
        Hand.WaitFor("Choose payout method");
        Assert.Equal(hasMobile, Hand.Sees("Mobile Money"));
    }

    [Fact]
    public void Only_a_confirmed_withdrawal_takes_its_amount_along()
    {
        using var player = new Depositor();
        player.Own(500, Mobile);
        // The order matters: cancelling comes first and must leave the amount in the field and the
        // money in place. After the confirmation the field is empty, and 500 less one withdrawal
        // of 100 leaves 400.
        foreach (var (button, left) in ((string, string)[])[("Cancel", "100"), ("Confirm withdrawal", "")])
        {
            Quote("100");
            Decide(button);
            Hand.Wait(1);
            Assert.Equal(left, Named("WalletWithdrawAmountInput").Get<InputField>()!.Text);
        }
        Assert.Equal(400, player.Withdrawable);
    }

    [Fact]
    public void The_least_that_can_be_sent_abroad_is_shown_until_another_account_is_chosen()
    {
        using var player = new Depositor("SN");
        player.Own(2000, Mobile, Transfer);
        // The minimum in the player's own currency is known once a quote has come back, so one is
        // asked for and left again.
        Quote("50");
        Hand.Back();
        Assert.True(Hand.Sees("Minimum") && Hand.Sees("WalletWithdrawMinimumValue"));
        Assert.StartsWith("$", Text("WalletWithdrawMinimumValue"));
        // The minimum belonged to the first account and could be wrong for another, so choosing
        // the second takes it away until there is a new quote.
        Named("WalletWithdrawDestinationDropdown").Get<DropDown>()!.Value = 1;
        Assert.True(Hand.Sees("Winnings only") && !Hand.Sees("WalletWithdrawMinimumValue"));
    }

    /// <summary>
    /// The same 50 is told in two ways. Where the currencies differ, the rows give the amount taken
    /// in dollars and what arrives, 49 at 560, or 27,440. Where they are the same, one row gives
    /// the amount less its fee of 0.50.
    /// </summary>
    [Theory]
    [InlineData("SN", "bitnob", "Wallet Amount $50.00|Recipient Receives XOF 27440.00")]
    [InlineData("GM", "modempay", "Amount to Receive D 49.50")]
    public void The_summary_says_in_their_own_money_what_the_recipient_gets(string country, string payer, string told)
    {
        using var player = new Depositor(country);
        player.Own(500, Mobile);
        LudoMivelAAAWithdrawForm? quoted = null;
        // Asks the binder directly, without the form, so that the payout provider can be chosen by
        // the case. An error fails the test at once instead of leaving it to wait for a quote.
        Find.First<LudoMivelAAAWithdrawPanelBackendBinder>()!.QuoteWithdrawal(
            new() { amount = 50, method = Mobile, accountId = "1", provider = "wave", payoutProvider = payer },
            quote => quoted = quote, Assert.Fail);
        Hand.WaitUntil(() => quoted is not null);
        var rows = Array.ConvertAll(quoted!.ToSummaryRows(), row => $"{row.Label} {row.Value}");
        Assert.All(told.Split('|'), row => Assert.Contains(row, rows));
    }

    [Fact]
    public void Saved_accounts_are_managed_on_their_page_and_Back_leads_to_the_withdrawal()
    {
        using var player = new Depositor();
        player.Own(500, Mobile);
        OpenPage();
        Hand.Tap("MANAGE ACCOUNTS");
        Hand.WaitFor("Where your withdrawals go");
        Hand.Back();
        Assert.True(Hand.Sees("WalletWithdrawAmountInput"));
    }

    [Fact]
    public void A_confirmation_page_elsewhere_is_never_opened()
    {
        using var player = new Depositor();
        player.Own(500, Mobile);
        Quote("100");
        // One address lacks encryption, one has another host and one another path; each differs
        // from a proper one in a single point. The review stays open after a refusal, so the next
        // can be tried from the same place.
        foreach (var url in (string[])["http://pay.ludomivel.example/wallet/payout/confirm/",
            "https://support.ludomivel.example/wallet/payout/confirm/",
            "https://pay.ludomivel.example/wallet/payout/x"])
        {
            player.App.Http.Answers[Session] = (200, $$"""{"success":true,"confirm_url":"{{url}}"}""");
            Hand.Tap(Confirm);
            Hand.Wait(0.1);
            Assert.True(PageView.Current == null && Hand.Sees("Secure withdrawal confirmation URL is invalid."));
        }
    }

    [Fact]
    public void A_returned_transfer_is_told_and_can_be_withdrawn_again()
    {
        using var player = new Depositor("NG");
        player.Own(400, Transfer);
        Quote("300");
        Decide();
        Hand.WaitFor("Withdrawal is processing. Check History for the final status.");
        player.WaitForLedgerOnScreen(3);
        // The operator sends the transfer back after the app has already called it processing, so
        // the app has to notice the change by itself.
        player.App.Backend.Ask("POST", Withdrawals.SettlePath, "",
            $$"""{"reference":"{{player.Withdrawals[0].Reference}}","action":"return"}""");
        Hand.WaitFor("Withdrawal was not completed. Check History for details.");
        // The whole 400 must be withdrawable again. The third chip then takes three quarters of
        // it, 300, where the 100 left during the transfer would have given 75.
        Hand.WaitUntil(() => Text("WalletWithdrawHeroAmount") == "₦400");
        Hand.Wait(0.2);
        Hand.Tap("WalletWithdrawAmountChip_500");
        Assert.Equal("NGN 300.00", Text("WalletWithdrawSummaryAmount"));
    }

    [Fact]
    public void Without_its_settings_the_review_says_why_and_does_not_open_later()
    {
        using var player = new Depositor();
        // The fault is in place before the quote, so the settings the review depends on cannot be
        // read and the page has to say why.
        player.App.Http.Fault = HttpFault.ServerError;
        Quote("100");
        Hand.Wait(0.5);
        Assert.Equal("Withdrawal methods unavailable. Please try again.", Text("WalletWithdrawStatusText"));
        player.App.Http.Fault = HttpFault.None;
        // The refresh brings the settings back, but the review asked for earlier was already
        // refused. Opening it now would surprise a player who has gone on to something else.
        Hand.Tap("WalletWithdrawRefreshButton");
        Hand.Wait(0.5);
        Assert.False(Hand.Sees(Confirm));
    }

    [Fact]
    public void Amounts_and_accounts_that_were_lost_with_the_line_come_back_with_it()
    {
        using var player = new Depositor();
        player.Own(800, Mobile);
        player.App.Http.Fault = HttpFault.NoConnection;
        OpenPage();
        // Long enough for a first attempt to have failed and for the page to be in its state
        // without data.
        Hand.Wait(15);
        Assert.False(Hand.Sees("600"));
        player.App.Http.Fault = HttpFault.None;
        // 600 is three quarters of 800, so its appearance proves that the balance was loaded.
        // Nothing is tapped in between: the page has to try again on its own.
        Hand.WaitFor("600", 15);
        Quote("100");
        Hand.WaitFor("CONTINUE SECURELY");
    }

    [Fact]
    public void An_account_is_found_after_a_failed_load_and_removed_on_the_page()
    {
        using var player = new Depositor();
        // Replaced before the account is saved, so the page has no earlier list to fall back on
        // and must report the failure.
        player.App.Http.Answers[Saved] = (500, "{}");
        player.Own(1, Mobile);
        Hand.Tap("Payout accounts");
        Hand.WaitFor("Your payout accounts could not be loaded.");
        // With the reply restored, leaving the page and coming back must ask again and not repeat
        // the remembered failure.
        player.App.Http.Answers.Clear();
        Hand.Back();
        Hand.Tap("Payout accounts");
        Hand.WaitFor("Wave · •••• 1230");
        Hand.Tap("WalletSavedAccountCard_1");
        Hand.Tap("Continue to secure setup");
        Hand.WaitFor("Remove");
        Hand.Tap("Remove");
        Hand.Wait(0.3);
        // The account was removed on the secure page; on return the app has to load the list anew,
        // or it would still offer the removed one.
        Hand.Tap(Return);
        Hand.WaitFor("No saved accounts yet.");
    }

    /// <summary>
    /// A reply that names no method counts as withdrawals switched off, even though it reports
    /// success. With one method the chooser is skipped and its own first step opens, or its error
    /// if the card page's address is not encrypted.
    /// </summary>
    [Theory]
    [InlineData("GM", """{"success":true}""", "Withdrawals are currently disabled.")]
    [InlineData("GM", """{"card_enabled":1,"card_payout_setup_url":"http://x.example"}""",
        "Card payout setup URL is invalid.")]
    [InlineData("GM", """{"mobile_enabled":1}""", "WalletDrawerMobileNumberInput")]
    [InlineData("NG", """{"bank_enabled":1}""", "Save account")]
    public void With_one_method_or_none_there_is_no_chooser(string country, string config, string shown)
    {
        using var player = new Depositor(country);
        player.App.Http.Answers["wallet/get-payment-method-config.php"] = (200, config);
        // Coins are announced by a separate request. It is made to fail, or they could join the
        // configured method and bring the chooser back. The app starts after both replies are set,
        // so that it reads these and not the usual ones.
        player.App.Http.Answers["wallet/stablecoin/bitnob/withdrawal-capabilities.php"] = (500, "{}");
        player.Start();
        OpenPage();
        Hand.Tap("WalletAddAccountButton");
        Hand.WaitFor(shown, 1);
        Assert.False(Hand.Sees("Choose payout method"));
    }

    [Fact]
    public void Every_page_speaks_French_and_Back_leaves_one_at_a_time()
    {
        using var player = new Depositor(language: "fr");
        player.Own(900, Mobile, Transfer, Coin);
        // Proper names that read the same in French, so they are not reported as untranslated.
        string[] names = ["Wave", "wave", "Trust Bank", "Polygon", "USDT", "Amie"];
        Hand.Tap("WalletTabAccountsButton");
        foreach (var choice in (string[])["MakeDefault", "Delete", "Save"])
        {
            Hand.Tap("WalletAccountsAddButton");
            Assert.Empty(French.Missing(names));
            Hand.Tap($"WalletAccountSheet{choice}Button");
            // Saving the empty form brings up its error message, which is then checked for French
            // as well.
            Hand.Tap("WalletAccountSheetSaveButton");
            Assert.True(Hand.Sees("WalletAccountSheetProblem"));
            Assert.Empty(French.Missing(names));
            Hand.Fill(choice == "Save" ? "WalletDrawerAccountNumberInput" : "WalletDrawerMobileNumberInput", "7001234");
            Hand.Tap("WalletAccountSheetSaveButton");
            Assert.Empty(French.Missing(names));
            // The first Back returns to the form and the second to the list of accounts, where the
            // next round finds its add button.
            Hand.Back();
            Assert.True(Hand.Sees("WalletAccountSheetForm"));
            Hand.Back();
        }
        Hand.Back();
        Quote("100");
        Assert.Empty(French.Missing(names));
    }

    /// <summary>From home to home, against the house.</summary>
    static void PlayDuel(WholeApp app)
    {
        // The duel costs 100 of the deposit to enter. Ending at home lets the caller start another
        // or go on to the wallet.
        ClassicHand.Choose("duel", fee: 100);
        Hand.Tap(ClassicHand.Action);
        BoardHand.PlayToResult(app);
        BoardHand.GoHome(app);
    }
}
