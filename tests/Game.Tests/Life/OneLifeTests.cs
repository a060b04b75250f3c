/*
 * Plays one player's whole stay in the app as a single test, once in English and once in French,
 * and checks the money after nearly every step. The steps share one app and one running account of
 * cash and coins, so their order matters: a deposit comes before the paid matches, a won Elite
 * match before the withdrawal, and the history is added up when all the money has moved. Each step
 * starts from home and ends by passing BackAtHome the change it expects. The final sum of the
 * history is then held against the same running totals.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>One player from the first start to the sign-out.</summary>
public sealed class OneLifeTests : Life
{
    /// <summary>
    /// Coins in the pack bought in BuyCoins; AddUpTheHistory needs the same number, because the
    /// history does not list these coins as a coin amount.
    /// </summary>
    const int PackCoins = 2875;
    const string LimitInput = LudoMivelAAASettingsResponsiblePlayController.Prefix + "DepositDailyInput";

    [Theory, InlineData("en"), InlineData("fr")]
    public void A_newcomer_lives_through_the_whole_app_and_the_money_adds_up(string language)
    {
        Begin("GM", language, phone: "7012345");
        Practise();
        PlayFree();
        Deposit();
        PlayClassic();
        PlayEliteUntilSheWins();
        EnterTheMivelCup();
        BuyCoins();
        ClaimTheDailyReward();
        WriteToSupport();
        SetALimitAndMeetIt();
        Withdraw();
        AddUpTheHistory();
        SignOut();

        AssertAllIsWell();
    }

    void Practise()
    {
        Tap("ReferenceMrMivel");
        BoardHand.PractiseToResult(app, dice);
        BoardHand.GoHome(app);
        BackAtHome();
    }

    void PlayFree()
    {
        PlayFreeHand.Search();
        // A free match costs nothing, so a win adds 1 and a defeat leaves the cash as it was.
        BackAtHome(PlayTheHouse() ? 1 : 0);
    }

    void Deposit()
    {
        Tap("ReferenceDeposit");
        Depositor.Checkout("500");
        Depositor.Answer(Depositor.Pay);
        Hand.WaitFor("Deposit confirmed.", 20);
        // The amount must be gone from the form after the payment, so that a second deposit does
        // not start with the old 500.
        Assert.Empty(Typed("WalletDepositAmountInput"));
        BackAtHome(500);
    }

    void PlayClassic()
    {
        ClassicHand.Choose("duel", fee: 25);
        Hand.Tap(ClassicHand.Action);
        // The entry of 25 is gone either way: a win pays 45 and leaves 20 more than before, a
        // defeat leaves 25 less.
        BackAtHome(PlayTheHouse() ? 45 - 25 : -25);
    }

    /// <summary>Only winnings can be withdrawn.</summary>
    void PlayEliteUntilSheWins()
    {
        // Repeats until the first win, since the later withdrawal needs winnings. Two defeats and
        // then a win change the cash by -100, -100 and +80, together -120.
        for (var hasWon = false; !hasWon;)
        {
            EliteHand.Choose("Duel");
            Hand.Tap(EliteHand.Action);
            hasWon = PlayTheHouse();
            BackAtHome(hasWon ? 180 - 100 : -100);
        }
    }

    void EnterTheMivelCup()
    {
        Tap("ReferenceMivelCup", "PagePlayButton");
        BoardHand.PlayToResult(app);
        Tap("View leaderboard");
        // She may stand below the fold.
        var own = French.Or("Awa Jallow (You)", "Awa Jallow (Vous)");
        Hand.WaitUntil(() => Find.All<Label>().Any(label => label.Text == own), 10, own);
        // The pattern holds for exactly one run, so a run stored twice fails as surely as one that
        // was not submitted or scored nothing.
        Assert.True(app.Get<SoloRuns>().All() is [{ State: RunState.Submitted, Score: > 0 }]);
        BackAtHome();
    }

    void BuyCoins()
    {
        Shopper.Enter();
        Shopper.Review("Pro Pack");
        Hand.Tap(Shopper.Confirm);
        Hand.WaitFor("2,875 MVC were added to your Mivel Coin wallet.");
        Tap(Shopper.Done);
        BackAtHome(-250, coinsChange: PackCoins);
    }

    void ClaimTheDailyReward()
    {
        Tap("ReferenceMenu", "HomeDrawerRewardsButton", "RewardsCenterClaimButton", "Claim reward");
        Hand.WaitFor("Today's reward is claimed");
        BackAtHome(coinsChange: DailyBonus.Week[0]);
    }

    void WriteToSupport()
    {
        Tap("ReferenceSupport", "Open a ticket");
        Hand.Fill("SupportOpenTicketSubjectInput", "My prize");
        Hand.Fill("SupportOpenTicketMessageInput", "When can I withdraw it?");
        Tap("Submit ticket", "SupportTicketRow_1");
        Hand.WaitFor("When can I withdraw it?");
        Assert.Equal(app.Player.Id, app.Get<Tickets>().WithId(1).PlayerId);
        BackAtHome();
    }

    void SetALimitAndMeetIt()
    {
        Tap("ResponsiblePlayButton", "Play limits");
        Hand.Fill(LimitInput, "600");
        Hand.Tap("Save limits");
        Hand.WaitFor("Your Responsible Play settings are saved.");
        BackAtHome();

        Tap("ReferenceDeposit");
        // The 500 deposited earlier counts towards the day: with 200 more it would be 700, above
        // the limit of 600, so confirming must lead to Responsible Play instead of a payment.
        Depositor.Review("200");
        Hand.Tap(Payee.Confirm);
        Hand.WaitFor("Open Responsible Play");
        BackAtHome();
    }

    void Withdraw()
    {
        Tap("ReferenceWithdraw");
        MivelPayHand.Drop("WalletWithdrawMethodDropdown");
        Tap("Mobile Money");
        Hand.Fill("WalletDrawerMobileNumberInput", "7012345");
        Tap("Review account details", "Continue to secure setup");
        Payee.SaveTyped();
        Payee.Quote("150");
        Payee.Decide();
        Hand.WaitUntil(() => Typed("WalletWithdrawAmountInput") == "", 10, "an empty form");
        // Asking for the newest two and matching a list of one also proves that the form made no
        // second withdrawal.
        Hand.WaitUntil(() => app.Get<Withdrawals>().Newest(2) is [{ State: WithdrawalState.Paid }], 30, "the payout");
        BackAtHome(-150);
    }

    void AddUpTheHistory()
    {
        HistoryHand.Open();
        // The second column holds the amount; its ending sorts the rows into coins (true) and cash
        // (false). A lookup gives an empty group for a missing key, so a sum over it is 0.
        var rows = HistoryHand.Read().Select(row => row.Split(" | ")).ToLookup(row => row[1].EndsWith("MVC"));
        Assert.Equal(cash, rows[false].Sum(row => Amount(row[1])));
        // The pack's row shows its price.
        Assert.Equal(coins - PackCoins, rows[true].Sum(row => Amount(row[1])));
        // Sums alone would miss two lost rows that cancel out, so the number of rows shown must
        // also equal the number of ledger entries.
        Assert.Equal(app.Get<Ledger>().History(app.Player, 100).Count, rows.Sum(kind => kind.Count()));
        BackAtHome();

        Depositor.OpenWallet();
        Assert.Equal(cash, Amount(Depositor.Text("BalanceValue")));
        BackAtHome();
    }

    void SignOut()
    {
        Tap("ReferenceSettings", French.Or("Log out", "Se déconnecter"), "LogoutButton");
        app.WaitForScene(SceneNames.Login);
        // Opening the app again must end at the login too, which shows that the sign-out outlasts
        // the running session.
        app.Open();
        app.WaitForScene(SceneNames.Login, 30);
    }
}
