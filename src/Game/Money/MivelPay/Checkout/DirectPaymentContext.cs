namespace LudoMivel.Game;

/// <summary>What a form hands to the sheet that asks how to pay. The order's method is the one preselected.</summary>
public sealed record DirectPaymentContext(
    DigitalPaymentIntentRequest Order, string ProductLabel, string PriceLabel, string WalletPayLabel,
    IReadOnlyList<string> AvailablePaymentMethods, Action OnWalletPurchase, Action<string> ShowToast,
    bool MobileMoneyOnly = false);
