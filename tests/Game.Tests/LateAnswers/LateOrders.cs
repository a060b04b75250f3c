/*
 * Lists visits in which a MivelPay purchase is asked for while its answer is held back.
 * LateAnswersTests gathers Rows by name, plays a row up to its last tap, holds requests whose
 * address contains Held, does Meanwhile and then lets the answer in. Confirm comes from
 * MivelPayHand through the static using. Win pays the player beforehand, so the rows reckon from
 * 3000 and not from 1000.
 */
using LudoMivel.Operator;
using static LudoMivel.Game.Tests.MivelPayHand;

namespace LudoMivel.Game.Tests;

/// <summary>Airtime, data and gift cards.</summary>
static class LateOrders
{
    const string Hub = "WalletTotal > WalletListMivelPayButton";
    /// <summary>
    /// Ends with the submit button because the hold begins just before a row's last tap; anything
    /// added after it would let the price through.
    /// </summary>
    const string Airtime = $"{Hub} > MivelPayDashboardAirtimeButton > AirtimePhoneInput=7001234"
        + " > AirtimeAmountInput=100 > AirtimeSubmitButton";
    const string Data = $"{Hub} > MivelPayDashboardDataButton > DataPhoneInput=7001234";
    const string GiftCard = $"{Hub} > MivelPayDashboardGiftCardButton > GiftCardSubmitButton";
    const string Price = "quote-topup";

    public static readonly LateAnswer[] Rows =
    [
        new("An airtime review, left by Back")
        {
            // Airtime of 100 costs 102, so one purchase leaves 2898. The next row asks again with
            // 250, which costs 255 and leaves 2745: the balance tells which of its two reviews was
            // paid.
            Before = Win, Cash = 3000, Taps = Airtime, Held = Price, Meanwhile = "Back",
            Sees = "MivelPayDashboardAirtimeButton", Lacks = Confirm,
            Next = $"MivelPayDashboardAirtimeButton > AirtimeSubmitButton > {Confirm}", NextCash = 2898,
        },
        new("An airtime review, left and asked for again")
        {
            Before = Win, Cash = 3000, Taps = Airtime, Held = Price,
            Meanwhile = "Back > MivelPayDashboardAirtimeButton > AirtimeAmountInput=250 > AirtimeSubmitButton",
            Sees = Confirm, Next = Confirm, NextCash = 2745,
        },
        new("An airtime review, left for data to the same number")
        {
            Before = Win, Cash = 3000, Held = Price,
            Taps = $"{Data} > MivelPayPanelBackButton > MivelPayDashboardAirtimeButton > AirtimePhoneInput=7001234"
                + " > AirtimeAmountInput=150 > AirtimeSubmitButton",
            Meanwhile = "Back > MivelPayDashboardDataButton", Sees = "DataSubmitButton", Lacks = Confirm,
        },
        new("A gift card's review, left for airtime")
        {
            Before = Win, Cash = 3000, Taps = GiftCard, Held = "quote-gift-card",
            Meanwhile = "Back > MivelPayDashboardAirtimeButton", Sees = "AirtimeSubmitButton", Lacks = Confirm,
        },
        new("A gift card's code, left by Back")
        {
            Before = Win, Cash = 2742.5m, Held = "get-gift-card-code",
            Taps = $"{GiftCard} > {Confirm} > {Confirm} > Back > Back > MivelPayDashboardOrdersButton > View Code",
            Meanwhile = "Back > MivelPayDashboardAirtimeButton", Sees = "AirtimeSubmitButton", Lacks = "Copy code",
            Next = "Back > MivelPayDashboardOrdersButton > View Code", NextSees = "Copy code",
        },
    ];

    /// <summary>
    /// Adds 2000 to the first 1000 as withdrawable money. LateWithdrawals.Win calls it too, so
    /// another sum here changes the expected cash in both tables.
    /// </summary>
    public static void Win(WholeApp app) => app.Get<Ledger>().Move(new("prize", "1", "Winnings"), Account.House("GMD"),
        Account.Withdrawable(app.Player), 2000);
}
