namespace LudoMivel.Game;

/// <summary>Lets the player choose one picture, and hands it on no larger than asked.</summary>
public static class LudoMivelPhotoPickerService
{
    const string NoPicture = "Could not load the selected photo.";
    const string TooLarge = "This picture is too large. Choose a smaller one.";
    const long LargestFile = 30 << 20;

    /// <param name="owner">When it is gone before the player has chosen, the choice is dropped.</param>
    /// <param name="selected">Owns the texture.</param>
    public static void PickImage(
        Component? owner, Action<Texture> selected, Action<string>? failed, Action? cancelled, int maxSize)
    {
        if (owner == null) failed?.Invoke("Photo picker owner is unavailable.");
        else if (!LudoMivelAndroidPhotoPickerBridge.TryPick(Picked, cancelled, failed))
            failed?.Invoke(LudoMivelAndroidPhotoPickerBridge.Unavailable);

        void Picked(string? path)
        {
            if (owner.IsDestroyed) return;
            var (photo, refusal) = LoadSelectedPath(path);
            if (photo == null) failed?.Invoke(refusal);
            else selected(ResizeToMaximum(photo, Math.Clamp(maxSize, 128, 2048)));
        }
    }

    static (Texture? Photo, string Refusal) LoadSelectedPath(string? path)
    {
        if (path.IsBlank()) return (null, "No photo was selected.");
        if (!File.Exists(path)) return (null, "The selected photo could not be read.");
        try
        {
            return new FileInfo(path).Length switch
            {
                0 => (null, NoPicture),
                > LargestFile => (null, TooLarge),
                _ => LoadTextureBytes(File.ReadAllBytes(path)),
            };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The error's own words would name the player's folders.
            Log.Warning($"[PhotoPicker] Could not decode selected photo: {error.GetType().Name}");
            return (null, NoPicture);
        }
    }

    static (Texture?, string) LoadTextureBytes(byte[] file) =>
        (Texture.Decode(file, "LudoMivelPickedPhoto"), Texture.IsBearable(file) ? NoPicture : TooLarge);

    /// <summary>Releases the photo once a smaller copy exists.</summary>
    static Texture ResizeToMaximum(Texture photo, int edge)
    {
        var factor = (double)edge / Math.Max(photo.Width, photo.Height);
        if (factor >= 1) return photo;
        var smaller = photo.CopyMiddle(Scaled(photo.Width), Scaled(photo.Height), photo.Name);
        photo.Destroy();
        return smaller;

        int Scaled(int side) => Math.Max(1, (int)Math.Round(side * factor));
    }
}
