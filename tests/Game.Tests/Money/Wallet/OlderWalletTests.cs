/*
 * Drives the wallet, deposit and withdrawal scenes under the Legacy names as a player would, and
 * judges them by what is on screen and what the operator has booked. A test loads its scene over
 * the already signed-in Depositor, taps nodes by name or by visible text, and then compares
 * balances, deposits or active nodes. Winnings come from Payee's Own, which restarts the app on
 * the home scene, so it has to run before Open. Deposits are settled on the checkout page through
 * Pay, and lost replies are simulated through the app's Http.FaultOf.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.MoneyArea;

public sealed class OlderWalletTests : IDisposable
{
    /// <summary>
    /// Payee.Confirm is a different button, WalletV3ReviewConfirmButton. The money pages use that
    /// one, so their test names it literally.
    /// </summary>
    const string Confirm = "PurchaseSummaryConfirmButton";

    /// <summary>
    /// xUnit builds a new instance for every test case, so balances and deposits start afresh and
    /// Dispose ends the app even after a failed assertion.
    /// </summary>
    readonly Depositor player = new();

    [Fact]
    public void The_repair_puts_strayed_parts_back_and_adds_one_way_into_the_shop()
    {
        Open("Legacy.Wallet.Panel");
        var (tabs, page) = (Find.Active("WalletTabRow")!, Find.Active("WalletOverviewSubPanel")!);
        var (panel, chrome, content) = (Find.Active("WalletPanel")!, tabs.Parent!, page.Parent!);
        // The tab row and the overview page swap parents, and two stray items are planted, to give
        // the repair something to undo.
        tabs.SetParent(content);
        page.SetParent(chrome);
        content.Item("WalletBalanceHero");
        page.Item("WalletMivelPayButton");
        // The flag is static and outlives this test. It is off only around the repair and goes
        // back on before the first assertion, so a failed assertion cannot leave it off for other
        // tests.
        LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = false;
        // The second pass shows that the repair can be repeated: a shop button added on each pass
        // would break the Assert.Single below.
        for (var pass = 0; pass < 2; pass++) LudoMivelAAAWalletPanelLayoutUtility.ApplyWalletLayout(panel, true);
        LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = true;
        Assert.Equal((chrome, content, null), (tabs.Parent, page.Parent, content.MaybeChild("WalletBalanceHero")));
        Assert.Single(panel.SelfAndBelow(), node => node.Name == "WalletMivelShopButton");
        Tap("WalletTabWithdrawButton");
        Assert.True(Hand.SeesUncovered("WalletWithdrawAmountInput"));
    }

    [Fact]
    public void The_panel_takes_a_deposit_and_pays_a_withdrawal()
    {
        player.Own(1000, "mobile_money");
        Open("Legacy.Wallet.Panel");
        Hand.Tap("WalletTabWithdrawButton");
        Assert.Equal("PanelFooter", Find.Active("WalletWithdrawRequestButton")!.Parent!.Name);
        Assert.Null(Find.Active("WalletDepositContinueButton"));
        Hand.Fill("WalletWithdrawAmountInput", "300");
        Tap("WalletWithdrawRequestButton", Confirm);
        Assert.Equal(700, player.Withdrawable);

        // Read after the withdrawal, so the 300 just taken out cannot blur the 250 expected from
        // the deposit.
        var before = player.Cash;
        Tap("WalletTabDepositButton", "WalletDepositAmountChip_250", "WalletDepositContinueButton");
        Pay();
        Assert.Equal(before + 250, player.Cash);

        // The first press goes from the deposit page to the quick actions, the second leaves them.
        Tap("WalletPanelBackButton");
        Assert.True(Hand.Sees("WalletQuickActionsList"));
        Tap("WalletPanelBackButton");
        Assert.False(Hand.Sees("WalletQuickActionsList"));
    }

    [Fact]
    public void Back_closes_the_account_sheet_before_it_leaves_the_wallet()
    {
        Open("Legacy.Wallet.Drawer");
        Assert.True(Hand.Sees("SAVE ACCOUNT"));
        Hand.Back();
        Hand.Wait(0.5);
        Assert.Equal((false, true), (Hand.Sees("SAVE ACCOUNT"), Hand.Sees("WalletQuickActionsList")));
        Hand.Back();
        Hand.WaitFor("ADD MONEY");
    }

    [Fact]
    public void A_bank_account_is_typed_where_no_banks_are_listed()
    {
        Open("Legacy.Wallet.Accounts");
        Tap("WalletAccountsAddBankButton");
        Hand.Fill("WalletDrawerBankNameInput", "Trust Bank");
        Hand.Fill("WalletDrawerAccountNameInput", "Amie Jallow");
        Hand.Fill("WalletDrawerAccountNumberInput", "0012345678");
        Tap("WalletAccountSheetSaveButton");
        // Only the last four digits are shown: 0012345678 becomes **** 5678.
        Hand.WaitFor("Trust Bank · **** 5678");
    }

    [Fact]
    public void The_bonus_leads_to_a_deposit_by_bank_under_a_copied_reference()
    {
        Open("Legacy.Wallet.Panel");
        var before = player.Cash;
        // No amount is chosen on this route, so the 100 expected at the end depends on what the
        // bonus button and its page fill in.
        Tap("WalletListDepositBonusButton", "WalletDepositMethodCardButton");
        Assert.True(Hand.Sees("WalletDepositCardTwoCol"));
        Tap("WalletDepositMethodBankButton", "WalletCopyBankReferenceButton");
        Assert.StartsWith("LM-", App.Device.Clipboard.Text);
        Assert.Equal(App.Device.Clipboard.Text, Find.Active("WalletDepositBankNumber")!.Get<InputField>()!.Text);
        Tap("WalletDepositContinueButton");
        Pay();
        player.App.Skip(TimeSpan.FromMinutes(5));
        Assert.Equal(before + 100, player.Cash);
    }

    [Fact]
    public void The_money_pages_told_the_sum_on_their_button_and_reviewed_it_on_a_sheet()
    {
        Open("Legacy.Wallet.MoneyPages");
        // The second tap finds the button by its text, so it succeeds only if the chip's 250 has
        // reached the label as D250.00.
        Tap("WalletDepositAmountChip_250", "Continue — D250.00", "WalletV3ReviewConfirmButton");
        Pay();
        Assert.Equal(250, Assert.Single(player.Deposits).Amount);
    }

    [Fact]
    public void The_deposit_sheet_asks_for_what_is_missing_and_sends_what_was_reviewed()
    {
        Open("Legacy.Deposit.Sheet");
        var before = player.Cash;
        Tap("DepositAmountChip_100", "DepositReviewButton");
        Assert.True(Hand.Sees("Enter your mobile money number."));
        Hand.Fill("DepositMobilePhoneInput", "7001230");
        Tap("DepositReviewButton");
        // Changes the amount behind the open summary. The confirmation must still send the
        // reviewed 100, not 1000.
        Find.First<LudoMivelAAADepositPanelController>()!.SelectAmount("1000");
        Tap(Confirm);
        Pay();
        Assert.Equal(before + 100, player.Cash);
    }

    [Fact]
    public void The_deposit_connector_adds_a_name_field_and_stores_the_reference()
    {
        Open("Legacy.Deposit.Connector");
        Tap("Chip1000", "ContinueButton");
        Assert.True(Hand.Sees("Enter full name."));
        // The quotation marks check that a name containing them still gets through to a booked
        // deposit.
        Hand.Fill("DepositNameInput", "Amie \"AJ\" Jallow");
        Hand.Fill("PhoneInput", "7001230");
        Tap("WayCard", "ContinueButton");
        Pay();
        Assert.Equal(Assert.Single(player.Deposits).Reference, App.Settings.GetText("LW_PENDING_PAYSTACK_REFERENCE"));
    }

    /// <summary>
    /// Own saves its first account as 700123 followed by index 0, that is 7001230. That number
    /// matches, so 1000 - 300 leaves 700; 7999999 matches no saved account, and the 1000 stays
    /// whole.
    /// </summary>
    [Theory]
    [InlineData("Legacy.Withdraw.Sheet", "7001230", 700)]
    [InlineData("Legacy.Withdraw.Sheet", "7999999", 1000)]
    [InlineData("Legacy.Withdraw.Connector", "7999999", 1000)]
    public void A_typed_destination_is_paid_only_when_it_is_the_saved_one(string scene, string phone, int left)
    {
        Review(scene, phone);
        Tap(Confirm);
        Assert.Equal(left, player.Withdrawable);
    }

    [Theory]
    [InlineData("Legacy.Wallet.Panel", "WalletWithdrawRequestButton", 50)]
    [InlineData("Legacy.Withdraw.Sheet", "WithdrawSubmitButton", 3600)]
    [InlineData("Legacy.Withdraw.Connector", "WithdrawSubmitButton", 3600)]
    public void A_withdrawal_whose_reply_is_lost_is_asked_for_again_by_the_player_yet_booked_once(
        string scene, string review, int secondsOffline)
    {
        Review(scene, "7001230");
        // Only the withdrawal request is disturbed; calls to other paths still get their answers.
        player.App.Http.FaultOf = path => path.Contains("request-withdrawal") ? HttpFault.HalfReply : HttpFault.None;
        Tap(Confirm);
        Assert.True(Hand.Sees("No answer yet. We are checking your withdrawal, and it will not be sent twice."));
        // OnSubmit presses the button directly, even if it is hidden or covered by now. The
        // confirmation may not be open again, hence the null check two lines down.
        Find.Any(review)!.Get<Button>()!.OnSubmit();
        Hand.Wait(0.4);
        Find.Active(Confirm)?.Get<Button>()!.OnSubmit();
        Hand.Wait(0.4);
        // The clock moves while the fault is still in place, so the whole span passes without an
        // answer. Only then does the connection recover.
        player.App.Skip(TimeSpan.FromSeconds(secondsOffline));
        player.App.Http.FaultOf = _ => HttpFault.None;
        Hand.WaitUntil(() => Find.All<Label>().Exists(text => text.Text.StartsWith("Withdrawal request submitted")));
        // One booking of 300 leaves 700; a second would leave 400.
        Assert.Equal(700, player.Withdrawable);
    }

    [Theory, InlineData("Legacy.Deposit.Sheet"), InlineData("Legacy.Deposit.Connector")]
    public void A_deposit_repeated_after_a_lost_reply_is_credited_once(string scene)
    {
        Open(scene);
        var (before, isSheet) = (player.Cash, scene.EndsWith("Sheet"));
        Tap(isSheet ? "DepositAmountChip_1000" : "Chip1000");
        Hand.Fill(isSheet ? "DepositMobilePhoneInput" : "PhoneInput", "7001230");
        if (!isSheet) Hand.Fill("DepositNameInput", "Amie Jallow");
        // The sheet sends from its summary, the connector straight from its Continue button.
        string[] send = isSheet ? ["DepositReviewButton", Confirm] : ["ContinueButton"];
        player.App.Http.FaultOf = path => path.Contains("create-deposit") ? HttpFault.LostReply : HttpFault.None;
        Tap(send);
        player.App.Skip(TimeSpan.FromMinutes(1));
        Hand.Wait(1);
        player.App.Skip(TimeSpan.FromMinutes(1));
        Hand.Wait(1);
        player.App.Http.FaultOf = _ => HttpFault.None;
        // Nothing has been paid yet, so the unanswered attempts must not have moved the cash. The
        // repeat below is paid once and adds 1000.
        Assert.Equal(before, player.Cash);
        Tap(send);
        Pay();
        Assert.Equal(before + 1000, player.Cash);
    }

    [Theory]
    [InlineData(10, false)]
    [InlineData(600, true)]
    public void The_guard_brings_a_lost_sheet_back_or_closes_its_scrim(float width, bool staysOpen)
    {
        Open("Legacy.Wallet.Accounts");
        var sheet = Find.Any("WalletAccountActionSheet")!;
        // Puts the sheet 9000 units off centre, as if lost. At width 600 it must return to height
        // 0; at width 10 it must end up inactive.
        sheet.Box.At(Anchor.Middle, new(0, -9000), new(width, 400));
        sheet.Parent!.Active = true;
        Hand.Wait(0.1);
        Assert.Equal(staysOpen, sheet.IsActive);
        if (staysOpen) Assert.Equal(0, sheet.Box.Position.Y);
    }

    [Fact]
    public void The_guard_closes_a_scrim_whose_sheet_vanishes_after_Save()
    {
        Open("Legacy.Wallet.Accounts");
        Find.Any("WalletAccountSheetOverlay")!.Active = true;
        Hand.Wait(0.5);
        Find.Any("WalletAccountSheetSaveButton")!.Get<Button>()!.OnSubmit();
        Find.Any("WalletAccountActionSheet")!.Active = false;
        Hand.Wait(0.2);
        // The scrim must outlast the sheet by 0.2 seconds but be gone by about 0.7, so the guard's
        // delay has to lie between the two.
        Assert.NotNull(Find.Active("WalletAccountSheetOverlay"));
        Hand.Wait(0.5);
        Assert.Null(Find.Active("WalletAccountSheetOverlay"));
    }

    [Fact]
    public void The_runtime_connector_shows_one_page_and_Back_closes_the_wallet()
    {
        Open("Legacy.Wallet.Connector");
        // Placed before the page is opened, to check that switching pages leaves the panel's
        // content active.
        var part = Find.Any("WalletHistoryPanel")!.Item("HistoryContent");
        Tap("DepositButton", "HistoryButton");
        Assert.True(part.IsActive);
        Assert.Equal((false, true), (Hand.Sees("WalletDepositPanel"), Hand.Sees("WalletHistoryPanel")));
        Hand.Back();
        Assert.Null(Find.Active("WalletPanel"));
    }

    [Fact]
    public void A_new_bank_account_is_checked_before_its_card_is_chosen()
    {
        Open("Legacy.Withdraw.Connector");
        Tap("WithdrawMethodBank", "WithdrawBankModeNew", "WithdrawSaveAccountChip_Once");
        Assert.Null(Find.Active("WithdrawSubmitButton"));
        var sheet = Find.First<LudoMivelAAAWithdrawPanelController>()!;
        // With no bank, number or name entered, Verify must not replace the choice of Once.
        Tap("WithdrawSaveAccountChip_Verify");
        Assert.Equal("Once", sheet.defaultSavePreferenceId);

        Find.Active("WithdrawBankDropdown")!.Get<DropDown>()!.Value = 2;
        Hand.Fill("WithdrawBankAccountNumberInput", "12345678");
        Hand.Fill("WithdrawBankAccountNameInput", "Amie Jallow");
        Tap("WithdrawSaveNewAccountButton");
        // Saving selects the new account and switches the mode from new to saved.
        Assert.Equal(("GTBank", "saved"), (sheet.defaultSavedAccountId, sheet.defaultBankModeId));
    }

    public void Dispose() => player.Dispose();

    static void Open(string scene)
    {
        // Registers the gallery's scenes only if this one cannot be loaded yet, so repeated calls
        // do not add them again.
        if (!App.Scenes.CanLoad(scene)) App.Scenes.Register(WalletGallery.Entries);
        App.Scenes.Load(scene);
        Hand.Wait(1);
    }

    /// <summary>
    /// Taps in the given order, pausing after each so that the page or sheet it opens is there for
    /// the next name.
    /// </summary>
    static void Tap(params string[] names)
    {
        foreach (var name in names)
        {
            Hand.Tap(name);
            Hand.Wait(0.4);
        }
    }

    /// <summary>
    /// The English label is enough because the player is created with the default language, en.
    /// Answer returns only once the checkout page has closed, so balances can be read right
    /// afterwards.
    /// </summary>
    static void Pay()
    {
        Hand.WaitFor("Pay");
        Depositor.Answer("Pay");
    }

    /// <summary>
    /// Goes up to the summary for 300 and leaves Confirm to the caller. The panel scene has no
    /// typed destination here, so it ignores the phone and returns early.
    /// </summary>
    void Review(string scene, string phone)
    {
        player.Own(1000, "mobile_money");
        Open(scene);
        Hand.Wait(1.5);
        if (scene == "Legacy.Wallet.Panel")
        {
            Tap("WalletTabWithdrawButton");
            Hand.Fill("WalletWithdrawAmountInput", "300");
            Tap("WalletWithdrawRequestButton");
            return;
        }
        Hand.Fill("WithdrawCustomAmountInput", "300");
        Hand.Fill("WithdrawMobileAccountNameInput", "Amie Jallow");
        Hand.Fill("WithdrawMobilePhoneInput", phone);
        Tap("WithdrawSubmitButton");
    }
}
