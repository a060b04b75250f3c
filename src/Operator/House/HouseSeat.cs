using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>A seat that waits for a house player, and that player's line to the operator.</summary>
/// <param name="Match">The match as this seat's player reads it: the reply of "matchmaking/get-gameplay-session.php".</param>
/// <param name="Ready">Says that the player is in the room. The match starts when all are.</param>
/// <param name="Report">Reports one of the player's own turns, as "match/report-turn-event.php" takes it.</param>
/// <param name="Settle">Reports the end of the match, as "match/submit-settlement.php" takes it.</param>
public sealed record HouseSeat(JsonObject Match, Action Ready, Action<JsonObject> Report, Action<JsonObject> Settle)
{
    JsonNode Data => Match["data"]!;

    public int No => (int)Data["local_seat_no"]!;
    public string UserId => (string)Data["local_user_id"]!;
    public string Room => (string)Data["room_name"]!;

    /// <summary>Admits this player to the room.</summary>
    public string Ticket => (string)Data["join_ticket"]!;
}
