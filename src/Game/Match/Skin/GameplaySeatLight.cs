using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>Lights up a seat's panel in its colour on its turn, and shows when its dice waits for a tap.</summary>
public sealed class GameplaySeatLight : Component
{
    const float DimDice = 0.45f;

    public GameplaySeatUI? Seat { get; set; }
    public GameplayNetworkUiBridge? Bridge { get; set; }
    public HomeReferenceSurface? Surface { get; set; }

    /// <summary>Shown while it is the seat's turn.</summary>
    public Node? TurnMarker { get; set; }

    /// <summary>Shown with the turn's seconds.</summary>
    public Node? SecondsBadge { get; set; }

    /// <summary>Around the dice while a tap would roll it.</summary>
    public Node? RollHint { get; set; }

    protected override void OnLateUpdate()
    {
        var isOnTurn = TurnMarker!.IsActive;
        var seat = Bridge!.ReferenceLogicalSeat(Seat);
        Surface!.Top = isOnTurn ? SeatColors.PlateTop(seat) : AppVisualPalette.NavyTop;
        Surface.Bottom = isOnTurn ? SeatColors.PlateBottom(seat) : AppVisualPalette.NavyBottom;
        SecondsBadge!.Active = isOnTurn;
        RollHint!.Active = Seat!.DiceButton!.Interactable;
        Seat.DiceImage!.Color = Color.White.WithAlpha(isOnTurn || Seat.IsDiceInPlay ? 1 : DimDice);
    }
}
