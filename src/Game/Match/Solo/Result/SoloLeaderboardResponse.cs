using System.Text.Json;
using static LudoMivel.Game.SoloLeaderboardItem;

namespace LudoMivel.Game;

/// <summary>The top of a contest's leaderboard, and how its event stands.</summary>
public sealed record SoloLeaderboardResponse(string EventStatus, SoloLeaderboardItem[] Rows)
{
    public static readonly SoloLeaderboardResponse None = new("", []);

    public static SoloLeaderboardResponse Parse(string body)
    {
        try
        {
            var reply = JsonElement.Parse(body);
            return new(Text(reply.Member("event"), "status"),
                reply.Member("leaderboard") is { ValueKind: JsonValueKind.Array } rows
                    ? [.. rows.EnumerateArray().Select((row, at) => new SoloLeaderboardItem(row, at))]
                    : []);
        }
        catch (JsonException error)
        {
            Log.Warning($"[SoloResult] The leaderboard could not be read: {error.Message}");
            return None;
        }
    }
}
