namespace LudoMivel.Tour;

/// <summary>What becomes of a request.</summary>
public enum HttpFault
{
    None,

    /// <summary>Status 500, and nothing is done.</summary>
    ServerError,

    /// <summary>It never arrives, and nothing comes back.</summary>
    Silence,

    /// <summary>The connection fails at once.</summary>
    NoConnection,

    /// <summary>It is carried out, but nothing comes back.</summary>
    LostReply,

    /// <summary>It is carried out, and half of the reply comes back.</summary>
    HalfReply,

    /// <summary>Status 401, and nothing is done.</summary>
    Unauthorized,

    /// <summary>Status 409, and nothing is done.</summary>
    Conflict,
}
