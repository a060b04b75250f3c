using System.Collections.Concurrent;
using LudoMivel.Rooms;

namespace LudoMivel.Operator;

/// <summary>
/// Who was last in a match's room, by the relay's own word. A player who still reaches the operator but not the room
/// runs out of turns like one who is gone altogether.
/// </summary>
public sealed class Attendance(Relay relay, TimeProvider clock, MatchRules rules)
{
    readonly ConcurrentDictionary<int, ConcurrentDictionary<string, DateTimeOffset>> lastInRoom = [];

    /// <summary>To be called at each turn, with all matches that are not over.</summary>
    public void Note(IReadOnlyList<Match> running)
    {
        foreach (var over in lastInRoom.Keys.Except(running.Select(match => match.Id))) lastInRoom.Remove(over, out _);
        foreach (var match in running)
            foreach (var user in relay.UsersIn(match.Room))
                lastInRoom.GetOrAdd(match.Id, _ => [])[user] = clock.GetUtcNow();
    }

    public bool IsInRoom(Match match, Player player) => relay.UsersIn(match.Room).Contains(player.RoomUser);

    /// <summary>Long out of the room, while another stayed there for at least a turn.</summary>
    public bool IsLeftBehind(Match match, Player player) =>
        lastInRoom.TryGetValue(match.Id, out var users) && users.TryGetValue(player.RoomUser, out var last)
        && clock.GetUtcNow() - last > rules.Gone
        && (users.Values.Max() - last).TotalSeconds >= match.Template.TurnSeconds;
}
