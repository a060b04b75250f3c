using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests;

/// <summary>Runs inside a <see cref="RoadPlayer"/>'s app, and does there what the program and the person do.</summary>
sealed class RoadApp : Component
{
    /// <summary>Stands in the log before each sentence that the person has seen away from the board.</summary>
    public const string Reads = "[Person] Reads: ";

    /// <summary>A turn is a roll and a move, and the tokens have to walk.</summary>
    const double Pace = 0.8;

    static Action<LogLine>? keeper;

    readonly CarefulPlayer player = new();
    readonly HashSet<(Label, string)> read = [];
    readonly Random dice;
    LudoMatchState? match;
    double actAt;

    /// <summary>The same dice in every run of a test.</summary>
    public RoadApp() =>
        dice = new((int)App.Clock.UtcNow.TimeOfDay.TotalSeconds + LudoMivelSession.UserId);

    public static HttpStandIn Transport { get; private set; } = new();

    public static bool PlaysByItself { get; set; }

    /// <summary>
    /// What each seat throws while this app holds the board; none for chance. In a contest run the operator has to know
    /// of it.
    /// </summary>
    public static Func<int, int>? Dice { get; set; }

    public static void Begin(string folder, DateTime now, string address,
        Func<string, string, KeyValuePair<string, string>[], byte[]?, string, (int Status, byte[] Body)?> http,
        IRoomNetwork rooms)
    {
        Transport = new HttpStandIn
        {
            Answer = request => http(request.Method, request.Url, [.. request.Headers], request.Body?.Content,
                request.Body?.ContentType ?? "") is { } reply ? new(reply.Status, reply.Body) : null,
        };
        App.Begin(new AppOptions { Clock = Clock.Held(now), DataFolder = folder, Transport = Transport });
        LudoMivelBackendConfig.Load().baseUrl = address;
        RoomRunner.Network = rooms;
    }

    public static void KeepLog(List<string> log, List<string> errors, TimeProvider time)
    {
        Log.Written -= keeper;
        Log.Written += keeper = line =>
        {
            log.Add(FormattableString.Invariant($"{time.GetElapsedTime(0).TotalSeconds:0.0} {line.Level} {line.Text}"));
            if (line.Level == LogLevel.Error) errors.Add(log[^1]);
        };
    }

    public static void Start(string scene)
    {
        App.Scenes.Register(SceneList.All);
        App.Start(LoadHooks.All, scene);
        var person = new Node("Person");
        person.KeepAcrossLoads();
        var app = person.Add<RoadApp>();
        App.Scenes.Loaded += (_, _) => app.ReadNotices();
    }

    public static void TryTap(string[] buttons) => Hand.Try(() =>
    {
        foreach (var button in buttons.TakeWhile(Hand.Sees)) Hand.Tap(button);
    });

    protected override void OnUpdate()
    {
        ReadNotices();
        if (match != LudoMatchState.Instance) LoadDice(match = LudoMatchState.Instance);
        if (match is not { CanReadNetworkedState: true }) return;
        if (!PlaysByItself || App.Clock.RealTime < actAt) return;
        var seat = match.IsGlobalCombatRuleSetActive ? LudoMatchState.BOTTOM_SEAT : GameplaySessionData.LocalSeatNo;
        player.Decide(match, seat).Ask(match, seat);
        actAt = App.Clock.RealTime + Pace;
    }

    /// <summary>A contest run keeps its own: the operator would refuse others.</summary>
    void LoadDice(LudoMatchState? match)
    {
        if (match?.Die is not { } own) return;
        match.Die = () => Dice?.Invoke(match.CurrentTurnSeat)
            ?? (match.IsGlobalCombatRuleSetActive ? own() : dice.Next(1, 7));
    }

    void ReadNotices()
    {
        if (GameplayScene.IsActive) return;
        foreach (var label in Find.Each<Label>())
            if (label.Text.EndsWith('.') && read.Add((label, label.Text))) Log.Info(Reads + label.Text);
    }
}
