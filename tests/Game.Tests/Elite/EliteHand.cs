namespace LudoMivel.Game.Tests;

/// <summary>A player's taps from home to Elite's panel.</summary>
static class EliteHand
{
    public static void Open()
    {
        Hand.Wait(0.2);
        if (Hand.Sees("MoreGamesButton")) Hand.Tap("MoreGamesButton");
        Hand.Tap("EliteCardButton");
    }
}
