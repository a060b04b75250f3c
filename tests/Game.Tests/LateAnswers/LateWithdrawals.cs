/*
 * Lists visits in which a withdrawal's fee, the operator's page or a deposit's price is answered
 * late. LateAnswersTests plays them: a review or page that was left must not open by itself, and
 * asking again must still work. Win gives the player both money and a payout account first, as the
 * withdrawal rows need the two together.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>
/// Withdrawals, the accounts they go to, and a stablecoin deposit's price. No money moves before the operator's own page.
/// </summary>
static class LateWithdrawals
{
    /// <summary>
    /// These follow one another: Review asks for the fee, Confirm for the operator's page, and a
    /// tap on Page pays. Rows that stop before Page therefore keep the whole 3000.
    /// </summary>
    const string Amount = "WalletWithdrawAmountInput", Review = "WalletWithdrawReviewButton",
        Confirm = "WalletV3ReviewConfirmButton", Page = "Confirm withdrawal", Setup = "Continue to secure setup";
    /// <summary>
    /// Starts at home and ends with the tap that asks for the price, so the same path serves as
    /// Taps and again as Next once the player is back at home.
    /// </summary>
    const string Coins = "ReferenceDeposit > WalletDepositAmountInput=725 > WalletPickerHit > Option_3"
        + " > WalletDepositReviewButton";

    public static readonly LateAnswer[] Rows =
    [
        new("A withdrawal's fee, left by Back")
        {
            // The row after this one asks first for 100 and then for 300. Its 2700 at the end
            // shows that the second review was the one confirmed; the first would have left 2900.
            Before = Win, Cash = 3000, Taps = $"ReferenceWithdraw > {Amount}=100 > {Review}", Held = "quote",
            Meanwhile = "Back", Sees = "ReferenceWithdraw", Lacks = Confirm,
            Next = $"ReferenceWithdraw > {Amount}=100 > {Review}", NextSees = Confirm,
        },
        new("A withdrawal's fee, left and asked for again")
        {
            Before = Win, Cash = 3000, Taps = $"ReferenceWithdraw > {Amount}=100 > {Review}", Held = "quote",
            Meanwhile = $"WalletWithdrawBackButton > ReferenceWithdraw > {Amount}=300 > {Review}", Sees = Confirm,
            Next = $"{Confirm} > {Page}", NextSees = "Withdrawal on its way", NextCash = 2700,
        },
        new("A withdrawal's page, its review closed")
        {
            Before = Win, Cash = 3000, Taps = $"ReferenceWithdraw > {Amount}=100 > {Review} > {Confirm}",
            Held = "create-session", Meanwhile = "WalletV3ReviewCloseButton", Sees = Review, Lacks = Page,
            Next = $"{Review} > {Confirm}", NextSees = Page,
        },
        new("A withdrawal's page, a ticket begun")
        {
            Before = Win, Cash = 3000, Taps = $"ReferenceWithdraw > {Amount}=100 > {Review} > {Confirm}",
            Held = "create-session", Meanwhile = "ludomivel://support > SupportOpenTicketAction",
            Sees = "SupportOpenTicketSubjectInput", Lacks = Page,
        },
        new("A payout account's page, left for its form")
        {
            Before = Win, Cash = 3000, Held = "create-session",
            Taps = "WalletTotal > WalletTabAccountsButton > WalletAccountsAddButton > WalletAccountSheetDeleteButton"
                + $" > WalletDrawerMobileNumberInput=7005678 > WalletAccountSheetSaveButton > {Setup}",
            Meanwhile = "WalletAccountPageBackButton", Sees = "WalletDrawerMobileNumberInput", Lacks = "Save account",
            Next = $"WalletAccountSheetSaveButton > {Setup}", NextSees = "Save account",
        },
        new("A stablecoin deposit's price, left by the page's arrow")
        {
            Taps = Coins, Held = "quote-deposit", Meanwhile = "WalletDepositBackButton", Sees = "ReferenceDeposit",
            Lacks = Confirm, Next = Coins, NextSees = Confirm,
        },
    ];

    static void Win(WholeApp app)
    {
        LateOrders.Win(app);
        // Takes the first network the operator lists for this player instead of a fixed name, so
        // the account fits her country. An empty list would throw here, before the visit begins.
        var network = app.Get<PayoutMethods>().Networks(app.Player, "mobile_money")[0].Name;
        app.Get<PayoutAccounts>().Add(app.Player, new(0, "mobile_money", network, "Amie", "7001234", false), Tongue.English);
    }
}
