namespace LudoMivel.Game;

/// <summary>A run to be settled, and why.</summary>
sealed record Quit(QuitContext Run, QuitSettlementOrigin Origin)
{
    public bool IsExplicit => Origin == QuitSettlementOrigin.ExplicitQuit;

    /// <summary>A player who was only cut off keeps the entry until a move is confirmed.</summary>
    public bool UsesEntry => Run.HasConfirmedCheckpoint || IsExplicit && Run.LocalMovesMade > 0;

    public string Reason =>
        !IsExplicit ? "disconnect_grace_expired_forfeit_from_checkpoint"
        : Run.HasConfirmedCheckpoint ? "explicit_quit_after_confirmed_checkpoint"
        : "explicit_quit_after_unconfirmed_local_move_score_zero";
}
