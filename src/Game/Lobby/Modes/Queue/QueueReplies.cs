/*
 * Judges raw queue replies, both the parsed object and the body text, since seat counts come under
 * many names and phrasings. CanLaunch and LooksMatched steer PaidSearch from waiting to the board,
 * and ResolveArenaOccupiedPlayers gives the seat count it shows meanwhile. All of it depends only
 * on its arguments.
 */
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>How far a search has come, by a reply of its queue.</summary>
public static class QueueReplies
{
    const int ArenaSeats = 4;

    static readonly string[] OccupancyKeys =
    [
        "players_waiting", "current_players", "joined_players", "players_joined", "player_count", "players_found",
        "found_players", "matched_players", "occupied_players", "occupied_seats", "filled_players", "filled_seats",
        "queue_players", "queued_players", "participant_count", "participants_count",
    ];

    /// <summary>
    /// Each pattern captures one number, which its function turns into taken seats: "3/4" gives 3,
    /// "2 joined" gives 3 with the local player, "1 more player needed" gives 3. The lookarounds
    /// keep "13/4" and "3/40" from matching.
    /// </summary>
    static readonly (string Pattern, Func<int, int> Seats)[] OccupancyPhrases =
    [
        ("\"players_needed\"\\s*:\\s*\"?(\\d{1,3})", needed => ArenaSeats - needed),
        (@"(?<!\d)([1-4])\s*/\s*4(?!\d)", seated => seated),
        (@"([1-3])\s+(?:opponents?\s+)?(?:found|joined|matched)", others => others + 1),
        (@"([0-3])\s+(?:more\s+)?players?\s+(?:needed|remaining|left)", needed => ArenaSeats - needed),
    ];

    extension(MatchmakingResponse reply)
    {
        /// <summary>The board can be opened; in a shared room it completes the start itself.</summary>
        public bool CanLaunch => reply.IsLaunchReady
            || reply is { HasReadySessionData: true, data: { } match }
            && (match.shared_mode || match.transport?.mode.Word() == "shared")
            && (reply.IsBackendPreStart || reply.NormalizedState is "matched" or "ready" or "starting"
                || match.match_status.Word() is "starting" or "ready");

        // At least two players must be listed to count as matched by seats, even if fewer seats
        // are passed in.
        public bool LooksMatched(int seats) =>
            reply.NormalizedState is "matched" or "in_match" or "match_found" or "ready" or "starting" or "countdown"
            || reply.EffectiveData is { } match
            && (match.match_status.Word() is "matched" or "ready" or "starting" or "countdown" or "live"
                || reply.IsLaunchReady || Seated(reply) >= Math.Max(2, seats));
    }

    /// <summary>The taken seats of an Arena, by the highest hint in a reply; 0 without any.</summary>
    public static int ResolveArenaOccupiedPlayers(MatchmakingResponse? reply, string body)
    {
        // A matched or starting Arena is full by definition, so weaker hints are not read.
        if (reply is not null && (reply.LooksMatched(ArenaSeats) || reply.IsBackendPreStart)) return ArenaSeats;
        int[] hints =
        [
            Seated(reply), reply?.players_waiting ?? 0, reply?.queue?.players_waiting ?? 0,
            reply?.queue?.current_players ?? 0, reply?.queue?.matched_players ?? 0,
            .. OccupancyKeys.Select(key => ReplyObjects.Whole(body, key)),
            .. from phrase in OccupancyPhrases
               let found = Regex.Match(body, phrase.Pattern, RegexOptions.IgnoreCase | RegexOptions.ECMAScript)
               where found.Success
               select phrase.Seats(int.Parse(found.Groups[1].Value)),
        ];
        // The zeros above act as a floor: players_needed of 7 gives -3 and loses. A hint of 6 is
        // cut to 4.
        return Math.Min(hints.Max(), ArenaSeats);
    }

    static int Seated(MatchmakingResponse? reply) => reply?.EffectiveData?.players.Count(row => row is not null) ?? 0;
}
