namespace LudoMivel.Game.Tests;

/// <summary>Searches for a match, and the pages they are started from.</summary>
static class LateSearches
{
    const string Check = "prepare-new-classic-elite-match", Cancel = "MatchFlowHelpButton", Sheet = "MatchflowPage";

    public static readonly LateAnswer[] Rows =
    [
        new("Classic, left and opened again")
        {
            Taps = "MoreGamesButton > ClassicCardButton > ClassicDuelSwitch > ClassicEntry_10 > ClassicFixedActionButton",
            Held = Check, Meanwhile = "ClassicPanelBackButton > ClassicCardButton",
            Sees = "ClassicFixedActionButton", Lacks = "Checking previous match...",
            Next = "ClassicFixedActionButton", NextSees = Sheet, NextCash = 990,
        },
        new("Duel, tapped twice")
        {
            Taps = "ReferenceDuel > Fee0 > FIND OPPONENT", Held = Check, Meanwhile = "PagePlayButton",
            Cash = 900, Sees = Sheet, Next = Cancel, NextSees = "FIND OPPONENT", NextCash = 1000,
        },
    ];
}
