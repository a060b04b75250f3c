namespace LudoMivel.Game;

/// <summary>The account that this install is bound to, as far as it knows. It outlasts a sign-out.</summary>
public static class DeviceBinding
{
    const string UserIdKey = "APP_DEVICE_BOUND_USER_ID", EmailKey = "APP_DEVICE_BOUND_EMAIL";

    public static string UserId => App.Settings.GetText(UserIdKey).Trim();

    public static string Email => SecurePrefs.GetMoved(EmailKey).Trim();

    /// <summary>A blank leaves what is stored.</summary>
    public static void Keep(string? userId, string? email)
    {
        if (!userId.IsBlank()) App.Settings.SetText(UserIdKey, userId!.Trim());
        if (!email.IsBlank()) SecurePrefs.Replace(EmailKey, email!.Trim());
        App.Settings.Save();
    }

    /// <summary>The account is gone, and the device is free.</summary>
    public static void Forget()
    {
        App.Settings.Delete(UserIdKey);
        SecurePrefs.DeleteKey(EmailKey);
        App.Settings.Save();
    }

    public static bool IsDifferentAccountAlreadyBoundToThisInstall(string userId, string email) =>
        UserId != "" && userId != "" && UserId != userId
        || Email != "" && email != "" && !Email.Equals(email, StringComparison.OrdinalIgnoreCase);
}
