/*
 * Vets the record of a shared duel or arena, reached through GetAuthoritativePayloadFailureReason;
 * an empty answer lets the match count as ready. FirstFailure checks the match's own fields and
 * the number of players, then PlayersFailure walks the list once. Both return at the first miss,
 * so reordering the checks changes which reason is reported.
 */
using static System.FormattableString;

namespace LudoMivel.Game;

/// <summary>
/// Checks that a match names every seat and player beyond doubt. One miss refuses the match, for a guess could give a
/// paid seat to somebody else. The reasons stand in logs, so the first one found counts.
/// </summary>
static class PlayerPayload
{
    public static string FirstFailure(MatchmakingResponseData match)
    {
        // Settled before the rest, because the local seat, the player count and each player's seat
        // are measured against it.
        var seats = match.max_players;
        if (seats is not (2 or 4)) return Invariant($"invalid_expected_players_{seats}");
        if (match.match_id.IsBlank()) return "missing_match_id";
        if (match.fusion_session_name.IsBlank()) return "missing_fusion_session_name";
        if (match.turn_time_seconds < 1) return Invariant($"invalid_turn_time_seconds_{match.turn_time_seconds}");
        if (match.match_time_seconds < 1) return Invariant($"invalid_match_time_seconds_{match.match_time_seconds}");
        if (match.local_user_id.IsBlank()) return "missing_local_user_id";
        if (match.local_player_id.IsBlank()) return "missing_local_player_id";
        if (match.local_seat_no < 1 || match.local_seat_no > seats)
            return Invariant($"invalid_local_seat_{match.local_seat_no}");
        // A missing list counts as 0 players and is refused as "players_count_0_expected_2" in a
        // match for two.
        var count = match.players?.Count ?? 0;
        return count == seats ? PlayersFailure(match, match.players!) : $"players_count_{count}_expected_{seats}";
    }

    static string PlayersFailure(MatchmakingResponseData match, List<MatchmakingPlayerData> players)
    {
        var localUser = match.local_user_id.Trim();
        var localPlayer = match.local_player_id.Trim();
        HashSet<string> users = [], ids = [];
        // Seats must differ and lie within 1 to max_players. As the list has exactly that many
        // players, passing both checks means that no seat is left empty.
        HashSet<int> taken = [];
        var localFound = false;
        for (var at = 0; at < players.Count; at++)
        {
            if (players[at] is not { } player) return $"player_{at}_null";
            if (player.user_id.IsBlank()) return $"player_{at}_missing_user_id";
            if (player.player_id.IsBlank()) return $"player_{at}_missing_player_id";
            var (user, id, seat) = (player.user_id.Trim(), player.player_id.Trim(), player.seat_no);
            if (!users.Add(user)) return $"duplicate_user_id_{user}";
            if (!ids.Add(id)) return $"duplicate_player_id_{id}";
            if (player.join_status.Word() is not ("joined" or "active" or "reconnected" or "finished"))
                return $"player_{at}_invalid_join_status_{player.join_status?.Trim()}";
            if (seat < 1 || seat > match.max_players) return $"player_{at}_invalid_seat_{seat}";
            if (!taken.Add(seat)) return $"duplicate_seat_{seat}";

            var isLocal = user == localUser;
            // Both ids must point to the same entry. One with the local user id but another player
            // id is refused rather than taken for either person.
            if (isLocal != (id == localPlayer)) return "local_identity_partial_mismatch";
            if (player.is_local != isLocal) return $"player_{at}_is_local_mismatch";
            if (!isLocal) continue;
            if (seat != match.local_seat_no) return $"local_seat_mismatch_{seat}_expected_{match.local_seat_no}";
            localFound = true;
        }
        // Reached without a local player when neither local id matches an entry and none claims to
        // be local.
        return localFound ? "" : "local_player_not_found";
    }
}
