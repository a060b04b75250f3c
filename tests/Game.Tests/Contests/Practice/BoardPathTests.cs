namespace LudoMivel.Game.Tests.ContestsArea;

public class BoardPathTests
{
    [Theory]
    [InlineData(1, 6, 13)]
    [InlineData(5, 6, 9)]
    [InlineData(6, 5, 8)]
    [InlineData(11, 0, 8)]
    [InlineData(12, 0, 7)]
    [InlineData(19, 6, 5)]
    [InlineData(25, 7, 0)]
    [InlineData(32, 9, 6)]
    [InlineData(38, 14, 7)]
    [InlineData(45, 8, 9)]
    [InlineData(51, 7, 14)]
    [InlineData(52, 7, 13)]
    [InlineData(57, 7, 8)]
    public void TheWayRunsRoundTheBoardAndHome(int step, int column, int row) =>
        Assert.Equal((column, row), BoardPath.Cell(step, 0));

    [Theory]
    [InlineData(2, 2)]
    [InlineData(3, 3)]
    [InlineData(4, 1)]
    public void EverySeatsStepsLieOnTheSharedCells(int seat, int quarterTurns)
    {
        for (var step = 1; step <= 51; step++)
        {
            var shared = MrMivelDecisionEngineV3.ToAbsolute(seat, step);
            var cell = shared == 52 ? (6, 14) : BoardPath.Cell(shared, 0);
            Assert.Equal(cell, BoardPath.Cell(step, quarterTurns));
        }
    }
}
