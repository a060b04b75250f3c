/*
 * Holds the wording of the match-flow sheet, one deck for each kind of match. DeckOf picks the
 * deck by mode and joins a kicker and a title to four stages, each with its progress, texts and
 * seat rows. The stages are properties that build new arrays when read, because some texts depend
 * on the cup's current title or on whether the match is free. Seated and Searching make the seat
 * rows, with the local player first.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy.StageId;

namespace LudoMivel.Game;

// A stage reads: progress, timer and flow title; the hero's three texts; the status; the protection note; the seats.
public static partial class LudoMivelAAAMatchFlowPrototypeCopy
{
    /// <summary>
    /// Each flow has three captions but each deck four stages, so the position of a stage cannot
    /// serve directly as an index here: the fourth would run past the end.
    /// </summary>
    static readonly string[]
        DuelFlowPills = ["Searching", "Found", "Sync"],
        ArenaFlowPills = ["Searching", "Filled", "Sync"],
        SoloFlowPills = ["Reserve", "Setup", "Board"];

    /// <summary>
    /// Only the chosen arm is evaluated, so the stages of the other modes are not built. The entry
    /// is put into the title as it comes and plays no part in the two solo decks. A mode without an
    /// arm of its own gets the Duel deck, so a new mode needs one here unless that wording suits
    /// it.
    /// </summary>
    static Deck DeckOf(FlowMode mode, string entry) => mode switch
    {
        FlowMode.Arena => new("Matchmaking", $"Arena · {entry} Entry", ArenaStages),
        FlowMode.EliteDuel => new("Worldwide Competition", $"Duel Elite - {entry} Entry", EliteDuelStages),
        FlowMode.EliteArena => new("Worldwide Competition", $"Arena Elite - {entry} Entry", EliteArenaStages),
        FlowMode.Cup => new("Tournament Run", $"{CupTitle} · Solo", CupStages),
        FlowMode.Combat => new("Tournament Run", "Global Combat · Solo", CombatStages),
        _ => new("Matchmaking", $"Duel · {entry} Entry", DuelStages),
    };

    /// <summary>
    /// Read anew at each use, so a deck built after the title has changed carries the new one. A
    /// deck built earlier keeps the old words.
    /// </summary>
    static string CupTitle => LudoMivelLocalCupRuntimeText.CurrentTitle;

    /// <summary>
    /// The free-match check is made while the array is built and swaps the status line of the first
    /// two stages, which otherwise speaks of entries. The seconds are plain wording and set no
    /// timer here. They stand both in the timer text and in the protection note, as with 20s in the
    /// first stage and 45s in the second, so change them together.
    /// </summary>
    static StageCopy[] DuelStages =>
    [
        new(Search, 28, "20s at most", "Duel Match Flow",
            "Finding Player", "Searching", "Finding a fair Duel opponent. Auto refund protection is active.",
            "Searching opponent",
            DisplaysFreeMatch ? "Looking for 1 more player." : "Looking for 1 opponent with the same entry.",
            "Auto refund if no opponent", "If no opponent is found in 20s, search cancels and entry is returned.",
            Searching("Bottom · ready", 1, "Waiting", "Search")),
        new(Found, 62, "45s at most", "Duel Sync Flow",
            "Opponent Found", "Found", "Players locked. Syncing seats, dice seed, timers, and start readiness.",
            "Opponent found",
            DisplaysFreeMatch ? "Both seats are locked." : "Both entries are reserved and seats are locked.",
            "Start protection active", "If GameplayClean does not start in 45s, both entries are refunded.",
            Seated("Ready", "Bottom · green", "Top · yellow")),
        new(Sync, 82, "45s at most", "Duel Start Sync",
            "Syncing Match", "Syncing", "Preparing Duel board. Keep players locked until the game starts.",
            "Sync players", "The board, the dice and the seats are being confirmed.",
            "No cancel after lock", "Show progress only. Failed sync is handled by backend auto-refund.",
            Seated("Synced", "Bottom · green", "Top · yellow")),
        new(Start, 100, "Ready", "Entering Gameplay",
            "Match Ready", "Start", "Everything is ready. Load GameplayClean and show the board immediately.",
            "Start game", "The board is about to open.",
            "Smooth transition", "Use async loading into GameplayClean to avoid a frozen screen.",
            Seated("Ready", "Bottom · green", "Top · yellow")),
    ];

    /// <summary>
    /// One own seat and three waiting ones make the four that FlowModes.Seats gives for an arena.
    /// From the second stage on the rows are written out one by one, in the order bottom, right,
    /// top, left; the first must stay the player's own, as Seated names the rows by position.
    /// </summary>
    static StageCopy[] ArenaStages =>
    [
        new(Search, 25, "20s at most", "Arena Match Flow",
            "Finding Arena", "Searching", "Finding 3 opponents. No manual cancel; auto refund is active.",
            "Searching players", "Looking for 4 total Arena players.",
            "Auto refund if Arena not filled", "If 4 players are not found in 20s, entry is returned.",
            Searching("Bottom seat · ready", 3, "Waiting for player", "Searching")),
        new(Found, 61, "45s at most", "Arena Sync Flow",
            "Arena Found", "Filled", "All players locked. Syncing seat order and start readiness.",
            "Arena filled", "All entries are reserved and the 4 seats are locked.",
            "Start protection active", "If GameplayClean does not start in 45s, all entries are refunded.",
            Seated("Ready", "Bottom seat · ready", "Right seat · ready", "Top seat · ready", "Left seat · ready")),
        new(Sync, 84, "45s at most", "Arena Start Sync",
            "Syncing Arena", "Syncing", "Preparing 4-player board, seat map, timers, and prize rules.",
            "Sync players", "The board, the dice and the four seats are being confirmed.",
            "No manual cancel after lock", "Players see sync progress. Backend handles failed-start refund.",
            Seated("Synced", "Bottom seat · synced", "Right seat · synced", "Top seat · synced",
                "Left seat · synced")),
        new(Start, 100, "Ready", "Entering Gameplay",
            "Arena Ready", "Start", "Everything is ready. Load GameplayClean and start Arena.",
            "Start game", "The Arena board is about to open.",
            "Smooth transition", "Use async loading into GameplayClean so Arena opens cleanly.",
            Seated("Ready", "Bottom seat · ready", "Right seat · ready", "Top seat · ready", "Left seat · ready")),
    ];

    /// <summary>
    /// The search names no time limit: its timer text reads "Live Queue", and the note speaks of
    /// the backend queue where the plain Duel promises a refund after 20s. Nothing here depends on
    /// a free match, so the wording is the same for each build.
    /// </summary>
    static StageCopy[] EliteDuelStages =>
    [
        new(Search, 28, "Live Queue", "Elite Match Flow",
            "Finding Duel Elite", "Searching", "Searching worldwide for an Elite 1v1 match.",
            "Searching opponent", "Looking for a Duel Elite opponent with the same entry.",
            "Backend queue active", "The selected Elite entry is handled by the production backend.",
            Searching("Bottom - ready", 1, "Waiting", "Search")),
        new(Found, 62, "45s at most", "Duel Elite Flow",
            "Elite Opponent Found", "Found", "Backend locked the Duel Elite entry. Preparing the match session.",
            "Opponent found", "Both entries are reserved and the match is being prepared.",
            "Backend protected", "If startup fails, the Elite backend handles queue cancellation or refund rules.",
            Seated("Ready", "Bottom - ready", "Worldwide opponent")),
        new(Sync, 82, "45s at most", "Elite Start Sync",
            "Syncing Duel Elite", "Syncing", "Preparing board, seats, wallet lock, and live session.",
            "Sync session", "Your Duel Elite board is being confirmed.",
            "No duplicate join", "Keep the player in this flow while the backend finalizes the session.",
            Seated("Synced", "Bottom - synced", "Worldwide opponent")),
        new(Start, 100, "Ready", "Entering Gameplay",
            "Elite Match Ready", "Start", "Loading GameplayClean with the Duel Elite session.",
            "Start game", "The board of your Elite match is about to open.",
            "Live backend session", "All match data comes from the Elite matchmaking response.",
            Seated("Ready", "Bottom - ready", "Worldwide opponent")),
    ];

    /// <summary>
    /// The seat lists join the player's own subtitle to three equal ones, which gives four rows, as
    /// in the plain Arena. The opponents are not told apart by seat.
    /// </summary>
    static StageCopy[] EliteArenaStages =>
    [
        new(Search, 25, "Live Queue", "Arena Elite Flow",
            "Finding Arena Elite", "Searching", "Searching worldwide for a 4-player Arena Elite.",
            "Searching players", "Looking for Arena Elite players using the selected backend entry.",
            "Backend queue active", "The selected Elite entry is handled by the production backend.",
            Searching("Bottom seat - ready", 3, "Waiting", "Search")),
        new(Found, 61, "45s at most", "Arena Elite Flow",
            "Arena Elite Filled", "Filled", "Backend locked the Arena Elite players. Preparing the session.",
            "Arena filled", "Elite entries are reserved and all seats are being prepared.",
            "Backend protected", "If startup fails, the Elite backend handles queue cancellation or refund rules.",
            Seated("Ready", ["Bottom seat - ready", .. Enumerable.Repeat("Worldwide opponent", 3)])),
        new(Sync, 84, "45s at most", "Arena Elite Sync",
            "Syncing Arena Elite", "Syncing", "Preparing 4-player board, seat map, and live session.",
            "Sync players", "Your Arena Elite board and its seats are being confirmed.",
            "No duplicate join", "Keep the player in this flow while the backend finalizes the session.",
            Seated("Synced", ["Bottom seat - synced", .. Enumerable.Repeat("Worldwide opponent", 3)])),
        new(Start, 100, "Ready", "Entering Gameplay",
            "Arena Elite Ready", "Start", "Loading GameplayClean with the Arena Elite session.",
            "Start game", "The board of your Arena Elite match is about to open.",
            "Live backend session", "All match data comes from the Elite matchmaking response.",
            Seated("Ready", ["Bottom seat - ready", .. Enumerable.Repeat("Worldwide opponent", 3)])),
    ];

    /// <summary>
    /// Sync comes before Found here, unlike in the Duel and Arena decks: the event is loaded first
    /// and the board made ready after it. Progress rises in the listed order, 32, 58, 82 and 100,
    /// so moving a stage means changing its number too. Code that wants a certain stage must go by
    /// its id, because position 1 is Sync here and Found in a Duel. Each stage has a single seat
    /// row, as a solo run has one seat.
    /// </summary>
    static StageCopy[] CupStages =>
    [
        new(Search, 32, "Solo", $"{CupTitle} Flow",
            "Solo Tournament", "Preparing", "No matchmaking. Reserve Cup run and prepare solo gameplay.",
            "Reserve run", $"Checking your entry for {CupTitle}.",
            "No opponent needed", $"{CupTitle} skips matchmaking and goes to solo GameplayClean.",
            Seated("Ready", "Solo run")),
        new(Sync, 58, "Setup", $"{CupTitle} Setup",
            "Event Config", "Loading", "Check event status, remaining runs, moves, and current rank.",
            "Load event", "Loading your moves, your rank and your best score.",
            "Load tournament data first", "Show current rank and best score before starting the run.",
            Seated("Ready", "Solo run")),
        new(Found, 82, "Ready", "Cup Board Prep",
            "Board Ready", "Ready", "Solo board ready. Start the score-run with tournament rules.",
            "Prepare board", "Your solo board is being prepared.",
            "Quit rule", "Quit after a move submits the score so far. Before move, run can be reused.",
            Seated("Ready", "Bottom · green")),
        new(Start, 100, "Start", "Entering Solo Run",
            "Run Started", "Go", "Enter GameplayClean. Result shows runs, score, rank, leaderboard.",
            "Start run", "The board is about to open. Your score and rank follow at the end.",
            "Run result only", "After the run, show score/runs/rank only. No amount won here.",
            Seated("Ready", "Bottom · green")),
    ];

    /// <summary>
    /// Keeps the same order of ids and the same progress numbers as the Cup, with Sync before
    /// Found. The name of the contest is written into the texts, so a change of the cup's title
    /// does not touch this deck.
    /// </summary>
    static StageCopy[] CombatStages =>
    [
        new(Search, 32, "Solo", "Combat Run Flow",
            "Global Tournament", "Preparing", "No matchmaking. Prepare Global Combat solo score-run.",
            "Reserve run", "Checking your entry, free or paid with Mivel Coins.",
            "No opponent needed", "Global Combat skips matchmaking and starts solo GameplayClean after config.",
            Seated("Ready", "Solo run")),
        new(Sync, 58, "Setup", "Combat Setup",
            "Event Config", "Loading", "Check event status, remaining runs, moves, and global rank.",
            "Load event", "Loading your moves, your global rank and the runs you have left.",
            "Load combat data first", "Show rank, best score, and runs before starting.",
            Seated("Ready", "Solo run")),
        new(Found, 82, "Ready", "Combat Board Prep",
            "Board Ready", "Ready", "Solo board ready. Start Global Combat score-run.",
            "Prepare board", "Your Global Combat board is being prepared.",
            "Quit rule", "Quit after a move submits the score so far. Before move, run can be reused.",
            Seated("Ready", "Bottom · green")),
        new(Start, 100, "Start", "Entering Solo Run",
            "Run Started", "Go", "Enter GameplayClean. Result shows runs, score, rank, leaderboard.",
            "Start run", "The board is about to open. Your score and rank follow at the end.",
            "Run result only", "After the run, show score/runs/rank only. No amount won here.",
            Seated("Ready", "Bottom · green")),
    ];

    /// <summary>The local player, and so many seats that wait.</summary>
    static SeatRow[] Searching(string own, int others, string subtitle, string badge) =>
        [.. Seated("Ready", own), .. Enumerable.Repeat(new SeatRow("?", "Opponent", subtitle, badge, true), others)];

    /// <summary>
    /// The position decides who sits there: the first subtitle becomes "P" and "You", each later
    /// one "?" and "Opponent". Seated("Ready", "Bottom · green", "Top · yellow") thus gives the
    /// player's row and one opponent's, both with the badge "Ready". The own seat must therefore
    /// come first. Searching relies on this for its own row and adds the waiting seats itself,
    /// since they need another badge and the extra flag.
    /// </summary>
    static SeatRow[] Seated(string badge, params string[] subtitles) =>
        [.. subtitles.Select((subtitle, i) => new SeatRow(i == 0 ? "P" : "?", i == 0 ? "You" : "Opponent", subtitle,
            badge))];

    /// <summary>
    /// The title arrives finished, with the entry or the cup's name already in it.
    /// </summary>
    sealed record Deck(string Kicker, string Title, StageCopy[] Stages);
}
