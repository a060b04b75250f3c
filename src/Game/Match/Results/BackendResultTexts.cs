/*
 * Flattens a showable reply into the panel's data in one pass. Write first settles arena, place
 * and refund, because the title, labels and sentence depend on them, then builds one row per
 * listed player through Row. The headline and the rows share Amount, so both put a refund before a
 * prize. Nothing is stored, but Row and Amount also read the session's user and country.
 */
namespace LudoMivel.Game;

/// <summary>Puts the backend's result into the record that the result panel takes.</summary>
static class BackendResultTexts
{
    /// <summary>For a reply that can be shown.</summary>
    public static Popup.ResultData Write(BackendMatchResultResponse reply)
    {
        // The match and local player are taken as present, which CanBeShown vouches for; a missing
        // list becomes an empty one.
        var (match, local, players) = (reply.match!, reply.local_player!, reply.players ?? []);
        var isArena = LudoMivelClassicEliteMatchContext.ResolveIsArena(match.mode_key,
            match.elite_mode_key.IsBlank() ? match.match_variant : match.elite_mode_key, match.max_players,
            players.Count);
        // A rank below 1 counts as unranked and lands one past the list: 5 when four players are
        // listed.
        var place = local.rank < 1 ? players.Count + 1 : local.rank;
        var isRefund = local.Refund > 0;
        var sentence = MatchResultWords.SentenceOf(reply, isArena, place);
        return new()
        {
            // Who is out of an Arena can be second, behind the last to stay, and has won nothing.
            title = isRefund ? "Match Cancelled" : local.is_winner ? "Victory"
                : isArena && !local.IsOut ? "Match Completed" : "Defeat",
            subtitle = sentence,
            prizeLabel = isRefund ? "Refund" : local.Prize > 0 ? "Prize Won" : "Reward",
            prizeValue = Amount(local, match),
            roomCode = match.room_code.IsBlank() ? "-" : match.room_code,
            mode = isArena ? "ARENA" : "DUEL",
            duration = "00:00",
            rankingRows = [.. players.OrderBy(player => player.rank < 1 ? int.MaxValue : player.rank)
                .Select((player, at) => Row(player, at + 1, match))],
            isRefund = isRefund,
            isFree = match.mode_key.Word() == LudoMivelPracticeAcademyDefaults.ModeKey,
            isAlone = reply.IsWonAlone,
            refundReason = isRefund ? sentence : "",
            localRank = place,
            localScore = local.score,
        };
    }

    /// <summary>
    /// The place is the 1-based position after sorting and only fills in for a rank below 1: ranks
    /// 1, 2 and 0 give rows 1, 2 and 3. The check for an id above 0 keeps a player without one from
    /// matching a session whose id is 0 too.
    /// </summary>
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
