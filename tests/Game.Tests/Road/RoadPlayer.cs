using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests;

/// <summary>One device on the <see cref="Road"/>: its app from start to start, and its two lines.</summary>
sealed class RoadPlayer
{
    readonly PlayerApp app;
    readonly LocalBackend backend;
    readonly TimeProvider time;
    bool playsByItself;

    public RoadPlayer(PlayerApp app, LocalBackend backend, TimeProvider time)
    {
        (this.app, this.backend, this.time) = (app, backend, time);
        Http = new(backend);
        Rooms = new(backend);
        SignIn(app.Name);
        app.IsOn = false;
    }

    public string Name => app.Name;
    public string Folder => app.Folder;
    public int Id { get; private set; }
    public string Token { get; private set; } = "";
    public decimal Cash => backend.Cash(Id);

    /// <summary>The line to the backend, with its switches.</summary>
    public HttpLine Http { get; }

    /// <summary>The line to the relay, with its switches.</summary>
    public RoomLine Rooms { get; }

    /// <summary>All that its app has logged: "12.3 Warning text".</summary>
    public List<string> Log { get; } = [];

    /// <summary>The errors among it.</summary>
    public List<string> Errors { get; } = [];

    /// <summary>Empty while the app is closed.</summary>
    public string Scene => app.IsOn ? Ask(() => App.Scenes.Active?.Name ?? "") : "";

    public bool IsInRunningMatch => app.IsOn && Ask(() =>
        LudoMatchState.Instance is { CanReadNetworkedState: true, MatchStarted: 1, MatchEnded: 0 });

    /// <summary>At home, with nothing left to resume, to send or to show.</summary>
    public bool IsAtRest => Scene == Road.Home && Ask(() => !GameplayResumeState.HasPendingResume
        && !PendingMatchResultState.HasPendingResultOrSettlement && OpenEntry.Query == "" && !PendingRefunds.Any);

    /// <summary>What its result panel last said of a match: "Victory", "Defeat" and so on; empty for nothing.</summary>
    public string ResultOf(int match) =>
        Log.FindLast(line => line.Contains("[ResultPanel] Shown: ") && line.EndsWith($", match {match}"))
            ?.Split("Shown: ")[1].Split(',')[0] ?? "";

    public bool IsAskedToCancelAgain => Scene == Road.Home
        && Ask(() => Find.All<Label>().Exists(label => label.Text.EndsWith("Tap Cancel to retry.")));

    /// <summary>Its app has dropped the session.</summary>
    public bool IsSignedOut => app.IsOn && Ask(() => AuthService.GetAuthToken() == "");

    /// <summary>Rolls and moves in every match it is in, also after a restart.</summary>
    public bool PlaysByItself
    {
        get => playsByItself;
        set
        {
            playsByItself = value;
            Do(() => RoadApp.PlaysByItself = value);
        }
    }

    /// <summary>Runs inside its app. Only locals with plain values can come along, no fields of the test.</summary>
    public void Do(Action action) => app.Do(action);

    public T Ask<T>(Func<T> question) => app.Ask(question);

    public bool Sees(string what) => app.IsOn && Ask(() => Hand.Sees(what));

    /// <summary>The person has seen a sentence with these words, away from the board.</summary>
    public bool HasRead(string words) => Log.Exists(line => line.Contains(RoadApp.Reads) && line.Contains(words));

    public void Tap(string what) => Do(() => Hand.Tap(what));

    /// <summary>Taps one after the other, as far as they can be reached.</summary>
    public void TryTap(params string[] buttons)
    {
        if (app.IsOn) Do(() => RoadApp.TryTap(buttons));
    }

    /// <summary>Closes the app and leaves this account, made on first use, signed in on the device.</summary>
    public void SignIn(string name)
    {
        var (id, token) = (Id, Token) = backend.SignIn(name);
        Begin();
        Do(() => SignedIn.As(id, token, name));
        Kill();
    }

    /// <summary>Starts the app on what it left in its folder. One that still runs is killed first.</summary>
    public void Open(string scene = Road.Home)
    {
        Begin();
        Do(() => RoadApp.Start(scene));
    }

    /// <summary>Pays an entry and waits in its queue; opens the app if need be. Every match starts here.</summary>
    public void Search(string mode = "duel", decimal fee = 10)
    {
        var wasOn = app.IsOn;
        if (!wasOn) Begin();
        Do(() =>
        {
            if (!wasOn) RoadApp.Start(Road.Home);
            else if (App.Scenes.Active?.Name != Road.Home) App.Scenes.Load(Road.Home);
            PlayAtOnce.Ask(mode, fee);
        });
    }

    /// <summary>Taps its way from home to Classic's panel and picks an entry; opens the app if need be.</summary>
    public void Choose(string mode = "duel", decimal fee = 10)
    {
        if (!app.IsOn) Open();
        Do(() => ClassicHand.Choose(mode, fee));
    }

    /// <summary>The same way to Elite's panel, with its first tier.</summary>
    public void ChooseElite(string mode = "Duel")
    {
        if (!app.IsOn) Open();
        Do(() => EliteHand.Choose(mode));
    }

    public void TapFindMatch() => Tap(ClassicHand.Action);

    public void CancelSearch() => TryTap("MatchFlowHelpButton");

    /// <summary>Cancels again when the sheet asks for it.</summary>
    public void LeaveSearch()
    {
        if (IsAskedToCancelAgain) CancelSearch();
    }

    /// <summary>The app ends without a word; the relay sees its socket close.</summary>
    public void Kill()
    {
        app.IsOn = false;
        Rooms.Cut();
    }

    /// <summary>The player closes the window.</summary>
    public void Quit()
    {
        Do(() => App.Frame.TellQuit());
        Kill();
    }

    void Begin()
    {
        Kill();
        var (folder, now, address) = (Folder, time.GetUtcNow().UtcDateTime, backend.Host.Address.ToString());
        var (log, errors, clock, plays) = (Log, Errors, time, playsByItself);
        IRoomNetwork rooms = Rooms;
        var http = Http.Carry;
        Do(() =>
        {
            RoadApp.Begin(folder, now, address, http, rooms);
            RoadApp.KeepLog(log, errors, clock);
            RoadApp.PlaysByItself = plays;
        });
        app.IsOn = true;
    }
}
