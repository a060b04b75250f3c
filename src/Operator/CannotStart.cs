namespace LudoMivel.Operator;

/// <summary>Why the operator does not run and what to do about it, in words for the person at this machine.</summary>
public sealed class CannotStart(string message, Exception? cause = null) : Exception(message, cause)
{
    /// <summary>Another program holds the port or the folder. It may be an operator that is just starting.</summary>
    public bool IsTaken => Patience > TimeSpan.Zero;

    /// <summary>How long such an operator may take until it answers.</summary>
    public TimeSpan Patience { get; init; }
}
