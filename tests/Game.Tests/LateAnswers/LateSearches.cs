namespace LudoMivel.Game.Tests;

/// <summary>Searches for a match, and the pages they are started from.</summary>
static class LateSearches
{
    const string Check = "prepare-new-classic-elite-match", Cancel = "MatchFlowHelpButton", Sheet = "MatchflowPage";

    public static readonly LateAnswer[] Rows =
    [
        new("Duel, another fee looked at")
        {
            Taps = "ReferenceDuel > Fee0 > FIND OPPONENT", Held = Check, Meanwhile = "Fee2",
            Cash = 900, Sees = Sheet, Next = Cancel, NextSees = "FIND OPPONENT", NextCash = 1000,
        },
        new("Arena, another fee looked at")
        {
            Taps = "ReferenceArena > Fee0 > FIND PLAYERS", Held = Check, Meanwhile = "Fee2",
            Cash = 900, Sees = Sheet, Next = Cancel, NextSees = "FIND PLAYERS", NextCash = 1000,
        },
        new("Classic, another fee looked at")
        {
            Taps = "MoreGamesButton > ClassicCardButton > ClassicDuelSwitch > ClassicEntry_10 > ClassicFixedActionButton",
            Held = Check, Meanwhile = "ClassicEntry_250",
            Cash = 990, Sees = Sheet, Next = Cancel, NextSees = "ClassicFixedActionButton", NextCash = 1000,
        },
        new("Classic, the Arena looked at")
        {
            Taps = "MoreGamesButton > ClassicCardButton > ClassicDuelSwitch > ClassicEntry_10 > ClassicFixedActionButton",
            Held = Check, Meanwhile = "ClassicArenaSwitch",
            Cash = 990, Sees = Sheet, Next = Cancel, NextSees = "ClassicFixedActionButton", NextCash = 1000,
        },
        new("Classic, the history opened")
        {
            Taps = "MoreGamesButton > ClassicCardButton > ClassicDuelSwitch > ClassicEntry_10 > ClassicFixedActionButton",
            Held = Check, Meanwhile = "ClassicPanelHistoryButton",
            Sees = "HistoryCenterPanelBackButton", Lacks = Sheet,
            Next = "Back > ClassicFixedActionButton", NextSees = Sheet, NextCash = 990,
        },
        new("Classic, left and opened again")
        {
            Taps = "MoreGamesButton > ClassicCardButton > ClassicDuelSwitch > ClassicEntry_10 > ClassicFixedActionButton",
            Held = Check, Meanwhile = "ClassicPanelBackButton > ClassicCardButton",
            Sees = "ClassicFixedActionButton", Lacks = "Checking previous match...",
            Next = "ClassicFixedActionButton", NextSees = Sheet, NextCash = 990,
        },
        new("Classic, left, and asked for again")
        {
            Taps = "MoreGamesButton > ClassicCardButton > ClassicDuelSwitch > ClassicEntry_10 > ClassicFixedActionButton",
            Held = Check, Meanwhile = "Back > ClassicCardButton > ClassicEntry_25 > ClassicFixedActionButton",
            Cash = 975, Sees = Sheet, Next = Cancel, NextCash = 1000,
        },
        new("Duel, left, and asked for again")
        {
            Taps = "ReferenceDuel > Fee0 > FIND OPPONENT", Held = Check,
            Meanwhile = "Back > ReferenceDuel > Fee1 > FIND OPPONENT",
            Cash = 750, Sees = Sheet, Next = Cancel, NextCash = 1000,
        },
        new("Duel, left for Classic, and asked for there")
        {
            Taps = "ReferenceDuel > Fee0 > FIND OPPONENT", Held = Check,
            Meanwhile = "Back > MoreGamesButton > ClassicCardButton > ClassicDuelSwitch > ClassicEntry_10"
                + " > ClassicFixedActionButton",
            Cash = 990, Sees = Sheet, Next = Cancel, NextCash = 1000,
        },
        new("Duel, tapped twice")
        {
            Taps = "ReferenceDuel > Fee0 > FIND OPPONENT", Held = Check, Meanwhile = "PagePlayButton",
            Cash = 900, Sees = Sheet, Next = Cancel, NextSees = "FIND OPPONENT", NextCash = 1000,
        },
    ];
}
