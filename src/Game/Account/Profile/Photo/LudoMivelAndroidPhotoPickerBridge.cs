namespace LudoMivel.Game;

/// <summary>Opens the device's picker, one at a time, and hands its answer to whoever asked.</summary>
public sealed class LudoMivelAndroidPhotoPickerBridge : Component
{
    public const string Unavailable = "Photo picker unavailable on this device.";

    Asker? asker;

    public static LudoMivelAndroidPhotoPickerBridge Instance =>
        Resident.Ensure<LudoMivelAndroidPhotoPickerBridge>(nameof(LudoMivelAndroidPhotoPickerBridge));

    public bool Busy => asker is not null;

    /// <returns>False when the picker could not be started; nobody has been told then.</returns>
    public static bool TryPick(Action<string?> selected, Action? cancelled, Action<string>? failed) =>
        Instance.BeginPick(new(selected, cancelled, failed));

    public void OnPhotoPicked(string? path) => ClearCallbacks()?.Selected(path);

    public void OnPhotoPickCancelled() => ClearCallbacks()?.Cancelled?.Invoke();

    public void OnPhotoPickError(string? message) => ClearCallbacks()?.Failed?.Invoke(message.Or(Unavailable));

    bool BeginPick(Asker next)
    {
        if (Busy)
        {
            next.Failed?.Invoke("Photo picker is already open.");
            return true;
        }
        asker = next;
        try
        {
            PictureFolders.Pick(Answer);
            return true;
        }
        catch (Exception error) when (Busy)
        {
            asker = null;
            Log.Warning($"[PhotoPicker] The picker did not start: {error.Message}");
            return false;
        }
    }

    void Answer(PhotoChoice choice)
    {
        if (choice.Error is not null) OnPhotoPickError(choice.Error);
        else if (choice.Path is not null) OnPhotoPicked(choice.Path);
        else OnPhotoPickCancelled();
    }

    Asker? ClearCallbacks()
    {
        (var waiting, asker) = (asker, null);
        return waiting;
    }

    sealed record Asker(Action<string?> Selected, Action? Cancelled, Action<string>? Failed);
}
