namespace LudoMivel.Game;

/// <summary>What the match-flow sheet says, for every mode and stage.</summary>
public static partial class LudoMivelAAAMatchFlowPrototypeCopy
{
    public enum FlowMode { Duel, Arena, EliteDuel, EliteArena, Cup, Combat }

    public enum StageId { Refund, Search, Found, Sync, Start }

    public readonly record struct SeatRow(string Avatar, string Name, string Subtitle, string Badge,
        bool Waiting = false);

    /// <summary>Every text of the sheet at one stage.</summary>
    public sealed record StageCopy(StageId Id, int Progress, string Timer, string FlowTitle,
        string HeroEyebrow, string HeroTitle, string HeroSub, string StatusTitle, string StatusDesc,
        string ProtectTitle, string ProtectText, SeatRow[] Seats)
    {
        /// <summary>1 to 4, in the mode's own order: a solo run has Sync before Found.</summary>
        public int Step { get; init; }

        public string TopKicker { get; init; } = "";
        public string TopTitle { get; init; } = "";
        public bool TimerBlue { get; init; }
        public string[] FlowPills { get; init; } = [];
    }

    static readonly PerRun<(FlowMode Mode, string Entry)> Displayed = new(() => (FlowMode.Duel, ""));

    // The first that has one of its words in the text decides.
    static readonly (StageId Stage, string[] Words)[]
        SoloWords =
        [
            (StageId.Start, ["go", "start run", "entering", "loading gameplay"]),
            (StageId.Found, ["board", "ready"]),
            (StageId.Sync, ["config", "loading event", "rank"]),
        ],
        HeadToHeadWords =
        [
            (StageId.Refund, ["refund"]),
            (StageId.Start, ["3", "2", "1", "go", "loading board", "loading gameplay", "starting"]),
            (StageId.Sync, ["sync", "preparing", "seats", "dice", "session", "escrow", "wallet"]),
            (StageId.Found, ["found", "filled", "matched"]),
        ];

    /// <summary>The mode that was resolved last.</summary>
    public static FlowMode DisplayMode => Displayed.Value.Mode;

    public static string DisplayEntry => Displayed.Value.Entry;

    public static bool DisplaysFreeMatch => DisplayEntry == LudoMivelPracticeModeLauncher.EntryLabel;

    public static StageCopy Resolve(FlowMode mode, StageId stage, string? entryLabel)
    {
        Displayed.Value = (mode, entryLabel.Or(""));
        var deck = DeckOf(mode, entryLabel.Or("D100"));
        var at = Math.Max(0, Array.FindIndex(deck.Stages, copy => copy.Id == stage));
        return deck.Stages[at] with
        {
            Step = at + 1,
            TopKicker = deck.Kicker,
            TopTitle = deck.Title,
            TimerBlue = !mode.IsSolo && at is 1 or 2,
            FlowPills = mode.IsSolo ? SoloFlowPills : mode.IsArena ? ArenaFlowPills : DuelFlowPills,
        };
    }

    /// <summary>A guess, for callers that have only words. Who knows the stage says it.</summary>
    public static StageId InferStage(FlowMode mode, string? title, string? status)
    {
        var text = $"{title} {status}".ToLowerInvariant();
        bool Says(string word) => text.Contains(word) && !(word == "ready" && text.Contains("not ready"));
        foreach (var (stage, words) in mode.IsSolo ? SoloWords : HeadToHeadWords)
            if (words.Any(Says)) return stage;
        return StageId.Search;
    }

    public static StageId InferStage(string? title, string? status) => InferStage(FlowMode.Duel, title, status);
}
