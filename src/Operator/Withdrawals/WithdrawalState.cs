namespace LudoMivel.Operator;

/// <summary>Where a withdrawal stands.</summary>
public enum WithdrawalState
{
    /// <summary>Waits for the player's word; nothing is booked.</summary>
    Unconfirmed,

    /// <summary>Out of the wallet and held.</summary>
    Processing,

    Paid,
    Returned,
    Cancelled,
    Expired,
}
