/*
 * Builds the payment method sheet once, hidden, and styles its choice buttons. MethodSheetState,
 * added to the root here, later finds the nodes by name to fill and show them, so a name changed
 * in one place must change in the other. Choices and Summary are read by both, which keeps buttons
 * and rows in step.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using static LudoMivel.Game.LudoMivelMivelPayPaymentMethods;

namespace LudoMivel.Game;

/// <summary>
/// The objects of the sheet that asks how to pay. The payer's network and number are asked by the checkout.
/// </summary>
public static class LudoMivelMivelPayPaymentMethodOverlayHierarchy
{
    public const string OverlayName = "MivelPayPaymentMethodOverlay";

    /// <summary>
    /// The order is that of the buttons, and the first one offered becomes the choice when the
    /// order's own method is not on offer.
    /// </summary>
    internal static readonly (string Method, string Name)[] Choices =
    [
        (WithdrawableBalance, "ChoiceWalletButton"), (MobileMoney, "ChoiceMobileMoneyButton"),
        (BankTransfer, "ChoiceBankTransferButton"), (LudoMivelMivelPayPaymentMethods.Card, "ChoiceCardButton"),
    ];

    /// <summary>
    /// The label also names the row, as in "Row_Operator", by which MethodSheetState renames it for
    /// gift cards.
    /// </summary>
    internal static readonly (string Label, string Name)[] Summary =
    [
        ("Operator", "SummaryOperator"), ("Phone", "SummaryPhone"), ("Product", "SummaryProduct"),
        ("Network Price", "SummaryNetworkPrice"), ("Wallet Debit", "SummaryWalletPay"),
    ];

    public static Node Build(Node host)
    {
        var state = host.Filled(OverlayName).Hidden().Carrying<SelfStyled>().Add<MethodSheetState>();
        var overlay = state.Node.ScaledPage().Filled("Overlay");
        var sheet = overlay.BottomSheet("Sheet", "", () => MethodSheetState.CloseMethodSheet());
        // The overlay stays on; the sheet is shown and hidden through the root.
        overlay.Active = true;
        sheet.Child("Title")!.Name = "PaymentMethodTitleText";
        sheet.Prose("PaymentMethodEyebrowText", "", 13, Font.Bold, Gold).Node.MoveFirst();
        var box = sheet.Item("SummaryBox").SlabColumn(4);
        foreach (var (label, name) in Summary) box.FactRow("Row_" + label, label, name);
        foreach (var (method, name) in Choices)
            sheet.Item(name).High(44).SlabButton(FormatMethodLabel(method)).Calling(() => state.SetChoice(method));
        sheet.Prose("CheckoutMethodNote", "", 13, Font.Regular, Muted);
        sheet.Item("ContinueButton").High(50).SlabButton("Continue", gold: true).Calling(state.HandleContinue);
        sheet.Item("BackButton").High(44).SlabButton("Go Back").Calling(() => MethodSheetState.CloseMethodSheet());
        return state.Node;
    }

    public static void ApplyChoiceVisual(Node button, bool isSelected)
    {
        button.Get<ProfileCardSurface>()!.Gold = isSelected;
        // Inactive labels are searched too, because the choice is styled before the sheet is
        // shown.
        button.GetBelow<Label>(inactive: true)!.Color = isSelected ? Color.Black : White;
    }
}
