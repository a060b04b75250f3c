using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>A match that needs a keeper, and what that has to know of it.</summary>
public sealed class KeptMatch(Match match, MatchmakingResponseData facts)
{
    volatile bool isLive;
    volatile List<int> seatsLeft = [];

    public Match Match => match;
    public MatchmakingResponseData Facts => facts;

    /// <summary>Every player has said to be ready, and nothing is settled.</summary>
    public bool IsLive { get => isLive; set => isLive = value; }

    /// <summary>Whose players have told the operator that they are out, in the room or only there.</summary>
    public List<int> SeatsLeft { get => seatsLeft; set => seatsLeft = value; }
}
