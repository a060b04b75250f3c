namespace LudoMivel.Game;

/// <summary>
/// Secrets by key, encrypted on the disk. What cannot be written there lasts until the app ends and never reaches the
/// plain settings; those are only read, for what older releases left in them.
/// </summary>
public static class SecurePrefs
{
    static readonly string[] OnceKeptPlain =
    [
        "auth_token", "USER_ID", "FIREBASE_UID", "PLAYER_EMAIL", "PLAYER_PHONE", "LW_PENDING_SETTLEMENT_TOKEN",
        "LW_PENDING_SETTLEMENT_PAYLOAD", "GAMEPLAY_SESSION_SETTLEMENT_TOKEN",
    ];

    static readonly PerRun<Dictionary<string, string>> unsaved = new(() => new(StringComparer.Ordinal));

    public static bool IsEncryptedStoreAvailable => App.Secrets.IsOpen;

    public static string GetString(string key, string defaultValue = "")
    {
        if (unsaved.Value.TryGetValue(key, out var recent)) return recent;
        return App.Secrets.IsOpen ? App.Secrets.Get(key) ?? defaultValue : App.Settings.GetText(key, defaultValue);
    }

    /// <summary>Keeps the secret; false when it will be gone after a restart.</summary>
    public static bool SetString(string key, string? value)
    {
        var safe = App.Secrets.Set(key, value ?? "");
        if (safe) unsaved.Value.Remove(key);
        else unsaved.Value[key] = value ?? "";
        return safe;
    }

    public static void DeleteKey(string key)
    {
        App.Settings.Delete(key);
        unsaved.Value.Remove(key);
        App.Secrets.Delete(key);
    }

    /// <summary>Keeps a new secret, and drops the plain copy of the old one.</summary>
    public static void Replace(string key, string? value)
    {
        SetString(key, value);
        App.Settings.Delete(key);
    }

    /// <summary>The secret; a plain copy of an older release moves into the encrypted store first.</summary>
    public static string GetMoved(string key)
    {
        if (GetString(key) is { Length: > 0 } secret) return secret;
        MigrateFromSettingsStore(key);
        return GetString(key);
    }

    /// <summary>Moves a plain value into the encrypted store. It stays where it is until it is safely there.</summary>
    public static void MigrateFromSettingsStore(string key)
    {
        if (!App.Settings.Has(key)) return;
        var plain = App.Settings.GetText(key);
        if (plain != "" && !SetString(key, plain)) return;
        App.Settings.Delete(key);
        App.Settings.Save();
    }

    /// <summary>Before the first scene.</summary>
    public static void MigrateAllOnStartup()
    {
        foreach (var key in OnceKeptPlain) MigrateFromSettingsStore(key);
    }
}
