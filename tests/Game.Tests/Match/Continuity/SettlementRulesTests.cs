/*
 * Checks how SettlementRules ranks the seats of a finished match and when the entries are paid
 * back, using seats built by Seat.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public class SettlementRulesTests
{
    const int Duel = 1, Arena = 2;

    /// <summary>
    /// The number of moves fills the last two values, so a seat with 0 counts as idle by both.
    /// </summary>
    static FinishedSeat Seat(int no, int score, int skips = 0, bool away = false, int moves = 1) =>
        new(no, $"Name {no}", score, skips, away, moves, moves);

    [Fact]
    public void Seats_rank_by_who_stayed_then_by_score_then_by_seat()
    {
        // In the order of the seats: out by skips with the most points, away, and two with the same score.
        var rows = SettlementRules.Rank(
            [Seat(1, 90, skips: 3), Seat(3, 50, away: true), Seat(2, 20), Seat(4, 20)], Arena);
        // Seat 1 loses its 90 points through 3 skips and comes last. Seat 3 keeps its 50 but ranks
        // behind those who stayed. The rows remain in the order given, not in that of the ranks.
        Assert.Equal([(1, 4, 0, false), (3, 3, 50, false), (2, 1, 20, true), (4, 2, 20, true)],
            rows.Select(row => (row.seat_no, row.rank, row.score, row.is_winner)));
        Assert.Equal([true, true, false, false], rows.Select(row => row.disconnected));
    }

    [Fact]
    public void A_forfeited_seat_never_wins() => Assert.DoesNotContain(
        SettlementRules.Rank([Seat(1, 9, skips: 3), Seat(2, 8, skips: 3)], Duel), row => row.is_winner);

    [Theory]
    [InlineData(Duel, 0, false)]
    [InlineData(Duel, 1, true)]
    [InlineData(Arena, 2, false)]
    [InlineData(Arena, 3, true)]
    public void Entries_go_back_when_too_few_have_played(int mode, int idle, bool refund)
    {
        // The first seats, as many as idle says, have made no move. One is enough for a refund in
        // a duel, three in the arena.
        var seats = SettlementRules.SeatsOf(mode).Select((no, at) => Seat(no, 0, moves: at < idle ? 0 : 1)).ToArray();
        Assert.Equal(refund, SettlementRules.IsRefundDue(seats, mode));
    }
}
