namespace LudoMivel.Engine;

/// <summary>How a request ended.</summary>
public enum HttpOutcome
{
    Pending,

    /// <summary>Nothing came back: no connection, a time-out, or the request was aborted.</summary>
    NoAnswer,

    /// <summary>The server answered with a status of 400 or above.</summary>
    ErrorStatus,

    Success,
}
