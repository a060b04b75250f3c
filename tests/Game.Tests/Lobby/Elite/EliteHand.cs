/*
 * Brings a test to Elite's panel from Classic, from the lobby or from the panel itself, leaving
 * out taps that are not needed.
 */
namespace LudoMivel.Game.Tests;

/// <summary>A player's taps from home to Elite's panel.</summary>
static class EliteHand
{
    public const string Action = "EliteFixedActionButton";

    public static void Choose(string mode)
    {
        if (!Hand.Sees(Action))
        {
            // Classic's action in sight means one step back is due, or the wait for the lobby runs
            // out.
            if (Hand.Sees(ClassicHand.Action)) Hand.Back();
            Hand.WaitUntil(() => Hand.Sees("MoreGamesButton") || Hand.Sees("EliteCardButton"), what: "the lobby");
            Open();
        }
        Hand.WaitFor(Action);
        Hand.Tap($"Elite{mode}Switch");
        Hand.WaitFor($"Find Elite {mode}");
    }

    public static void Open()
    {
        Hand.Wait(0.2);
        if (Hand.Sees("MoreGamesButton")) Hand.Tap("MoreGamesButton");
        Hand.Tap("EliteCardButton");
    }
}
