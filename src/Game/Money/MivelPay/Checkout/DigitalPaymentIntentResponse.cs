namespace LudoMivel.Game;

/// <summary>The backend's answer to a new payment. What it leaves out is empty.</summary>
public sealed record DigitalPaymentIntentResponse(bool Success, string Message, string IntentRef, string CheckoutUrl);
