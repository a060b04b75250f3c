using LudoMivel.Operator;

namespace LudoMivel.Tour;

/// <summary>
/// One whole app, with all scenes and hooks, against the real operator in memory and its pages, on one turned clock:
/// <code>
/// using var app = new WholeApp();
/// app.SignIn("Amie");                        // the short way past the login
/// app.Open(SceneNames.Home);                 // again for a restart
/// Hand.Tap("Wallet");
/// app.Http.Fault = HttpFault.LostReply;
/// Assert.Equal(1000, app.Get&lt;Wallets&gt;().Cash(app.Player));
/// </code>
/// For several apps at a time the tests have <c>Road</c>.
/// </summary>
public sealed class WholeApp : IDisposable
{
    readonly string folder = TestFolder.Create();
    readonly FollowingClock clock = new();
    string device = "first-phone";
    bool hasStarted;

    /// <summary>A fresh install that has not been opened: a test may fill its stores first.</summary>
    public WholeApp(OperatorOptions? options = null)
    {
        Backend = new((options ?? new() { HousePlayers = null }) with { Clock = clock });
        Http = new(Backend);
        Transport = new() { Answer = Http.Answer };
        Restart();
    }

    public LocalBackend Backend { get; }

    /// <summary>The line to the operator, with its switches.</summary>
    public HttpLine Http { get; }

    /// <summary>Keeps every request whole.</summary>
    public HttpStandIn Transport { get; }

    /// <summary>The screen in units, at every start from now on; none for the engine's own.</summary>
    public Vector2? ScreenSize { get; set; }

    /// <summary>In every frame. Who measures the app's frames turns it between them instead.</summary>
    public bool TurnsOperator { get; set; } = true;

    public LogRecorder Log { get; } = new();

    public IEnumerable<string> Errors =>
        Log.Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    public string Scene => App.Scenes.Active?.Name ?? "";

    /// <summary>Who is signed in, as the operator knows them now.</summary>
    public Player Player => Get<Players>().WithId(LudoMivelSession.UserId);

    /// <summary>Any part of the operator.</summary>
    public T Get<T>() where T : class => Backend.Host.Backend.Get<T>();

    /// <summary>
    /// Leaves this account, made on first use, signed in on the device, with its country and language.
    /// </summary>
    public void SignIn(string name, string country = "GM", string language = "en")
    {
        Get<Players>().SetLanguage(Get<Players>().Named(name, country), language);
        var (id, token) = Backend.SignIn(name);
        Choose(country, language);
        SignedIn.As(id, token, name);
    }

    /// <summary>Stores what a player chooses before the login.</summary>
    public void Choose(string country = "GM", string language = "en")
    {
        var market = LudoMivelRealCountryPrefs.MarketFromRealCountry(country);
        LudoMivelRealCountryPrefs.Save(country, null, market);
        LudoMivelOnboardingPrefs.SetCountryAndLanguage(market, language);
        App.Settings.Save();
    }

    /// <summary>Starts the app on what it left in its folder. One that still runs is killed first.</summary>
    public void Open(string scene = SceneList.First)
    {
        if (hasStarted) Restart();
        hasStarted = true;
        if (ScreenSize is { } size) (App.Screen.Size, App.Screen.SafeArea) = (size, new(Vector2.Zero, size));
        App.Scenes.Register(SceneList.All);
        App.Start(LoadHooks.All, scene);
        new Node("Operator").Add<Follower>(follower => follower.App = this).Node.KeepAcrossLoads();
        Hand.Wait(0.1);
    }

    /// <summary>Kills the app and goes on with another device, or back to an earlier one; not yet opened.</summary>
    public void UseDevice(string name)
    {
        device = name;
        Restart();
    }

    /// <summary>Kills the app and empties its folder, as a new install on the same device; not yet opened.</summary>
    public void Wipe()
    {
        Restart();
        Directory.Delete(Path.Combine(folder, device), recursive: true);
        Restart();
    }

    /// <summary>Kills the app; it is ready to be opened again.</summary>
    public void Restart()
    {
        hasStarted = false;
        App.Begin(new AppOptions
        {
            Clock = Clock.Held(clock.Now.UtcDateTime),
            DataFolder = Directory.CreateDirectory(Path.Combine(folder, device)).FullName,
            Transport = Transport,
        });
        ((DeviceIdsStandIn)App.Device.Ids).Device = device;
        LudoMivelBackendConfig.Load().baseUrl = $"https://{Sites.LocalApi}/";
        RoomRunner.Network = Backend.Host.Rooms;
    }

    /// <summary>Lets a long time pass in one frame.</summary>
    public void Skip(TimeSpan time)
    {
        App.Clock.Advance(time.TotalSeconds);
        Hand.Frame();
    }

    /// <summary>Brings the operator to the app's time.</summary>
    public void TurnOperator()
    {
        var passed = App.Clock.UtcNow - clock.Now.UtcDateTime;
        clock.Now += passed;
        Backend.Pass(passed.TotalSeconds);
    }

    public void WaitForScene(string name, double seconds = 10) => Hand.WaitUntil(() => Scene == name, seconds, name);

    public void Dispose()
    {
        Log.Dispose();
        Backend.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    sealed class Follower : Component
    {
        public WholeApp? App;

        protected override void OnUpdate()
        {
            if (App is { TurnsOperator: true }) App.TurnOperator();
        }
    }

    sealed class FollowingClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2026, 3, 1, 12, 0, 0, TimeSpan.Zero);

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override DateTimeOffset GetUtcNow() => Now;

        public override long GetTimestamp() => Now.UtcTicks;
    }
}
