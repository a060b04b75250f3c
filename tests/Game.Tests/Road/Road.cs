using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>
/// Whole apps against the real operator and its relay, in memory and on one turned clock:
/// <code>
/// using var road = new Road("Amie", "Ba");
/// road.Match("duel");                        // through the queue onto the board
/// road.Play();                               // until the match runs and everybody plays by themselves
/// road["Ba"].Kill();
/// road.Pass(5);
/// road["Ba"].Open();                         // at home, on the same folder
/// road["Amie"].Http.Fault = HttpFault.Silence;
/// road.PassUntil(() => road.IsOver, 400);
/// road.AssertBooksBalance();
/// </code>
/// </summary>
sealed class Road : IDisposable
{
    public const string Home = "HomeScene", Board = "GameplayClean";

    readonly SeveralPlayers apps;
    readonly RoadPlayer[] players;

    public Road(params string[] names) : this(new OperatorOptions { HousePlayers = null }, names) { }

    /// <summary>Everybody is signed in, with money to play, and has the app closed.</summary>
    public Road(OperatorOptions options, params string[] names)
    {
        apps = new(names);
        var chance = new Random(1);
        Backend = new(options with
        {
            Clock = apps.Time,
            Die = match => Dice?.Invoke(match) ?? chance.Next(1, 7),
        });
        apps.Passing += Backend.Pass;
        players = [.. apps.All.Select(app => new RoadPlayer(app, Backend, apps.Time))];
        apps.Passing += _ => Array.ForEach(players, player => player.Rooms.Work());
    }

    /// <summary>Matches whose clock runs only so long, among people alone or with house players.</summary>
    public static OperatorOptions Short(int seconds, bool house = false) => new()
    {
        Matches = new() { MatchSeconds = seconds },
        HousePlayers = house ? seat => new HousePlayer(seat, new(4 * seat.MatchId + seat.No)) : null,
    };

    public LocalBackend Backend { get; }

    /// <summary>What is thrown in matches among players; none for chance, the same in every run of a test.</summary>
    public Func<LudoMatchState, int>? Dice { get; set; }

    /// <summary>Before every frame.</summary>
    public event Action<double> Passing
    {
        add => apps.Passing += value;
        remove => apps.Passing -= value;
    }

    /// <summary>Has the switches: refuse a transport, cut off a player, drop the holder, empty or end a room.</summary>
    public Rooms.Relay Relay => Backend.Host.Relay;

    public IReadOnlyList<RoadPlayer> All => players;

    public RoadPlayer this[string name] => players.First(player => player.Name == name);

    /// <summary>The length of a frame while the road waits. A hand that taps keeps its own sixtieth.</summary>
    public double Step { get; set; } = 0.1;

    public double Now => apps.Time.GetElapsedTime(0).TotalSeconds;

    /// <summary>The newest match, as the operator knows it.</summary>
    public Operator.Match LastMatch => Backend.Host.Backend.Matches.Newest(1)[0];

    public List<Seat> Seats => Backend.Host.Backend.Matches.Seats(LastMatch);

    /// <summary>Settled or cancelled.</summary>
    public bool IsOver => LastMatch.IsOver;

    /// <summary>These players, or all, search at once, and land on the board in the order of their seats.</summary>
    public void Match(string mode = "duel", decimal fee = 10, params string[] names)
    {
        var matched = names.Length == 0 ? players : [.. names.Select(name => this[name])];
        foreach (var player in matched) player.Search(mode, fee);
        PassUntil(() => matched.All(player => player.Scene == Board), 15, "the board");
    }

    /// <summary>Waits for the first turn on every open board. From there those players play by themselves.</summary>
    public void Play()
    {
        var playing = players.Where(player => player.Scene == Board).ToArray();
        foreach (var player in playing) player.PlaysByItself = true;
        PassUntil(() => playing.All(player => player.IsInRunningMatch), 30, "the first turn");
    }

    public void Pass(double seconds)
    {
        for (; seconds > 0.0001; seconds -= Step) apps.PassFrame(Math.Min(seconds, Step));
    }

    /// <summary>Nothing runs for so long.</summary>
    public void Sleep(double seconds) => apps.PassFrame(seconds);

    public void PassUntil(Func<bool> isSo, double atMost, string what = "what the test waits for")
    {
        for (var end = Now + atMost; !isSo(); apps.PassFrame(Step))
            if (Now > end) Assert.Fail($"After {atMost} s, {what} had not come.\n{Story()}");
    }

    public void StopOperator()
    {
        Backend.IsDown = true;
        foreach (var player in players) player.Rooms.Cut();
    }

    /// <summary>Its rooms are lost, and whatever else is not in its data folder.</summary>
    public void StartOperator()
    {
        if (Backend.IsDown) Backend.Restart();
        Backend.IsDown = false;
    }

    /// <summary>
    /// Mends every line, and waits until the match is over and every open app is at rest. Whoever still reads "Result
    /// pending" by then goes home.
    /// </summary>
    public void Finish(double atMost = 700)
    {
        foreach (var player in players)
        {
            (player.Http.Fault, player.Http.FaultOf) = (HttpFault.None, _ => HttpFault.None);
            player.Rooms.IsDown = player.Rooms.IsSilent = false;
        }
        PassUntil(() => IsOver, atMost, "the end of the match");
        Pass(15);
        foreach (var player in players.Where(player => player.ResultOf(LastMatch.Id) == "Processing"))
            if (player.Scene == Board) player.Tap("Home");
        PassUntil(() => players.All(player => player.Scene == "" || player.IsAtRest), 90, "rest at home");
    }

    /// <summary>Every wallet holds its welcome money, less each fee, plus each prize and refund, once.</summary>
    public void AssertWalletsFollowMatches()
    {
        var matches = Backend.Host.Backend.Matches;
        var seats = matches.Newest(int.MaxValue)
            .SelectMany(match => matches.Seats(match).Select(seat => (match.Template.Fee, Seat: seat))).ToArray();
        foreach (var own in seats.GroupBy(each => each.Seat.PlayerId))
            if (!Backend.Host.Backend.Players.WithId(own.Key).IsHouse)
                Assert.Equal(1000 + own.Sum(each => each.Seat.Prize + each.Seat.Refund - each.Fee),
                    Backend.Cash(own.Key));
        AssertBooksBalance();
    }

    public Seat SeatOf(RoadPlayer player) => Seats.Single(seat => seat.PlayerId == player.Id);

    /// <summary>The player was shown what the operator decided.</summary>
    public void AssertToldResult(RoadPlayer player)
    {
        var (told, due) = (player.ResultOf(LastMatch.Id), ResultDue(SeatOf(player)));
        if (told != due) Assert.Fail($"{player.Name} was told \"{told}\" for {due}.\n{Story()}");
    }

    public static string ResultDue(Seat seat) => seat switch
    {
        { Refund: > 0 } => "Refund",
        { IsWinner: true, Rank: 2 } => "RunnerUp",
        { IsWinner: true } => "Victory",
        _ => "Defeat",
    };

    /// <summary>Nothing is lost or made, and no entry is left lying.</summary>
    public void AssertBooksBalance() => Backend.AssertBooksBalance();

    /// <summary>The last lines of everybody's log.</summary>
    public string Story(int lines = 14) => string.Join('\n', players.Select(player =>
        $"--- {player.Name} on \"{player.Scene}\"\n{string.Join('\n', player.Log.Where(IsTelling).TakeLast(lines))}"));

    public void Dispose()
    {
        foreach (var player in players) player.Kill();
        Backend.Dispose();
        apps.Dispose();
    }

    static bool IsTelling(string line) =>
        !Array.Exists([" rolled ", "Move accepted", "IdentityTrace", "[Splash", "[DynamicResult", "Palette]"],
            line.Contains);
}
