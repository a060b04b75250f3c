/*
 * Steps that play a running match. Most rest on Until, which asks a CarefulPlayer for a move, puts
 * it to the match and lets 0.2 seconds pass, over and over until its condition holds. The dice
 * come from the visitor's Luck, which Dice can load beforehand.
 */
namespace LudoMivel.Tour;

/// <summary>The steps on a board.</summary>
static class Play
{
    public const int MatchSeconds = 90;
    const double Move = 0.2;
    /// <summary>
    /// At 0.2 seconds a move this allows 1000 seconds. Reaching the limit throws nothing: the step
    /// just ends.
    /// </summary>
    const int MostMoves = 5000;

    public static readonly Step ToTheRoom = Until(() => LudoMatchState.Instance is { CanReadNetworkedState: true });

    public static readonly Step ToTheEnd = Until(() => Find.Active("ResultView") is { IsShown: true });

    public static readonly Step ToTheFirstTurn =
        Until(() => LudoMatchState.Instance is { CanReadNetworkedState: true, MatchStarted: 1 });

    public static readonly Step LosesTheRoom = Step.Do(app =>
    {
        app.Http.Fault = HttpFault.Silence;
        // Takes the first open room, so one must be open by now.
        app.Backend.Host.Relay.EmptyRoom(app.Backend.Host.Relay.OpenRooms[0]);
    });

    /// <summary>A line in memory is never slow, so its warning is opened by hand.</summary>
    public static readonly Step OnASlowLine = new(_ =>
    {
        Find.First<NetworkQualityIndicatorUI>()!.Enabled = false;
        Find.First<NetworkWarning>(inactive: true)!.Open();
    });

    /// <summary>So many seconds of careful play.</summary>
    public static Step For(double seconds) => new(visitor =>
    {
        // Reckoned when the step is taken, not when it is made.
        var end = App.Clock.RealTime + seconds;
        Until(() => App.Clock.RealTime > end).Take(visitor);
    });

    /// <summary>
    /// The dice stay loaded until they are set again or the visitor installs a fresh app, which
    /// brings a new Luck.
    /// </summary>
    public static Step Dice(int own, int others) => new(visitor => visitor.Luck.Loaded = (own, others));

    static Step Until(Func<bool> isDone) => new(visitor =>
    {
        var mind = new CarefulPlayer();
        for (var move = 0; move < MostMoves && !isDone(); move++)
        {
            if (LudoMatchState.Instance is { CanReadNetworkedState: true } match)
            {
                // Set before each move, so that a new match instance gets the tour's dice too.
                match.Die = () => visitor.Luck.Throw(match);
                mind.Decide(match, Seat(match)).Ask(match, Seat(match));
            }
            visitor.Pass(Move);
        }
    });

    static int Seat(LudoMatchState match) =>
        match.IsGlobalCombatRuleSetActive ? LudoMatchState.BOTTOM_SEAT : GameplaySessionData.LocalSeatNo;
}
