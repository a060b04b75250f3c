namespace LudoMivel.Game;

/// <summary>
/// A purchase that was sent and has no definite answer, one for each account on this device. It names a recipient, so it
/// is kept as a secret.
/// </summary>
sealed record OpenOrder(int User, string Path, string Body, string RequestId, long PlacedAt)
{
    public static OpenOrder? Of(int user) => Json.Read<OpenOrder>(SecurePrefs.GetString(KeyOf(user)));

    public void Keep() => SecurePrefs.SetString(KeyOf(User), Json.Write(this));

    public void Forget() => SecurePrefs.DeleteKey(KeyOf(User));

    static string KeyOf(int user) => $"LudoMivel.OpenOrder.{user}";
}
