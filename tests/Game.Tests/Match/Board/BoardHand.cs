namespace LudoMivel.Game.Tests;

/// <summary>A player's taps on the dice and the tokens, from a search to the result and home.</summary>
static class BoardHand
{
    const double Pace = 0.25;

    static bool SeesResult => Find.First<LudoMivelAAAResultPanelController>() is { IsVisible: true };

    /// <summary>A match or a contest's run.</summary>
    public static void PlayToResult(WholeApp app)
    {
        var mind = new CarefulPlayer();
        PlayUntilResult(app, () =>
        {
            if (LudoMatchState.Instance is not { CanReadNetworkedState: true } match) return;
            var board = Find.First<GameplayNetworkUiBridge>()!;
            var panels = board.Places.Select(place => place.Panel!);
            var seat = match.IsGlobalCombatRuleSetActive ? LudoMatchState.BOTTOM_SEAT : GameplaySessionData.LocalSeatNo;
            var act = mind.Decide(match, seat);
            if (act.Kind == SeatActKind.Roll)
                Tap(panels.First(panel => board.ReferenceLogicalSeat(panel) == seat).DiceButton!.Box);
            else if (act.Kind == SeatActKind.Move)
                Tap(board.Places.First(place => place.Tokens[0].SeatNo == seat).Tokens[act.Token].Box);
        });
    }

    public static void PractiseToResult(WholeApp app, Random dice)
    {
        app.WaitForScene(MrMivelPracticeController.SceneName);
        var match = Find.First<MrMivelPracticeController>()!;
        match.Random = dice;
        PlayUntilResult(app, () =>
        {
            if (match.Game is not { Ended: false, Turn: 0 } game) return;
            Tap(game.Die == 0 ? match.HumanSeat.DiceButton!.Box
                : match.HumanTokens[Enumerable.Range(0, 4).Last(game.CanMove)].Box);
        });
    }

    public static void GoHome(WholeApp app)
    {
        Hand.Tap("Home");
        app.WaitForScene(SceneNames.Home);
        Hand.Wait(1);
    }

    static void PlayUntilResult(WholeApp app, Action act)
    {
        for (var end = App.Clock.RealTime + 600; !SeesResult; app.Skip(TimeSpan.FromSeconds(Pace)))
        {
            Assert.True(App.Clock.RealTime < end, $"No result in {app.Scene}");
            act();
        }
        Hand.Wait(2);
    }

    static void Tap(Box box) => Hand.TapAt(box.ToScreen(box.Rect.Center));
}
