namespace LudoMivel.Game;

/// <summary>Puts the backend's result into words.</summary>
static class BackendResultTexts
{
    const string NoReason = "Entry refunded because the match did not complete under valid conditions";

    /// <summary>For a reply that can be shown.</summary>
    public static Popup.ResultData Write(BackendMatchResultResponse reply)
    {
        var (match, local, players) = (reply.match!, reply.local_player!, reply.players ?? []);
        var isArena = LudoMivelClassicEliteMatchContext.ResolveIsArena(match.mode_key,
            match.elite_mode_key.IsBlank() ? match.match_variant : match.elite_mode_key, match.max_players,
            players.Count);
        var place = local.rank < 1 ? players.Count + 1 : local.rank;
        var isRefund = local.Refund > 0;
        var reason = isRefund
            ? Words.FirstNonEmpty(local.refund_reason, reply.refund_reason, NoReason)
            : "";
        var isTie = players.Any(
            other => other.seat_no != local.seat_no && other.score == local.score && other.WayOut == "");
        return new()
        {
            title = isRefund ? "Match Cancelled" : local.is_winner ? "Victory" : isArena ? "Match Completed" : "Defeat",
            subtitle = isRefund ? reason
                : !local.is_winner && local.WayOut != "" ? local.WayOut
                : isArena ? $"You finished {LudoMivelAAAResultPanelModel.Ordinal(place)} place"
                    + (isTie ? ". " + MatchRuleTexts.Ties : "")
                : isTie ? local.is_winner
                    ? "Equal scores: you reached yours first"
                    : "Equal scores: your opponent reached theirs first"
                : local.is_winner ? "You defeated your opponent" : "Better luck next round",
            prizeLabel = isRefund ? "Refund" : local.Prize > 0 ? "Prize Won" : "Reward",
            prizeValue = Amount(local, match),
            roomCode = match.room_code.IsBlank() ? "-" : match.room_code,
            mode = isArena ? "ARENA" : "DUEL",
            duration = "00:00",
            rankingRows = [.. players.OrderBy(player => player.rank < 1 ? int.MaxValue : player.rank)
                .Select((player, at) => Row(player, at + 1, match))],
            isRefund = isRefund,
            isFree = match.mode_key.Word() == LudoMivelPracticeAcademyDefaults.ModeKey,
            refundReason = reason,
            localRank = place,
            localScore = local.score,
        };
    }

    static Popup.ResultRowData Row(BackendResultPlayer player, int place, BackendResultMatch match) => new()
    {
        rank = player.rank < 1 ? place : player.rank,
        playerName = player.display_name.IsBlank() ? $"Player {player.seat_no}" : player.display_name,
        countryCode = player.country_code,
        countryName = player.Country,
        score = player.score,
        amountText = Amount(player, match),
        avatar = player.user_id > 0 && player.user_id == LudoMivelSession.UserId
            ? PlayerDataManager.Instance.OrNull()?.PlayerAvatar
            : null,
        avatarId = player.avatar_id,
        avatarUrl = player.profile_photo_url.IsBlank() ? player.avatar_url : player.profile_photo_url,
    };

    static string Amount(BackendResultPlayer player, BackendResultMatch match) => LudoMivelExactMoney.FormatLocal(
        player.Refund > 0 ? player.Refund : player.Prize, match.reward_currency_code, LudoMivelSession.CountryCode);
}
