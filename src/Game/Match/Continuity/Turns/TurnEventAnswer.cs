namespace LudoMivel.Game;

/// <summary>The backend's answer to a reported turn.</summary>
enum TurnEventAnswer
{
    Taken,

    /// <summary>Not now; the same event may be taken later.</summary>
    NotTaken,

    /// <summary>Never.</summary>
    Refused,

    /// <summary>The contest run takes no more events.</summary>
    RunOver,

    /// <summary>The run must go back to the last confirmed move.</summary>
    ChainBroken,
}
