using System.Globalization;

namespace LudoMivel.Operator;

/// <summary>A player's latest transactions: what the ledger has booked, and the requests that are still open.</summary>
public sealed class Statements(Ledger ledger, Deposits deposits, Withdrawals withdrawals) : IArea
{
    const int Bookings = 50;

    static readonly Dictionary<string, string> Titles = new()
    {
        [Deposits.Kind] = "Deposit",
        [Withdrawals.Kind] = "Withdrawal",
        [Withdrawals.ReturnKind] = "Withdrawal returned",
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
        .. ledger.History(player, Bookings).Where(receipt => receipt.Cash != 0).Select(Booked),
    ];

    /// <summary>A withdrawal is booked at once, and is an open request until it is paid or returned.</summary>
    Line Booked(Receipt receipt)
    {
        var status = receipt.Kind == Withdrawals.Kind ? withdrawals.Of(receipt.Reference).Status : "completed";
        var namesItsWay = receipt.Kind is Deposits.Kind or Withdrawals.Kind or Withdrawals.ReturnKind;
        var detail = (namesItsWay ? receipt.Note + " · " : "")
            + (status == "processing" ? "On its way" : receipt.At.ToString("dd/MM/yyyy", CultureInfo.InvariantCulture));
        return new(receipt.Kind, receipt.Reference, detail, status, receipt.Cash, receipt.At);
    }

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
