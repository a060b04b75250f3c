using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace LudoMivel.Rooms;

/// <summary>
/// Signs and checks join tickets: the backend issues one for a user and a room, and the relay learns the user from it.
/// </summary>
public sealed class TicketSigner
{
    readonly byte[] key;
    readonly TimeProvider time;

    public TicketSigner(byte[] key, TimeProvider? time = null)
    {
        if (key.Length < 16) throw new ArgumentException("A ticket key has at least 16 bytes.", nameof(key));
        this.key = key;
        this.time = time ?? TimeProvider.System;
    }

    public TimeSpan Lifetime { get; init; } = TimeSpan.FromMinutes(2);

    public string Issue(string userId, string room)
    {
        var until = (time.GetUtcNow() + Lifetime).ToUnixTimeSeconds();
        var words = Base64Url.EncodeToString(Encoding.UTF8.GetBytes($"{until}\n{userId}\n{room}"));
        return $"{words}.{Base64Url.EncodeToString(Sign(words))}";
    }

    /// <summary>
    /// The user that the ticket was issued for, or none when it is forged, too old or for another room.
    /// </summary>
    public string? Check(string ticket, string room)
    {
        if (ticket is not { Length: > 0 and < 2048 } || ticket.Split('.') is not [var words, var signature])
            return null;
        try
        {
            if (!CryptographicOperations.FixedTimeEquals(Base64Url.DecodeFromChars(signature), Sign(words)))
                return null;
        }
        catch (FormatException)
        {
            return null;
        }

        var parts = Encoding.UTF8.GetString(Base64Url.DecodeFromChars(words)).Split('\n', 3);
        return long.Parse(parts[0]) >= time.GetUtcNow().ToUnixTimeSeconds() && parts[2] == room ? parts[1] : null;
    }

    byte[] Sign(string words) => HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(words));
}
