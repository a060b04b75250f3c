using System.Text.Json.Nodes;
using LudoMivel.Rooms;

namespace LudoMivel.Operator;

/// <summary>
/// A seat that waits for a house player, and that player's two lines. It has no rights beyond a person's.
/// </summary>
/// <param name="Post">Asks one of the operator's addresses as the seat's player, and gives the reply.</param>
public sealed record HouseSeat(int MatchId, int No, IRoomNetwork Rooms, Func<string, JsonObject, JsonObject> Post)
{
    public JsonObject AskAboutMatch(string path) => Post(path, new() { ["match_id"] = MatchId });
}
