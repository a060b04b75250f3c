using LudoMivel.Game;
using LudoMivel.Rooms;

namespace LudoMivel.Operator;

/// <summary>The matches' rooms on the relay: who may enter each one, who keeps its board, and when it closes.</summary>
public sealed class MatchRooms(
    Database database, TimeProvider clock, Relay relay, BoardKeepers keepers, OlderBoards older, Players players,
    MatchRules rules)
{
    Dictionary<string, DateTimeOffset> overSince = [];

    public string TicketFor(Player player, Match match)
    {
        if (!match.IsOver) Keep(match);
        return keepers.TicketFor(player.RoomUser, match);
    }

    /// <summary>To be called at each turn, with all matches that are not over.</summary>
    public void CloseAllBut(IReadOnlyList<Match> running)
    {
        keepers.KeepOnly([.. running.Select(match => match.Id)]);
        var now = clock.GetUtcNow();
        overSince = relay.OpenRooms.Where(room => room.StartsWith(Match.RoomPrefix))
            .Except(running.Select(match => match.Room))
            .ToDictionary(room => room, room => overSince.GetValueOrDefault(room, now));
        foreach (var (room, since) in overSince)
            if (now - since >= rules.RoomLingers) relay.CloseRoom(room, "The match is over.");
    }

    /// <summary>To be called at each turn for a match that is not over.</summary>
    public void Keep(Match match)
    {
        var left = database.All<int>($"SELECT no FROM seat WHERE match_id={match.Id} AND left_by<>''");
        keepers.Keep(match, left, () =>
        {
            older.TakeOver(match);
            return FactsOf(match);
        });
    }

    MatchmakingResponseData FactsOf(Match match) => new()
    {
        match_id = $"{match.Id}",
        match_ref = match.Ref,
        fusion_session_name = match.Room,
        shared_mode = true,
        mode = match.Template.Mode,
        max_players = match.Template.Seats,
        countdown_seconds = MatchRules.CountdownSeconds,
        turn_time_seconds = match.Template.TurnSeconds,
        match_time_seconds = rules.SecondsOf(match),
        players = [.. database.All<Seat>($"SELECT * FROM seat WHERE match_id={match.Id} ORDER BY no").Select(seat =>
            new MatchmakingPlayerData
            {
                user_id = $"{seat.PlayerId}",
                display_name = players.WithId(seat.PlayerId).Name,
                seat_no = seat.No,
            })],
    };
}
