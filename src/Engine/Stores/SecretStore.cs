using System.Security.Cryptography;
using System.Text.Json;

namespace LudoMivel.Engine;

/// <summary>
/// Tokens and personal details, encrypted on the disk. The key is random and lies in a file that only the player's
/// account may read: it guards copies and backups of the store, not against programs of the same user.
/// The store is opened once, at its first use; when that fails it stays closed until the next start.
/// </summary>
public sealed class SecretStore(string folder)
{
    readonly string path = Path.Combine(folder, "secrets.json");
    readonly string keyPath = Path.Combine(folder, "secrets.key");
    readonly Dictionary<string, string?> known = new(StringComparer.Ordinal);
    Dictionary<string, string> entries = [];
    SecretCipher? cipher;
    bool tried;

    /// <summary>Set before the first use: the store cannot be opened, as on a machine that forbids it.</summary>
    public bool Blocked { get; init; }

    public bool IsOpen
    {
        get
        {
            if (!tried) Open();
            return cipher is not null;
        }
    }

    /// <summary>
    /// The secret, or null when there is none, when its entry is damaged or when the store is closed.
    /// </summary>
    public string? Get(string name)
    {
        if (!IsOpen) return null;
        if (known.TryGetValue(name, out var secret)) return secret;
        return known[name] = Decrypt(name);
    }

    /// <summary>Keeps the secret, on the disk too when the call returns true.</summary>
    public bool Set(string name, string secret)
    {
        if (!IsOpen) return false;
        if (Get(name) == secret) return true;
        var entry = cipher!.NameOf(name);
        entries.TryGetValue(entry, out var old);
        entries[entry] = cipher.Encrypt(entry, secret);
        if (Save())
        {
            known[name] = secret;
            return true;
        }
        if (old is null) entries.Remove(entry);
        else entries[entry] = old;
        return false;
    }

    /// <summary>Forgets the secret in any case; false when the disk still has it.</summary>
    public bool Delete(string name)
    {
        if (!IsOpen) return false;
        known[name] = null;
        return !entries.Remove(cipher!.NameOf(name)) || Save() || Save(inPlace: true);
    }

    string? Decrypt(string name)
    {
        var entry = cipher!.NameOf(name);
        if (!entries.TryGetValue(entry, out var sealedText)) return null;
        try
        {
            return cipher.Decrypt(entry, sealedText ?? throw new FormatException());
        }
        catch (Exception error) when (error is CryptographicException or FormatException)
        {
            Log.Warning($"The secret \"{name}\" is damaged and counts as missing.");
            return null;
        }
    }

    void Open()
    {
        tried = true;
        try
        {
            if (Blocked) throw new UnauthorizedAccessException("it is blocked");
            var key = File.Exists(keyPath) ? SafeFile.Read(keyPath) : [];
            if (key.Length != SecretCipher.KeySize)
            {
                key = RandomNumberGenerator.GetBytes(SecretCipher.KeySize);
                if (File.Exists(keyPath)) SafeFile.SetAside(keyPath);
                SafeFile.Write(keyPath, key);
                if (File.Exists(path)) SafeFile.SetAside(path);
            }
            entries = Load();
            cipher = new(key);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The encrypted store cannot be opened: {error.Message}");
        }
    }

    Dictionary<string, string> Load()
    {
        if (!File.Exists(path)) return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(SafeFile.Read(path)) ?? [];
        }
        catch (JsonException)
        {
            Log.Error("The encrypted store is damaged. It is set aside, and a new one starts empty.");
            SafeFile.SetAside(path);
            return [];
        }
    }

    /// <param name="inPlace">For a disk without room for a new file beside the old one.</param>
    bool Save(bool inPlace = false)
    {
        try
        {
            var content = JsonSerializer.SerializeToUtf8Bytes(entries);
            if (inPlace) SafeFile.Shrink(path, content);
            else SafeFile.Write(path, content);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The encrypted store could not be saved: {error.Message}");
            return false;
        }
    }
}
