namespace LudoMivel.Operator;

/// <summary>Calls a house player for every seat of the house, and sends it away when the match is over.</summary>
public sealed class House(
    Database database, Players players, Matches matches, TurnEvents events, Settlement settlement, IHousePlayers? crew, ILogger log) : IDisposable
{
    readonly Dictionary<(int Match, int Seat), CancellationTokenSource> playing = [];

    public bool IsOpen => crew != null;

    /// <summary>The address that house players are told; known once the server listens.</summary>
    public string Address { get; set; } = "http://localhost/";

    public void Turn()
    {
        if (crew == null) return;
        var wanted = database.All<HousePlace>($"""
            SELECT match_id, no, player_id FROM seat JOIN player ON player.id=player_id JOIN match ON match.id=match_id
            WHERE is_house AND state IN ('Preparing', 'Live')
            """);
        foreach (var (key, over) in playing.Where(p => !wanted.Exists(w => (w.MatchId, w.No) == p.Key)).ToArray())
        {
            playing.Remove(key);
            over.Cancel();
        }
        foreach (var place in wanted.Where(w => !playing.ContainsKey((w.MatchId, w.No))))
        {
            var over = playing[(place.MatchId, place.No)] = new CancellationTokenSource();
            _ = Play(Seat(place), over.Token);
        }
    }

    public void Dispose()
    {
        foreach (var over in playing.Values) over.Cancel();
        playing.Clear();
    }

    sealed record HousePlace(int MatchId, int No, int PlayerId);

    HouseSeat Seat(HousePlace place)
    {
        var player = players.WithId(place.PlayerId);
        var match = Reply.Done(matches.Reply(matches.WithId(place.MatchId), player, Address)).Body;
        void Do(Action<Match> work) => database.Do(() => work(matches.WithId(place.MatchId)));
        return new(match,
            Ready: () => Do(m => matches.SetReady(m, player)),
            Report: turn => Do(m => events.Report(m, player, turn)),
            Settle: end => Do(m => settlement.Submit(m, matches.SeatOf(m, player), end)));
    }

    async Task Play(HouseSeat seat, CancellationToken over)
    {
        try
        {
            await Task.Run(() => crew!.Play(seat, over), over);
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception error)
        {
            log.LogError(error, "House player {Seat} left {Room}", seat.No, seat.Room);
        }
    }
}
