/*
 * Carries one sign-in failure from the place that finds it to the screen that shows it, through
 * storage. PersistAuthError writes it, Last reads it back and ClearLastAuthError removes it when a
 * new attempt begins or the player logs out. Code and message lie in the plain settings, the two
 * email addresses in SecurePrefs.
 */
namespace LudoMivel.Game;

/// <summary>Why the last sign-in failed. It is stored whole, and shown until the player tries again.</summary>
public readonly record struct SignInError(
    string Code, string Message, string LinkedEmail = "", string RequestedEmail = "")
{
    const string StatusKey = "LAST_AUTH_ERROR_STATUS", CodeKey = "LAST_AUTH_ERROR_CODE",
        MessageKey = "LAST_AUTH_ERROR_MESSAGE", RequestedEmailKey = "LAST_AUTH_REQUESTED_EMAIL";

    public static SignInError Last => new(App.Settings.GetText(CodeKey).Trim(), App.Settings.GetText(MessageKey).Trim(),
        SecurePrefs.GetMoved(AuthService.LinkedEmailKey).Trim(), SecurePrefs.GetMoved(RequestedEmailKey).Trim());

    /// <summary>
    /// Either part is enough: a failure may have a code without a message, or the reverse. Email
    /// addresses alone do not count.
    /// </summary>
    public bool IsPresent => Code != "" || Message != "";

    /// <summary>The account is bound to another device.</summary>
    public bool IsOtherDeviceCase =>
        Code.SameAs("google_linked_other_device") || Code.SameAs("google_account_linked_other_device");

    /// <summary>This device is bound to another account.</summary>
    public bool IsSamePhoneAccountChangeCase =>
        Code.SameAs("device_linked") || Code.SameAs("device_already_linked") || Code.SameAs("account_already_linked");

    public static void ClearLastAuthError()
    {
        foreach (var key in (string[])[StatusKey, CodeKey, MessageKey]) App.Settings.Delete(key);
        foreach (var key in (string[])[AuthService.LinkedEmailKey, RequestedEmailKey]) SecurePrefs.DeleteKey(key);
        App.Settings.Save();
    }

    /// <summary>
    /// Writes each field, blank ones too, so that no address of an earlier failure stays beside the
    /// new code.
    /// </summary>
    public void PersistAuthError()
    {
        App.Settings.SetText(StatusKey, "error");
        App.Settings.SetText(CodeKey, Code);
        App.Settings.SetText(MessageKey, Message);
        SecurePrefs.Replace(AuthService.LinkedEmailKey, LinkedEmail);
        SecurePrefs.Replace(RequestedEmailKey, RequestedEmail);
        App.Settings.Save();
    }
}
