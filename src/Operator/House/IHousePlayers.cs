namespace LudoMivel.Operator;

/// <summary>Plays for the house. The operator decides when and where; whoever knows the game brings the player.</summary>
public interface IHousePlayers
{
    /// <summary>Takes the seat, joins its room and plays to the end. The token is cancelled once the match is over.</summary>
    Task Play(HouseSeat seat, CancellationToken over);
}
