namespace LudoMivel.Game;

/// <summary>Plays a seat for the computer: reads the match, changes nothing, and says what to do now.</summary>
public interface ISeatPlayer
{
    SeatAct Decide(LudoMatchState match, int seat);
}
