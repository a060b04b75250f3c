namespace LudoMivel.Game;

/// <summary>
/// What the backend says of a match, with the tests that all its readers share. Each reader keeps its own table of what
/// follows. The body of a refusal counts too; a reply that was cut short is none.
/// <code>
/// var call = SessionReply.Ask(matchId, timeout: 8);
/// yield return call;
/// var reply = SessionReply.Read(call);
/// </code>
/// </summary>
/// <param name="Status">0 when nothing came back.</param>
public sealed record SessionReply(MatchmakingResponse? Body, int Status)
{
    public const string Path = "matchmaking/get-gameplay-session.php";

    public static HttpCall Ask(string matchId, float timeout, string path = Path) =>
        DirectPost.AskAbout(matchId, path, timeout);

    public static SessionReply Read(HttpCall call) => new(MatchmakingResponse.Read(call.Text), call.Status);

    /// <summary>Trimmed and in lower case; empty without a body.</summary>
    public string Code => Body?.code.Word() ?? "";

    public string Message => Body?.message ?? "";

    /// <summary>Something came back, and not with an error status.</summary>
    public bool WasTransferred => Status is > 0 and < 400;

    public bool IsUnauthorized => Status == 401;
    public bool IsGranted => WasTransferred && Body is { success: true };
    public bool HasStarted => Body is { HasActuallyStarted: true };

    /// <summary>The match runs, and this player may play in it.</summary>
    public bool IsLive => IsGranted && Body!.BackendAllowsReconnect;

    /// <summary>The match still waits for its players.</summary>
    public bool IsPreStart => IsGranted && Body!.IsBackendPreStart;

    public bool IsCancelledUnstarted => !HasStarted && Body is { IsCancelledBeforeStart: true };
    public bool AsksHomeUnstarted => !HasStarted && Body is { BackendRequestsReturnHome: true };

    /// <summary>The match never began and never will.</summary>
    public bool IsPreStartTerminal => IsCancelledUnstarted || !HasStarted && IsPreStartTerminalCode(Code);

    public bool HasMatchOverCode =>
        Code is "match_not_found" or "match_not_active" or "match_has_no_players" or "match_ended";

    public bool HasSeatRemovedCode => Code is "seat_left" or "seat_kicked" or "player_disconnected_skips";

    /// <summary>The join status in the player's own row; empty without one.</summary>
    public string LocalJoinStatus => Body?.data is { } match && !match.local_player_id.IsBlank()
        ? match.players.Find(row => row?.player_id == match.local_player_id)?.join_status.Word() ?? ""
        : "";

    public bool IsLocalRowRemoved => LocalJoinStatus is "left" or "kicked" or "disconnected";

    /// <summary>Asking again is of no use.</summary>
    public bool IsTerminalBackendSessionFailure => IsPreStartTerminal || Body is not { success: true }
        && (HasMatchOverCode || HasSeatRemovedCode || Code is "match_cancelled" or "match_refunded"
            || Status is 404 or 410);

    public static bool IsPreStartTerminalCode(string? code) => code.Word() is "match_cancelled" or "match_canceled"
        or "match_cancelled_before_start" or "match_canceled_before_start" or "match_refunded" or "match_expired"
        or "match_not_active" or "match_has_no_players" or "queue_cancelled" or "queue_canceled" or "queue_expired";

    /// <summary>Stores the match that came along, if one did. False when it cannot be played as sent.</summary>
    public bool TryStoreMatch() => Body?.data is null || GameplaySessionData.LoadFromMatchmakingResponse(Body);

    /// <summary>Fit for a log: the body holds secrets.</summary>
    public override string ToString() => $"http={Status} code={Code} lifecycle={Body?.NormalizedLifecycleState} "
        + $"next={Body?.NormalizedNextAction} started={HasStarted}";
}
