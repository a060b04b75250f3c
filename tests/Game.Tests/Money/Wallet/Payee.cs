using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>What a <see cref="Depositor"/> does to take money out.</summary>
static class Payee
{
    public const string Confirm = "WalletV3ReviewConfirmButton", Return = "Back to LudoMivel";
    public const string Address = "0x52908400098527886E0F7030069857D2E4169EE7";

    extension(Depositor player)
    {
        public decimal Withdrawable => player.App.Get<Ledger>().Balance(Account.Withdrawable(player.App.Player));

        public List<Withdrawal> Withdrawals => player.App.Get<Withdrawals>().Newest(1000);

        /// <summary>The short way to winnings and saved accounts; the app is opened again on them.</summary>
        public void Own(decimal winnings, params string[] methods)
        {
            var (app, owner, accounts) = (player.App, player.App.Player, player.App.Get<PayoutAccounts>());
            app.Get<Ledger>().Move(new("adjustment", $"{winnings}", "Winnings"), Account.Bank(owner.Currency),
                Account.Withdrawable(owner), winnings);
            foreach (var (i, method) in methods.Index())
            {
                var network = app.Get<PayoutMethods>().Networks(owner, method)[0].Name;
                accounts.Add(owner, method == "stablecoin"
                    ? new(0, method, network, "USDT", Address, false)
                    : new(0, method, network, "Amie Jallow", $"700123{i}", false), Tongue.English);
            }
            player.Start();
        }
    }

    public static void OpenPage()
    {
        if (Hand.Sees("WalletListWithdrawButton")) Hand.Tap("WalletListWithdrawButton");
        Hand.Wait(0.2);
    }

    /// <summary>From the overview or the withdraw page up to the review, or to the reason why there is none.</summary>
    public static void Quote(string amount, int account = 0)
    {
        OpenPage();
        var destination = Depositor.Named("WalletWithdrawDestinationDropdown");
        if (destination.Get<DropDown>()!.Value != account)
        {
            Hand.Tap(destination.Child("WalletPickerHit")!);
            Hand.Tap($"Option_{account}");
        }
        Hand.Fill("WalletWithdrawAmountInput", amount);
        Hand.Tap("WalletWithdrawReviewButton");
        Hand.Wait(0.1);
    }

    /// <summary>From the review through the confirmation page and back.</summary>
    public static void Decide(string? button = null)
    {
        button ??= French.Or("Confirm withdrawal", "Confirmer le retrait");
        Hand.Tap(Confirm);
        Hand.WaitFor(button);
        Depositor.Answer(button);
    }

    /// <summary>On the set-up page, and back from it. What was typed in the app is there already.</summary>
    public static void SaveTyped()
    {
        var save = French.Or("Save account", "Enregistrer le compte");
        Hand.WaitFor(save);
        Depositor.Answer(save);
        Hand.Wait(0.7);
    }
}
