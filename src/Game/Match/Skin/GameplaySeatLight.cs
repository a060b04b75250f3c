namespace LudoMivel.Game;

/// <summary>Lights up a seat's panel in its colour on its turn, and shows when its dice waits for a tap.</summary>
public sealed class GameplaySeatLight : Component
{
    const float RestingDice = 0.14f;
    const float BeatsPerSecond = 1.3f, BeatSize = 0.06f;
    const float LastQuarter = 0.25f;

    public GameplaySeatUI? Seat { get; set; }
    public GameplayNetworkUiBridge? Bridge { get; set; }
    public HomeReferenceSurface? Surface { get; set; }

    /// <summary>Shown while it is the seat's turn.</summary>
    public Node? TurnMarker { get; set; }

    /// <summary>Shown with the turn's seconds.</summary>
    public Node? SecondsBadge { get; set; }

    /// <summary>What the dice lies in; golden while a tap would roll it.</summary>
    public HomeReferenceSurface? Tray { get; set; }

    /// <summary>Stands in the place of name, score and dice until the player is there.</summary>
    public Label? Waiting { get; set; }

    protected override void OnLateUpdate()
    {
        var isOnTurn = TurnMarker!.IsActive;
        var seat = Bridge!.ReferenceLogicalSeat(Seat);
        Surface!.Top = isOnTurn ? SeatColors.PlateTop(seat) : AppVisualPalette.NavyTop;
        Surface.Bottom = isOnTurn ? SeatColors.PlateBottom(seat) : AppVisualPalette.NavyBottom;
        SecondsBadge!.Active = isOnTurn && LudoMatchState.Instance is { TurnSecondsLeft: > 0 };
        var clock = Seat!.TurnTimerFill!;
        clock.Color = clock.Fill <= LastQuarter ? AppVisualPalette.DangerRim : AppVisualPalette.GoldRim;
        Seat.NameText!.Enabled = Tray!.Enabled = Seat.SeatHasPlayer;
        Waiting!.Text = Seat.SeatHasPlayer ? "" : Seat.NameText.Text;
        ShowDice(isOnTurn);
    }

    void ShowDice(bool isOnTurn)
    {
        var waitsForTap = Seat!.DiceButton!.Interactable;
        var beat = waitsForTap ? MathF.Abs(MathF.Sin((float)App.Clock.Time * MathF.PI * BeatsPerSecond)) : 0;
        Tray!.Box.Scale = new Vector2(1 + BeatSize * beat);
        Tray.Rim = waitsForTap ? AppVisualPalette.GoldRim : AppVisualPalette.BlueRim;
        Tray.Top = waitsForTap ? AppVisualPalette.GoldTop : AppVisualPalette.NavyBottom;
        Tray.Bottom = waitsForTap ? AppVisualPalette.GoldBottom : AppVisualPalette.NavyTop;
        var alpha = isOnTurn || Seat.IsDiceInPlay ? 1 : RestingDice;
        Seat.DiceImage!.Color = Color.White.WithAlpha(Seat.SeatHasPlayer ? alpha : 0);
    }
}
