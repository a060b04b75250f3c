/*
 * Plays a newcomer's evening in two countries, from the first start to the payout of her winnings.
 * Begin signs her up, Live buys coins, deposits, plays until she wins and buys airtime, and
 * WithdrawAll takes out the winnings to an account that the test has just typed in. After each
 * station BackAtHome adds the expected change to the running sums in Life and compares them with
 * the ledger, so the order matters and a wrong sum fails at its own station.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>
/// A newcomer's first evening in another country, in French: whatever sum a page offers, the next one takes.
/// </summary>
public sealed class EveningTests : Life
{
    const string Pack = "Mega Pack";
    const int PackCoins = 19_500;

    /// <param name="Packs">So many she can pay from her welcome money; for the next she tops it up.</param>
    /// <param name="Bonus">The day's offer, of which the shop has told her.</param>
    /// <param name="Airtime">With its fee.</param>
    sealed record Prices(int Packs, decimal Pack, string TopUp, decimal Bonus, decimal Deposit, decimal Fee,
        decimal Airtime);

    [Fact]
    public void In_Nigeria()
    {
        Begin("NG", "fr", phone: "0803 123 4567");
        Assert.Equal("+2348031234567", app.Player.Phone);
        // The 204 is what airtime of 200 costs with its fee. The pack's price is above her welcome
        // money, hence 0 packs before the top-up.
        Live(new(0, 30_000, "20,000.00", 2000, 10_000, Fee: 500, Airtime: 204),
            phone: "0803 765 4321", airtime: "200", "NGN 200.00", "+2348037654321");

        Tap("ReferenceWithdraw", "WalletAddAccountButton", "Bank Account");
        Hand.WaitFor("Enregistrer le compte");
        Hand.Fill("number", "0123 456 789");
        WithdrawAll();
    }

    [Fact]
    public void In_Senegal()
    {
        Begin("SN", "fr", phone: "77 123 45 67");
        Assert.Equal("+221771234567", app.Player.Phone);
        // Prices here are in dollars while the airtime is ordered in XOF: 1000 XOF takes 1.83 from
        // her cash.
        Live(new(4, 22.5m, "13.00", 1.3m, 50, Fee: 10, Airtime: 1.83m),
            phone: "77 765 43 21", airtime: "1000", "XOF 1000", "+221777654321");

        Tap("ReferenceWithdraw", "WalletAddAccountButton", "Mobile Money");
        Hand.Fill("WalletDrawerMobileNumberInput", "77 123 45 67");
        Tap("Review account details");
        Assert.True(Hand.Sees("•••• 4567"));
        Tap("Continue to secure setup");
        WithdrawAll();
    }

    void Live(Prices prices, string phone, string airtime, string told, string recipient)
    {
        BuyCoins(prices);
        Deposit(prices.Deposit);
        // Repeats until she wins, because WithdrawAll needs winnings. A win adds 0.8 of the fee
        // and a defeat takes all of it: with a fee of 500, +400 or -500. Life rolls 1 to 6 for her
        // and 1 to 3 for the house, which keeps the defeats few.
        for (var hasWon = false; !hasWon;)
        {
            ClassicHand.Choose("duel", prices.Fee);
            Hand.Tap(ClassicHand.Action);
            hasWon = PlayTheHouse();
            BackAtHome(hasWon ? 0.8m * prices.Fee : -prices.Fee);
        }

        MivelPayHand.Open("Airtime");
        MivelPayHand.FillAirtime(phone, airtime);
        MivelPayHand.Buy("AirtimeSubmitButton");
        Hand.WaitFor("PURCHASE SUCCESSFUL");
        Assert.Contains(told, MivelPayHand.SheetTexts);
        Assert.Equal(recipient, app.Get<Orders>().Of(app.Player).Single().Recipient);
        BackAtHome(-prices.Airtime);
    }

    void BuyCoins(Prices prices)
    {
        Shopper.Enter();
        for (var pack = 0; pack < prices.Packs; pack++)
        {
            Shopper.Review(Pack);
            Hand.Tap(Shopper.Confirm);
            Hand.WaitFor(Shopper.Done);
            Tap(Shopper.Done);
        }
        Shopper.Review(Pack);
        // The button's text carries the currency's sign, and Packs picks it: 0 goes with the naira
        // prices, any other number with the dollar ones.
        var sign = prices.Packs == 0 ? "N" : "$";
        Tap($"TOP UP {sign}{prices.TopUp} & CONTINUE", "WalletDepositReviewButton");
        Hand.Tap(Payee.Confirm);
        Hand.WaitFor(Depositor.Pay);
        Depositor.Answer(Depositor.Pay);
        Hand.WaitFor(Shopper.Confirm, 20);
        Tap("CONFIRM PURCHASE");
        Hand.WaitFor(Shopper.Done);
        var bought = prices.Packs + 1;
        // In Senegal 4 packs and the topped-up one cost 5 × 22.5 = 112.5, against 13 + 1.3 coming
        // in: cash changes by -98.2 and coins by 97,500. In Nigeria it is 20,000 + 2,000 - 30,000
        // = -8,000.
        BackAtHome(Amount(prices.TopUp) + prices.Bonus - bought * prices.Pack, bought * PackCoins);
    }

    /// <summary>The largest sum that the page proposes.</summary>
    void Deposit(decimal amount)
    {
        // The chip keeps this name in both countries though it stands for different sums, 10,000
        // in one and 50 in the other.
        Tap("ReferenceDeposit", "WalletDepositAmountChip_1000", "WalletDepositReviewButton");
        Hand.Tap(Payee.Confirm);
        Hand.WaitFor(Depositor.Pay);
        Depositor.Answer(Depositor.Pay);
        // An emptied amount field is the sign that the deposit has been confirmed; going home
        // earlier could compare the ledger too soon.
        Hand.WaitUntil(() => Typed("WalletDepositAmountInput") == "", 20, "the confirmation");
        BackAtHome(amount);
    }

    void WithdrawAll()
    {
        Payee.SaveTyped();
        // Read before the withdrawal, since the payout takes this very sum away.
        var winnings = app.Withdrawable;
        Tap("WalletWithdrawAmountChip_max", "WalletWithdrawReviewButton");
        Payee.Decide();
        // Asks for two but matches a list of exactly one, so a second withdrawal would fail the
        // wait as surely as an unpaid one.
        Hand.WaitUntil(() => app.Get<Withdrawals>().Newest(2) is [{ State: WithdrawalState.Paid }], 30, "the payout");
        BackAtHome(-winnings);
        AssertAllIsWell();
    }
}
