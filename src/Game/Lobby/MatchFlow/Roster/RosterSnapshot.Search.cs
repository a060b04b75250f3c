/*
 * Folds one queue reply into the roster. Capture gathers the rows of all the reply's lists, Merge
 * ties each to a seat and a player, and Reseat then sorts the list and drops those displaced.
 * Merge changes Players as it goes, so later rows see the seats that earlier ones took. Last come
 * the marks for ready and matched, which a later reply cannot take back.
 */
namespace LudoMivel.Game;

// What the queue's replies tell.
sealed partial class RosterSnapshot
{
    static readonly string[] MatchedStates =
    [
        "matched", "ready", "prestart_connect", "prestart_waiting_ready", "prestart_countdown", "countdown",
        "starting", "in_match", "gameplay", "live",
    ];

    public void Capture(MatchmakingResponse reply)
    {
        reply.NormalizeLegacyPayload();
        var (match, queue) = (reply.EffectiveData, reply.queue);
        // The reply's own id wins. A session id of 0 or less becomes "", which HasId never
        // matches.
        var userId = (match?.local_user_id).Or(LudoMivelSession.UserId > 0 ? $"{LudoMivelSession.UserId}" : "");
        // One player may stand in several lists; the id leads each repeat back to the same entry.
        List<MatchmakingPlayerData>?[] lists =
        [
            match?.players, reply.players, reply.waiting_players, reply.queued_players, reply.queue_players,
            reply.participants, queue?.players, queue?.waiting_players, queue?.queued_players, queue?.queue_players,
            queue?.participants,
        ];
        var rows = lists.SelectMany(list => list ?? []).Where(row => row is not null);
        // The spread runs each Merge, in the order of the lists, before Reseat itself starts.
        Reseat([.. rows.Select(row => Merge(row, userId, (match?.local_player_id).Or("")))]);
        SearchOccupiedPlayers = Occupied;
        AllPlayersReady |= match is { all_players_ready: true } or { preparation.all_players_ready: true };
        MatchedAuthoritative |= IsFull || ResponseConfirmsMatched(reply);
    }

    PlayerSnapshot Merge(MatchmakingPlayerData row, string userId, string playerId)
    {
        var isLocal = row.is_local || row.HasId(userId, playerId)
            || (row.IsAnonymous && SeatNames.Same(row.DisplayName, LudoMivelSession.PlayerName));
        // A seat outside the table, such as 5 of 4, counts as none. Then the seat already known
        // for the id is kept, and only a newcomer is given one.
        var seat = row.Seat >= 1 && row.Seat <= seats
            ? row.Seat
            : Players.Find(known => known.HasIdOf(row))?.SeatNo ?? ResolveSearchSeat(isLocal);
        var player = FindOrAppend(row, seat, isLocal);
        player.Learn(row, row.DisplayName);
        (player.SeatNo, player.IsLocal) = (seat, isLocal || player.IsLocal);
        player.IsReady |= row.is_ready;
        return player;
    }

    /// <summary>
    /// Others get the lowest free seat from 2 up: with 2 and 3 held, that is 4. If none is free,
    /// they share the last seat, and Reseat settles who stays.
    /// </summary>
    int ResolveSearchSeat(bool isLocal) => isLocal
        ? Local?.SeatNo ?? 1
        : Enumerable.Range(2, seats - 1).FirstOrDefault(seat => !Players.Exists(held => held.SeatNo == seat), seats);

    /// <summary>
    /// Without effective data nothing is confirmed. Otherwise one sign is enough: a full player
    /// list, a pre-start, ready players for each seat, or a matched state word.
    /// </summary>
    bool ResponseConfirmsMatched(MatchmakingResponse reply) => reply.EffectiveData is { } match
        && (match.players?.Count >= seats || reply.IsBackendPreStart
            || (reply.required_players >= seats && reply.ready_players >= seats)
            || IsMatchedState(reply.state, reply.lifecycle_state, reply.match_status, match.match_status,
                match.preparation?.state));

    static bool IsMatchedState(params string?[] states) => states.Any(state => MatchedStates.Contains(state.Word()));
}
