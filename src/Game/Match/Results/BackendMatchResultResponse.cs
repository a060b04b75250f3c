namespace LudoMivel.Game;

/// <summary>The backend's result of a match.</summary>
public sealed record BackendMatchResultResponse(
    bool success, string message, string code, string status, bool settlement_pending, string refund_reason,
    BackendResultMatch? match, BackendResultPlayer? local_player, IReadOnlyList<BackendResultPlayer>? players)
{
    /// <summary>The backend is not done with the match, whatever else the reply says.</summary>
    public bool IsPending => settlement_pending || status.Word() == "pending" || code.Word() is "settlement_pending"
        or "match_not_finished" or "match_processing" or "reconnect_pending" or "result_not_ready" || IsNotFound;

    /// <summary>There is no result to come before the players go on.</summary>
    public bool IsStillPlayed => code.Word() == "match_not_finished";

    /// <summary>Not there yet, or never to come.</summary>
    public bool IsNotFound => code.Word() is "match_result_not_found" or "local_player_result_not_found";

    /// <summary>Final and complete.</summary>
    public bool CanBeShown => success && !IsPending && match is not null && local_player is not null;

    public IEnumerable<BackendResultPlayer> Others =>
        (players ?? []).Where(player => player.seat_no != local_player!.seat_no);

    /// <summary>Everybody else was out before the end.</summary>
    public bool IsWonAlone => local_player!.is_winner && Others.Any() && Others.All(other => other.IsOut);
}
