/*
 * Assembles the practice scene and connects its parts. Build first creates the header, stage,
 * board, seats and panels, each of which returns an object holding its controls. It then passes
 * those references to the presentation and the match controller, so nothing here is looked up by
 * name. The match comes after the parts it refers to, and the stage's mood and the result panel
 * receive it last because they need the finished controller.
 */
namespace LudoMivel.Game;

/// <summary>The practice against MrMivel: he sits above the board, the player below it.</summary>
public static class MrMivelPracticeScene
{
    // What the seats, the clock and the status line need around the board.
    const float RoomAbove = 470;
    const float RoomBelow = 330;
    /// <summary>
    /// Leaves 18 on each side of the 1000-wide board slot.
    /// </summary>
    const float BoardWidth = 1036;

    public static readonly SceneEntry Entry = new(MrMivelPracticeController.SceneName, Build);

    static void Build(Scene scene)
    {
        SceneSound.Carry();
        var canvas = Stage.Canvas("MrMivelPracticeCanvas").Carrying<FitWholePage>().Backed();
        Stage.Input();

        var safe = canvas.Filled("SafeArea");
        var header = PracticeHeader.Build(safe);
        var stage = PracticeStage.Build(safe);
        var room = safe.Filled("BoardRoom", 0, RoomBelow, 0, RoomAbove);
        // Putting both horizontal anchors at the centre stops the room from stretching with the
        // screen, so the width set below is a fixed one. Vertically it still stretches between the
        // two insets.
        room.Box.AnchorMin = room.Box.AnchorMin with { X = 0.5f };
        room.Box.AnchorMax = room.Box.AnchorMax with { X = 0.5f };
        room.Box.SetWidth(BoardWidth);
        // Has no size yet; the presentation receives it together with the slot. It is made before
        // the slot so that it lies behind the board.
        var frame = room.Hung("BoardFrame", Anchor.BottomLeft, Vector2.Zero, Vector2.Zero);
        frame.Surface(new(AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.GoldRim, 56,
            Shadow: 1));
        // Anchored at 0.46 of the room's height, slightly below the middle. The fitter keeps the
        // slot's aspect and holds it inside the room when space is short.
        var slot = room.Hung("BoardSlot", new(0.5f, 0.46f), Vector2.Zero, new(1000), new(0.5f));
        slot.Add<KeepAspect>(fit => fit.Mode = AspectMode.FitInParent);
        var board = PracticeBoard.Build(slot);
        // Both seats are children of the slot, so they move with the board rather than with the
        // screen edges.
        var bot = PracticeSeat.Build(slot, PracticeSeat.MrMivel);
        var human = PracticeSeat.Build(slot, PracticeSeat.Player);
        // Built on the canvas instead of the safe area, and after it, so the panels lie over the
        // board and aren't confined to its insets.
        var panels = PracticePanels.Build(canvas);

        canvas.Add<GameplayPracticePresentation>(look =>
        {
            look.Plates = [human.Plate, bot.Plate];
            // Translates a seat on screen into the engine's seat number. Whatever isn't the human
            // seat counts as the bot's.
            look.LogicalSeat = seat =>
                seat == human.Seat ? MrMivelDecisionEngineV3.HumanSeat : MrMivelDecisionEngineV3.BotSeat;
            (look.Frame, look.Slot, look.Scaler) = (frame, slot, board.Scaler);
        });
        // Pairs are assigned human first, then bot; swapping one pair would give a side the
        // other's controls. For the panels, First is the button that closes settings, stays in the
        // match or replays, and Second the one that quits or goes home.
        var match = canvas.Add<MrMivelPracticeController>(game =>
        {
            (game.SafeArea, game.BoardSlot, game.BoardScaler) = (safe, slot, board.Scaler);
            (game.HumanPath, game.BotPath) = (board.HumanPath, board.BotPath);
            (game.HumanTokens, game.BotTokens) = (board.HumanTokens, board.BotTokens);
            (game.HumanSeat, game.BotSeat) = (human.Seat, bot.Seat);
            (game.HumanSurface, game.BotSurface) = (human.Surface, bot.Surface);
            (game.HumanTimerBadge, game.BotTimerBadge) = (human.TimerBadge, bot.TimerBadge);
            (game.HumanSeconds, game.BotSeconds) = (human.Seconds, bot.Seconds);
            // The portrait belongs to the stage, while the bot's other controls come from its
            // seat.
            game.BotPortrait = stage.Portrait;
            (game.Timer, game.Status, game.SettingsButton) = (header.Timer, stage.Status, header.Settings);
            (game.Dim, game.Settings, game.Quit, game.Result) =
                (panels.Dim, panels.Settings.Node, panels.Quit.Node, panels.Result.Node);
            (game.SettingsClose, game.SettingsCloseFooter, game.SettingsQuit) =
                (panels.Settings.Close, panels.Settings.First, panels.Settings.Second);
            (game.QuitClose, game.QuitStay, game.QuitConfirm) =
                (panels.Quit.Close, panels.Quit.First, panels.Quit.Second);
            (game.Replay, game.Home) = (panels.Result.First, panels.Result.Second);
            (game.SoundToggle, game.VibrationToggle, game.BeepToggle) = (panels.Sound, panels.Vibration, panels.Beep);
        });
        // The stage was built before the match existed, so the link is made here.
        stage.Mood.Match = match;
        panels.Result.Node.Add<MrMivelOutcome>(outcome =>
            (outcome.Match, outcome.Headline, outcome.Scores) = (match, panels.Result.Title, panels.Result.Message));
    }
}
