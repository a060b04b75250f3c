/*
 * Turns the finished seats into ranked payload rows, a refund verdict and an end reason, from the
 * given values alone. SeatsOf picks the seats first; the other methods work on the seats read from
 * that list.
 */
namespace LudoMivel.Game;

/// <summary>Who won, and whether the entries should go back. Rows keep the order of their seats.</summary>
public static class SettlementRules
{
    static readonly int[] DuelSeats = [1, 2];
    static readonly int[] ArenaSeats = [1, 3, 2, 4];

    public static int[] SeatsOf(int mode) => mode == LudoMatchState.MATCH_MODE_ARENA ? ArenaSeats : DuelSeats;

    /// <summary>Forfeited seats come last, those who are away before them; then score and seat decide.</summary>
    public static SettlementPlayer[] Rank(IReadOnlyList<FinishedSeat> seats, int mode, int practiceReward = 0)
    {
        // False sorts before true. An away seat with 90 thus ranks below a present one with 10,
        // and seats 1 and 2 with 50 each rank in that order.
        var places = seats.OrderBy(seat => seat.IsForfeited).ThenBy(seat => seat.IsOut)
            .ThenByDescending(seat => seat.Score).ThenBy(seat => seat.Seat).ToList();
        var paid = mode switch
        {
            LudoMatchState.MATCH_MODE_ARENA => 2,
            LudoMatchState.MATCH_MODE_DUEL => 1,
            _ => 0,
        };
        return [.. seats.Select(seat =>
        {
            var rank = places.IndexOf(seat) + 1;
            // A paid place is not enough: if both seats of a duel forfeit, rank 1 still wins
            // nothing.
            var wins = rank <= paid && !seat.IsForfeited;
            var reward = wins ? practiceReward : 0;
            return new SettlementPlayer(seat.Seat, seat.Name, seat.Score, seat.Score, seat.Skips, seat.IsOut, rank,
                rank, wins, seat.Turns, seat.Moves, seat.HasMoved, reward,
                reward > 0 ? SettledMatch.PracticeWallet : "");
        })];
    }

    /// <summary>A match that too few have played is no match.</summary>
    public static bool IsRefundDue(IReadOnlyList<FinishedSeat> seats, int mode)
    {
        // A duel needs both seats to have moved, an arena at least two of its four.
        var idle = seats.Count(seat => !seat.HasMoved);
        return mode switch
        {
            LudoMatchState.MATCH_MODE_DUEL => idle >= 1,
            LudoMatchState.MATCH_MODE_ARENA => idle >= 3,
            _ => true,
        };
    }

    /// <summary>
    /// The first test must precede the second, which would also match a seat that left before
    /// moving.
    /// </summary>
    public static string EndedBy(IReadOnlyList<FinishedSeat> seats, bool isTimeUp) =>
        seats.Any(seat => seat.IsAway && !seat.HasMoved) ? "player_left_before_first_move"
        : seats.Any(seat => seat.IsAway) ? "player_left"
        : isTimeUp ? "time_expired" : "normal";

    public static string CancelledBy(IReadOnlyList<FinishedSeat> seats) =>
        seats.Any(seat => seat.IsAway) ? "player_left" : "pre_start_cancelled";
}
