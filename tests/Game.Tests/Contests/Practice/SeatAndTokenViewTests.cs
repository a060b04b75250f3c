namespace LudoMivel.Game.Tests.ContestsArea;

public sealed class SeatAndTokenViewTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(60, 54)]
    [InlineData(40, 42)]
    [InlineData(80, 64)]
    public void ATokenIsSizedFromItsCell(float cell, float side)
    {
        var token = Token(out _);
        token.SetCellSize(cell);
        Assert.Equal(new Vector2(side), token.Box.Size);
        token.SetCellSize(0);
        Assert.Equal(new Vector2(side), token.Box.Size);
    }

    [Fact]
    public void ASeatTranslatesItsOwnWordsButNoPlayersName()
    {
        App.Wording.Translate = LudoMivelFrenchText.TranslateText;
        var name = new Node("Name").Add<Label>();
        var seat = new Node("Seat").Add<GameplaySeatUI>(view => view.NameText = name);
        seat.ShowPlayer("Victory", 0, 0, 3);
        Assert.Equal("Victory", name.Shown);
        seat.ShowWaiting();
        Assert.Equal("En attente...", name.Shown);
        seat.ShowPlayer("Opponent", 0, 0, 3);
        Assert.Equal("Adversaire", name.Shown);
    }

    [Fact]
    public void ASlideTakesItsTimeAndEndsOnTheLastCell()
    {
        var token = Token(out var cells);
        token.MoveToAnchor(cells[0]);
        var slide = token.SlideAlongPath(cells[1..], token, 0.1f);
        app.Step(10);
        Assert.True(token.IsMovingStep);
        app.Step(5);
        Assert.True(slide!.Done);
        Assert.False(token.IsMovingStep);
        Assert.Equal(new Vector2(200, 2), token.Box.LocalPosition);

        Assert.Null(token.SlideAlongPath([cells[0]], token, 0.1f));
        Assert.Equal(new Vector2(0, 2), token.Box.LocalPosition);
    }

    [Fact]
    public void ATokenStaysUprightOnATurnedBoardAndInItsPlaceWhenLifted()
    {
        var token = Token(out var cells);
        token.MoveToAnchor(cells[1]);
        token.SetBoardRotationDirect(90);
        Assert.Equal(-90, token.Visual!.Box.Turn);

        var (home, place) = (token.Node.Parent, token.Box.ScreenPosition);
        token.PromoteToLayer(new Node("Overlay"));
        Assert.Equal(place, token.Box.ScreenPosition);
        token.SetVisible(false);
        Assert.Same(home, token.Node.Parent);
    }

    [Theory]
    [InlineData(null, "Player")]
    [InlineData("  Awa ", "Awa")]
    [InlineData("Thirteen char", "Thirteen char")]
    [InlineData("Twenty characters on", "Twenty chara…")]
    [InlineData("Eleven char😀 more", "Eleven char…")]
    public void LongNamesAreCutBetweenWholeCharacters(string? name, string shown)
    {
        var seat = Seat();
        seat.ShowPlayer(name, 0, 0, 3);
        Assert.Equal(shown, seat.NameText!.Text);
    }

    [Theory]
    [InlineData(1, 3, "wwr--")]
    [InlineData(-1, 3, "www--")]
    [InlineData(5, 3, "rrr--")]
    [InlineData(0, 0, "-----")]
    [InlineData(0, 9, "wwwww")]
    public void SkipsLeftComeFirst(int used, int total, string dots)
    {
        var seat = Seat();
        seat.SetSkipCount(used, total);
        Assert.Equal(dots,
            string.Concat(seat.SkipDots.Select(dot => !dot.Node.Active ? '-' : dot.Color == Color.White ? 'w' : 'r')));
    }

    [Fact]
    public void ATappedRollGoesOnUntilItsValueComesOrTimeIsUp()
    {
        var seat = Seat();
        seat.ShowPlayer("Awa", 0, 0, 3);
        seat.StartRollAnimation();
        seat.ApplyDiceTurnState(true, true, true, 0);
        Assert.False(seat.DiceButton!.Interactable);

        app.Step(80);
        seat.ApplyDiceTurnState(true, true, true, 0);
        seat.ApplyDiceTurnState(true, true, true, 0);
        Assert.True(seat.DiceButton.Interactable);
    }

    static GameplayTokenUI Token(out Node[] cells)
    {
        var board = new Node("Board");
        cells = [.. Enumerable.Range(0, 3)
            .Select(i => board.Hung($"Cell{i}", new Vector2(0.5f), new Vector2(i * 100, 0), new Vector2(60)))];
        var node = new Node("Token", board);
        node.Filled("Visual").Add<Picture>();
        return node.Add<GameplayTokenUI>();
    }

    static GameplaySeatUI Seat()
    {
        var node = new Node("Seat");
        return node.Add<GameplaySeatUI>(seat =>
        {
            seat.NameText = new Node("Name", node).Add<Label>();
            seat.SkipDots = [.. Enumerable.Range(0, 5).Select(i => new Node($"Dot{i}", node).Add<Picture>())];
            seat.DiceButton = new Node("Dice", node).Add<Button>();
        });
    }
}
