/*
 * Works out the overview's figures from two sources: the texts shown in the lists' summary boxes
 * and the binder's game records. Enabling the component or a change of items requests a refresh,
 * which waits, repairs the top bar, writes the figures and mode rows, settles the layout and has
 * the controller reassert its tab. The wait matters because the summary texts must be written
 * before they are read here.
 */
using static System.FormattableString;
using static LudoMivel.Game.HistoryFormats;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Fills the overview tab. The figures over the timeline replaced it; shown in "Legacy.History.Tabs".
/// </summary>
[Single, Order(120)]
public sealed class LudoMivelAAAFullHistoryV2Controller : Component
{
    const string Stem = "HistoryCenterPanel";

    static readonly (string Name, string Text, float Size)[] TopBar =
    [
        ("BackButton", "<", 34), ("BrandLogo", "H", 30), ("BrandTitle", "Full History", 30), ("SearchButton", "S", 26),
    ];

    Routine? refreshRoutine;

    LudoMivelAAAHistoryCenterPanelBackendBinder? Binder => Get<LudoMivelAAAHistoryCenterPanelBackendBinder>();

    LudoMivelAAAHistoryCenterPanelController? Controller => Get<LudoMivelAAAHistoryCenterPanelController>();

    /// <summary>Two frames later, so that changes which come together are counted once.</summary>
    public void RequestRefresh()
    {
        if (!IsActiveAndEnabled) return;
        // Stopping the pending routine starts the wait afresh, so a second request in the next
        // frame still leads to one refresh.
        Stop(refreshRoutine);
        refreshRoutine = Run(RefreshAfterLayout());
    }

    protected override void OnEnable()
    {
        Binder?.ItemsChanged += RequestRefresh;
        RequestRefresh();
    }

    protected override void OnDisable()
    {
        Binder?.ItemsChanged -= RequestRefresh;
        Stop(refreshRoutine);
    }

    /// <summary>
    /// Halves round to the even number: 62.5 gives "62%" and 63.5 gives "64%".
    /// </summary>
    static string Percent(decimal rate) => Invariant($"{Math.Round(rate)}%");

    /// <summary>
    /// The amount is formatted without its sign, so the sign stands before the prefix. Zero gets
    /// none.
    /// </summary>
    static string FormatSignedCurrency(ActivityMoney money) =>
        (money.Amount > 0 ? "+" : money.Amount < 0 ? "−" : "") + FormatMoney(Math.Abs(money.Amount), money.Prefix);

    IEnumerator RefreshAfterLayout()
    {
        yield return Frames.Pass(2);
        RepairFullHistoryV2Presentation();
        RefreshOverview();
        Layout.Settle();
        Controller?.ReassertActiveTabState();
    }

    void RepairFullHistoryV2Presentation()
    {
        Node.Hide("SecureDot", "FullHistoryV2Root");
        if (Node.MaybeBelow(Stem + "TopBar") is not { } bar) return;
        // The button is accepted under either name and then renamed, so the loop below finds it as
        // "SearchButton".
        var search = bar.FirstBelow(Stem + "SearchButton", Stem + "MenuButton");
        search?.Name = Stem + "SearchButton";
        if (Controller is { } controller) search?.Get<Button>().Wire(controller.OpenHistorySearch);
        foreach (var (name, words, size) in TopBar)
            if (bar.MaybeBelow(Stem + name)?.FirstText is { } text) (text.Text, text.Size) = (words, size);
    }

    void RefreshOverview()
    {
        var games = new GameOverview(Games());
        // Both counts are read back from displayed text. With 5 wins in 8 games the rate is 5 *
        // 100 / 8 = 62.5. No rate is given when nothing was played, which also avoids dividing by
        // zero, or when the wins text holds no digit, as with a dash.
        var (played, wins) = (ParseMoney(Summary("GameSummaryPlayed")), Summary("GameSummaryWins"));
        (string Name, string? Text)[] values =
        [
            ("MoneyIn", Summary("TxnSummaryIn")),
            ("MoneyOut", Summary("TxnSummaryOut")),
            ("GamesPlayed", Summary("GameSummaryPlayed")),
            ("NetWinnings", games.Net is { } net ? FormatSignedCurrency(net) : null),
            ("WinRate", played > 0 && wins.Any(char.IsAsciiDigit) ? Percent(ParseMoney(wins) * 100 / played) : null),
            ("BestStreak", games.BestStreak > 0 ? $"{games.BestStreak} wins" : null),
            ("TopMode", games.TopMode?.Title),
        ];
        // A null text, for a figure that could not be worked out, is written as a dash.
        foreach (var (name, text) in values) Node.Inscribe($"HistoryOverview{name}Value", text.Or(EmDash));
        foreach (var mode in games.Modes) ApplyModeRow(mode);
    }

    IEnumerable<LudoMivelAAAHistoryDetailRecord> Games()
    {
        // A game key without a detail record is left out of the net, streak and mode figures.
        foreach (var key in Binder?.GetGameRowKeys() ?? [])
            if (Binder!.TryGetDetail(key, out var record)) yield return record;
    }

    string Summary(string box) => (Node.MaybeBelow("History" + box)?.Maybe<Label>("Value")?.Text).Or(EmDash);

    void ApplyModeRow(GameOverview.ModeStats mode)
    {
        if (Node.MaybeBelow("HistoryOverviewMode_" + mode.Key) is not { } row) return;
        // A mode with no games gets a dash for its rate, so it does not look like one in which
        // every game was lost.
        row.Inscribe("ModeSubtitle", mode.Played == 0 ? "No settled records loaded."
            : $"{mode.Played} played · {mode.Wins} wins" + (mode.LastScore is { } score ? " · Latest " + score : ""));
        row.Inscribe("ModeMetric", mode.Played == 0 ? EmDash : Percent(mode.Rate));
        row.Inscribe("ModeMetricLabel", "WIN RATE");
    }
}
