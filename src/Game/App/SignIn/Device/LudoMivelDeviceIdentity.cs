namespace LudoMivel.Game;

/// <summary>The id under which the backend knows this device, and the others that it may have known it by.</summary>
/// <remarks>A caller's tag only shows in the log; the ids never do.</remarks>
public static class LudoMivelDeviceIdentity
{
    const string StableKey = "APP_DEVICE_ID", SourceKey = "APP_DEVICE_ID_SOURCE";
    const string PreviousKey = "APP_DEVICE_ID_PREVIOUS", CanonicalKey = "APP_BACKEND_CANONICAL_DEVICE_ID";

    /// <summary>A whole series of phones answers with this one.</summary>
    const string SharedByMany = "9774d56d682e549c";

    /// <summary>As it was saved; empty before anybody asked for it.</summary>
    public static string Saved => Stored(StableKey);

    /// <summary>Decided once for each install; empty when no source gives one.</summary>
    public static string GetStableDeviceId(string? caller)
    {
        if (Saved is { Length: > 0 } saved) return Resolved(saved, "saved_canonical", caller);
        if (TryReadAndroidId(caller) is { Length: > 0 } own) return Persist(own, "android_id", caller);
        if (App.Device.Ids.Install.Or("") is { Length: > 0 } install) return Persist(install, "install_id", caller);
        Log.Error("[DeviceIdentity] No stable device identifier is available. Login must be blocked. "
            + $"caller={Tag(caller)}");
        return "";
    }

    /// <summary>In the order in which to try them.</summary>
    public static string[] GetDeviceIdCandidates(string? caller)
    {
        string[] all = [GetStableDeviceId(caller), Stored(PreviousKey), Stored(CanonicalKey), TryReadAndroidId(caller)];
        string[] candidates = [.. all.Where(id => id != "").Distinct()];
        Log.Info($"[DeviceIdentity] Device ID candidates for {Tag(caller)} count={candidates.Length}");
        return candidates;
    }

    /// <summary>The backend has confirmed a binding under this id. The stable id stays.</summary>
    public static void AdoptCanonicalDeviceId(string? deviceId, string? caller)
    {
        if (deviceId.IsBlank()) return;
        if (Stored(CanonicalKey) is { Length: > 0 } older && older != Saved) App.Settings.SetText(PreviousKey, older);
        App.Settings.SetText(CanonicalKey, deviceId!.Trim());
        App.Settings.Save();
        Log.Info($"[DeviceIdentity] Backend canonical device ID stored as alias. caller={Tag(caller)}");
    }

    /// <summary>For an install that was signed in before bindings were kept.</summary>
    public static void PrimeDeviceBindingFromStoredSession()
    {
        if (AuthService.IsLoggedIn && DeviceBinding.UserId == "")
            DeviceBinding.Keep(AuthService.GetUserId(), AuthService.GetPlayerEmail());
    }

    static string TryReadAndroidId(string? caller)
    {
        try
        {
            return App.Device.Ids.Device is not SharedByMany and var id ? id.Or("") : "";
        }
        catch (Exception error)
        {
            Log.Warning($"[DeviceIdentity] Android ID candidate failed for {Tag(caller)}: {error.Message}");
            return "";
        }
    }

    static string Persist(string id, string source, string? caller)
    {
        App.Settings.SetText(StableKey, id);
        App.Settings.SetText(SourceKey, source);
        App.Settings.Save();
        return Resolved(id, source, caller);
    }

    static string Resolved(string id, string source, string? caller)
    {
        Log.Info($"[DeviceIdentity] Stable device ID resolved. source={source} caller={Tag(caller)}");
        return id;
    }

    static string Stored(string key) => App.Settings.GetText(key).Trim();

    static string Tag(string? caller) => caller.Or("(unknown)");
}
