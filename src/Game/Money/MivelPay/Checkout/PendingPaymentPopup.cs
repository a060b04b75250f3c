/*
 * Shows the waiting payment in a drawer whose buttons call back into
 * LudoMivelDirectPaymentController. The constructor builds it once, hidden. Open collects the
 * facts of one payment and shows it as pending, and each later status goes through ApplyStatusUi,
 * which writes all the texts anew from the kept facts and price. It asks the backend nothing
 * itself.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using static LudoMivel.Game.DigitalPaymentIntentRequest;
using static LudoMivel.Game.LudoMivelDigitalPaymentProductType;

namespace LudoMivel.Game;

/// <summary>Tells that a checkout is waiting, over whatever screen is up.</summary>
sealed class PendingPaymentPopup
{
    static readonly Color Waiting = Color.Bytes(255, 221, 88), Paid = Color.Bytes(120, 166, 255);

    readonly Node root;
    readonly Label title, body, pill;

    /// <summary>All but the one that closes it.</summary>
    readonly Node[] untilPaid;

    /// <summary>
    /// Set by Open and kept, because a status reply does not repeat what was ordered.
    /// </summary>
    string request = "";
    (string Label, string? Value)[] facts = [];
    /// <summary>
    /// The last price known. Replies may leave it out.
    /// </summary>
    DigitalQuote? price;

    public PendingPaymentPopup(LudoMivelDirectPaymentController owner)
    {
        // Placed under the controller's own node and not in a screen, so one drawer serves them
        // all.
        root = owner.Node.Item("LudoMivelDigitalPaymentStatusDrawer").Hidden().Layered(CanvasOrders.Notice)
            .Carrying<SelfStyled>();
        var overlay = root.ScaledPage().Filled("Overlay");
        var sheet = overlay.BottomSheet("Sheet", "", owner.HandleClosePendingPopup);
        overlay.Active = true;
        (title = sheet.Child("Title")!.Get<Label>()!).Node.Name = "StatusTitle";
        body = sheet.Prose("StatusBody", "", 14, Font.Regular, Muted);
        pill = sheet.Item("StatusPill").High(36).Tint(Color.Clear, corner: 18).Node
            .Filled("Text", 10, 2, 10, 2).Say("", 14, Font.Bold, Waiting);
        (string, string, bool, Action)[] buttons =
        [
            ("OpenPaymentPageButton", "Open Payment Link Again", true, owner.HandleOpenPaymentLinkAgain),
            ("CheckStatusButton", "I Have Paid", false, owner.HandleIHavePaid),
            ("ChooseDifferentProductButton", "Choose Different Product", false, owner.HandleChooseDifferentProduct),
            ("CloseStatusButton", "Close", false, owner.HandleClosePendingPopup),
        ];
        foreach (var (name, text, gold, tapped) in buttons)
            sheet.Item(name).High(48).SlabButton(text, gold).Calling(tapped);
        // The range leaves out the last button, so CloseStatusButton must stay at the end of the
        // list.
        untilPaid = [.. buttons[..^1].Select(button => sheet.Child(button.Item1)!)];
    }

    public bool IsOpen => root.Active;

    /// <param name="order">Not known after a restart.</param>
    public void Open(PendingDigitalPayment payment, DigitalPaymentIntentRequest? order, DigitalQuote? price)
    {
        this.price = price;
        // A null value means that the line is left out. Without the order only Product and
        // Provider remain, besides what the price adds.
        facts =
        [
            ("Amount", order is null ? null : Money(order.amount, order.destination_currency_code)),
            ("Product", FormatProductType(payment.ProductType)),
            ("Recipient", order?.recipient_email.Or(order.phone_number)), ("Provider", ProviderLabel),
            ("Pay With",
                order is null ? null : LudoMivelMivelPayPaymentMethods.FormatMethodLabel(order.payment_method)),
        ];
        // Ends in a blank line because the facts follow it directly in the body.
        request = $"Complete your payment in {ProviderLabel} checkout. You can also choose a different product "
            + "if you have not paid yet.\n\n";
        root.Active = true;
        // Resets title, buttons and pill, which may still show the end of an earlier payment. The
        // controller applies the real status afterwards, where it has one.
        ApplyStatusUi(new("pending", "", ""));
    }

    public void Close() => root.Active = false;

    /// <summary>Until the backend calls it paid, the pill tells what the provider says.</summary>
    public void ApplyStatusUi(DigitalPaymentStatusResponse payment)
    {
        var isPaid = payment.Status == "paid";
        // A reply without a price keeps the earlier one, so fee and total do not vanish at the
        // next poll.
        price = payment.Price ?? price;
        (string Label, string? Value)[] lines =
            [.. facts, ("MivelPay Fee", MoneyOf(price?.Fee)), ("You Pay", MoneyOf(price?.Total))];
        var details = string.Join('\n',
            lines.Where(line => line.Value is not null).Select(line => $"{line.Label}: {line.Value}"));
        title.Text = isPaid ? DigitalPaymentStatusResponse.Confirmed : "Waiting for payment...";
        body.Text = isPaid ? details : request + details;
        // Once paid, only Close is left: paying again or changing the product no longer applies. A
        // later pending status brings the others back.
        foreach (var button in untilPaid) button.Active = !isPaid;
        (pill.Text, pill.Color) = (isPaid ? "paid" : payment.ProviderStatus) switch
        {
            "fulfilled" => ("Payment successful.", Color.Bytes(72, 196, 120)),
            "paid" => (DigitalPaymentStatusResponse.Confirmed, Paid),
            "requires_payment_method" => ($"Complete your payment in {ProviderLabel} checkout.", Waiting),
            "processing" => ("Waiting for payment confirmation.", Waiting),
            "refunded" => ("Refunded to withdrawable balance", Color.Bytes(255, 180, 72)),
            "provider_failed" => ("Provider failed. Contact support.", Color.Bytes(255, 120, 84)),
            "failed" or "expired" or "cancelled" or "canceled" => ("Payment failed/expired", Color.Bytes(255, 96, 96)),
            _ => ("Waiting for payment", Waiting),
        };
        // Faint, or it would pass for one more button.
        pill.Node.Parent!.Get<Picture>()!.Color = pill.Color.WithAlpha(0.12f);
    }

    /// <summary>
    /// A null amount is not greater than zero, so a missing price ends here before its currency is
    /// read. Zero gives no line either: a fee of 0 with a total of 105 shows only "You Pay".
    /// </summary>
    string? MoneyOf(decimal? amount) => amount > 0 ? Money(amount.Value, price!.WalletCurrency) : null;

    static string Money(decimal amount, string currency) => $"{amount.Short()} {currency}";

    /// <summary>
    /// A type that is not known here, such as one read back empty, falls to the general name.
    /// </summary>
    static string FormatProductType(string productType) =>
        productType switch { GiftCard => "Gift Card", Data => "Data", Airtime => "Airtime", _ => "MivelPay" };
}
