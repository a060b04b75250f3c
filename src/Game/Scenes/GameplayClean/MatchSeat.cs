namespace LudoMivel.Game;

/// <summary>
/// The panel of a seat, beside its yard: portrait in the turn's clock, name, score, skips left, dice.
/// </summary>
sealed class MatchSeat
{
    public const float Height = 204, Gap = 30;

    const float Width = 490, Photo = 136, Ring = 14, Edge = 26, Tray = 128;
    const float InfoStart = Edge + Photo + Ring + 12, InfoWidth = Width - InfoStart - 20;

    static readonly SurfaceLook Face = SurfaceLook.Navy with { Radius = 40, Depth = AppVisualPalette.SurfaceDepth };

    /// <summary>Which corner of the board the panel stands at, by place.</summary>
    static readonly (string Name, Vector2 Corner)[] Corners =
        [("SeatBottom", new(0, 0)), ("SeatRight", new(1, 0)), ("SeatTop", new(1, 1)), ("SeatLeft", new(0, 1))];

    readonly Node node;
    readonly GameplaySeatUI seat;
    readonly GameplayReferenceSeat skin;
    readonly GameplaySeatLight light;

    // A panel on the right is the mirror of one on the left.
    readonly bool isRight;

    MatchSeat(Node seats, int place, GameplayNetworkUiBridge bridge)
    {
        var (name, corner) = Corners[place - 1];
        isRight = corner.X > 0;
        node = seats.Hung(name, corner, Vector2.Zero, new(Width, Height));
        var surface = node.Surface(Face);
        seat = node.Add<GameplaySeatUI>(view => view.SeatNo = place);
        skin = node.Add<GameplayReferenceSeat>(look =>
            (look.Seat, look.LogicalSeat, look.Surface) = (seat, bridge.ReferenceLogicalSeat, surface));
        light = node.Add<GameplaySeatLight>(look => (look.Seat, look.Bridge, look.Surface) = (seat, bridge, surface));
    }

    public static GameplaySeatUI Build(Node seats, int place, GameplayNetworkUiBridge bridge)
    {
        var panel = new MatchSeat(seats, place, bridge);
        panel.AddPortrait();
        panel.AddInfo();
        panel.AddDice();
        return panel.seat;
    }

    void AddPortrait()
    {
        var ring = Hang(node, "TurnClock", new(Edge - Ring, 24), new(Photo + 2 * Ring));
        ring.Show("Board/clockTrack");
        seat.TurnTimerFill = ring.Filled("Fill").Show("Board/clock");

        var frame = ring.Filled("AvatarFrame", Ring, Ring, Ring, Ring);
        frame.Surface(new(AppVisualPalette.BlueRim, AppVisualPalette.NavyTop, Color.Clear, Photo / 2));
        seat.AvatarImage = skin.LiveAvatar = LudoMivelAvatarRuntime.EnsurePhotoLayer(frame, "Avatar", inset: 2);
        seat.DefaultAvatar = Art.Sprite("Avatars/default");
        skin.AvatarRing = frame.Filled("Color").Show("Board/clock");

        var badge = light.SecondsBadge = Hang(node, "Seconds", new(Edge + Photo / 2 - 40, 10), new(80, 42));
        badge.Surface(SurfaceLook.Gold with { Rim = AppVisualPalette.Ink, Radius = 21 });
        skin.Seconds = badge.Filled("Text").Write("", 28, Font.Bold, AppVisualPalette.Ink);
    }

    void AddInfo()
    {
        var info = seat.PlayerInfoRoot = node.Filled("PlayerInfo");
        seat.NameText = Text("Name", new(InfoStart, 144), new(InfoWidth, 48), 34, Font.Bold, AppVisualPalette.Text);
        seat.NameText.Markup = false;
        seat.ScoreText = Text("Score", new(InfoStart, 64), new(116, 66), 54, Font.Black, AppVisualPalette.GoldRim);
        seat.SkipDots = [.. Enumerable.Range(0, LudoMatchState.DISCONNECT_ON_SKIP_COUNT).Select(Dot)];
        skin.Country = Text("Country", new(InfoStart + 92, 26), new(50, 28), 24, Font.SemiBold, AppVisualPalette.Muted);
        light.Waiting = Text("Waiting", new(InfoStart, 78), new(InfoWidth, 56), 40, Font.Bold, AppVisualPalette.Muted);

        Picture Dot(int at) =>
            Hang(info, $"SkipDot{at + 1}", new(InfoStart + at * 30, 28), new(24)).Show("Board/skipDot");

        Label Text(string name, Vector2 at, Vector2 size, float points, Font font, Color color) =>
            Hang(info, name, at, size).Write("", points, font, color, isRight ? TextAlign.Right : TextAlign.Left);
    }

    void AddDice()
    {
        const float trayStart = Width - Tray - 16;
        var arrow = Hang(node, "TurnArrow", new(trayStart - 42, 76), new(36));
        arrow.Box.Scale = new Vector2(isRight ? -1 : 1, 1);
        arrow.Show("Board/turnArrow");
        arrow.Add<Outline>(outline => (outline.Color, outline.Distance) = (Color.White, new Vector2(2)));
        seat.TurnArrowObject = skin.TurnMarker = light.TurnMarker = arrow;

        var dice = seat.DiceRoot = Hang(node, "Dice", new(trayStart, 16), new(Tray));
        light.Tray = dice.Surface(SurfaceLook.Navy, takesHits: true);
        seat.DiceImage = dice.Filled("Face", 4, 2, 4, 6).Show("Board/dieIdle");
        seat.DiceButton = dice.Add<Button>(button =>
            (button.TargetGraphic, button.Colors) = (seat.DiceImage, new StateColors { Disabled = Color.White }));
        seat.Dice = new(Art.Sprite("Board/dieIdle"), Art.Sprites("Board/die", 6), Art.Sprites("Board/roll", 8));
        seat.ShortestRollSeconds = 0.5f;

        // As long as the answer takes with a ping of two seconds on both sides.
        seat.MaxPendingRollSeconds = 5;
    }

    /// <summary>Places a part by its distance from the panel's outer edge and from its bottom.</summary>
    Node Hang(Node parent, string name, Vector2 at, Vector2 size)
    {
        var middle = at + size / 2;
        if (isRight) middle.X = Width - middle.X;
        return parent.Hung(name, Anchor.BottomLeft, middle, size, pivot: new(0.5f));
    }
}
