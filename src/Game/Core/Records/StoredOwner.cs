namespace LudoMivel.Game;

/// <summary>Whose a stored record is, so that the next player on this device leaves it alone.</summary>
readonly record struct StoredOwner(string Key)
{
    /// <summary>Somebody else is signed in than when the record was written.</summary>
    public bool IsAnother => SecurePrefs.GetString(Key) is not "" and var owner
        && AuthService.GetUserId() is not "" and var player && player != owner;

    public void Claim()
    {
        var player = AuthService.GetUserId();
        if (SecurePrefs.GetString(Key) != player) SecurePrefs.SetString(Key, player);
    }

    public void Forget()
    {
        if (SecurePrefs.GetString(Key) != "") SecurePrefs.DeleteKey(Key);
    }
}
