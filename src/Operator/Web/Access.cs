namespace LudoMivel.Operator;

/// <summary>Who may use an address. The table of bad requests holds every route to its word.</summary>
public enum Access
{
    /// <summary>A signed-in player; the desk refuses everybody else.</summary>
    Player,

    /// <summary>Whoever brings the route's own token, code or cookie. The endpoint checks it, and refuses.</summary>
    OwnToken,

    /// <summary>Anybody.</summary>
    Public,

    /// <summary>The person at this machine, on the operator's own page. Not reached under a site's name.</summary>
    Operator
}
