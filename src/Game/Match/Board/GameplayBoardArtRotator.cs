namespace LudoMivel.Game;

/// <summary>
/// Turns the board so that the player's own yard lies at the bottom. The tokens' pictures stay upright.
/// </summary>
public sealed class GameplayBoardArtRotator : Component
{
    int appliedSeat;

    [MayBeEmpty] public GameplaySessionLauncher? Launcher { get; set; }
    public Node? BoardRoot { get; set; }

    /// <summary>The panels beside the board, which stand still.</summary>
    public Node? SeatsUiRoot { get; set; }

    protected override void OnWake() => Launcher = Launcher.OrNull() ?? Find.First<GameplaySessionLauncher>();

    protected override void OnStart() => OnUpdate();

    // The launcher may learn the seat late, or find that it is another one.
    protected override void OnUpdate()
    {
        var seat = Launcher.OrNull() is { HasPlayableSeat: true } launcher
            ? launcher.LocalLogicalSeat
            : Math.Min(GameplaySessionData.LocalSeatNo, 4);
        if (seat < 1 || seat == appliedSeat || BoardRoot == null) return;
        appliedSeat = seat;
        BoardRoot.Box.Turn = SeatMapping.BoardTurn(seat);
        foreach (var token in Find.All<GameplayTokenUI>(inactive: true))
            token.SetBoardRotationDirect(BoardRoot.Box.Turn);
        if (SeatsUiRoot != null)
            foreach (var panel in SeatsUiRoot.AllBelow<GameplaySeatUI>(inactive: true)) panel.SetVisualRotation(0);
        Log.Info(
            $"GameplayBoardArtRotator: Applied board-only rotation for local seat {seat} => z={BoardRoot.Box.Turn}");
    }
}
