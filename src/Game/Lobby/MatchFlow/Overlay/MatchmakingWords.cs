/*
 * Derives a stage from the words of a title and a status, and from that stage the texts
 * PremiumMatchCard shows. Nothing is stored but the three given texts, so each property works its
 * answer out anew. Stage drives the steps, the opponent's line and the default subtitle, while
 * Title goes by TitleStage and may differ from it.
 */
namespace LudoMivel.Game;

/// <summary>What the matchmaking card makes of a caller's three texts.</summary>
sealed record MatchmakingWords(string GivenTitle, string GivenSubtitle, string GivenStatus)
{
    /// <summary>
    /// The order matters: the card compares stages with &lt; and uses them as indexes into Steps.
    /// </summary>
    public const int Securing = 0, Searching = 1, Found = 2, Syncing = 3, Starting = 4;

    public bool IsArena => $"{GivenTitle} {GivenSubtitle} {GivenStatus}".HoldsAny("arena");

    /// <summary>Only a whole status counts: "1v1" or a fee is no countdown.</summary>
    public string Countdown =>
        GivenStatus.Word() is "3" or "2" or "1" or "go" or "go!" ? GivenStatus.ToUpperInvariant() : "";

    /// <summary>
    /// Later stages are tested first, so "Match found" with status "syncing" is Syncing, and with
    /// status "3" it is Starting. The subtitle has no say here, though it counts for IsArena.
    /// </summary>
    public int Stage => $"{GivenTitle} {GivenStatus}" switch
    {
        var text when Countdown != "" || text.HoldsAny("loading gameplay", "loading board", "starting") => Starting,
        var text when text.HoldsAny("sync", "preparing", "seats", "dice", "session") => Syncing,
        var text when text.HoldsAny("found", "ready") => Found,
        var text when text.HoldsAny("waiting", "search", "still") => Searching,
        _ => Securing,
    };

    public string Title => TitleStage switch
    {
        Starting => "Starting Match",
        Syncing => "Syncing Players",
        Found => IsArena ? "Arena Ready" : "Opponent Found",
        Searching => IsArena ? "Filling Arena" : "Finding Opponent",
        _ => "Securing Entry",
    };

    /// <summary>
    /// A caller's own subtitle wins unless it is blank or just "entry selected". The last default
    /// serves both Securing and Searching.
    /// </summary>
    public string Subtitle => GivenSubtitle.Word() is not ("" or "entry selected") ? GivenSubtitle : Stage switch
    {
        Starting => "Get ready. The board opens after countdown.",
        Syncing => "Preparing board, seats, wallet escrow, dice seed and live connection.",
        Found => IsArena ? "All Arena players are ready." : "A real opponent has been found.",
        _ => IsArena ? "Finding four players for Arena." : "Searching for a real Duel opponent.",
    };

    public string Opponent => Stage switch
    {
        >= Syncing => "Synced",
        Found => IsArena ? "Players ready" : "Ready",
        _ => IsArena ? "Filling seats" : "Searching",
    };

    public string[] Steps => IsArena
        ? ["Entry locked", "Filling Arena", "Players ready", "Sync seats", "Loading board"]
        : ["Entry locked", "Finding opponent", "Opponent found", "Sync players", "Loading board"];

    /// <summary>
    /// The given title outranks the status here: "Match found" with status "3" keeps the heading
    /// "Opponent Found" while Stage is already Starting. Without a known word in the title, Stage
    /// decides.
    /// </summary>
    int TitleStage => GivenTitle.HoldsAny("found") ? Found
        : GivenTitle.HoldsAny("sync") ? Syncing
        : GivenTitle.HoldsAny("starting") ? Starting
        : GivenTitle.HoldsAny("finding") ? Searching
        : Stage;
}
