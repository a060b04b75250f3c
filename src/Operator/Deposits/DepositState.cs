namespace LudoMivel.Operator;

/// <summary>In lower case these are the words of the status replies.</summary>
public enum DepositState
{
    /// <summary>The checkout waits to be paid.</summary>
    Pending,

    /// <summary>Paid, and on its way through a bank or a blockchain.</summary>
    Processing,
    Completed,
    Failed,
    Cancelled,
    Expired,
}
