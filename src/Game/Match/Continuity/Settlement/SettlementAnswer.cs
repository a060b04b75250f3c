namespace LudoMivel.Game;

/// <summary>The backend's answer to a settlement.</summary>
enum SettlementAnswer
{
    /// <summary>Nobody answered, or the backend does not have it yet.</summary>
    NotTaken,

    Confirmed,

    /// <summary>The match was settled without this report.</summary>
    SettledOtherwise,
}
