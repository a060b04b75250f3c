using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>
/// Searches for an Arena and leaves the search, but the cancel comes too late: the match begins over whatever the
/// player has opened meanwhile.
/// </summary>
public sealed class MatchOverScreensTests
{
    const int Legs = 8;
    const double Look = 0.25, Patience = 90;

    /// <summary>Their ways lead through a second search, or to a receipt that the entry's own pushes off the page.</summary>
    static readonly string[] Blocked = ["Search", "Arena search", "Elite", "On a break", "Receipt"];

    static readonly LiveScreen Arena = LiveScreens.Named("Arena");

    static readonly LiveScreen[] Screens = [.. LiveScreens.All.Where(screen =>
        screen.Path.Any(on => on.Name == LiveScreens.Home) && !screen.Path.Any(on => Blocked.Contains(on.Name)))];

    static bool IsBoardSeen => LudoMatchState.Instance is
    { CanReadNetworkedState: true, IsClassicEliteBackendMatchActive: true } && Hand.SeesUncovered("MatchClock");

    /// <summary>In legs, so that several lanes can share the walk.</summary>
    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6),
        InlineData(7)]
    public void A_match_that_begins_is_seen_or_costs_nothing_and_the_app_takes_taps(int leg)
    {
        List<string> faults = [];
        var visitor = new Visitor();
        foreach (var (at, screen) in Screens.Index().Where(row => row.Index % Legs == leg))
        {
            // The search's answers are late over one screen, and lost over the next.
            var fault = at / Legs % 2 == 0 ? HttpFault.Silence : HttpFault.NoConnection;

            // What the matches before it have left may stand in its way, so it gets a second try on a fresh install.
            string? wrong = null;
            if (Hand.Try(() => wrong = Meet(visitor, screen, fault)) && wrong is null) continue;
            visitor.Dispose();
            visitor = new();
            try
            {
                wrong = Meet(visitor, screen, fault);
            }
            catch (HandException missed)
            {
                wrong = missed.Message;
            }
            if (wrong is not null) faults.Add($"{screen}: {wrong}");
        }
        visitor.Dispose();
        Assert.True(faults is [], string.Join('\n', faults));
    }

    static string? Meet(Visitor visitor, LiveScreen screen, HttpFault fault)
    {
        visitor.Visit(Arena);
        var http = visitor.App.Http;
        Hand.Tap("PagePlayButton");
        Hand.WaitFor("Searching players");
        visitor.Pass(1);
        http.FaultOf = path => path.StartsWith("match") ? fault : HttpFault.None;
        Hand.Back();
        if (!visitor.GoHome()) return "no way home from the search";
        visitor.Visit(screen);

        http.Fault = HttpFault.None;
        http.FaultOf = path => path.Contains("cancel") ? HttpFault.Conflict : HttpFault.None;
        for (var waited = 0.0; !IsBoardSeen && !IsRefunded(visitor.App); waited += Look)
        {
            if (waited > Patience) return "the match was paid and not seen";
            visitor.Pass(Look);
        }
        http.FaultOf = _ => HttpFault.None;
        if (IsBoardSeen)
        {
            Hand.Tap("BackButton");
            visitor.Pass(Look);
            Hand.Tap("ConfirmQuitButton");
            visitor.Pass(3);
        }
        // A run or a practice has no way home by Back alone.
        else if (visitor.App.Scene != SceneNames.Home) return null;
        if (!visitor.GoHome()) return "no way home from the match";
        visitor.Visit(Arena);
        return null;
    }

    static bool IsRefunded(WholeApp app) => app.Get<Database>().One<EntryState>(
        $"SELECT state FROM entry WHERE player_id={app.Player.Id} ORDER BY id DESC LIMIT 1") == EntryState.Refunded;
}
