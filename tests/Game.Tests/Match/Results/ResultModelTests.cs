/*
 * Checks how raw result data becomes the model that the result panel displays, without building a
 * panel. Most tests fill a ResultData with the few fields that matter, pass it through From and
 * compare the state, texts and rows that come out. Solo runs take the separate FromTournamentRun
 * path, and the text helpers for initials and places are called directly. TestApp is created for
 * each case and disposed after it.
 */
using static LudoMivel.Game.LudoMivelAAAResultPanelState;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class ResultModelTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// In a duel the title decides: place 1 with "Match Completed" is still a defeat. In an arena
    /// the place decides: place 2 is a runner-up under either title, and place 3 is lost. The mode
    /// is read without regard to case.
    /// </summary>
    [Theory]
    [InlineData("DUEL", "Victory", 1, Victory, "You Win", "Credited", "Winner Takes All")]
    [InlineData("duel", "Match Completed", 1, Defeat, "You Lost", "Not Credited", "Winner Takes All")]
    [InlineData("DUEL", "Tie-break won", 1, Draw, "Draw", "Credited", "Winner Takes All")]
    [InlineData("ARENA", "Victory", 1, Victory, "1st Place", "Credited", "1st Place")]
    [InlineData("ARENA", "Victory", 2, RunnerUp, "2nd Place", "Credited", "2nd Place")]
    [InlineData("ARENA", "Match Completed", 2, RunnerUp, "2nd Place", "Credited", "2nd Place")]
    [InlineData("ARENA", "Match Completed", 3, Defeat, "You Lost", "Not Credited", "3rd Place")]
    public void AMatchIsToldByItsTitleAndPlace(
        string mode, string title, int place, LudoMivelAAAResultPanelState state, string hero, string pill,
        string prizeLine)
    {
        var model = From(new() { mode = mode, title = title, localRank = place, prizeValue = "D 150" });
        Assert.Equal((state, hero, pill), (model.State, model.HeroTitle, model.StatusPill));
        Assert.Contains(model.SummaryRows, row => row.Value == prizeLine);
        Assert.Equal(state == Victory, model.ShowConfetti);
    }

    /// <summary>
    /// A victory alone does not credit the wallet. Zero in several currency notations, plain words,
    /// a dash and null must each count as no money.
    /// </summary>
    [Theory]
    [InlineData("D 0")]
    [InlineData("₦0.00")]
    [InlineData("$0")]
    [InlineData("No cash reward")]
    [InlineData("-")]
    [InlineData(null)]
    public void AWinWithoutMoneyCreditsNothing(string? prize)
    {
        var model = From(new() { mode = "DUEL", title = "Victory", prizeValue = prize! });
        Assert.Equal(("Not Credited", LudoMivelAAAResultMoneyVariant.Red), (model.StatusPill, model.MoneyVariant));
        // Compares a whole row by value, so label and text must stand together in the same row.
        Assert.Contains(new("Wallet Change", "No Credit"), model.SummaryRows);
        Assert.DoesNotContain("credited", model.MoneyNote);
    }

    [Fact]
    public void ARefundSaysWhyAndShowsNoPlaces()
    {
        // The title says Victory and the row carries D 100, yet isRefund must outrank both: the
        // state is Refund, and the row shows a tick in place of rank 1.
        var model = From(new()
        {
            mode = "DUEL", title = "Victory", isRefund = true, refundReason = "No opponent", prizeValue = "D 100",
            rankingRows = [new() { rank = 1, playerName = "Awa", countryCode = "GM", amountText = "D 100" }],
        });
        Assert.Equal((Refund, "No opponent", "Refunded"), (model.State, model.HeroSub, model.StatusPill));
        Assert.Equal(("✓", "Gambia | Entry refunded"), (model.RankRows[0].Rank, model.RankRows[0].Subtitle));
    }

    /// <summary>
    /// The rows carry no rank, so position counts. The null third row is left out but keeps its
    /// number, which makes "D 0" the fourth place and not the third. The fifth row is beyond the
    /// four shown, yet its "YOU" still sets the local rank to 5, and with it the defeat.
    /// </summary>
    [Fact]
    public void StandingsTakeTheFirstFourPlacesAndPassOverWhatIsMissing()
    {
        var rows = BuildRows("D 200", "D 100", null, "D 0", "YOU");
        var model = From(new() { mode = "ARENA", title = "Match Completed", rankingRows = rows! });
        Assert.Equal(
            ["1: 1st winner · D 200 credited", "2: 2nd winner · D 100 credited", "4: No prize"],
            model.RankRows.Select(row => $"{row.Rank}: {row.Subtitle}"));
        Assert.Equal((5, Defeat), (model.LocalRank, model.State));
    }

    /// <summary>
    /// With a mode that is neither duel nor arena the subtitle picks the state, "Verifying" giving
    /// Processing. The room code is put in capitals for the title, ab12 becoming #AB12.
    /// </summary>
    [Theory]
    [InlineData("Verifying your match", Processing, "Pending")]
    [InlineData("You left", Draw, "Status")]
    public void AnythingElseIsAMatchUpdate(string subtitle, LudoMivelAAAResultPanelState state, string tag)
    {
        var model = From(new() { mode = "MATCH", subtitle = subtitle, roomCode = "ab12" });
        Assert.Equal((state, tag, "Match #AB12", false),
            (model.State, model.RankingTag, model.PanelTitle, model.ShowSecondaryAction));
    }

    /// <summary>
    /// The flags have an order: a run that is both best and ended has "Ended" as its hero title,
    /// while its summary keeps the "New Best" line. A zero run gives a reason in place of a
    /// submitted score.
    /// </summary>
    [Theory]
    [InlineData(false, false, false, "Score Saved", "Submitted Score", Victory)]
    [InlineData(true, false, false, "Score 0", "Reason", Defeat)]
    [InlineData(false, true, false, "Rank Up", "New Best", Victory)]
    [InlineData(false, true, true, "Ended", "New Best", Victory)]
    public void ASoloRunIsToldByWhatBecameOfIt(
        bool zero, bool best, bool ended, string hero, string line, LudoMivelAAAResultPanelState state)
    {
        var model = LudoMivelAAAResultPanelModel.FromTournamentRun("Friday Cup", null, false, 1280, "#7", 2, 3, zero,
            best, ended, null);
        Assert.Equal((hero, state, "1,280", "#7", "2/3"),
            (model.HeroTitle, model.State, model.Score, model.Rank, model.Runs));
        Assert.Contains(model.SummaryRows, row => row.Label == line);
        Assert.Equal(("Friday Cup Run", "Your Run"), (model.PanelKicker, model.RankRows.Single().PlayerName));
    }

    /// <summary>
    /// Two or more words give the first letters of the first and last, one word its first two
    /// letters, and a blank name P. An emoji takes two chars in a .NET string, so cutting by char
    /// would leave half of the lion.
    /// </summary>
    [Theory]
    [InlineData("mary-jane smith", "MS")]
    [InlineData("anna", "AN")]
    [InlineData("x", "X")]
    [InlineData(" ", "P")]
    [InlineData("🦁🐘 y", "🦁Y")]
    public void InitialsAreWholeLetters(string name, string initials) =>
        Assert.Equal(initials, LudoMivelAAAResultPanelModel.InitialsForName(name));

    /// <summary>
    /// 11 and 113 take "th" although they end in 1 and 3, while 22 follows its last digit. Zero
    /// means no place and gives a dash.
    /// </summary>
    [Theory]
    [InlineData(0, "-")]
    [InlineData(1, "1st")]
    [InlineData(11, "11th")]
    [InlineData(22, "22nd")]
    [InlineData(113, "113th")]
    public void PlacesAreCounted(int place, string text) =>
        Assert.Equal(text, LudoMivelAAAResultPanelModel.Ordinal(place));

    static LudoMivelAAAResultPanelModel From(Popup.ResultData data) =>
        LudoMivelAAAResultPanelModel.FromResultData(data, 7);

    /// <summary>
    /// A null amount becomes a null row, not a row without an amount, so that a gap in the list can
    /// be tested.
    /// </summary>
    static List<Popup.ResultRowData?> BuildRows(params string?[] amounts) =>
        [.. amounts.Select(amount =>
            amount is null ? null : new Popup.ResultRowData { playerName = "Awa", amountText = amount })];
}
