using System.Text.RegularExpressions;
using LudoMivel.Operator;

namespace LudoMivel.Tour;

/// <summary>
/// A player who goes to live screens by taps, in a whole app against an operator in memory:
/// <code>
/// using var visitor = new Visitor("fr");
/// foreach (var screen in LiveScreens.All) visitor.Visit(screen);
/// </code>
/// </summary>
/// <param name="screenSize">In units; none for a usual phone.</param>
public sealed partial class Visitor(string language = "en", Vector2? screenSize = null) : IDisposable
{
    /// <summary>For a sheet to slide in, and a page to be filled.</summary>
    const double Settling = 0.5;

    const int DeepestScreen = 8;
    const double Patience = 20, LongFrame = 0.25;

    /// <summary>People and brands, which stay as they are.</summary>
    static readonly string[] Names =
    [
        Amie.Name, "Awa", "Binta", "Ebrima", "Fatou", "Isatou", "Lamin", "Test phone", "Corvanel", "LUDOMIVEL",
        "MivelBot", "Wave", "wave", "AfriMoney", "QMoney", "Polygon", "POLYGON", "Ethereum", "USDT", "USDC",
        "GTBank", "Trust Bank", "Kairaba Bank", "Lagoon Bank", "Savanna Bank", "Benue Savings", "Harbour Bank",
        "Meridian Bank",
        "Baobab", "Eko Wireless", "Eko Wireless Data", "Kora Mobile", "Kora Mobile Data", "Ndar Telecom", "RiverTel",
        "RiverTel Data", "Sankofa Mobile", "Teranga Mobile", "Teranga Mobile Data", "Volta Wireless",
        "Volta Wireless Data", "Zuma", "Zuma Data",
        "Amazon", "Benachin Kitchen", "Bookhaven", "Griot Stream", "Oja Market", "PixelPlay", "Senegambia Mart",
        "SkyRoute Travel", "Suya Spot",
    ];

    WholeApp? app;
    LiveScreen? at;

    public string Language => language;

    public WholeApp App => app ?? throw new InvalidOperationException("No screen has been visited yet");

    /// <summary>The texts on show that a French player would have to read in English.</summary>
    public static string[] Untranslated =>
    [
        .. French.Missing(Names).Where(text => !Unworded().IsMatch(text) && !text.Split(", ").All(Names.Contains)),
    ];

    internal Luck Luck { get; private set; } = new();

    /// <summary>Goes on from the last screen where the way leads through it, and else from a fresh install.</summary>
    /// <exception cref="HandException">The screen was not reached.</exception>
    public void Visit(LiveScreen screen)
    {
        var path = screen.Path.ToList();
        var done = at is null ? 0 : path.IndexOf(at) + 1;
        at = null;
        if (done == 0) Install();
        foreach (var next in path.Skip(done)) Walk(next);
        at = screen;
    }

    /// <summary>Visits it, and says what is wrong there; null when nothing is.</summary>
    public string? Inspect(LiveScreen screen)
    {
        try
        {
            Visit(screen);
        }
        catch (HandException missed)
        {
            return $"{screen} was not reached: {missed.Message}";
        }
        if (!screen.Shows) return $"{screen} did not stay";
        if (App.Errors.FirstOrDefault() is { } error) return $"On the way to {screen}: {error}";
        if (PillRoom.Covered() is [var covered, ..]) return $"{screen}: the pill lies on {covered}";
        return language == "fr" && Untranslated is [_, ..] texts
            ? $"{screen} lacks the French of: {string.Join(" | ", texts)}"
            : null;
    }

    /// <summary>Presses Back until home shows, so that the next way begins there. False where Back does not.</summary>
    public bool GoHome()
    {
        var home = LiveScreens.Named(LiveScreens.Home);
        for (var press = 0; press < DeepestScreen && !home.Shows; press++)
        {
            Hand.Back();
            Hand.Wait(Settling);
        }
        at = home.Shows ? home : null;
        return at is not null;
    }

    /// <summary>Lets time pass in few frames.</summary>
    public void Pass(double seconds)
    {
        for (; seconds > 0; seconds -= LongFrame) App.Skip(TimeSpan.FromSeconds(Math.Min(seconds, LongFrame)));
    }

    public void Dispose() => app?.Dispose();

    /// <summary>Addresses, references, the ping and sums in stablecoins.</summary>
    [GeneratedRegex(@"\.example$|^(#|[A-Z]+-)[0-9A-F]+$|^\d+ms$|^[\d.,]+ USD[TC]$")]
    private static partial Regex Unworded();

    void Install()
    {
        app?.Dispose();
        Luck = new();
        app = new(new OperatorOptions
        {
            Matches = new() { MatchSeconds = Play.MatchSeconds },
            HousePlayers = seat => new HousePlayer(seat, Luck),
            Die = Luck.Throw,
        });
        app.Get<SoloRuns>().ThrowsDice = false;
        app.ScreenSize = screenSize ?? new(1080, 2160);
    }

    void Walk(LiveScreen screen)
    {
        foreach (var (i, step) in screen.Way.Index())
        {
            if (i > 0) Hand.Wait(Settling);
            step.Take(this);
        }
        Hand.WaitUntil(() => screen.Shows, Patience, $"the screen \"{screen}\"");
        Hand.Wait(Settling);
    }
}
