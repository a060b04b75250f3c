namespace LudoMivel.Game.Tests.ContestsArea;

public class PracticeResultTests
{
    [Theory]
    [InlineData(0, LudoMivelAAAResultPanelState.Victory, "You beat Mr Mivel!", 1, "1 You 90, 2 Mr Mivel 70", true)]
    [InlineData(1, LudoMivelAAAResultPanelState.Defeat, "Mr Mivel wins", 2, "1 Mr Mivel 70, 2 You 90", false)]
    [InlineData(-1, LudoMivelAAAResultPanelState.Draw, "Practice draw", 1, "1 You 90, 1 Mr Mivel 70", false)]
    public void TheResultIsToldFromThePlayersSide(
        int winner, LudoMivelAAAResultPanelState state, string title, int rank, string rows, bool confetti)
    {
        var model = MrMivelSharedResult.Build(winner, 90, 70, null, null);
        Assert.Equal((state, title, rank, "90", confetti),
            (model.State, model.HeroTitle, model.LocalRank, model.MoneyValue, model.ShowConfetti));
        Assert.Equal(rows, string.Join(", ", model.RankRows.Select(row => $"{row.Rank} {row.PlayerName} {row.Score}")));
    }
}
