namespace LudoMivel.Operator;

/// <summary>What a movement of money is for. Kind and reference together are booked once.</summary>
/// <param name="Kind">One word of the area that books it: "entry", "refund", "match", "deposit".</param>
/// <param name="Reference">Which one of that kind: the id of the entry, of the match, of the deposit.</param>
/// <param name="Player">Whom it concerns even if no wallet moves. The owners of its wallets always count.</param>
public sealed record Booking(string Kind, string Reference, string Note, Player? Player = null);
