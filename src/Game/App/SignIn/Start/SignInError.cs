namespace LudoMivel.Game;

/// <summary>Why the last sign-in failed. It is stored whole, and shown until the player tries again.</summary>
public readonly record struct SignInError(
    string Code, string Message, string LinkedEmail = "", string RequestedEmail = "")
{
    public const string RequestedEmailKey = "LAST_AUTH_REQUESTED_EMAIL";

    static readonly string[] Keys =
    [
        "LAST_AUTH_ERROR_STATUS", "LAST_AUTH_ERROR_CODE", "LAST_AUTH_ERROR_MESSAGE", "LAST_AUTH_LINKED_EMAIL",
        RequestedEmailKey,
    ];

    public static SignInError Last => new(Stored(1), Stored(2), Stored(3), Stored(4));

    public bool IsPresent => Code != "" || Message != "";

    /// <summary>The account is bound to another device.</summary>
    public bool IsOtherDeviceCase =>
        Code.SameAs("google_linked_other_device") || Code.SameAs("google_account_linked_other_device");

    /// <summary>This device is bound to another account.</summary>
    public bool IsSamePhoneAccountChangeCase =>
        Code.SameAs("device_linked") || Code.SameAs("device_already_linked") || Code.SameAs("account_already_linked");

    public static void ClearLastAuthError()
    {
        foreach (var key in Keys) App.Settings.Delete(key);
        App.Settings.Save();
    }

    public void PersistAuthError()
    {
        foreach (var (key, value) in Keys.Zip(["error", Code, Message, LinkedEmail, RequestedEmail]))
            App.Settings.SetText(key, value);
        App.Settings.Save();
    }

    static string Stored(int field) => App.Settings.GetText(Keys[field]).Trim();
}
