namespace LudoMivel.Game;

/// <summary>A token as the board shows it, which may lag behind the match while it walks.</summary>
sealed class BoardToken(GameplayTokenUI view, BoardPlace place)
{
    Routine? walk;

    public GameplayTokenUI View => view;
    public BoardPlace Place => place;
    public int Seat => view.SeatNo;

    /// <summary>The step it stands on or walks to; 0 off the board.</summary>
    public int Step { get; set; } = 1;

    /// <summary>Captured, and not home yet.</summary>
    public bool IsReturning { get; set; }

    public bool IsWalking => walk is { Done: false };

    public bool IsResting => view.IsShown && Step > 0 && !IsWalking;

    /// <summary>Equal for tokens on one cell.</summary>
    public int Cell => CellOf(Seat, Step);

    /// <summary>The track's cells are everybody's, those of the last steps the seat's own.</summary>
    public static int CellOf(int seat, int step) => step <= LudoMatchState.KILLABLE_MAIN_TRACK_LAST
        ? LudoMatchState.ConvertSeatStepToAbsoluteMainTrackCell(seat, step)
        : seat * 100 + step;

    public void Start(Component runner, IEnumerator way)
    {
        walk?.Stop();
        walk = runner.Run(way);
    }

    /// <summary>Forgets what it was doing; the next look at the match begins at the seat's start.</summary>
    public void Reset()
    {
        walk?.Stop();
        Step = 1;
    }
}
