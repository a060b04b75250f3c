/*
 * Fills the payment method sheet for one purchase and carries out the choice made on it. Show
 * finds the single sheet and configures it from the context; taps go through SetChoice, and
 * HandleContinue either calls the form's wallet purchase or hands the order to
 * LudoMivelDirectPaymentController. The sheet is reused, so each showing must set again whatever
 * the last one changed.
 */
using static LudoMivel.Game.LudoMivelMivelPayPaymentMethodOverlayHierarchy;
using static LudoMivel.Game.LudoMivelMivelPayPaymentMethods;

namespace LudoMivel.Game;

/// <summary>Home's sheet that asks how to pay, for a form that has no choice of its own.</summary>
public sealed class MethodSheetState : Component
{
    const string MobileNote = "Choose your mobile money provider securely in ModemPay checkout.";

    /// <summary>What the rows of a top-up are called on a gift card's sheet.</summary>
    static readonly (string Row, string OfGiftCard)[] GiftCardLabels =
        [("Operator", "Service"), ("Phone", "Recipient"), ("Network Price", "Price")];

    DirectPaymentContext? purchase;
    string choice = WithdrawableBalance;

    public static void Show(DirectPaymentContext context)
    {
        // The sheet is hidden between uses, so inactive nodes have to be searched.
        if (Find.First<MethodSheetState>(inactive: true) is { } sheet) sheet.ConfigureMethodSheet(context);
        else context.ShowToast("Payment overlay is missing from HomeScene.");
    }

    /// <summary>False when none was shown.</summary>
    public static bool CloseMethodSheet()
    {
        if (Find.First<MethodSheetState>() is not { } sheet) return false;
        sheet.Node.Active = false;
        return true;
    }

    public void SetChoice(string method)
    {
        choice = method;
        // All buttons are styled again, which takes the mark off the earlier choice.
        foreach (var (type, name) in Choices) ApplyChoiceVisual(Node.FindBelow(name)!, type == method);
        Node.SetText("CheckoutMethodNote", method == MobileMoney ? MobileNote : "Continue to secure checkout.");
        Node.SetText("ContinueButton", IsCheckoutMethod(method) ? "CONTINUE TO CHECKOUT" : "CONTINUE");
    }

    public void HandleContinue()
    {
        // Closing first also guards against a second tap: it finds no open sheet and buys nothing.
        if (!CloseMethodSheet() || purchase is null) return;
        // The order is copied with the chosen method, and the form's own stays as it was.
        if (!IsCheckoutMethod(choice)) purchase.OnWalletPurchase();
        else LudoMivelDirectPaymentController.EnsureInstance()
            .CreateDigitalPaymentIntent(purchase.Order with { payment_method = choice }, purchase.ShowToast);
    }

    void ConfigureMethodSheet(DirectPaymentContext context)
    {
        var (order, method) = ((purchase = context).Order, context.Order.payment_method);
        // A form that already picked an available checkout method only gets a confirmation: no
        // choice button is shown, and Continue uses that method.
        var isLocked = IsCheckoutMethod(method) && context.AvailablePaymentMethods.Contains(method);
        // The wallet depends on MobileMoneyOnly alone, the others on the list. With the wallet
        // preselected and only mobile money listed, both are offered; with MobileMoneyOnly, just
        // mobile money.
        string[] offered = isLocked ? [] : [.. Choices.Select(it => it.Method).Where(type =>
            type == WithdrawableBalance ? !context.MobileMoneyOnly : context.AvailablePaymentMethods.Contains(type))];
        foreach (var (type, name) in Choices) Node.FindBelow(name)!.Active = offered.Contains(type);
        // A locked method is missing from the offered ones, so it has to be let through
        // separately.
        SetChoice(isLocked || offered.Contains(method) ? method : offered.FirstOrDefault(WithdrawableBalance));
        // In the order of Summary, since Zip pairs them by position. An email address goes before
        // the phone number.
        string[] values =
        [
            order.IsGiftCard ? "Gift Card" : order.network_name, order.recipient_email.Or(order.phone_number),
            context.ProductLabel, context.PriceLabel, context.WalletPayLabel,
        ];
        foreach (var (row, value) in Summary.Zip(values)) Node.SetText(row.Name, value);
        // Written for top-ups too, or the labels of an earlier gift card would stay.
        foreach (var (row, ofGiftCard) in GiftCardLabels)
            Node.SetText("Row_" + row, order.IsGiftCard ? ofGiftCard : row);
        var (eyebrow, note) = method switch
        {
            MobileMoney => ("Mobile money", MobileNote),
            BankTransfer => ("Bank transfer", "Continue to secure bank transfer checkout."),
            _ => ("Card", "Continue to secure card checkout."),
        };
        Node.SetText("PaymentMethodEyebrowText", isLocked ? eyebrow : "Payment method");
        Node.SetText("PaymentMethodTitleText", isLocked ? "Continue to secure checkout" : "Choose how you want to pay");
        // Has to follow SetChoice, which has just written the general note.
        if (isLocked) Node.SetText("CheckoutMethodNote", note);
        Node.Parent!.Active = true;
        // Home hides its overlays by fading them, too.
        Node.Switch(true);
        Node.MoveLast();
        Node.LiftOverScenes();
    }
}
