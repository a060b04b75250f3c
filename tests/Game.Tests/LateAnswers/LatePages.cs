/*
 * Lists visits in which a tap asks for the address of a page and the answer is late.
 * LateAnswersTests plays the rows: if the player has stayed, the page must open; if she has gone
 * elsewhere, it must not cover what she sees now. No row sets Cash, so each must leave the 1000
 * untouched.
 */
namespace LudoMivel.Game.Tests;

/// <summary>Pages whose one-time address is asked for.</summary>
static class LatePages
{
    public static readonly LateAnswer[] Rows =
    [
        new("The shop, awaited")
        {
            // Only waits, so this is the row where the late page still has to come. In the next
            // one, opening and closing the menu is enough to give it up, and a new tap must open
            // it.
            Taps = "MoreGamesButton > CoinWalletButton", Held = "create-web-handoff", Meanwhile = "3 s",
            Sees = "Details", Next = "Back", NextSees = "CoinWalletButton",
        },
        new("The shop, left for a moment")
        {
            Taps = "MoreGamesButton > CoinWalletButton", Held = "create-web-handoff",
            Meanwhile = "HomeMenuButton > HomeDrawerCloseButton", Sees = "CoinWalletButton",
            Next = "CoinWalletButton", NextSees = "Details",
        },
        new("MivelPay, left for a withdrawal")
        {
            Taps = "WalletTotal > WalletListMivelPayButton", Held = "handoff", Meanwhile = "WalletListWithdrawButton",
            Sees = "WalletWithdrawReviewButton", Lacks = "MivelPayDashboardAirtimeButton",
        },
        new("The identity check, left for the profile's form")
        {
            Taps = "ReferenceProfile > ProfileV3KycAction", Held = "kyc/create-web-handoff", Meanwhile = "ProfileV3EditButton",
            Sees = "ProfileV3EditSaveButton", Lacks = "PageView",
        },
        new("MivelPay, left for the MivelCup")
        {
            Taps = "ReferenceMenu > HomeDrawerMivelPayButton", Held = "handoff", Meanwhile = "ReferenceMivelCup",
            Sees = "MivelCupScreen", Lacks = "MivelPayDashboardAirtimeButton",
        },
    ];
}
