namespace LudoMivel.Game;

/// <summary>What the result panel is given over the board, where the stored match can fill gaps in the reply.</summary>
public static class GameplayResult
{
    static string StoredRoomCode => GameplaySessionData.MatchCode.Or(App.Settings.GetText("resume_room_code")).Or("-");

    public static Popup.ResultData Pending(string subtitle, string reason) => new()
    {
        title = "Result pending", subtitle = subtitle, prizeLabel = "Settlement", prizeValue = "Processing",
        roomCode = StoredRoomCode, mode = "MATCH", duration = "-", refundReason = reason,
    };

    /// <summary>For a reply that can be shown.</summary>
    public static Popup.ResultData BuildGameplayResultData(BackendMatchResultResponse reply) =>
        BackendResultTexts.Write(reply with
        {
            match = reply.match! with
            {
                room_code = reply.match.room_code.Or(StoredRoomCode),
                max_players = reply.match.max_players > 0 ? reply.match.max_players : GameplaySessionData.MaxPlayers,
            },
            local_player = ResolveAuthoritativeLocalResultPlayer(reply),
            players = reply.players?.Select(WithStoredAvatar).ToArray(),
        });

    /// <summary>In a practice match the backend may take the opponent for the one who asks.</summary>
    static BackendResultPlayer ResolveAuthoritativeLocalResultPlayer(BackendMatchResultResponse reply)
    {
        if (reply.match!.mode_key.Word() != "practice_duel" || reply.players is not { } rows)
            return reply.local_player!;
        var (user, seat) = (GameplaySessionData.LocalUserId.Trim(), GameplaySessionData.LocalSeatNo);
        return rows.FirstOrDefault(row => row.user_id > 0 && $"{row.user_id}" == user)
            ?? rows.FirstOrDefault(row => seat > 0 && row.seat_no == seat) ?? reply.local_player!;
    }

    static BackendResultPlayer WithStoredAvatar(BackendResultPlayer row)
    {
        var stored = GameplaySessionData.Players.FirstOrDefault(one => one.user_id == $"{row.user_id}");
        if (row.user_id < 1 || stored is null) return row;
        return row with
        {
            avatar_id = row.avatar_id.Or(stored.avatar_id),
            avatar_url = row.avatar_url.Or(stored.avatar_url),
        };
    }
}
