namespace LudoMivel.Operator;

/// <summary>Paid matches, from the full table to the payout.</summary>
public sealed class MatchArea(Matches matches, TurnEvents events, Snapshots snapshots, Settlement settlement) : IArea
{
    public void Map(Desk desk)
    {
        matches.Map(desk);
        events.Map(desk);
        snapshots.Map(desk);
        settlement.Map(desk);
    }

    public void Turn()
    {
        matches.Turn();
        settlement.Turn();
    }
}
