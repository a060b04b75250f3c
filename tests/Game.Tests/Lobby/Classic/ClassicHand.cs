/*
 * Reaches Classic's panel by taps and picks an entry there, for tests that need a chosen fee.
 * Choose calls Open first, which does nothing when the panel already shows.
 */
namespace LudoMivel.Game.Tests;

/// <summary>A player's taps from home to an entry of Classic.</summary>
static class ClassicHand
{
    public const string Action = "ClassicFixedActionButton";

    public static void Open()
    {
        if (Hand.Sees(Action)) return;
        // Elite's panel would cover the lobby's cards, so it is left first.
        if (Hand.Sees(EliteHand.Action)) Hand.Back();
        Hand.WaitUntil(() => Hand.Sees("MoreGamesButton") || Hand.Sees("ClassicCardButton"), what: "the lobby");
        Hand.Wait(0.1);
        if (Hand.Sees("MoreGamesButton")) Hand.Tap("MoreGamesButton");
        Hand.Tap("ClassicCardButton");
        Hand.WaitFor(Action);
    }

    public static void Choose(string mode = "duel", decimal fee = 10)
    {
        Open();
        // A mode other than "arena" means duel. The fee becomes part of the card's name, so 25
        // taps ClassicEntry_25.
        Hand.Tap(mode == "arena" ? "ClassicArenaSwitch" : "ClassicDuelSwitch");
        Hand.WaitFor($"ClassicEntry_{fee}");
        Hand.Tap($"ClassicEntry_{fee}");
    }

    public static string Text(string name) => Find.Active(name)?.Get<Label>()?.Text ?? "";
}
