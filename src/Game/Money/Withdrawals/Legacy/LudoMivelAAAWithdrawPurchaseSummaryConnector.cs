/*
 * Drives the withdraw sheet of a scene: a repeated repair pass wires its buttons, Review reads the
 * sheet and asks for a fee quote, TakeQuote completes the form and fills the summary overlay, and
 * Request sends that same form. Both requests pass through Ask, which holds busy while a call runs
 * and hands the reply on or reports the failure. currentForm joins the two steps: it is stored
 * when a quote has been taken, so before a review there is nothing to send.
 */
using static LudoMivel.Game.Legacy.OlderMoneyWords;
using static LudoMivel.Game.LudoMivelAAAWithdrawForm;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Quotes, reviews and sends what the withdraw sheet holds. <see cref="WithdrawalFlow"/> replaced it; shown in
/// "Legacy.Withdraw.Connector".
/// </summary>
[Single]
public sealed class LudoMivelAAAWithdrawPurchaseSummaryConnector : Component
{
    public const string ServiceName = "LudoMivel_WithdrawPurchaseSummaryConnector_Service";

    const string Tag = "WithdrawPurchaseSummary", Part = "PurchaseSummary", ReviewTitle = "Review Withdrawal";

    /// <summary>
    /// Tried in this order, so a name with the Part prefix wins over a general one.
    /// </summary>
    static readonly string[] ConfirmNames =
    [
        Part + "ConfirmButton", Part + "BuyButton", Part + "RequestButton", "ConfirmButton", "BuyButton",
        "ContinueButton",
    ];

    static readonly string[] CloseNames =
        [Part + "CloseButton", Part + "CancelButton", Part + "BackButton", "CloseButton", "CancelButton", "BackButton"];

    /// <summary>What was quoted and may be sent.</summary>
    LudoMivelAAAWithdrawForm? currentForm;
    Button? requestButton;
    bool busy;

    /// <summary>
    /// The found node is kept in the property's own field; the lookup runs again when OrNull gives
    /// null for it.
    /// </summary>
    Node? WithdrawPanel => field = field.OrNull() ?? Loaded("WithdrawPanel");

    Node? Summary => field = field.OrNull() ?? Loaded(Part + "Overlay");

    public static void TryInstall(Scene scene) =>
        InstallService<LudoMivelAAAWithdrawPurchaseSummaryConnector>(scene, ServiceName, Tag);

    protected override void OnStart()
    {
        // Later passes meet the same buttons again, so whatever Repair does must bear repetition.
        if (!this.StandsDown()) Run(KeepRepairing(Repair, 0.75f));
    }

    static Label? TextNamed(Node? root, params string[] words) =>
        root?.AllBelow<Label>(inactive: true).Find(text => text.Node.Name.HoldsAny(words));

    /// <summary>
    /// A listed name comes first; the words are a second try, matched against node name and caption
    /// together, inactive buttons included.
    /// </summary>
    static Button? FindButton(Node sheet, string[] names, params string[] words) =>
        names.Select(sheet.Maybe<Button>).FirstOrDefault(button => button is not null)
        ?? sheet.AllBelow<Button>(inactive: true).Find(it => $"{it.Node.Name} {it.Caption()?.Text}".HoldsAny(words));

    /// <summary>
    /// FlatJson.Write gives a whole object, so [1..] cuts its opening brace and its fields follow
    /// the amount: {"amount":50,"payout_method":... The amount stands there as a bare number, and
    /// the provider goes out both as network and as bank_name. The form must be complete, as one
    /// accepted by TryRead is.
    /// </summary>
    static string Body(LudoMivelAAAWithdrawForm form) => $"{{\"amount\":{Exact(form.amount)}," + FlatJson.Write(
    [
        new("payout_method", form.method!), new("network", form.provider!), new("bank_name", form.provider!),
        new("account_name", form.accountName!), new("account_number", form.accountNumber!),
    ])[1..];

    void Repair()
    {
        if (WithdrawPanel is not { } sheet) return;
        foreach (var opener in Find.Named("WalletWithdrawButton", inactive: true))
            opener.Get<Button>().Wire(() => WithdrawPanel?.BringForward());
        var review = sheet.Maybe<Button>("WithdrawSubmitButton");
        review.Wire(Review);
        review.Caption()?.Text = ReviewTitle;
    }

    void Review()
    {
        if (busy) return;
        if (WithdrawPanel is null || !WithdrawSheetForm.TryRead(WithdrawPanel, out var form))
        {
            Say("Complete the missing withdrawal details.");
            return;
        }
        // Dropped before the new quote is asked for, so that a quote that fails leaves no older
        // form to send.
        currentForm = null;
        Ask("wallet/quote-withdrawal-fee.php", form, "Calculating withdrawal fee...",
            "Could not calculate withdrawal fee.", reply => TakeQuote(form, reply));
    }

    void TakeQuote(LudoMivelAAAWithdrawForm form, string reply)
    {
        (form.currency, form.feeSource) = (JsonScan.Text(reply, "currency"), JsonScan.Text(reply, "fee_source"));
        // Missing fields fall back to one another: for an amount of 100 and a reply that names
        // just a fee of 2, 100 is received and 102 deducted. The total therefore has to come last.
        form.amountToReceive = JsonScan.Number(reply, "amount_to_receive") ?? form.amount;
        form.withdrawalFee = JsonScan.Number(reply, "withdrawal_fee") ?? 0;
        form.totalDeducted = JsonScan.Number(reply, "total_deducted") ?? form.amountToReceive + form.withdrawalFee;
        form.hasEnoughBalance = JsonScan.Flag(reply, "has_enough_balance") ?? true;
        if (Summary is not { } sheet)
        {
            Say("PurchaseSummaryOverlay not found.");
            return;
        }
        // Stored after the check for the overlay, so a quote that could not be shown cannot be
        // sent either.
        Fill(sheet, currentForm = form);
        sheet.BringForward();
        Say(form.hasEnoughBalance ? "Review withdrawal summary." : "Insufficient balance for amount plus fee.");
    }

    void Fill(Node sheet, LudoMivelAAAWithdrawForm form)
    {
        TextNamed(sheet, "title")?.Text = ReviewTitle;
        // Matched by position: a row with index 0, 1 or 2 takes its sum from here instead of its
        // own value, and index 0 goes to the node whose name ends in Row1.
        decimal[] sums = [form.amountToReceive, form.withdrawalFee, form.totalDeducted];
        foreach (var (i, row) in form.ToSummaryRows().Index())
        {
            var value = i < sums.Length ? $"{form.currency.Code()} {Exact(sums[i])}".Trim() : row.Value!;
            sheet.MaybeBelow($"{Part}Row{i + 1}")?.WriteAll(("Label", row.Label!), ("Value", value));
        }
        requestButton = FindButton(sheet, ConfirmNames, "confirm", "purchase", "buy", "continue", "request");
        requestButton.Wire(Request);
        requestButton.Caption()?.Text = "Request Withdrawal";
        // A quote above the balance can still be read, but not sent.
        requestButton?.Interactable = form.hasEnoughBalance;
        FindButton(sheet, CloseNames, "close", "cancel", "back").Wire(() => sheet.Hidden());
    }

    void Request()
    {
        if (busy) return;
        if (currentForm is null)
        {
            Say("Please review withdrawal summary first.");
            return;
        }
        // Only a failure gives the button back here; after a success it stays off until another
        // quote fills the sheet.
        requestButton?.Interactable = false;
        Ask("wallet/request-withdrawal-v2.php", currentForm, "Submitting withdrawal request...",
            "Withdrawal request failed.", Sent, failed: () => requestButton.OrNull()?.Interactable = true);
    }

    void Sent(string reply)
    {
        Say(JsonScan.Text(reply, "request_ref") is { Length: > 0 } reference
            ? $"Withdrawal request submitted: {reference}"
            : "Withdrawal request submitted.");
        Summary?.Hidden();
        Find.First<LudoMivelAAAWalletPanelRuntimeConnector>(inactive: true)?.RefreshWalletData();
    }

    void Ask(string path, LudoMivelAAAWithdrawForm form, string waiting, string otherwise, Action<string> take,
        Action? failed = null)
    {
        // Nothing has been marked busy yet, so this way out has nothing to release, but it still
        // runs failed to restore the button.
        if (PayoutWords.SignedInLine is not { } line)
        {
            Fail("Session expired. Login again.");
            return;
        }
        busy = true;
        Say(waiting);
        // Review has set currentForm to null, so a quote takes the plain post; the form that
        // Request passes is currentForm itself and goes through WithdrawalRepeat.
        if (form == currentForm) WithdrawalRepeat.Send(line, path, Body(form), Say, Answered);
        else line.PostJson(path, Body(form), Answered);

        void Answered(LudoMivelBackendResult result)
        {
            busy = false;
            // The answer can arrive after the component was destroyed, which the comparison with
            // null reveals; the sheet is then left alone.
            if (this == null) return;
            // A successful call is not enough: the body must also carry a true success flag, and a
            // missing flag counts as failure.
            if (result.Success && JsonScan.Flag(result.Body, "success") == true) take(result.Body);
            else Fail(JsonScan.Text(result.Body, "message").Or(otherwise));
        }

        void Fail(string message)
        {
            Say(message);
            failed?.Invoke();
        }
    }

    /// <summary>
    /// Without a panel or a fitting label the message still reaches the log.
    /// </summary>
    void Say(string message)
    {
        TextNamed(WithdrawPanel, "status", "message", "note")?.Text = message;
        Log.Info($"[{Tag}] {message}");
    }
}
