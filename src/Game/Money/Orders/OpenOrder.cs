namespace LudoMivel.Game;

/// <summary>
/// A purchase that was sent and has no definite answer. It names a recipient, so it is kept as a secret.
/// </summary>
sealed record OpenOrder(int User, string Path, string Body, string RequestId, long PlacedAt)
{
    const string Key = "LudoMivel.OpenOrder";

    public static OpenOrder? Stored
    {
        get => Json.Read<OpenOrder>(SecurePrefs.GetString(Key));
        set => SecurePrefs.Replace(Key, value is null ? null : Json.Write(value));
    }
}
