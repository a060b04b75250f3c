using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The page without the prototype's layout.
public sealed partial class MatchflowReferenceView
{
    void LayOutByShares(bool arena) => MatchflowSharesLayout.Apply(this, arena);
}
