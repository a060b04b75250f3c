using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>The panel of one seat, beside its yard: portrait with the turn's clock, name, score, skips left, dice.</summary>
static class MatchSeat
{
    public const float Height = 204, Gap = 30;

    const float Width = 490, Between = 20, Photo = 136, Ring = 14, Edge = 26, Die = 124;

    static readonly SurfaceLook Face = new(
        AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.BlueRim, 40, AppVisualPalette.SurfaceDepth);

    /// <summary>Which corner of the board the panel stands at, by place.</summary>
    static readonly (string Name, bool IsRight, bool IsAbove)[] Corners =
        [("SeatBottom", false, false), ("SeatRight", true, false), ("SeatTop", true, true), ("SeatLeft", false, true)];

    /// <summary>The seats at one edge of the board. One that sits there alone has all the room.</summary>
    public static Node Row(Node seats, string name, float edge)
    {
        var row = seats.Hung(name, new Vector2(0.5f, edge), Vector2.Zero, new Vector2(2 * Width + Between, Height));
        row.Add<RowGroup>(group => group.Spacing = Between);
        return row;
    }

    public static GameplaySeatUI Build(Node[] rows, int place, GameplayNetworkUiBridge bridge)
    {
        var (name, isRight, isAbove) = Corners[place - 1];
        var outer = isRight ? 1 : 0;
        var inwards = isRight ? -1 : 1;

        var node = new Node(name, rows[isAbove ? 1 : 0]);
        if (!isRight) node.MoveFirst();
        var surface = node.Surface(Face);

        Node Hang(Node parent, string part, float fromEdge, float y, Vector2 size, float anchorY = 0.5f) =>
            parent.Hung(part, new Vector2(outer, anchorY), new Vector2(inwards * fromEdge, y), size);

        var ring = Hang(node, "TurnClock", Edge - Ring, 4, new Vector2(Photo + 2 * Ring));
        ring.Show("Board/clockTrack");
        var clock = ring.Filled("Fill").Show("Board/clock");
        clock.Color = AppVisualPalette.GoldRim;
        var portrait = Hang(node, "Portrait", Edge, 4, new Vector2(Photo));
        var frame = portrait.Filled("AvatarFrame", 6, 6, 6, 6);
        frame.Surface(new(AppVisualPalette.BlueRim, AppVisualPalette.NavyTop, Color.Clear, Photo / 2));
        frame.Add<ClipShape>();
        var avatar = frame.Filled("Avatar").Show("Avatars/default");
        var color = portrait.Filled("Color").Show("Board/clock");

        var badge = Hang(node, "Seconds", Edge + Photo / 2 - 40, 10, new Vector2(80, 42), 0);
        badge.Surface(new(AppVisualPalette.GoldTop, AppVisualPalette.GoldBottom, AppVisualPalette.Ink, 21));
        var seconds = badge.Filled("Text").Write("", 28, Font.Bold, AppVisualPalette.Ink);

        var align = isRight ? TextAlign.Right : TextAlign.Left;
        var infoStart = Edge + Photo + Ring + 12;
        var info = node.Filled("PlayerInfo");
        var owner = Hang(info, "Name", infoStart, -16, new Vector2(Width - infoStart - 20, 48), 1)
            .Write("", 34, Font.Bold, AppVisualPalette.Text, align);
        owner.Markup = false;
        var score = Hang(info, "Score", infoStart, -10, new Vector2(130, 62)).Write("0", 56, Font.Black, AppVisualPalette.GoldRim, align);
        var dots = new Picture[3];
        for (var i = 0; i < dots.Length; i++)
            dots[i] = Hang(info, $"SkipDot{i + 1}", infoStart + i * 32, 28, new Vector2(24), 0).Show("Board/skipDot");
        var country = Hang(info, "Country", infoStart + 3 * 32, 26, new Vector2(50, 28), 0).Write("", 24, Font.SemiBold, AppVisualPalette.Muted, align);

        var arrow = node.Hung("TurnArrow", new Vector2(1 - outer, 0), new Vector2(-inwards * (Die + 48), 58), new Vector2(44), new Vector2(0.5f, 0));
        arrow.Box.Scale = new Vector2(inwards, 1);
        arrow.Show("Board/turnArrow");
        var dice = node.Hung("Dice", new Vector2(1 - outer, 0), new Vector2(-inwards * 18, 14), new Vector2(Die));
        var hint = dice.Filled("RollHint", -30, -30, -30, -30);
        hint.Show("Board/movable");
        hint.Add<Turning>();
        var face = dice.Filled("Face").Show("Board/dieIdle", takesHits: true);
        var roll = dice.Add<Button>(button => (button.TargetGraphic, button.Colors) = (face, new StateColors { Disabled = Color.White }));

        var seat = node.Add<GameplaySeatUI>(view =>
        {
            view.SeatNo = place;
            (view.NameText, view.ScoreText, view.SkipDots) = (owner, score, dots);
            (view.AvatarImage, view.DefaultAvatar, view.PlayerInfoRoot) = (avatar, avatar.Sprite, info);
            (view.TurnArrowObject, view.TurnTimerFill) = (arrow, clock);
            (view.DiceRoot, view.DiceButton, view.DiceImage) = (dice, roll, face);
            view.Dice = new(Art.Sprite("Board/dieIdle"), Art.Sprites("Board/die", 6), Art.Sprites("Board/roll", 8));
            view.ShortestRollSeconds = 0.5f;
        });
        node.Add<GameplayReferenceSeat>(skin =>
        {
            (skin.Seat, skin.LogicalSeat, skin.Surface, skin.TurnMarker) = (seat, bridge.ReferenceLogicalSeat, surface, arrow);
            (skin.LiveAvatar, skin.AvatarRing, skin.Seconds, skin.Country) = (avatar, color, seconds, country);
        });
        node.Add<GameplaySeatLight>(light =>
        {
            (light.Seat, light.Bridge, light.Surface, light.TurnMarker) = (seat, bridge, surface, arrow);
            (light.SecondsBadge, light.RollHint) = (badge, hint);
        });
        return seat;
    }
}
