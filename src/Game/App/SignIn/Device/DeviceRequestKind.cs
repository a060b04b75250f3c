namespace LudoMivel.Game;

/// <summary>One of the two requests that a refused sign-in allows: where it goes, and what is stored of it.</summary>
sealed record DeviceRequestKind(string Key, string Path, string Field, string Sending, string Failed)
{
    /// <summary>Moves this device to the account that was refused.</summary>
    public static readonly DeviceRequestKind Change = new("LAST_AUTH_ACCOUNT_CHANGE", "auth/device/request_change.php",
        "change_token", "Sending verified account-change request...", "Could not submit the account-change request.");

    /// <summary>Takes the account off a device that is lost.</summary>
    public static readonly DeviceRequestKind Recovery = new("LAST_AUTH_DEVICE_RECOVERY",
        "auth/device/request_device_recovery.php", "recovery_token", "Sending verified device-recovery request...",
        "Could not submit the device-recovery request.");

    readonly string tokenKey = Key + "_TOKEN", pendingKey = Key + "_PENDING", numberKey = Key + "_REQUEST";

    /// <summary>The sign-in site's proof that the account is the player's.</summary>
    public string Token => SecurePrefs.GetString(tokenKey).Trim();

    public bool IsPending => App.Settings.GetInt(pendingKey) == 1;

    /// <summary>The backend's number of the request that was sent last; 0 when it gave none.</summary>
    public int Number { get => App.Settings.GetInt(numberKey); set => App.Settings.SetInt(numberKey, value); }

    public void Store(string token = "", bool isPending = false)
    {
        if (token == "") SecurePrefs.DeleteKey(tokenKey);
        else SecurePrefs.Replace(tokenKey, token);
        App.Settings.SetInt(pendingKey, isPending ? 1 : 0);
        App.Settings.Save();
    }
}
