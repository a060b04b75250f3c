/*
 * Turns a room ticket into a text of two Base64Url parts joined by a dot, the JSON with its expiry
 * second and an HMAC-SHA256 of that first part, and back. Issue and Check both go through Sign, so
 * they agree only under the same key. No ticket is stored: Check needs just the key, the clock and
 * the text.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace LudoMivel.Rooms;

/// <summary>Signs and checks join tickets: the backend issues them, and the relay believes nothing else.</summary>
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

    public string Issue(RoomTicket ticket)
    {
        // Issued at second 1000 with the default two minutes, it passes through second 1120.
        var until = (time.GetUtcNow() + Lifetime).ToUnixTimeSeconds();
        var words = Base64Url.EncodeToString(JsonSerializer.SerializeToUtf8Bytes(new Signed(until, ticket)));
        return $"{words}.{Base64Url.EncodeToString(Sign(words))}";
    }

    /// <summary>What the ticket says, or none when it is forged, too old or for another room.</summary>
    public RoomTicket? Check(string ticket, string room)
    {
        // Base64Url has no dot, so a well-formed ticket splits into exactly two parts.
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

        // Parsed only once the signature matched.
        var (until, said) = JsonSerializer.Deserialize<Signed>(Base64Url.DecodeFromChars(words))!;
        return until >= time.GetUtcNow().ToUnixTimeSeconds() && said.Room == room ? said : null;
    }

    byte[] Sign(string words) => HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(words));

    sealed record Signed(long Until, RoomTicket Ticket);
}
