namespace LudoMivel.Game.Tests;

/// <summary>A player's taps from home into the academy.</summary>
static class PlayFreeHand
{
    public const string Start = "PlayFreeStartButton", Cancel = "MatchFlowHelpButton";

    public static void TapTile()
    {
        Hand.WaitFor("MoreGamesButton");
        Hand.Wait(0.3);
        Hand.Tap("AcademyButton");
        Hand.Wait(0.5);
    }

    public static void Search()
    {
        TapTile();
        Hand.Tap(Start);
    }

    public static string Text(string name) => Find.Active(name)?.Get<Label>()?.Text ?? "";

    public static string Goals() => string.Join(", ",
        ((string[])["First", "Win", "Finish"]).Select(goal => Text($"PlayFreeV3{goal}MissionStateText")));
}
