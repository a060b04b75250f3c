using System.Text.Json.Nodes;

namespace LudoMivel.Operator.Tests;

/// <summary>A live match for 100 each, of which the operator knows only what the players' programs tell it.</summary>
sealed record StakedMatch(Town Town, Person[] People, int Id, PlayedMatch Game)
{
    public static async Task<StakedMatch> Start(Town town, int seats, int seed)
    {
        var people = await town.SignIn(seats);
        var id = await MatchTests.Start(town, people, seats == 2 ? "duel" : "arena", 100);
        return new(town, people, id, new(id, people, seed));
    }

    public int Seconds => People.Length * 150;

    /// <summary>The seats that are still in, best first.</summary>
    public int[] Ranking => [.. Enumerable.Range(1, People.Length).Except(Game.Out).OrderByDescending(Game.Score)];

    /// <summary>Thirty rounds take the whole clock.</summary>
    public async Task Play(int rounds = 30)
    {
        for (var round = 0; round < rounds; round++)
        {
            await Game.Round();
            Town.Pass(Seconds / 30.0);
        }
    }

    public Task<JsonObject> Post(int seat, object body) => People[seat - 1].Post("match/report-turn-event.php", body);

    public Task<JsonObject> Move(int seat, int turn, int token, int from, int die, string? id = null, int before = 0)
    {
        var delta = from + die == Board.Finish ? die + Board.Finish - 1 : die;
        return Post(seat, new
        {
            match_id = Id,
            seat_no = seat,
            turn_no = turn,
            action_type = "move",
            dice_value = die,
            token_index = token,
            from_step = from,
            to_step = from + die,
            score_before = before,
            score_delta = delta,
            score_after = before + delta,
            client_event_id = id ?? Guid.NewGuid().ToString(),
        });
    }

    public Task<JsonObject> Roll(int seat, int turn, string id) => Post(seat,
        new
        {
            match_id = Id,
            seat_no = seat,
            turn_no = turn,
            action_type = "roll",
            dice_value = 6,
            client_event_id = id,
        });

    public Task SignOfLife(int seat) => People[seat - 1].Session(Id);

    /// <summary>The end as it was, or with these fields of one seat changed.</summary>
    public Task Report(int by, int seat = 1, params (string Field, JsonNode Value)[] changes)
    {
        var report = System.Text.Json.JsonSerializer.SerializeToNode(Game.Settlement())!;
        foreach (var (field, value) in changes) report["players"]![seat - 1]![field] = value;
        return People[by - 1].Post("match/submit-settlement.php", report);
    }

    /// <summary>Waits out every doubt; then the best seats on the board have the prizes.</summary>
    public async Task AssertPaid(params int[] ranking)
    {
        Town.Pass(30);
        decimal[] prizes = People.Length == 2 ? [180] : [234, 126];
        for (var seat = 1; seat <= People.Length; seat++)
            Assert.Equal((seat, 900 + prizes.ElementAtOrDefault(Array.IndexOf(ranking, seat))),
                (seat, await People[seat - 1].Cash()));
        Town.AssertBooksBalance();
        Town.AssertNothingSetAside();
    }
}
