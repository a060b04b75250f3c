/*
 * Holds the two contest designs, Orange for the Local Cup and Cyan for Global Combat, and starts
 * the building of a panel from one of them. Apply gives the panel to a CupFrame and runs its steps
 * one by one through a PolishRunner. The builders ask the look for colours, words and, by its
 * indexer, the kind's own node names, which is how one set of code serves both contests.
 * RepairRuntimeLayout only sorts an existing panel again, and the static switches decide whether
 * it may.
 */
namespace LudoMivel.Game;

/// <summary>The colours and the fixed words of a contest's panel.</summary>
public sealed record CupLook(
    CupKind Kind, Color Accent, Color SoftAccent, Color Ink, Color Hero, Color HeroEdge, Color Emblem)
{
    /// <summary>
    /// Soft, Muted and Line are white at 72, 52 and 7 per cent, so they take on the tone of the
    /// dark surface beneath.
    /// </summary>
    public static readonly Color
        Night = Color.Hex("#070707"), Card = Color.Hex("#111111"),
        Soft = new(1, 1, 1, 0.72f), Muted = new(1, 1, 1, 0.52f), Line = new(1, 1, 1, 0.07f);

    /// <summary>
    /// Title and Country are empty because they depend on the player's country;
    /// CupTexts.LocalCupTitle shows how a name is chosen.
    /// </summary>
    public static readonly CupLook Orange = new(CupKind.LocalCup, Color.Hex("#FF9D22"), Color.Hex("#FFC578"),
        Color.Hex("#1A1005"), Color.Hex("#2A180C"), Color.Hex("#FF9D22").WithAlpha(0.17f), Color.Hex("#362010"))
    {
        Title = "",
        Kicker = "SOLO SCORE-RUN TOURNAMENT",
        Badge = "LIVE CUP",
        Country = "",
        Moves = "30 Turns",
        Standing = ("Only your highest score counts on the leaderboard",
            "Only your highest valid score counts on the leaderboard."),
        Information = ("Cup information", "Open a full panel to view complete tournament details"),
        Rows =
        [
            ("PrizeTiers", "★", "Prize tiers", "View the full payout breakdown and settlement notes"),
            ("Leaderboard", "#", "Live leaderboard", "View every ranked player and score"),
            ("Runs", "≡", "My Runs", "View every run of yours with its score"),
            ("Rules", "i", "Rules", "Read all tournament, attempt and settlement rules"),
        ],
        Purse = ("CashBalanceText", "CASH BALANCE", "ViewWalletButton", "View wallet"),
        RuleCards =
            [("RulesJoinCard", ""), ("RulesScoreRunCard", ""), ("RulesQuitCard", ""), ("RulesSettlementCard", "")],
    };

    /// <summary>
    /// Title and Country are fixed, as this contest is the same worldwide. The purse shows coins,
    /// so its node names differ from the Local Cup's too.
    /// </summary>
    public static readonly CupLook Cyan = new(CupKind.GlobalCombat, Color.Hex("#39C9FF"), Color.Hex("#88E7FF"),
        Color.Hex("#041017"), Color.Hex("#0B2430"), Color.Hex("#4F7DA3"), Color.Hex("#0D3040"))
    {
        Title = "Global Combat",
        Kicker = "WORLDWIDE SCORE-RUN BATTLE",
        Badge = "LIVE COMBAT",
        Country = "Worldwide",
        Moves = "30 Moves",
        Standing = ("Only your highest valid combat score counts", "Only your highest valid worldwide score counts."),
        Information = ("Combat information", "Open a full panel to view complete worldwide combat details"),
        Rows =
        [
            ("PrizeTiers", "i", "Reward tiers", "View the complete worldwide payout breakdown"),
            ("Leaderboard", "#", "Worldwide leaderboard", "View global rankings and best scores"),
            ("Runs", "≡", "My Runs", "View every run of yours with its score"),
            ("Rules", "i", "Rules", "Read all combat, attempt and payout rules"),
        ],
        Purse = ("CoinBalanceText", "MIVEL COINS", "MivelShopButton", "Get coins"),
        RuleCards =
        [
            ("InfoRulesEventFlowCard", "Your run"), ("InfoRulesEntryRewardCard", "Entry and prizes"),
            ("InfoRulesQuitCard", "Quitting"),
        ],
    };

    static readonly PerRun<bool> layoutPolish = new(() => false);

    /// <summary>Lets a panel's layout be repaired while the app runs.</summary>
    public static bool ApplyRuntimeLayoutPolish { get => layoutPolish.Value; set => layoutPolish.Value = value; }

    /// <summary>
    /// With the app running and the polish off this is true and RepairRuntimeLayout does nothing.
    /// Turning the polish on, or not running the app, makes it false and lets the repair through.
    /// </summary>
    public static bool RespectAuthoredLayoutAtRuntime => App.IsRunning && !ApplyRuntimeLayoutPolish;

    public required string Title { get; init; }
    public required string Kicker { get; init; }
    public required string Badge { get; init; }
    public required string Country { get; init; }
    public required string Moves { get; init; }
    public required (string Line, string Note) Standing { get; init; }
    public required (string Title, string Line) Information { get; init; }
    /// <summary>
    /// Name is put into the button's node name, as in V5RulesButton; the other three are shown to
    /// the player.
    /// </summary>
    public required (string Name, string Glyph, string Title, string Line)[] Rows { get; init; }
    /// <summary>
    /// Text and Button are node names, while Caption and Action are the words shown.
    /// </summary>
    public required (string Text, string Caption, string Button, string Action) Purse { get; init; }

    /// <summary>A card without a title is hidden until the binder has a rule for it.</summary>
    public required (string Name, string Title)[] RuleCards { get; init; }

    /// <summary>
    /// The builders treat whatever is not local as Global Combat.
    /// </summary>
    public bool IsLocal => Kind == CupKind.LocalCup;

    /// <summary>One of home's own pages, where a contest's rows look like the cards around them.</summary>
    public bool IsOnHome { get; private init; }

    /// <summary>
    /// Each read makes a new copy, and the shared look stays as it was. Kind and words are kept, so
    /// node names do not change; Hero and HeroEdge also keep the contest's colours.
    /// </summary>
    public CupLook OnHome => this with
    {
        IsOnHome = true,
        Accent = AppVisualPalette.GoldRim,
        SoftAccent = AppVisualPalette.GoldRim,
        Ink = AppVisualPalette.Ink,
        Emblem = AppVisualPalette.NavyBottom,
    };

    public string this[string part] => Kind[part];

    /// <summary>
    /// Gives a root of the panel's name, bare or holding an older panel, this design. A step that fails stops none.
    /// </summary>
    public void Apply(Node? panel)
    {
        // Null or a node of another name is left untouched, so a look cannot be applied to the
        // other contest's panel.
        if (panel?.Name != Kind.Panel) return;
        var runner = new PolishRunner(Kind.Family + "AuthoredPolish");
        // One frame serves all the steps, and the name passed with each tells the runner which one
        // it is running.
        foreach (var (name, run) in new CupFrame(this, panel).Steps) runner.RunPolishStep(name, run);
    }

    /// <summary>Puts the sections of a finished panel back in their order.</summary>
    public void RepairRuntimeLayout(Node? panel)
    {
        // Sorts and hides sections without rebuilding them, so texts already filled in are kept.
        if (panel?.Name == Kind.Panel && !RespectAuthoredLayoutAtRuntime)
            new CupFrame(this, panel).FinalizeScrollStackOrder();
    }
}
