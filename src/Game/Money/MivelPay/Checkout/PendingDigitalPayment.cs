namespace LudoMivel.Game;

/// <summary>
/// The one payment of a player that waits in a checkout. It outlasts a restart, and the other players of this device.
/// Whoever has the checkout's address can see and use it, so that is kept as a secret.
/// </summary>
public sealed record PendingDigitalPayment(string IntentRef, string ProductType, string CheckoutUrl, string Fingerprint)
{
    const string Stem = "LudoMivel.PendingDigital", OldOwner = Stem + "UserId";
    const string Ref = "IntentRef", Product = "ProductType", Url = "CheckoutUrl", Print = "RequestFingerprint",
        Shown = "PopupShownIntentRef", Dismissed = "PopupDismissedIntentRef";

    static readonly string[] Fields = [Ref, Product, Url, Print, Shown, Dismissed];

    /// <summary>Home asks for it every few seconds, so its key is kept.</summary>
    static (int User, string Key) ownRef = (0, KeyOf(Ref, 0));

    /// <summary>That of the player who is signed in.</summary>
    public static PendingDigitalPayment? Stored
    {
        get
        {
            GiveOldToItsOwner();
            if (ownRef.User != LudoMivelSession.UserId)
                ownRef = (LudoMivelSession.UserId, KeyOf(Ref, LudoMivelSession.UserId));
            return App.Settings.GetText(ownRef.Key) is { Length: > 0 } reference
                ? new(reference, Read(Product), SecurePrefs.GetMoved(OwnKey(Url)), Read(Print))
                : null;
        }
    }

    public bool WasShown => Read(Shown) == IntentRef || Read(Dismissed) == IntentRef;

    public static void Clear()
    {
        foreach (var field in Fields) App.Settings.Delete(OwnKey(field));
        SecurePrefs.DeleteKey(OwnKey(Url));
        App.Settings.Save();
    }

    /// <param name="user">Who ordered, though another may be signed in by now.</param>
    public void Save(int user)
    {
        SecurePrefs.Replace(KeyOf(Url, user), CheckoutUrl);
        Store(user, (Ref, IntentRef), (Product, ProductType), (Print, Fingerprint));
    }

    public void MarkShown() => Store(LudoMivelSession.UserId, (Shown, IntentRef));

    public void MarkDismissed() => Store(LudoMivelSession.UserId, (Dismissed, IntentRef));

    static string KeyOf(string field, int user) => $"{Stem}{field}.{user}";

    static string OwnKey(string field) => KeyOf(field, LudoMivelSession.UserId);

    static string Read(string field) => App.Settings.GetText(OwnKey(field));

    static void Store(int user, params (string Field, string Value)[] values)
    {
        foreach (var (field, value) in values) App.Settings.SetText(KeyOf(field, user), value);
        App.Settings.Save();
    }

    /// <summary>Earlier versions kept one for the whole device.</summary>
    static void GiveOldToItsOwner()
    {
        if (!App.Settings.Has(OldOwner)) return;
        Store(App.Settings.GetInt(OldOwner),
            [.. Fields.Select(field => (field, App.Settings.GetText(Stem + field)))]);
        foreach (var field in Fields) App.Settings.Delete(Stem + field);
        App.Settings.Delete(OldOwner);
        App.Settings.Save();
    }
}
