using LudoMivel.Rooms;

namespace LudoMivel.Operator;

/// <summary>Calls a house player for every seat of the house, and sends it away when the match is over.</summary>
public sealed class House(Database database, Players players, Desk desk, IRoomNetwork rooms, OperatorOptions options,
    ILogger log) : IArea, IDisposable
{
    readonly Func<HouseSeat, IHousePlayer>? call = options.HousePlayers;
    readonly Dictionary<HousePlace, IHousePlayer> playing = [];
    readonly Bulkhead bulkhead = new(log);

    public bool IsOpen => call != null;
    public bool IsPlaying => playing.Count > 0;

    public void Turn()
    {
        if (call == null) return;
        var wanted = database.All<HousePlace>($"""
            SELECT match_id, no, player_id FROM seat JOIN player ON player.id=player_id JOIN match ON match.id=match_id
            WHERE is_house AND state IN ('Preparing', 'Live')
            """);
        foreach (var place in playing.Keys.Except(wanted).ToArray()) SendAway(place);
        foreach (var place in wanted.Where(place => !playing.ContainsKey(place)))
            bulkhead.Run(place.MatchId, () => playing[place] = call(SeatAt(place)));
    }

    /// <summary>One frame for every house player. One that fails is replaced at the next turn.</summary>
    public void Act()
    {
        foreach (var (place, player) in playing)
            try
            {
                player.Act();
            }
            catch (Exception error)
            {
                log.LogError(error, "The house player on seat {Seat} of match {Match} failed", place.No, place.MatchId);
                SendAway(place);
            }
    }

    public void Dispose()
    {
        foreach (var place in playing.Keys) SendAway(place);
    }

    HouseSeat SeatAt(HousePlace place)
    {
        var player = players.WithId(place.PlayerId);
        return new(place.MatchId, place.No, rooms, (path, body) => desk.Answer(player, path, body));
    }

    void SendAway(HousePlace place)
    {
        if (playing.Remove(place, out var player)) bulkhead.Run(place.MatchId, player.Dispose);
    }

    sealed record HousePlace(int MatchId, int No, int PlayerId);
}
