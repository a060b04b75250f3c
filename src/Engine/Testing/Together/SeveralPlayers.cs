namespace LudoMivel.Engine;

/// <summary>
/// Several players in one test, each with an app of their own, on one clock. Whoever's hand moves or waits, time passes
/// for all of them:
/// <code>
/// using var players = new SeveralPlayers("Ada", "Ben");
/// players["Ada"].Do(() => Hand.Tap("Play"));
/// players["Ben"].Do(() => Hand.WaitFor("Ada has joined"));
/// </code>
/// </summary>
public sealed class SeveralPlayers : IDisposable
{
    readonly string folder = TestFolder.Create();
    readonly TurnedTime time = new();
    readonly PlayerApp[] players;
    readonly Action passFrame;

    public SeveralPlayers(params string[] names)
    {
        passFrame = PassFrame;
        players = [.. names.Select(name => new PlayerApp(name, Path.Combine(folder, name)))];
        foreach (var player in players) Begin(player, passFrame);
    }

    /// <summary>The same clock for a relay, an operator and whatever else the players meet at.</summary>
    public TimeProvider Time => time;

    public IReadOnlyList<PlayerApp> All => players;

    public PlayerApp this[string name] => players.First(player => player.Name == name);

    /// <summary>Before the players' frames, with the seconds that the clock was turned by.</summary>
    public event Action<double>? Passing;

    /// <summary>One frame for everybody.</summary>
    public void PassFrame() => PassFrame(Hand.FrameSeconds);

    /// <summary>Longer frames make a long wait cheap.</summary>
    public void PassFrame(double seconds)
    {
        time.Turn(seconds);
        Passing?.Invoke(seconds);
        foreach (var player in players)
            if (player.IsOn) player.Frame(seconds);
    }

    public void Dispose()
    {
        foreach (var player in players) player.Leave();
        Directory.Delete(folder, recursive: true);
    }

    static void Begin(PlayerApp player, Action passFrame)
    {
        var data = player.Folder;
        player.Do(() =>
        {
            App.Begin(new AppOptions { Clock = Clock.Held(), DataFolder = data });
            Hand.PassFrame = passFrame;
        });
    }
}
