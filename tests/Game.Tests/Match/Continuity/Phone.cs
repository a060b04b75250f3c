using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests;

/// <summary>A device with the app on it, from start to start, and a backend that answers by address.</summary>
sealed class Phone : IDisposable
{
    public const string Home = "HomeScene", Board = "GameplayClean";

    readonly TestApp app = new();
    readonly Dictionary<string, Func<HttpRequest, HttpReply?>> answers = [];

    public Phone()
    {
        app.Backend.Answer = request => (answers.GetValueOrDefault(PathOf(request)) ?? Otherwise)(request);
        SignIn(101);
    }

    public LogRecorder Log => app.Log;

    /// <summary>Without what the lobby asks by itself whenever it is shown.</summary>
    public List<HttpRequest> Requests
    {
        get
        {
            app.Backend.Requests.RemoveAll(request => PathOf(request).Split('/')
                is ["" or "home" or "rewards" or "offers" or "mivel-cup" or "notifications", ..]
                or [.., "get-wallet.php" or "get_profile.php"]);
            return app.Backend.Requests;
        }
    }
    public LudoMatchState Match => LudoMatchState.Instance!;

    /// <summary>Answers whatever has no answer of its own.</summary>
    public Func<HttpRequest, HttpReply?> Otherwise { get; set; } = _ => new(404, "");

    /// <summary>The results that home has shown.</summary>
    public List<Popup.ResultData> Results { get; } = [];

    /// <summary>The buttons of the last one.</summary>
    public Action ToHome { get; private set; } = () => { };

    public Action PlayAgain { get; private set; } = () => { };

    /// <summary>The result panel takes nothing before this time.</summary>
    public double PanelReadyAt { get; set; }

    /// <summary>Whether the board's scene brings the match into its room by itself.</summary>
    public bool HasLauncher { get; set; }

    /// <summary>What is known of the next match on the board; none for the one of <see cref="Matched"/>.</summary>
    public IMatchFacts? Facts { get; set; }

    /// <summary>Hears of every step of the clock.</summary>
    public Action<double>? Passing { get; set; }

    /// <summary>What stands in the plain settings file.</summary>
    public string PlainFile => File.ReadAllText(Path.Combine(app.Folder, "settings.json"));

    /// <summary>Answers a path from now on; null leaves requests without an answer.</summary>
    public void Answer(string path, int status, string? body) =>
        answers[path] = body is null ? _ => null : _ => new(status, body);

    public void Answer(string path, Func<HttpRequest, HttpReply?> answer) => answers[path] = answer;

    public HttpRequest[] Sent(string path) => [.. Requests.Where(request => PathOf(request) == path)];

    public static string TextOf(HttpRequest request) =>
        request.Body is { } body ? System.Text.Encoding.UTF8.GetString(body.Content) : "";

    public void SignIn(int user, string? token = null) => SignedIn.As(user, token);

    /// <summary>Opens the app on a scene.</summary>
    public void Open(string scene)
    {
        RoomRunner.Network = new MemoryNetwork(new AppTime());
        SceneEntry[] standIns =
        [
            new SceneEntry(Home, _ =>
            {
                AddBackend();
                Stage.Canvas("ReferenceHome").Tint(Color.Black, takesHits: true);
                new Node("Results").Add<MatchResultReconnectBootstrap>(results => results.ShowPanel = ShowResult);
            }), new SceneEntry("LoginScene", _ => { }),
            new SceneEntry(Board, _ =>
            {
                AddBackend();
                new Node("Match").Add<LudoMatchState>(match =>
                {
                    if (!GameplaySessionData.HasData) return;
                    match.Facts = Facts ?? TestMatch.Facts(GameplaySessionData.MaxPlayers);
                });
                if (HasLauncher) new Node("Launcher").Add<GameplaySessionLauncher>();
            }),
        ];
        App.Scenes.Register([.. standIns.Where(standIn => !App.Scenes.CanLoad(standIn.Name))]);
        App.Start(LoadHooks.All, scene);
        Pass(0.1);
    }

    /// <summary>The app ends without a word and is opened again.</summary>
    public void KillAndOpen(string scene)
    {
        Kill();
        Open(scene);
    }

    public void Kill() => app.Restart();

    public void Pass(double seconds, double step = 0.05)
    {
        for (; seconds > 0.0001; seconds -= step)
        {
            Passing?.Invoke(Math.Min(seconds, step));
            app.Step(1, Math.Min(seconds, step));
        }
    }

    public void PassUntil(Func<bool> isSo, double atMost)
    {
        for (var end = App.Clock.RealTime + atMost; !isSo() && App.Clock.RealTime < end;) Pass(0.05);
        Assert.True(isSo());
    }

    public void GoTo(string scene)
    {
        App.Scenes.Load(scene);
        Pass(0.1);
    }

    /// <summary>The backend matched user 101 on seat 1 with others.</summary>
    public void Matched(int seats = 2, string submitUrl = "https://backend.test/api/match/submit-settlement.php")
    {
        var reply = TestMatch.Reply(seats);
        (reply.local_user_id, reply.local_player_id, reply.local_seat_no) = ("101", "101", 1);
        reply.players[0].is_local = true;
        reply.settlement = new() { submit_result_url = submitUrl, settlement_token = "match-key" };
        Assert.True(GameplaySessionData.LoadFromMatchmakingResponse(new() { success = true, data = reply }));
    }

    /// <summary>Takes this device's match object into a room of its own, as its holder.</summary>
    public void Connect(string scene = Board)
    {
        if (App.Scenes.Active?.Name != scene) GoTo(scene);
        new Node("Room").Add<RoomRunner>().StartRoom(new() { Room = "match_77", SinglePlayer = true });
        Pass(0.2);
    }

    /// <summary>Begins the stored contest run on the board.</summary>
    public void StartSoloBoard()
    {
        Connect();
        Match.RPC_RegisterSeatPresence(1, 1, "Amie", AuthService.GetUserId());
        Match.RPC_ReportSeatReady(1, 1, AuthService.GetUserId());
        Pass(0.2);
        Assert.Equal(1, Match.MatchStarted);
    }

    /// <summary>Puts the match on the board into any state.</summary>
    public void SetBoard(Action<ClassicEliteReconnectSnapshot> change)
    {
        var saved = Match.CaptureClassicEliteReconnectSnapshot()!;
        change(saved);
        Assert.True(Match.ApplyClassicEliteReconnectSnapshot(saved));
    }

    /// <summary>A match in its first turn, which is long.</summary>
    public void StartMatch(int secondsLeft = 200) => SetBoard(saved =>
    {
        saved.match_started = 1;
        (saved.match_time_left_seconds, saved.turn_time_left_seconds) = (secondsLeft, 100);
    });

    /// <summary>A match that seat 1 has won by 40 to 30.</summary>
    public void FinishMatch() => SetBoard(saved =>
    {
        (saved.match_started, saved.match_ended) = (1, 1);
        saved.seat_moves_made = [5, 5, 0, 0];
        (saved.token_scores[0], saved.token_scores[4]) = (40, 30);
    });

    public void Dispose() => app.Dispose();

    bool ShowResult(Popup.ResultData result, int matchId, Action home, Action playAgain)
    {
        if (App.Clock.RealTime < PanelReadyAt) return false;
        Results.Add(result);
        (ToHome, PlayAgain) = (home, playAgain);
        return true;
    }

    public static string PathOf(HttpRequest request) => new Uri(request.Url).AbsolutePath.Replace("/api/", "");

    static void AddBackend() =>
        new Node("Backend").Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
}
