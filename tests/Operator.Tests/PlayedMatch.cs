namespace LudoMivel.Operator.Tests;

/// <summary>
/// A match played by dice of a fixed seed. Keeps its own scores, token by token, as the board of the app does.
/// </summary>
public sealed class PlayedMatch(int matchId, Person[] seats, int seed)
{
    static readonly int[] Starts = [0, 0, 26, 39, 13];
    static readonly int[] Safe = [1, 9, 14, 22, 27, 35, 40, 48];

    readonly Random dice = new(seed);
    readonly int[,] step = Filled(1);
    readonly int[,] score = Filled(0);
    readonly int[] turns = new int[5];
    readonly int[] moves = new int[5];

    public int Captures { get; private set; }
    public HashSet<int> Out { get; } = [];

    /// <summary>Whether the events of a seat's turn are sent at once, or kept in <see cref="Held"/>.</summary>
    public Func<int, int, bool> Sends { get; set; } = (seat, turn) => true;

    public List<(int Seat, object Body)> Held { get; } = [];

    /// <summary>Every seat that is still in takes a turn; its own program reports it.</summary>
    public async Task Round()
    {
        for (var seat = 1; seat <= seats.Length; seat++)
            if (!Out.Contains(seat)) await Turn(seat);
    }

    public int Score(int seat) => Enumerable.Range(0, 4).Sum(t => score[seat, t]);

    public int Step(int seat, int token) => step[seat, token];

    public async Task Quit(int seat)
    {
        Out.Add(seat);
        await Report(seat, "quit", 0, new { reason = "explicit_quit_left_by_3_skips", skip_count = 3 });
    }

    /// <summary>The end as one of the programs sees it.</summary>
    public object Settlement() => new
    {
        match_id = matchId,
        players = Enumerable.Range(1, seats.Length).Select(seat => new
        {
            seat_no = seat,
            score = Out.Contains(seat) ? 0 : Score(seat),
            skips_used = Out.Contains(seat) ? 3 : 0,
            disconnected = Out.Contains(seat),
            moves_made = moves[seat],
            prize_amount = 1_000_000
        })
    };

    async Task Turn(int seat)
    {
        turns[seat]++;
        var die = dice.Next(1, 7);
        await Report(seat, "roll", die);
        var token = Enumerable.Range(0, 4).OrderBy(_ => dice.Next()).FirstOrDefault(t => step[seat, t] + die <= 57, -1);
        if (token < 0) return;

        var (from, before) = (step[seat, token], Score(seat));
        var to = step[seat, token] = from + die;
        score[seat, token] = to == 57 ? 2 * (score[seat, token] + die) : score[seat, token] + die;
        moves[seat]++;
        var killed = Capture(seat, to);
        var after = Score(seat);
        var move = new
        {
            seat_no = seat,
            turn_no = turns[seat],
            action_no = 2,
            action_type = "move",
            dice_value = die,
            token_index = token,
            from_step = from,
            to_step = to,
            score_before = before,
            score_delta = after - before,
            score_after = after,
            client_event_id = $"match-{matchId}-{seats[seat - 1].Id}-{turns[seat]}-2-move",
            match_id = matchId,
            move_json = new { killed, finished = to == 57 }
        };
        for (var again = 0; again < 2; again++) await Send(seat, move);
    }

    async Task Send(int seat, object body)
    {
        if (!Sends(seat, turns[seat])) Held.Add((seat, body));
        else Assert.True((bool)(await seats[seat - 1].Post("match/report-turn-event.php", body))["success"]!);
    }

    bool Capture(int seat, int to)
    {
        if (to > 51 || Safe.Contains(Cell(seat, to))) return false;
        var any = false;
        for (var other = 1; other <= seats.Length; other++)
        {
            if (other == seat || Out.Contains(other)) continue;
            var hit = Enumerable.Range(0, 4)
                .Where(t => step[other, t] <= 51 && Cell(other, step[other, t]) == Cell(seat, to)).ToArray();
            if (hit.Length != 1) continue;
            (step[other, hit[0]], score[other, hit[0]]) = (1, 0);
            Captures++;
            any = true;
        }
        return any;
    }

    Task Report(int seat, string action, int die, object? detail = null) =>
        Send(seat, new
        {
            seat_no = seat,
            turn_no = Math.Max(1, turns[seat]),
            action_no = 1,
            action_type = action,
            dice_value = die,
            client_event_id = $"match-{matchId}-{seats[seat - 1].Id}-{turns[seat]}-1-{action}",
            match_id = matchId,
            move_json = detail
        });

    static int Cell(int seat, int s) => (s - 1 + Starts[seat]) % 52 + 1;

    static int[,] Filled(int value)
    {
        var all = new int[5, 4];
        for (var i = 0; i < all.Length; i++) all[i / 4, i % 4] = value;
        return all;
    }
}
