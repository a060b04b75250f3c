/*
 * Words the page, its popups and its tabs from the event that was loaded. Apply fills the page
 * itself and needs a reply, while ApplyPanels fills the popups and also runs with no data, as at
 * the start of a refresh. EventOf copies two of the finished labels into the record for the
 * layouts, so Apply must have run before Busy makes that record.
 */
namespace LudoMivel.Game;

public sealed partial class MivelCupReferenceView
{
    const string Nothing = "—", OneFree = "1 free attempt";

    public Label title = null!, summary = null!, prizes = null!, attempts = null!, balance = null!, schedule = null!;
    public Label message = null!, primaryLabel = null!, confirmationText = null!, bestScore = null!, rank = null!;
    public Label entryNote = null!, statusLabel = null!, rulesText = null!, tierPool = null!, leaderPersonal = null!;
    public Label rulesLimits = null!, rulesEntry = null!, rulesPrize = null!;
    [MayBeEmpty] public Label? leaderStatus, leaderMyRank, leaderMyScore;

    /// <summary>Of the first three places.</summary>
    public Label[] tierAmounts = [];

    public MivelCupRows leaderboardRows = null!;

    /// <summary>
    /// The first match counts: an event that can be played gets its moves, whatever its status
    /// says.
    /// </summary>
    static string MessageOf(MivelCupResponse cup) => cup switch
    {
        { available: false } => cup.message,
        { can_play: true } => $"{cup.allowed_moves} moves per attempt · Your best valid score counts",
        { status: "upcoming" } => "Opens " + Time(cup.start_at),
        { status: "settled" } => "Event closed · These results are final",
        _ => "Event closed · Final results follow validation",
    };

    /// <summary>
    /// Only the text is changed, so 18:00Z reads 18:00 UTC and is not turned into local time.
    /// </summary>
    static string Time(string? stamp) => stamp?.Replace("Z", " UTC") ?? "";

    /// <summary>
    /// A missing rank and a rank of 0 both count as unranked.
    /// </summary>
    static string RankOf(MivelCupResponse? cup) => cup?.my_rank > 0 ? $"#{cup.my_rank}" : "Unranked";

    /// <summary>
    /// The entry note and the schedule are read back from their labels, so these must already show
    /// this cup.
    /// </summary>
    CupShown.CupEvent EventOf(MivelCupResponse cup) => new(cup.title, cup.status, cup.entry_id, cup.attempts_used,
        entryNote.Text, schedule.Text, cup.currency_symbol, cup.currency_code, cup.prize_pool,
        [.. cup.Leaders().Select(leader => new CupShown.Leader(leader.name ?? "", leader.score ?? "", leader.rank))]);

    /// <summary>
    /// A balance of 0 is shown as money; the dash stands for one that is not known, or for a page
    /// without an event to give the currency.
    /// </summary>
    void ShowBalance() => balance.Text =
        "Available balance  " + (data is not null && availableCashBalance is { } cash ? data.Money(cash) : Nothing);

    void Apply(MivelCupResponse cup)
    {
        title.Text = Title;
        if (!cup.available)
        {
            (summary.Text, statusLabel.Text) = ("Next tournament coming soon", "COMING SOON");
            prizes.Text = "Prize tiers will appear when an event is available.";
            attempts.Text = bestScore.Text = rank.Text = Nothing;
            (entryNote.Text, schedule.Text) = ($"{OneFree} · Then cash entry", "Schedule to be announced");
            // ReadBalance has just written a line here, so Apply runs after it to leave the line
            // empty when there is no event.
            balance.Text = "";
            return;
        }
        (summary.Text, statusLabel.Text) = (cup.Money(cup.prize_pool), cup.status?.ToUpperInvariant() ?? "");
        entryNote.Text = $"{OneFree} · Then {cup.Money(cup.entry_amount)}";
        (bestScore.Text, rank.Text) = (cup.best_score.Or(Nothing), RankOf(cup));
        prizes.Text = $"1st  {cup.Money(cup.first_prize)}\n2nd  {cup.Money(cup.second_prize)}\n"
            + $"3rd  {cup.Money(cup.third_prize)}";
        // With 3 of 8 used it reads 5 / 8; more used than allowed still reads 0 / 8.
        attempts.Text = $"{Math.Max(0, cup.max_attempts - cup.attempts_used)} / {cup.max_attempts}";
        schedule.Text = cup.status == "upcoming" ? "Starts " + Time(cup.start_at) : "Ends " + Time(cup.end_at);
    }

    void ApplyPanels()
    {
        // An event that is not available counts as none here, so the panels need only one test for
        // null.
        var cup = data is { available: true } ? data : null;
        var (leaders, best) = (cup?.Leaders() ?? [], (cup?.best_score).Or(Nothing));
        // A dash while nothing is loaded, and a sentence once a reply has come without scores.
        leaderboardRows.Show(leaders, nobody: data is null ? Nothing : "No scores yet");
        leaderStatus?.Text =
            cup is null ? "No rankings for this selection" : $"{leaders.Length} ranked players · Best valid scores";
        tierPool.Text = cup?.Money(cup.prize_pool) ?? "Event not available";
        // Zip pairs by position and ends with the shorter side, so fewer than three labels do no
        // harm.
        foreach (var (text, prize) in tierAmounts.Zip([cup?.first_prize, cup?.second_prize, cup?.third_prize]))
            text.Text = cup?.Money(prize) ?? Nothing;
        leaderMyRank?.Text = RankOf(cup);
        leaderMyScore?.Text = best;
        leaderPersonal.Text = cup is null
            ? "Your rank appears after a valid attempt"
            : $"YOUR RANK   {RankOf(cup)}     •     BEST SCORE   {best}";
        // Paired by position with the rows of MivelCupInfo.Rules: run, entry, ranking, prizes. A
        // change of order there must be made here too.
        foreach (var (text, rule) in new[] { rulesLimits, rulesEntry, rulesText, rulesPrize }.Zip(MivelCupInfo.Rules(cup)))
            text.Text = $"{rule.Subtitle}\n{rule.Body}";
    }

    /// <summary>For tabs with a raised surface; the page layout paints the faces of its own.</summary>
    void RestyleTabs()
    {
        // The place in this array is compared with the number of the chosen tab, so it has to
        // follow the order of CupTab.
        foreach (var (at, button) in ((Button[])[liveTab, upcomingTab, resultsTab]).Index())
        {
            if (button.Node.GetBelow<HomeReferenceSurface>(inactive: true) is not { } face) continue;
            (face.Top, face.Bottom, var ink) = at == (int)tab
                ? (Color.Bytes(255, 228, 154), Color.Bytes(211, 177, 88), Color.Bytes(9, 9, 13))
                : (Color.Bytes(28, 50, 80), Color.Bytes(10, 27, 48), Color.White);
            LabelInk.Ask(button.Node.GetBelow<Label>(inactive: true), ink);
        }
    }
}
