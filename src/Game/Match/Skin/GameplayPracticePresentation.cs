namespace LudoMivel.Game;

/// <summary>Fits the board and its frame to the screen and gives the name plates their seats' colours.</summary>
public sealed class GameplayPracticePresentation : Component
{
    const float BoardUnits = 1000;
    const float FrameWider = 30;
    const float FrameTaller = 24;

    // The board lies a little below the middle of the screen.
    static readonly Vector2 FrameCenter = new(0.5f, 0.46f);

    public SeatPlate[] Plates { get; set; } = [];

    /// <summary>The number of the player's seat in the match, whatever place it has on the screen.</summary>
    public Func<GameplaySeatUI, int>? LogicalSeat { get; set; }
    public Node? Frame { get; set; }
    public Node? Slot { get; set; }
    public Node? Scaler { get; set; }

    protected override void OnLateUpdate()
    {
        if (Slot == null || Scaler == null) return;
        var slot = Slot.Box.Size;
        var side = Math.Min(slot.X, slot.Y);
        Scaler.Box.Scale = new Vector2(side / BoardUnits);
        FitFrame(new Vector2(side + FrameWider, slot.Y + FrameTaller));
        foreach (var plate in Plates) Show(plate);
    }

    void FitFrame(Vector2 size)
    {
        if (Frame.OrNull()?.Box is not { Parent: { Width: > 0, Height: > 0 } parent } box) return;
        var half = size / parent.Size / 2;
        box.AnchorMin = FrameCenter - half;
        box.AnchorMax = FrameCenter + half;
        box.OffsetMin = box.OffsetMax = Vector2.Zero;
    }

    void Show(SeatPlate plate)
    {
        plate.Node.Active = plate.Seat is { SeatHasPlayer: true, Node.IsActive: true };
        if (plate.Seat.NameText.OrNull() is { } name)
            (plate.Owner.Verbatim, plate.Owner.Text) = (name.Verbatim, name.Text);
        if (LogicalSeat == null) return;
        var seat = LogicalSeat(plate.Seat);
        plate.Surface.Top = SeatColors.PlateTop(seat);
        plate.Surface.Bottom = SeatColors.PlateBottom(seat);
    }
}
