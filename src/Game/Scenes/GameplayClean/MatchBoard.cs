using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>The board with its cells and tokens, and the four seats beside it, all drawn on 1000 units and fitted to the screen as one.</summary>
static class MatchBoard
{
    const float Units = 1000, Cell = Units / BoardPath.Cells;
    const float Frame = 16;

    /// <summary>What the seats need above and below the board.</summary>
    const float SeatRoom = MatchSeat.Height + MatchSeat.Gap;

    // By place: the seat whose yard the unturned board has there, how often its way is turned, and its yard's crest.
    static readonly (string Name, int Seat, int QuarterTurns, Vector2 Crest)[] Corners =
    [
        ("Bottom", LudoMatchState.BOTTOM_SEAT, 0, new(3, 12)),
        ("Right", LudoMatchState.RIGHT_SEAT, 3, new(12, 12)),
        ("Top", LudoMatchState.TOP_SEAT, 2, new(12, 3)),
        ("Left", LudoMatchState.LEFT_SEAT, 1, new(3, 3)),
    ];

    static readonly BoardSettings Settings = new() { ContinuousSlideSecondsPerCell = 0.17f };

    public static void Build(Node room, GameplaySessionLauncher launcher)
    {
        var slot = room.Filled("BoardSlot");
        slot.Add<KeepAspect>(fit => (fit.Mode, fit.Ratio) = (AspectMode.FitInParent, Units / (Units + 2 * SeatRoom)));
        var status = slot.Hung("Status", new Vector2(0.5f, 1), new Vector2(0, 8), new Vector2(1000, 46), new Vector2(0.5f, 0))
            .Write("", 36, Font.SemiBold, AppVisualPalette.Text);
        var scaler = room.Hung("BoardScaler", new Vector2(0.5f), Vector2.Zero, new Vector2(Units, Units + 2 * SeatRoom));
        var existing = scaler.Filled("ExistingBoardRoot", 0, SeatRoom, 0, SeatRoom);
        existing.Filled("BoardFrame", -Frame, -Frame, -Frame, -Frame)
            .Surface(new(AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.GoldRim, 58, 1));

        var root = existing.Hung("BoardRoot", new Vector2(0.5f), Vector2.Zero, new Vector2(Units));
        root.Filled("Board").Show("Board/board");
        root.Add<GameplayYardLights>(lights => lights.Yards = [.. Corners.OrderBy(corner => corner.Seat).Select(corner => YardLight(root, corner.Name, corner.Crest))]);
        var cells = Cells(root.Filled("Cells"));
        var layer = root.Filled("Tokens");
        var seats = scaler.Filled("SeatsUiRoot");
        Node[] rows = [MatchSeat.Row(seats, "Below", 0), MatchSeat.Row(seats, "Above", 1)];

        existing.Add<GameplayNetworkUiBridge>(view =>
        {
            view.Launcher = launcher;
            view.Settings = Settings;
            view.Places = [.. Corners.Select((corner, place) => new BoardPlace(
                corner.Name, MatchSeat.Build(rows, place + 1, view), Tokens(layer, corner.Name, corner.Seat),
                new SeatPath(corner.Name, Way(cells, corner.QuarterTurns)), Crest(root, corner.Name, corner.Crest)))];
            view.ActiveTurnLayer = root.Filled("ActiveTurnLayer");
        });
        existing.Add<GameplayBoardArtRotator>(rotator => (rotator.BoardRoot, rotator.Launcher) = (root, launcher));
        room.Add<GameplayReferenceView>(view => (view.BoardSlot, view.BoardScaler, view.Status) = (slot, scaler, status));
    }

    /// <summary>One node for each cell that tokens stand on; all ways share them.</summary>
    static Dictionary<(int, int), Node> Cells(Node parent)
    {
        var cells = new Dictionary<(int, int), Node>();
        for (var turns = 0; turns < 4; turns++)
            for (var step = 1; step <= BoardPath.Steps; step++)
            {
                var (column, row) = BoardPath.Cell(step, turns);
                if (!cells.ContainsKey((column, row)))
                    cells[(column, row)] = parent.Hung($"Cell_{column}_{row}", new Vector2(0, 1), new Vector2(column, -row) * Cell, new Vector2(Cell));
            }
        return cells;
    }

    static Node[] Way(Dictionary<(int, int), Node> cells, int quarterTurns) =>
        [.. Enumerable.Range(1, BoardPath.Steps).Select(step => cells[BoardPath.Cell(step, quarterTurns)])];

    static Node Crest(Node root, string name, Vector2 center) =>
        root.Hung($"{name}Home", new Vector2(0, 1), new Vector2(center.X, -center.Y) * Cell, new Vector2(Cell), new Vector2(0.5f));

    static Picture YardLight(Node root, string name, Vector2 center) =>
        root.Hung($"{name}Light", new Vector2(0, 1), new Vector2(center.X, -center.Y) * Cell, new Vector2(6 * Cell), new Vector2(0.5f)).Show("Board/yardLight");

    static GameplayTokenUI[] Tokens(Node parent, string name, int seat) =>
        [.. Enumerable.Range(0, 4).Select(index => TokenPiece.Build(parent, $"{name}Token{index + 1}", seat, index))];
}
