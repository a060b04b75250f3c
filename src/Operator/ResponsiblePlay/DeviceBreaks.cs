using System.Security.Cryptography;
using System.Text;

namespace LudoMivel.Operator;

/// <summary>
/// An account may be deleted during a break. The break then holds for the next account on its device.
/// </summary>
public sealed class DeviceBreaks(Database database, TimeProvider clock)
{
    public void Leave(Player player, string device)
    {
        database.Run($"DELETE FROM device_break WHERE until<={clock.GetUtcNow()}");
        database.Run($"""
            REPLACE INTO device_break SELECT {Hash(device)}, kind, until FROM play_break
            WHERE player_id={player.Id} AND until>{clock.GetUtcNow()}
            """);
    }

    public void Inherit(Player player, string device) => database.Run($"""
        INSERT INTO play_break SELECT {player.Id}, kind, until FROM device_break WHERE device={Hash(device)}
        ON CONFLICT DO UPDATE SET until=max(until, excluded.until)
        """);

    static string Hash(string device) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(device)));
}
