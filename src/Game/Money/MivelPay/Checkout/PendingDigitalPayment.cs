namespace LudoMivel.Game;

/// <summary>
/// The one payment that waits in a checkout. It outlasts a restart, and belongs to the player who began it.
/// </summary>
public sealed record PendingDigitalPayment(string IntentRef, string ProductType, string CheckoutUrl, string Fingerprint)
{
    const string Stem = "LudoMivel.PendingDigital", Ref = Stem + "IntentRef", Product = Stem + "ProductType",
        Url = Stem + "CheckoutUrl", Print = Stem + "RequestFingerprint", User = Stem + "UserId",
        Shown = Stem + "PopupShownIntentRef", Dismissed = Stem + "PopupDismissedIntentRef";

    public static PendingDigitalPayment? Stored =>
        App.Settings.GetText(Ref) is { Length: > 0 } reference && App.Settings.GetInt(User) == LudoMivelSession.UserId
            ? new(reference, App.Settings.GetText(Product), App.Settings.GetText(Url), App.Settings.GetText(Print))
            : null;

    public bool WasShown => App.Settings.GetText(Shown) == IntentRef || App.Settings.GetText(Dismissed) == IntentRef;

    public static void Clear()
    {
        foreach (var key in (string[])[Ref, Product, Url, Print, User, Shown, Dismissed]) App.Settings.Delete(key);
        App.Settings.Save();
    }

    public void Save()
    {
        App.Settings.SetInt(User, LudoMivelSession.UserId);
        Store((Ref, IntentRef), (Product, ProductType), (Url, CheckoutUrl), (Print, Fingerprint));
    }

    public void MarkShown() => Store((Shown, IntentRef));

    public void MarkDismissed() => Store((Dismissed, IntentRef));

    static void Store(params (string Key, string Value)[] pairs)
    {
        foreach (var (key, value) in pairs) App.Settings.SetText(key, value);
        App.Settings.Save();
    }
}
