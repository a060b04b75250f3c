using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace LudoMivel.Game;

/// <summary>The chance of a contest run. Whoever checks the run comes to the same dice.</summary>
public static class RunChance
{
    /// <summary>Nobody can foresee it without the secret.</summary>
    public static Random Of(string secret, int at) => new(
        BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes($"{secret} {at}"))));
}
