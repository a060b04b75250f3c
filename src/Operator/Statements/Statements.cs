using System.Globalization;

namespace LudoMivel.Operator;

/// <summary>A player's latest transactions: what the ledger has booked, and the requests that are still open.</summary>
public sealed class Statements(Ledger ledger, Deposits deposits) : IArea
{
    const int Bookings = 50;

    static readonly Dictionary<string, string> Titles = new()
    {
        [Deposits.Kind] = "Deposit",
        ["withdrawal"] = "Withdrawal",
        ["entry"] = "Match entry",
        ["refund"] = "Refund",
        ["match"] = "Match payout",
        [ContestEntries.Kind] = "Tournament entry",
        [ContestEntries.RefundKind] = "Refund",
        [Contests.PrizeKind] = "Tournament prize",
        ["deposit_bonus"] = "Deposit bonus",
        ["welcome"] = "Welcome credit",
    };

    sealed record Line(
        string Type, string Reference, string Detail, string Status, decimal Amount, DateTimeOffset At)
    {
        /// <summary>Money that is only expected has no plus yet.</summary>
        public string Sign => Amount < 0 ? "-" : Status == "completed" ? "+" : "";
    }

    public void Map(Desk desk) => desk.Get("wallet/get-transaction-history.php", ask => new
    {
        transactions = Lines(ask.Player).OrderByDescending(line => line.At).Select(line => Row(line, ask.Player)),
    });

    IEnumerable<Line> Lines(Player player) =>
    [
        .. deposits.OpenOf(player).Select(deposit => new Line(Deposits.Kind, deposit.Reference,
            DepositMethod.Title(deposit.Method, Tongue.English) + " · "
            + (deposit.State == DepositState.Pending ? "Awaiting payment" : "On its way"),
            deposit.Status, deposit.Amount, deposit.CreatedAt)),
        .. ledger.History(player, Bookings).Where(receipt => receipt.Cash != 0).Select(receipt => new Line(
            receipt.Kind, receipt.Reference, Detail(receipt), "completed", receipt.Cash, receipt.At)),
    ];

    static string Detail(Receipt receipt) => (receipt.Kind == Deposits.Kind ? receipt.Note + " · " : "")
        + receipt.At.ToString("dd/MM/yyyy", CultureInfo.InvariantCulture);

    static object Row(Line line, Player player) => new
    {
        id = $"{line.Type}-{line.Reference}",
        reference = line.Reference,
        type = line.Type,
        title = Titles.GetValueOrDefault(line.Type, "Transaction"),
        subtitle = line.Detail,
        status = line.Status,
        amount = Wallets.Exact(line.Amount),
        amount_label = line.Sign + Wallets.Label(Math.Abs(line.Amount), player.Currency),
        is_positive = line.Sign == "+",
        created_at = line.At,
    };
}
