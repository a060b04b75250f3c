namespace LudoMivel.Operator;

/// <summary>Plays one seat for the house, until it is sent away at the end of the match.</summary>
public interface IHousePlayer : IDisposable
{
    /// <summary>One frame: never waits, and is always called on the operator's own thread.</summary>
    void Act();
}
