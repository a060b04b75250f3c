namespace LudoMivel.Game.Tests;

/// <summary>Runs inside an app at home: the hand of a player who wants to play a contest.</summary>
static class RunLobby
{
    /// <summary>One tap nearer to the board, if there is anything to tap now.</summary>
    public static void TapOn(string mode)
    {
        var kind = mode == "local_cup" ? CupKind.LocalCup : CupKind.GlobalCombat;
        string[] nearestFirst = mode == "mivel_cup"
            ? ["MivelCupConfirm", "PagePlayButton", "MivelCupRefresh", "ReferenceMivelCup"]
            :
            [
                kind["MainButton"], kind.Panel + "RefreshButton",
                kind == CupKind.LocalCup ? "DalasiCardButton" : "GlobalCombatCardButton", "MoreGamesButton",
            ];
        foreach (var button in nearestFirst.Where(Hand.Sees))
            if (Find.Any(button)!.Get<Button>()!.Interactable && Hand.Try(() => Hand.Tap(button)))
                return;
    }

    public static void Play(WholeApp app, string mode)
    {
        for (var taps = 0; taps < 20 && app.Scene != SceneNames.Gameplay; taps++)
        {
            TapOn(mode);
            Hand.Wait(1);
        }
        Assert.Equal(SceneNames.Gameplay, app.Scene);
    }

    /// <summary>From the way to the board to its result.</summary>
    public static void PlayToResult(WholeApp app)
    {
        app.WaitForScene(SceneNames.Gameplay, 20);
        PlayUntil(app, () => Hand.Sees("View Leaderboard") || Hand.Sees("View leaderboard"));
    }

    public static void PlayUntil(WholeApp app, Func<bool> isDone)
    {
        var player = new CarefulPlayer();
        for (var step = 0; step < 3000 && !isDone(); step++)
        {
            if (step % 8 == 0 && LudoMatchState.Instance is { CanReadNetworkedState: true } match)
            {
                var seat = match.IsGlobalCombatRuleSetActive
                    ? LudoMatchState.BOTTOM_SEAT
                    : GameplaySessionData.LocalSeatNo;
                player.Decide(match, seat).Ask(match, seat);
            }
            app.Skip(TimeSpan.FromSeconds(0.1));
        }
        Hand.Wait(2);
    }
}
