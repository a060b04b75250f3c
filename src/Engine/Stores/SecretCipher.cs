/*
 * Turns names and secrets into the text that SecretStore keeps in its JSON. NameOf gives the same
 * hash for the same name, so it serves as a look-up key, while Encrypt draws a fresh nonce and
 * differs each time. Both work with keys derived from the one given key.
 */
using System.Security.Cryptography;
using System.Text;

namespace LudoMivel.Engine;

/// <summary>
/// Seals values with AES-256-GCM and hides their names behind a keyed hash; a value opens under its own name only.
/// </summary>
sealed class SecretCipher(byte[] key)
{
    public const int KeySize = 32;
    const int NonceSize = 12;
    const int TagSize = 16;

    /// <summary>
    /// The labels keep the two derived keys apart; changing one makes stored entries impossible to
    /// find or open.
    /// </summary>
    readonly byte[] nameKey = HKDF.Expand(HashAlgorithmName.SHA256, key, KeySize, "names"u8.ToArray());
    readonly AesGcm values = new(HKDF.Expand(HashAlgorithmName.SHA256, key, KeySize, "values"u8.ToArray()), TagSize);

    public string NameOf(string name) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(nameKey, Encoding.UTF8.GetBytes(name)));

    public string Encrypt(string entry, string secret)
    {
        var plain = Encoding.UTF8.GetBytes(secret);
        // Nonce, ciphertext, tag: a secret of 3 bytes gives 12 + 3 + 16 = 31 bytes.
        var box = new byte[NonceSize + plain.Length + TagSize];
        var nonce = box.AsSpan(0, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        values.Encrypt(nonce, plain, box.AsSpan(NonceSize, plain.Length), box.AsSpan(NonceSize + plain.Length),
            Encoding.UTF8.GetBytes(entry));
        return Convert.ToBase64String(box);
    }

    public string Decrypt(string entry, string sealedText)
    {
        var box = Convert.FromBase64String(sealedText);
        var length = box.Length - NonceSize - TagSize;
        if (length < 0) throw new CryptographicException("too short");
        var plain = new byte[length];
        // Throws a CryptographicException when the box was altered or belongs to another entry;
        // SecretStore then counts the secret as missing.
        values.Decrypt(box.AsSpan(0, NonceSize), box.AsSpan(NonceSize, length), box.AsSpan(NonceSize + length), plain,
            Encoding.UTF8.GetBytes(entry));
        return Encoding.UTF8.GetString(plain);
    }
}
