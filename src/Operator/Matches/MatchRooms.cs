using LudoMivel.Game;
using LudoMivel.Rooms;

namespace LudoMivel.Operator;

/// <summary>The matches' rooms on the relay: what each one is, who may enter it, and when it closes.</summary>
public sealed class MatchRooms(
    Database database, TimeProvider clock, Relay relay, TicketSigner tickets, MatchRules rules)
{
    static readonly string Layout = new LudoMatchState().Shared.Layout;

    Dictionary<string, DateTimeOffset> overSince = [];

    public string TicketFor(Player player, Match match) => tickets.Issue(new(
        player.RoomUser, match.Room, match.Template.Seats, GameplayScene.Number,
        database.One<int>($"SELECT generation FROM snapshot WHERE match_id={match.Id}"), Layout));

    public bool IsHeldBy(Player player, Match match) => relay.HolderOf(match.Room) == player.RoomUser;

    public bool IsHeldByAnother(Player player, Match match) =>
        relay.HolderOf(match.Room) is { } holder && holder != player.RoomUser;

    /// <summary>To be called at each turn, with all matches that are not over.</summary>
    public void CloseAllBut(IEnumerable<Match> running)
    {
        var now = clock.GetUtcNow();
        overSince = relay.OpenRooms.Where(room => room.StartsWith(Match.RoomPrefix))
            .Except(running.Select(match => match.Room))
            .ToDictionary(room => room, room => overSince.GetValueOrDefault(room, now));
        foreach (var (room, since) in overSince)
            if (now - since >= rules.RoomLingers) relay.CloseRoom(room, "The match is over.");
    }
}
