namespace LudoMivel.Game;

enum SettlementAnswer
{
    /// <summary>Nobody answered, or the backend does not have it yet.</summary>
    NotTaken,

    Confirmed,

    /// <summary>The match was settled without this report.</summary>
    SettledOtherwise,
}
