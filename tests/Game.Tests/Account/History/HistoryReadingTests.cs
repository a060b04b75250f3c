/*
 * Checks the steps that turn an operator's reply into what the history shows: finding the list in
 * the reply, reading money and dates, choosing a category, merging records, and wording them for
 * support. Most tests hand text or a small record straight to one method and compare the result,
 * with no page open. The merging test goes further and feeds two replies to a binder, one for
 * transactions and one for games, from which the timeline's items are built.
 */
namespace LudoMivel.Game.Tests.AccountArea;

/// <summary>From a reply to a line of the timeline.</summary>
public sealed class HistoryReadingTests : IDisposable
{
    readonly TestApp app = new();

    /// <summary>
    /// In turn: an empty list gives way to the filled one beside it, the list may sit inside data,
    /// text before the JSON, a capital in the key and a cut end do no harm, and a bare array will
    /// do. The id reads as "7" whether it is sent as a number or as text.
    /// </summary>
    [Theory]
    [InlineData("""{"transactions":[],"history":[{"id":7}]}""")]
    [InlineData("""{"data":{"transactions":[{"id":"7"}]}}""")]
    [InlineData("""Warning: x {"Transactions": [{"id":7}], "cut""")]
    [InlineData(""" [{"id":7}]""")]
    public void The_list_is_found_in_every_shape(string body) =>
        Assert.Equal("7", HistoryReplies.ParseTransactionItems(body).Single()!.id);

    /// <summary>
    /// Each case is wrapped in brackets, so it can name several records. "Paid " comes back trimmed
    /// and in lower case, and of two entries for W1 with a null between them the answer is "sent",
    /// read from request_ref and withdrawal_status.
    /// </summary>
    [Theory]
    [InlineData("""{"reference":"W1","type":"withdrawal","status":"Paid "}""", "W1", "paid")]
    [InlineData("""{"reference":"W1","type":"deposit","status":"paid"}""", "W1", "")]
    [InlineData("""
        {"reference":"W1","type":"withdraw","status":"on_hold"}, null,
        {"request_ref":"W1","type":"withdraw","withdrawal_status":"Sent"}
        """, "W1", "sent")]
    [InlineData("""{"type":"withdrawal","status":"paid"}""", "", "")]
    public void A_payout_status_is_that_of_the_named_withdrawal(string items, string reference, string status) =>
        Assert.Equal(status, HistoryReplies.ReadWithdrawalPayoutStatus($"[{items}]", reference));

    [Fact]
    public void A_receipt_tells_every_type_in_French()
    {
        string[] types =
        [
            "deposit", "deposit_bonus", "withdrawal", "withdrawal_return", "entry", "refund", "match", "contest-entry",
            "contest-refund", "contest-prize", "top-up", "gift-card", "order-refund", "coin_pack", "practice_reward",
            "graduate_bonus", "welcome", "welcome_coins", "daily_bonus", "referral", "carried_forward",
        ];
        // Compares what is left over with nothing, so a failure names the wordings that have no
        // French. A new type is checked once it is added to the list above.
        Assert.DoesNotContain(types.Select(HistoryReceipt.HumanizeDetailIdentifier)
, type => !LudoMivelFrenchText.Knows(type));
    }

    /// <summary>
    /// Several words can apply to one type: entry_fee_refund holds both "entry" and "refund" and
    /// goes to Refunds, and a deposit bonus stays with Deposit.
    /// </summary>
    [Theory]
    [InlineData("entry_fee_refund", "Refunds")]
    [InlineData("Deposit bonus", "Deposit")]
    [InlineData("Coin pack purchase", "MivelShop")]
    [InlineData("practice_reward", "Winnings")]
    public void The_first_word_that_applies_gives_the_category(string type, string category) =>
        Assert.Equal(category, HistoryRecords.Of(new WalletHistoryItem { type = type }).Kind);

    /// <summary>
    /// The result is prize less fee: 25 - 10 gives +D15.00, and a missing prize counts as nothing
    /// won, so a fee of 10 gives -D10.00. With neither sent there is a dash instead of a zero.
    /// </summary>
    [Theory]
    [InlineData("10", "25", "+D15.00")]
    [InlineData("10", null, "-D10.00")]
    [InlineData("10", "10", "D0.00")]
    [InlineData(null, null, "—")]
    public void A_net_result_is_worked_out_where_none_is_sent(string? fee, string? prize, string net) => Assert.Equal(
        net, HistoryFormats.FormatGameNetAmount(new() { entry_fee = fee, prize = prize, currency_code = "gmd" }));

    /// <summary>
    /// A hyphen is read as a minus and written back as the true minus sign, with two decimals.
    /// Coins, MVC and a score have no currency that counts, so they give null.
    /// </summary>
    [Theory]
    [InlineData("−D 600.00", "−D 600.00")]
    [InlineData("+₵1,250.5", "+₵1,250.50")]
    [InlineData("-L$3", "−L$3.00")]
    [InlineData("-100 Coins", null), InlineData("+20 MVC", null)]
    [InlineData("Score 1,284", null)]
    public void Only_money_counts_and_keeps_its_currency(string shown, string? read) =>
        Assert.Equal(read, ActivityMoney.TryParseMoney(shown)?.FormatSignedMoney());

    [Theory]
    [InlineData(0, "Today", true)]
    [InlineData(1, "Yesterday", true)]
    [InlineData(7, "This Week", true)]
    [InlineData(8, null, false)]
    public void A_week_is_today_and_seven_days(int daysAgo, string? group, bool isInWeek)
    {
        // Counted back from the app's clock, the one the group names go by. Seven days back is
        // still inside, so the week spans eight calendar days.
        var date = App.Clock.LocalNow.Date.AddDays(-daysAgo);
        Assert.Equal(isInWeek, ActivityDates.MatchesDate(date, HistoryFilter.DateFilter.Week));
        if (group is not null) Assert.Equal(group, ActivityDates.FormatDateGroup(date));
    }

    [Fact]
    public void Records_merge_only_when_they_are_the_same()
    {
        var binder = new Node("History").Add<LudoMivelAAAHistoryCenterPanelBackendBinder>();
        binder.Show("""
            [{"id":12,"title":"Bonus"}, null, {"reference":"m5","title":"Entry"}, {"reference":"M5","title":"Prize"},
             {"reference":"M5","title":"Prize"}]
            """, """{"data":[{"id":12,"title":"Twelve","opponent":"Cupcake"},{"id":"M5","title":"Five"}]}""");

        var items = ActivityItem.BuildItemsFromBinder(binder);
        // The null is skipped, the repeated Prize falls away, and the game M5 adds no line to a
        // reference already listed. Entry and Prize share a reference but differ in title, so both
        // stay, and so do transaction 12 and game 12, which are different things.
        Assert.Equal(["Bonus", "Entry", "Prize", "Twelve"], items.Select(item => item.Record.Title));
        // Keys count places in the reply from 1, the null included, so Entry in third place is
        // HistoryTxnRow_3.
        Assert.Equal(("HistoryTxnRow_3", HistoryTab.Matches), (items[1].Key, items[3].Category));
        Assert.Equal("HistoryGameRow_1", binder.KeyOf(new(MatchId: 12)));

        binder.Show("""{"success":false,"message":"Closed for today."}""", "[]");
        Assert.Equal("Closed for today.", binder.Problem);
        // The refused transactions leave the games' tab without a problem, as their own reply was
        // a valid empty list.
        Assert.Null(binder.ProblemOf(HistoryTab.Matches));
    }

    /// <summary>
    /// The type decides which of the two ids is filled, and leading zeros drop out: W-00912 gives
    /// 912. Digits mixed with letters, as in 3FA9, or a number too large for an int give 0.
    /// </summary>
    [Theory]
    [InlineData("Withdrawal", "W-00912", 0, 912)]
    [InlineData("deposit reversal", "TX 4411", 4411, 0)]
    [InlineData("deposit", "DEP-3FA9", 0, 0)]
    [InlineData("deposit", "99999999999", 0, 0)]
    public void Support_is_told_which_payment_is_meant(string type, string reference, int deposit, int withdrawal)
    {
        var context = LudoMivelMivelBotBridge.ParseHistoryContext(
            HistoryRecords.Of(new WalletHistoryItem { type = type, reference = reference }).Record);
        Assert.Equal((deposit, withdrawal), (context.DepositId, context.WithdrawalId));
    }

    [Fact]
    public void In_French_a_question_about_a_record_is_French_but_for_its_reference()
    {
        LudoMivelRuntimeLocalizationBridge.Bootstrap();
        LudoMivelOnboardingPrefs.SetLanguage("fr");
        var (record, _) = HistoryRecords.Of(new WalletHistoryItem
        {
            type = "match", title = "Match payout", amount_label = "+D 45", status = "completed",
            reference = "TX-000002",
        });
        Assert.StartsWith("Historique : Versement de la partie | +D 45 | terminé | Réf. : TX-000002",
            LudoMivelMivelBotBridge.BuildHistorySupportPrefill(record));
    }

    public void Dispose() => app.Dispose();
}
