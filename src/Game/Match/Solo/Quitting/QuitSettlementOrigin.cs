namespace LudoMivel.Game;

/// <summary>Why a run ends early. Stored as its number.</summary>
enum QuitSettlementOrigin
{
    ExplicitQuit = 1,
    DisconnectGraceExpired = 2,
}
