namespace LudoMivel.Game;

/// <summary>
/// The screen of a match: the board among its four seats, the match's figures above, its clock below. The canvas
/// fits each "SafeArea" to the phone; the sky and the shades reach under the notch.
/// </summary>
public static class GameplayCleanScene
{
    // The match's figures and clock, above and below the board with its seats.
    const float RoomAbove = 254, RoomBelow = 168, Side = 24;

    public static readonly SceneEntry Entry = new(SceneNames.Gameplay, Build);

    static void Build(Scene scene)
    {
        SceneSound.Carry();
        Stage.Input();
        new Node("BackendBridge").Add<LudoMivelBackendBridge>(bridge => bridge.config = LudoMivelBackendConfig.Load());
        var launcher = new Node("GameplaySessionLauncher").Add<GameplaySessionLauncher>();
        var state = new Node("LudoMatchState").Add<LudoMatchState>(match =>
            match.DefaultAvatar = Art.Sprite("Avatars/default"));
        new Node("MatchResultPopupBinder").Add<MatchResultPopupBinder>(binder =>
            (binder.MatchState, binder.Launcher) = (state, launcher));

        var canvas = Stage.Canvas("GameplayCleanCanvas").Carrying<FitWholePage>().Backed();

        var shell = canvas.Filled("GameplayCleanUIShell");
        var hud = MatchHud.Build(shell);

        var sections = canvas.Filled("LudoWyvorn_Gameplay_AAA_SectionedHUD");
        var room = sections.Filled("SafeArea").Filled("BoardRoom", Side, RoomBelow, Side, RoomAbove);
        MatchBoard.Build(room, launcher);
        MatchSyncOverlay.Build(sections, launcher);
        sections.Filled("05_ResultPanel_AAA");
        ResultPopupBridge.Build(canvas);

        canvas.Add<GameplayBoardVisibilityGate>(gate =>
        {
            gate.BoardRoots = [sections.FindBelow("BoardScaler")!, sections.FindBelow("BoardRoot")!,
                sections.FindBelow("SeatsUiRoot")!];
            gate.WaitingRoot = sections.FindBelow("SyncOverlay");
        });

        hud.Popups = MatchPopups.Build(canvas, shell);
        MatchNetwork.Build(canvas);
    }
}
