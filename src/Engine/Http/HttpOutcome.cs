namespace LudoMivel.Engine;

public enum HttpOutcome
{
    Pending,

    /// <summary>Nothing came back: no connection, a time-out, or the request was aborted.</summary>
    NoAnswer,

    /// <summary>The server answered with a status of 400 or above.</summary>
    ErrorStatus,

    Success,
}
