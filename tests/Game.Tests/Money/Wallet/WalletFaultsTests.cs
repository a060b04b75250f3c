/*
 * Plays a random but repeatable session of deposits and withdrawals while the network loses, cuts,
 * refuses and doubles requests, then checks the money. One seed fixes both the taps and the
 * faults, so a failing seed can be played again. Move draws one action per turn, and GoOn, the
 * most frequent, pushes towards a payment. After the last move the faults stop, time passes for
 * open payments to settle, and the wallet is opened again. The books, the player's balances and
 * the amount on screen must then agree.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.MoneyArea;

/// <summary>A player who taps about on a bad line. LUDOMIVEL_SEEDS=1-200 plays others than the usual few.</summary>
public sealed class WalletFaultsTests
{
    /// <summary>
    /// Moves is the length of one session; Winnings is the withdrawable money it starts with, from
    /// which the expected balance is worked out at the end.
    /// </summary>
    const int Moves = 90, Winnings = 20000;

    /// <summary>The first that can be reached is the way on.</summary>
    static readonly string[] Onwards =
    [
        "Pay", "Confirm withdrawal", Payee.Return, Payee.Confirm, "WalletV3ReviewEditButton", "Option_0",
        "WalletDepositReviewButton", "WalletWithdrawReviewButton", "WalletTotal",
    ];

    /// <summary>
    /// Kinds of failure drawn with equal chance once a request is chosen to fail.
    /// </summary>
    static readonly HttpFault[] Faults =
        [HttpFault.LostReply, HttpFault.HalfReply, HttpFault.NoConnection, HttpFault.ServerError];

    /// <summary>
    /// The range includes both ends: 1-200 gives 200 seeds. The usual pair holds an odd and an even
    /// seed, and so both countries.
    /// </summary>
    public static TheoryData<int> Seeds =>
        Environment.GetEnvironmentVariable("LUDOMIVEL_SEEDS")?.Split('-') is [var a, var b]
        ? [.. Enumerable.Range(int.Parse(a), int.Parse(b) - int.Parse(a) + 1)]
        : [1, 2];

    /// <summary>
    /// Looked up anew at each use, since the page may have been rebuilt. It goes through the
    /// dropdown because other pickers have a child of the same name.
    /// </summary>
    static Node Destination => Depositor.Named("WalletWithdrawDestinationDropdown").Child("WalletPickerHit")!;

    [Theory, MemberData(nameof(Seeds))]
    public void Every_payment_is_booked_once_or_not_at_all_and_the_wallet_ends_on_the_ledger(int seed)
    {
        // Separate generators for the player and the network: the number of requests sent does not
        // shift which taps follow.
        var (dice, line) = (new Random(seed), new Random(-seed - 1000));
        using var player = new Depositor(seed % 2 == 0 ? "NG" : "GM");
        var app = player.App;
        player.Own(Winnings, seed % 2 == 0 ? "bank_transfer" : "mobile_money", "bank_transfer", "stablecoin");
        // Set after the winnings and accounts are in place, so that faults are drawn for the
        // session and not for its preparation.
        app.Http.FaultOf = _ => line.Next(8) == 0 ? Faults[line.Next(Faults.Length)] : HttpFault.None;
        // The extra copy goes straight to the backend and its reply is thrown away; the same
        // request then takes the usual road. A payment may therefore have been carried out already
        // when the app's own copy arrives or fails.
        app.Transport.Answer = request =>
        {
            // The network delivers some requests twice.
            if (request.Method == "POST" && line.Next(4) == 0) app.Backend.Serve(request.Method, request.Url,
                [.. request.Headers], request.Body?.Content, request.Body?.ContentType ?? "");
            return app.Http.Answer(request);
        };

        var confirms = 0;
        for (var move = 0; move < Moves; move++)
        {
            // Read before the move, because the move may close the review. Any move made with a
            // review open counts, even one that confirms nothing, so confirms is an upper bound on
            // payments and not their number.
            var wasReviewing = Hand.Sees("WalletV3ReviewConfirmButton");
            Move(player, dice);
            if (wasReviewing) confirms++;
            Hand.Wait(0.05);
        }

        // Payments under way get 45 seconds on a sound line to reach their end. The page is closed
        // and the wallet opened afterwards, and another 30 seconds let it load what it shows.
        app.Http.FaultOf = _ => HttpFault.None;
        for (var i = 0; i < 45; i++) app.Skip(TimeSpan.FromSeconds(1));
        PageView.Current?.Close();
        if (!Depositor.IsInWallet) LudoMivelAAAHomeController.Instance!.OpenWallet();
        for (var i = 0; i < 30; i++) app.Skip(TimeSpan.FromSeconds(1));

        // A doubled or repeated request that made a second payment would push the count above the
        // number of reviews.
        var deposits = player.Deposits;
        var (withdrawals, ledger) = (player.Withdrawals, app.Get<Ledger>());
        Assert.InRange(deposits.Count + withdrawals.Count, 0, confirms);
        Assert.DoesNotContain(deposits, deposit => deposit.State == DepositState.Processing);
        Assert.All(deposits, deposit => Assert.Equal(
            deposit.State == DepositState.Completed, ledger.IsBooked(Deposits.Kind, deposit.Reference)));
        // A withdrawal is booked once it is paid or returned; in any other state it must not be in
        // the ledger yet.
        Assert.All(withdrawals, withdrawal => Assert.Equal(withdrawal.State is WithdrawalState.Paid or
            WithdrawalState.Returned, ledger.IsBooked(Withdrawals.Kind, withdrawal.Reference)));
        // Returned withdrawals are not subtracted, as their money came back. With 3,000 paid out
        // and 6,000 paid in, kept is 17,000 and the cash is the welcome money plus 23,000. A
        // withdrawal still holding its amount would break this equality too.
        var kept = Winnings - withdrawals.Where(w => w.State == WithdrawalState.Paid).Sum(w => w.Amount);
        var paidIn = deposits.Where(d => d.State == DepositState.Completed).Sum(d => d.Amount);
        var welcome = Welcome.Money(player.App.Player.Currency);
        Assert.Equal((kept, welcome + paidIn + kept), (player.Withdrawable, player.Cash));
        Assert.Equal(LudoMivelCurrencyFormatter.FormatCash(kept), Depositor.Text("WalletWithdrawHeroAmount"));
        player.WaitForLedgerOnScreen(seconds: 0.1);
        app.Backend.AssertBooksBalance();
        Assert.Empty(app.Errors);
    }

    static void Move(Depositor player, Random dice)
    {
        // Twelve of the 28 numbers have a case of their own; the other 16 go on towards a payment,
        // as does 11 when the withdrawal page is not in view.
        switch (dice.Next(28))
        {
            case 0: player.Start(); break;
            case 1 or 2: Hand.Back(); break;
            case 3: Hand.Try(() => Hand.Tap(dice.Next(2) == 0 ? "Try a failed payment" : "Cancel")); break;
            case 4 or 5: player.App.Skip(TimeSpan.FromSeconds(dice.Next(1, 12))); break;
            case 6 or 7: Hand.Try(() => Hand.Tap("WalletPickerHit"), () => Hand.Tap($"Option_{dice.Next(4)}")); break;
            // Lets the full life of a quote pass, so that an open review may be confirmed too
            // late.
            case 8: player.App.Skip(WithdrawalQuotes.Life); break;
            case 9: ChangeAmountUnseen(dice); break;
            case 10: ReturnNewest(player); break;
            case 11 when Hand.Sees("WalletWithdrawScroll"):
                Hand.Try(() => Hand.Tap(Destination), () => Hand.Tap($"Option_{dice.Next(3)}"));
                break;
            default: GoOn(player, dice); break;
        }
    }

    /// <summary>
    /// Changes the field without telling its listeners, so a review can be open for another sum
    /// than the one now typed. Does nothing where the field is not on screen.
    /// </summary>
    static void ChangeAmountUnseen(Random dice) =>
        Find.Active("WalletWithdrawAmountInput")?.Get<InputField>()!.SetSilently($"{dice.Next(100, 900)}");

    /// <summary>
    /// Has the operator return the first withdrawal in the list, whatever its state, while the app
    /// may be waiting for it.
    /// </summary>
    static void ReturnNewest(Depositor player)
    {
        if (player.Withdrawals is [var newest, ..])
            player.App.Backend.Ask("POST", Withdrawals.SettlePath, "",
                $$"""{"reference":"{{newest.Reference}}","action":"return"}""");
    }

    static void GoOn(Depositor player, Random dice)
    {
        // Both amount fields are left alone while a review covers them, so that GoOn does not undo
        // the quote it is about to confirm.
        var page = dice.Next(2) == 0 ? "WalletListDepositButton" : "WalletListWithdrawButton";
        if (Hand.Sees(page)) Hand.Try(() => Hand.Tap(page));
        if (Hand.Sees("WalletWithdrawAmountInput") && !Hand.Sees("WalletV3ReviewTitle"))
            Hand.Try(() => Hand.Fill("WalletWithdrawAmountInput", $"{dice.Next(100, 9000)}"));
        if (Hand.Sees("WalletDepositAmountInput") && !Hand.Sees("WalletV3ReviewTitle"))
            Hand.Try(() => Hand.Fill("WalletDepositAmountInput", $"{dice.Next(5000, 9000)}"));
        // The search does the tapping: it stops at the first button that is in view and whose tap
        // succeeds. If none does, time passes and the player sometimes steps back, which leads out
        // of dead ends. After a success, one time in three, the same spot is tapped again, as an
        // impatient player would.
        if (Array.Find(Onwards, button => Hand.Sees(button) && Hand.Try(() => Hand.Tap(button))) is null)
        {
            player.App.Skip(TimeSpan.FromSeconds(4));
            if (dice.Next(3) == 0) Hand.Back();
        }
        else if (dice.Next(3) == 0) Hand.TapAt(App.Input.Position);
    }
}
