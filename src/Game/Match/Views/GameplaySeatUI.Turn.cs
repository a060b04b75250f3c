namespace LudoMivel.Game;

public sealed partial class GameplaySeatUI
{
    bool timerIsSetUp;

    public Node? TurnArrowObject { get; set; }
    public bool ApplyRuntimeTurnArrowColor { get; set; } = true;

    /// <summary>What takes the seat's colour; every picture of the arrow unless set.</summary>
    public IReadOnlyList<Picture> TurnArrowTintImages { get; set; } = [];

    /// <summary>For seats 1 to 4.</summary>
    public IReadOnlyList<Color> SeatArrowColors { get; set; } =
        [new(0.25f, 0.85f, 0.15f), new(0.18f, 0.42f, 1), new(1, 0.82f, 0.12f), new(1, 0.12f, 0.12f)];

    /// <summary>The clock that drains as the turn runs out.</summary>
    public Picture? TurnTimerFill { get; set; }
    public bool ForceFilledImage { get; set; } = true;
    public PictureMode FillMethod { get; set; } = PictureMode.FilledAround;
    public bool FillClockwise { get; set; } = true;
    public FillStart FillOrigin { get; set; } = FillStart.Top;

    public void SetTurnActive(bool active)
    {
        SetTurnArrowVisible(active);
        if (!active) SetTurnTimerNormalized(0);
    }

    public void SetTurnArrowVisible(bool visible)
    {
        if (TurnArrowObject != null) TurnArrowObject.Active = visible;
    }

    /// <summary>Gives the arrow the colour of the player's seat, whatever place it has on the screen.</summary>
    public void SetTurnArrowIdentitySeat(int logicalSeat)
    {
        if (!ApplyRuntimeTurnArrowColor) return;
        if (TurnArrowTintImages.Count == 0 && TurnArrowObject != null)
            TurnArrowTintImages = TurnArrowObject.AllBelow<Picture>(inactive: true);
        var color = logicalSeat >= 1 && logicalSeat <= SeatArrowColors.Count
            ? SeatArrowColors[logicalSeat - 1]
            : Color.White;
        for (var i = 0; i < TurnArrowTintImages.Count; i++) TurnArrowTintImages[i].Color = color;
    }

    public void SetTurnTimerNormalized(float value)
    {
        if (TurnTimerFill == null) return;
        ShowTimer(true);
        TurnTimerFill.Fill = value;
    }

    public void SetTurnTimerVisible(bool visible)
    {
        if (TurnTimerFill == null) return;
        ShowTimer(visible);
        if (!visible) TurnTimerFill.Fill = 0;
    }

    void ShowTimer(bool visible)
    {
        if (!timerIsSetUp && ForceFilledImage)
        {
            TurnTimerFill!.Mode = FillMethod;
            TurnTimerFill.FillClockwise = FillClockwise;
            TurnTimerFill.FillStart = FillOrigin;
        }
        timerIsSetUp = true;
        TurnTimerFill!.Enabled = TurnTimerFill.Node.Active = visible;
    }
}
