/*
 * Checks the words that a finished match or cup run gets from its LudoMivelAAAResultPanelModel.
 * ResultPageWords and ResultStageWords are tested separately, since they word the same model
 * differently. A test fills in just the model fields its case needs, asks for the words and
 * compares several of them as one tuple. xUnit builds a new instance for each case, so the TestApp
 * starts anew before it and is disposed after it.
 */
using LudoMivel.Game.Legacy;

using static LudoMivel.Game.LudoMivelAAAResultPanelState;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class ResultPageWordsTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Zero is recognised in several spellings: "D 0" and "D0" both lose their amount, and the
    /// state then picks the title, NO CASH REWARDS for a win and NO PRIZE for a defeat. Text that
    /// is no amount, such as "Unverified", is shown as it is.
    /// </summary>
    [Theory]
    [InlineData(Victory, "Duel Result", "D 150", "Duel result", "Amount Won", "D 150")]
    [InlineData(Victory, "Duel Result", "D 0", "Duel result", "NO CASH REWARDS", "")]
    [InlineData(RunnerUp, "Elite Arena Result", "₦0.50", "Arena result", "Amount Won", "₦0.50")]
    [InlineData(Defeat, "Duel Result", "D0", "Duel result", "NO PRIZE", "")]
    [InlineData(Defeat, "Duel Result", "Unverified", "Duel result", "Amount Won", "Unverified")]
    [InlineData(Draw, "Duel Result", "Draw", "Duel result", "", "")]
    [InlineData(Refund, "Duel Result", "D100", "Match update", "Amount Won", "D100")]
    [InlineData(Processing, "Result Status", "Pending", "Match update", "Amount Won", "Pending")]
    [InlineData(Victory, "Hard practice", "96", "Practice result", "NO CASH REWARDS", "Free play")]
    public void AMatchIsPutIntoWords(LudoMivelAAAResultPanelState state, string kicker, string prize, string heading,
        string moneyTitle, string money)
    {
        var words = ResultPageWords.Of(new() { State = state, PanelKicker = kicker, MoneyValue = prize }, isCup: false);
        Assert.Equal((heading, moneyTitle, money), (words.Heading, words.MoneyTitle, words.Money));
    }

    /// <summary>
    /// A win in a live cup swaps the saved HeroTitle for "A strong run."; once the cup has ended,
    /// HeroTitle stays. An empty status gives the pill "Credited".
    /// </summary>
    [Theory]
    [InlineData(Victory, "Live", "A strong run.", "Live")]
    [InlineData(Victory, "Ended", "Score Saved", "Ended")]
    [InlineData(Defeat, "", "Score Saved", "Credited")]
    public void ACupRunIsPutIntoWords(LudoMivelAAAResultPanelState state, string status, string title, string pill)
    {
        var run = new LudoMivelAAAResultPanelModel
        {
            IsTournament = true, State = state, EventStatus = status, HeroTitle = "Score Saved", Score = "940",
        };
        var words = ResultPageWords.Of(run, isCup: true);
        Assert.Equal((title, pill, "940", "View leaderboard"), (words.Title, words.Pill, words.Money, words.Primary));
    }

    [Fact]
    public void TheStageTellsThePlaceOfWhoeverLostAndTheScoresOfADraw()
    {
        // 22 takes "nd" but 12 takes "th", so the teens need their own rule. A rank left unset
        // gives "Complete" instead of a place.
        Assert.Equal("22nd", ResultStageWords.Of(new() { State = Defeat, LocalRank = 22 }, null).Money);
        Assert.Equal("12th", ResultStageWords.Of(new() { State = Defeat, LocalRank = 12 }, null).Money);
        Assert.Equal("Complete", ResultStageWords.Of(new() { State = Defeat }, null).Money);
        var draw = new LudoMivelAAAResultPanelModel { State = Draw, RankRows = [new(Score: "120"), new(Score: "95")] };
        Assert.Equal("120 — 95", ResultStageWords.Of(draw, null).Money);
    }

    [Fact]
    public void TheStageCreditsNothingForASoloRun()
    {
        var run = LudoMivelAAAResultPanelAllModes.BuildPreview(LudoMivelAAAResultPreviewState.GlobalCombatSubmitted);
        var words = ResultStageWords.Of(run, null);
        Assert.Equal(("Score Saved", "1,030", "Live", "View Leaderboard"),
            (words.Title, words.Money, words.Status, words.Primary));
    }

    /// <summary>
    /// The input is used/total: "2/3" leaves 3 - 2 = 1. Overuse stops at 0 instead of going
    /// negative, and a total of zero or a missing slash gives a dash.
    /// </summary>
    [Theory]
    [InlineData("2/3", "1 / 3")]
    [InlineData("5/3", "0 / 3")]
    [InlineData("4/0", "—")]
    [InlineData("4", "—")]
    public void AttemptsAreCountedDown(string runs, string left) =>
        Assert.Equal(left, ResultStageWords.Remaining(runs));
}
