using LudoMivel.Operator;
using static LudoMivel.Game.Tests.Depositor;

namespace LudoMivel.Game.Tests.MoneyArea;

/// <summary>A sheet without the native view, and the older form: both send to the operator themselves.</summary>
public sealed class AccountSheetTests
{
    const string Save = "wallet/save-payout-account.php";

    static LudoMivelAAAWalletSavedAccountsController Accounts =>
        Named("WalletPanel").Get<LudoMivelAAAWalletSavedAccountsController>()!;

    [Fact]
    public void A_number_is_checked_and_saved_once_though_the_reply_is_lost()
    {
        using var player = Older("GM");
        Accounts.OpenAddMobile();
        Assert.True(Sends("Enter account name."));
        Assert.True(Sends("Enter a valid 7-digit mobile money number.",
            ("MobileName", "Amie"), ("MobileNumber", "70012")));

        var tries = 0;
        player.App.Http.FaultOf = path => path == Save && ++tries <= 2 ? HttpFault.LostReply : HttpFault.None;
        Sends("", ("MobileNumber", "+220 700 1234"));
        Hand.Back();
        Hand.WaitFor("Saving payout account");
        for (var i = 0; i < 100 && Accounts.IsOperationInProgress; i++) player.App.Skip(TimeSpan.FromSeconds(1));
        Hand.WaitFor("Payout account saved.");
        Assert.Equal("7001234", player.App.Get<PayoutAccounts>().Of(player.App.Player).Single().Number);
        Assert.Equal((1, false), (Accounts.SavedWithdrawalAccountCount, Accounts.TryHandleBack()));
    }

    [Fact]
    public void Of_two_accounts_at_a_listed_bank_only_the_managed_one_is_removed()
    {
        using var player = Older("FR");
        foreach (var number in (string[])["0123 456 789", "9993 456 789"])
        {
            Accounts.OpenAddBank();
            Hand.Wait(0.1);
            Assert.True(Sends("Bank account number must be 10 digits.", ("AccountNumber", "123456789")));
            Assert.True(Sends("Account verified: Amie", ("AccountNumber", number)));
        }
        Accounts.OpenManage("2");
        Press("MakeDefault");
        Assert.True(Hand.Sees("Default account updated"));
        Accounts.OpenManage("1");
        Press("Delete");
        Assert.Equal("9993456789", player.App.Get<PayoutAccounts>().Of(player.App.Player).Single().Number);
        Assert.Equal(1, Accounts.SavedWithdrawalAccountCount);
    }

    [Fact]
    public void A_typed_wallet_outlives_a_reload_and_is_paid_without_being_saved()
    {
        using var player = new Depositor();
        player.Own(1000);
        Payee.OpenPage();
        Hand.Tap("WalletAddAccountButton");
        Hand.Tap("WalletAccountSheetMakeDefaultButton");
        Named("WalletAccountActionSheet").Get<NativeWalletAccountView>()!.DestroyNow();
        Assert.True(Sends("Enter a valid wallet address.", ("MobileNumber", "0x1 2345678")));
        Assert.True(Sends("Stablecoin wallet ready. Review the withdrawal before sending.",
            ("MobileNumber", Payee.Address)));
        Hand.Tap("WalletWithdrawRefreshButton");
        Payee.Quote("500");
        Payee.Decide();
        Assert.Equal((Payee.Address, 500), (player.Withdrawals.Single().Number, player.Withdrawable));
    }

    [Theory]
    [InlineData("GM", "mobile_money"), InlineData("GM", "stablecoin")]
    [InlineData("NG", "bank_transfer"), InlineData("SN", "mobile_money")]
    public void The_older_form_submits_from_the_summary_sheet(string country, string method)
    {
        using var player = new Depositor(country);
        player.Own(600, method);
        Named("WalletWithdrawAmountInput").Get<InputField>()!.Text = "500";
        Named("WalletPanel").Get<LudoMivelAAAWalletFunctionalController>()!.RequestWithdrawal();
        Hand.Wait(0.6);
        Find.Active("PurchaseSummaryConfirmButton")!.Get<Button>()!.OnSubmit();
        Hand.WaitUntil(() => player.Withdrawable == 100);
        Hand.WaitFor($"Withdrawal request submitted: {player.Withdrawals.Single().Reference}");
        Assert.Equal(method, player.Withdrawals[0].Method);
    }

    [Fact]
    public void An_exchanged_payout_is_submitted_by_its_token_and_booked_once()
    {
        using var player = new Depositor("SN");
        player.Own(600, "mobile_money");
        var service = Named("WalletPanel").Get<LudoMivelAAAWithdrawPanelBackendBinder>()!;
        var form = new LudoMivelAAAWithdrawForm { amount = 50, method = "mobile_money", payoutProvider = "bitnob" };
        service.QuoteWithdrawal(form, null, Assert.Fail);
        for (var sent = 0; sent < 2; sent++)
        {
            Hand.Wait(0.1);
            service.SubmitWithdrawal(form, null, Assert.Fail);
        }
        Hand.Wait(0.1);
        Assert.Equal((550, "XOF"), (player.Withdrawable, player.Withdrawals.Single().Currency));
    }

    static Depositor Older(string country)
    {
        var player = new Depositor(country);
        Named("WalletAccountActionSheet").Get<NativeWalletAccountView>()!.DestroyNow();
        return player;
    }

    static bool Sends(string told, params (string Input, string Text)[] typed)
    {
        foreach (var (input, text) in typed) Named($"WalletDrawer{input}Input").Get<InputField>()!.Text = text;
        Press("Save");
        return Hand.Sees(told);
    }

    static void Press(string button)
    {
        Named($"WalletAccountSheet{button}Button").Get<Button>()!.OnSubmit();
        Hand.Wait(0.8);
    }
}
