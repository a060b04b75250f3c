/*
 * Describes the two paid modes as data, so that code which is handed a mode can read its texts,
 * seats and timings instead of branching. Duel and Arena are shared static instances of one
 * record. Flow decides what is derived, such as the sheet's mode and the list of templates, while
 * Name supplies the backend word and the prefix of row names. Launch holds the steps between a
 * found match and the board, in the order they are written.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>All that differs between Duel and Arena, from the list of entries to the board.</summary>
/// <param name="Name">Begins the names of its objects, too.</param>
public sealed record HeadToHeadMode(string Name, FlowMode Flow, int Seats, int Winners, int MatchSeconds)
{
    /// <summary>
    /// The launch steps add up to 0.7 seconds, and the last of them is marked to store the match.
    /// </summary>
    public static readonly HeadToHeadMode Duel = new("Duel", FlowMode.Duel, Seats: 2, Winners: 1, MatchClocks.Duel)
    {
        Searching = "Searching for opponent...",
        Found = "Opponent found. Syncing player data...",
        Syncing = "Opponent found. Syncing players...",
        Returning = "No opponent found. Returning entry...",
        NobodyFound = "No opponent found in 20 seconds.",
        RowSubtitle = "Winner takes prize",
        Kind = "1v1 match",
        UnknownRules = "1v1 match rules load from the server.",
        PrizeRule = "Prize pool is shown after platform fee deduction. The winner takes the duel prize.",
        HeroLine = "Choose an entry fee, review the prize preview, then find a match.",
        PrizeLine = "Prize pool after platform fee.",
        Launch =
        [
            new(StageId.Found, "Opponent found. Locking match...", 0.55f),
            new(StageId.Sync, "Opening secure game session...", 0.15f, StoresMatch: true),
        ],
    };

    /// <summary>
    /// The launch steps add up to 1.8 seconds. The match is stored in the third, ahead of "Loading
    /// board...", so a step put in between must keep that order.
    /// </summary>
    public static readonly HeadToHeadMode Arena = new("Arena", FlowMode.Arena, Seats: 4, Winners: 2, MatchClocks.Arena)
    {
        Searching = "Filling Arena seats...",
        Found = "Arena filled. Syncing player data...",
        Syncing = "Players ready. Syncing Arena...",
        Returning = "No Arena seats found. Returning entry...",
        NobodyFound = "No Arena seats found in 20 seconds.",
        RowSubtitle = "Top 2 share prize",
        Kind = "4-player match",
        UnknownRules = "4-player Arena match rules load from the server.",
        PrizeRule = "Top 2 winners share the prize pool after platform fee.",
        HeroLine = "Choose entry, review the pool and prize sharing, then enter Arena.",
        PrizeLine = "Top 2 prize split after platform fee.",
        Launch =
        [
            new(StageId.Found, "Arena filled. Locking players...", 0.85f),
            new(StageId.Sync, "Confirming wallet escrow...", 0.35f),
            new(StageId.Sync, "Assigning seats and dice seed...", 0.45f, StoresMatch: true),
            // The countdown is the board's.
            new(StageId.Start, "Loading board...", 0.15f),
        ],
    };

    /// <summary>What the sheet shows for a moment on the way to the board.</summary>
    public sealed record LaunchStep(StageId Stage, string Status, float Seconds, bool StoresMatch = false);

    /// <summary>
    /// Taken from Flow, not Name, so a changed display name does not change the behaviour.
    /// </summary>
    public bool IsArena => Flow == FlowMode.Arena;

    public LudoMivelAAAMatchFlowPresenter.Mode OnSheet => LudoMivelAAAMatchFlowPresenter.ToMode(Flow);

    /// <summary>Its name for the backend.</summary>
    public string Word => Name.Word();

    /// <summary>
    /// Uses Word, so the mode's name appears here as the backend spells it.
    /// </summary>
    public string NoEntries => $"No {Word} entry fees available.";

    /// <summary>
    /// These texts are required: a further mode does not compile until it sets each of them, which
    /// keeps a blank line off the sheet.
    /// </summary>
    public required string Searching { get; init; }
    public required string Found { get; init; }
    public required string Syncing { get; init; }
    public required string Returning { get; init; }
    /// <summary>
    /// Both modes write the 20 seconds out as plain text, so the figure does not follow a changed
    /// search time by itself.
    /// </summary>
    public required string NobodyFound { get; init; }
    public required string RowSubtitle { get; init; }
    public required string Kind { get; init; }
    public required string UnknownRules { get; init; }
    public required string PrizeRule { get; init; }
    public required string HeroLine { get; init; }
    public required string PrizeLine { get; init; }
    /// <summary>
    /// The array can be changed in place and belongs to a shared instance, so readers must leave
    /// its steps alone.
    /// </summary>
    public required LaunchStep[] Launch { get; init; }

    /// <summary>
    /// Any flow but Arena gets the Duel templates; a third mode would need its own case here.
    /// </summary>
    public IReadOnlyList<MatchTemplateEntry> TemplatesOf(LudoMivelAAAGameModeEntryConfig config) =>
        IsArena ? config.ArenaTemplates : config.DuelTemplates;

    /// <summary>
    /// Finds direct children named such as "DuelEntry_..." or "ArenaEntry_...", with case counting,
    /// so whoever creates the rows must keep to that prefix. The result is evaluated while it is
    /// walked: take a copy before adding or removing rows.
    /// </summary>
    public IEnumerable<Node> RowsOf(Node grid) =>
        grid.Children.Where(row => row.Name.StartsWith($"{Name}Entry_", StringComparison.Ordinal));
}
