/*
 * Lists visits in which a search, a run or a contest entry is answered late, or its cancel is.
 * LateAnswersTests plays each row: the last of Taps is sent with Held in force, Meanwhile follows,
 * and after the release the screen and the cash are compared. The cash shows which fee was taken,
 * and whether a given-up one came back. UseFreeRun, LeaveClassicOpen and LeaveEliteOpen prepare
 * the operator or the app through Before, which runs before the visit opens home.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>Searches for a match, and the pages they are started from.</summary>
static class LateSearches
{
    /// <summary>
    /// Check is the request that the Duel, Arena and Classic rows hold to stop a search before its
    /// fee is taken. Sheet stands for a search under way, so it is Sees where the search must go on
    /// and Lacks where it must have been dropped. Cancel is tapped on that sheet and brings the
    /// whole fee back.
    /// </summary>
    const string Check = "prepare-new-classic-elite-match", Cancel = "MatchFlowHelpButton", Sheet = "MatchflowPage";
    /// <summary>
    /// A link is followed by the device and not tapped on the page, so it leaves the page without
    /// using any of its buttons.
    /// </summary>
    const string Rules = "ludomivel://legal";
    /// <summary>
    /// Classic10 ends with the button that starts the search, so used alone it has that tap's
    /// requests held. Rows that append " &gt; 2 s &gt; Back" move the hold to the Back: the search
    /// itself is answered, and its cancel is what comes late. Those rows hold "cancel", which
    /// matches cancel-queue as well as cancel-unsynced-match, while Ended matches the former only.
    /// </summary>
    const string Ended = "cancel-queue", Classic10 = "MoreGamesButton > ClassicCardButton > ClassicDuelSwitch"
        + " > ClassicEntry_10 > ClassicFixedActionButton";

    /// <summary>
    /// Two rules decide what a row expects. Looking at another fee or switch on the same page keeps
    /// the search, at the fee that stood there at the tap. Leaving the page, by Back, a link, the
    /// rules or the history, gives it up: no sheet comes, and the cash stays whole until the player
    /// asks again. Where she has asked again, only the later fee may be gone: Duel with Fee0 and
    /// then Fee1 leaves 750, not 900 or 650. Names must be unique across the tables, since
    /// LateAnswersTests builds one dictionary from them.
    /// </summary>
    public static readonly LateAnswer[] Rows =
    [
        new("Duel, another fee looked at")
        {
            // Fee0 costs 100, so 1000 becomes 900 although Fee2 was tapped before the answer came.
            // Cancelling then gives 1000 again, which shows that the sum returned is the sum
            // taken. The Classic rows work alike: ClassicEntry_10 leaves 990 and ClassicEntry_25
            // leaves 975.
            Taps = "ReferenceDuel > Fee0 > FIND OPPONENT", Held = Check, Meanwhile = "Fee2",
            Cash = 900, Sees = Sheet, Next = Cancel, NextSees = "FIND OPPONENT", NextCash = 1000,
        },
        new("Arena, another fee looked at")
        {
            Taps = "ReferenceArena > Fee0 > FIND PLAYERS", Held = Check, Meanwhile = "Fee2",
            Cash = 900, Sees = Sheet, Next = Cancel, NextSees = "FIND PLAYERS", NextCash = 1000,
        },
        new("Arena, the full rules opened")
        {
            Taps = "ReferenceArena > Fee0 > FIND PLAYERS", Held = Check, Meanwhile = "PageInfoButton > Read the full rules",
            Sees = "Match clock", Lacks = Sheet,
            Next = "Back > Back > FIND PLAYERS", NextSees = Sheet, NextCash = 900,
        },
        new("Arena, a link to the rules followed")
        {
            Taps = "ReferenceArena > Fee0 > FIND PLAYERS", Held = Check, Meanwhile = Rules,
            Sees = "PageView", Lacks = Sheet,
            Next = "Back > FIND PLAYERS", NextSees = Sheet, NextCash = 900,
        },
        new("Classic, another fee looked at")
        {
            Taps = Classic10, Held = Check, Meanwhile = "ClassicEntry_250",
            Cash = 990, Sees = Sheet, Next = Cancel, NextSees = "ClassicFixedActionButton", NextCash = 1000,
        },
        new("Classic, the Arena looked at")
        {
            Taps = Classic10, Held = Check, Meanwhile = "ClassicArenaSwitch",
            Cash = 990, Sees = Sheet, Next = Cancel, NextSees = "ClassicFixedActionButton", NextCash = 1000,
        },
        new("Classic, the history opened")
        {
            Taps = Classic10, Held = Check, Meanwhile = "ClassicPanelHistoryButton",
            Sees = "HistoryCenterPanelBackButton", Lacks = Sheet,
            Next = "Back > ClassicFixedActionButton", NextSees = Sheet, NextCash = 990,
        },
        new("Classic, left and opened again")
        {
            Taps = Classic10, Held = Check, Meanwhile = "ClassicPanelBackButton > ClassicCardButton",
            Sees = "ClassicFixedActionButton", Lacks = "Checking previous match...",
            Next = "ClassicFixedActionButton", NextSees = Sheet, NextCash = 990,
        },
        new("Classic, left, and asked for again")
        {
            Taps = Classic10, Held = Check, Meanwhile = "Back > ClassicCardButton > ClassicEntry_25 > ClassicFixedActionButton",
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
        new("Classic, after a killed search whose fee is asked back")
        {
            Before = LeaveClassicOpen, Taps = Classic10, Held = Ended, Cash = 990, Sees = Sheet, Meanwhile = "3 s",
            Next = "2 s", NextSees = Sheet, NextCash = 990,
        },
        new("Elite, after a killed search whose fee is asked back")
        {
            Before = LeaveEliteOpen, Taps = "ReferenceDuel > Fee0 > FIND OPPONENT", Held = Ended, Meanwhile = "3 s",
            Cash = 900, Sees = Sheet, Next = "2 s", NextSees = Sheet, NextCash = 900,
        },
        new("Duel, after a Classic search that was left while it joined")
        {
            Taps = Classic10, Held = "matchmaking/join-queue",
            Meanwhile = "Back > Back > Back > ReferenceDuel > Fee0 > FIND OPPONENT", Sees = Sheet, Cash = 900,
            Next = "3 s", NextSees = Sheet, NextCash = 900,
        },
        new("Duel, after a free search that was left while it joined")
        {
            Taps = "AcademyButton > PlayFreeStartButton", Held = "matchmaking/join-queue",
            Meanwhile = "Back > Back > ReferenceDuel > Fee0 > FIND OPPONENT", Sees = Sheet, Cash = 900,
            Next = "3 s", NextSees = Sheet, NextCash = 900,
        },
        new("Classic, after a free search that was left while it joined")
        {
            Taps = "AcademyButton > PlayFreeStartButton", Held = "matchmaking/join-queue",
            Meanwhile = "Back > Back > MoreGamesButton > ClassicCardButton > ClassicEntry_10 > ClassicFixedActionButton",
            Sees = Sheet, Cash = 990, Next = "3 s", NextSees = Sheet, NextCash = 990,
        },
        new("Duel, while a Classic search is still being cancelled")
        {
            Taps = "MoreGamesButton > ClassicCardButton > ClassicArenaSwitch > ClassicFixedActionButton > 2 s > Back",
            Held = "cancel-unsynced-match",
            Meanwhile = "Back > Back > ReferenceDuel > Fee0 > FIND OPPONENT > 3 s", Sees = Sheet, Cash = 900,
            // The prize is that of the stored choice, which the result reads, too.
            Next = "1 s", NextSees = "D 180", NextCash = 900,
        },
        new("Play Free, after a search whose cancel is still on its way")
        {
            Taps = "AcademyButton > PlayFreeStartButton > 2 s > Back", Held = Ended,
            Meanwhile = "16 s > PlayFreeStartButton > 1 s", Sees = Sheet, Next = "3 s", NextSees = Sheet,
        },
        new("Local Cup, left while its run is made")
        {
            Taps = "MoreGamesButton > DalasiCardButton > 1 s > CupMainButton > 1 s > CupMainButton > 3 s",
            Held = "local-cup/start", Meanwhile = "Back > Back > Back > ReferenceDeposit",
            Sees = "WalletDepositBackButton", Lacks = Sheet,
        },
        new("Global Combat, left while its run is made")
        {
            Taps = "MoreGamesButton > GlobalCombatCardButton > 1 s > CombatMainButton > 1 s > CombatMainButton",
            Held = "global-combat/get-session", Meanwhile = "Back > Back > Back > ReferenceDeposit",
            Sees = "WalletDepositBackButton", Lacks = Sheet,
        },
        new("MivelCup, left while its entry is made")
        {
            Taps = "ReferenceMivelCup > 1 s > PagePlayButton", Held = "join-event",
            Meanwhile = "Back > ReferenceDeposit", Sees = "WalletDepositBackButton",
            Next = "Back > ReferenceMivelCup > 1 s > PagePlayButton > 2 s", NextSees = "TURNS LEFT",
        },
        new("MivelCup, left while its run is made")
        {
            Taps = "ReferenceMivelCup > 1 s > PagePlayButton", Held = "global-combat/get-session",
            Meanwhile = "Back > ReferenceDeposit", Sees = "WalletDepositBackButton",
            Next = "Back > ReferenceMivelCup > 1 s > PagePlayButton > 2 s", NextSees = "TURNS LEFT",
        },
        new("MivelCup, a link followed while its paid entry is made")
        {
            Before = UseFreeRun, Taps = "ReferenceMivelCup > 1 s > PagePlayButton > MivelCupConfirm", Held = "join-event",
            Cash = 950, Meanwhile = Rules, Sees = "PageView",
            Next = "Back > PagePlayButton > 2 s", NextSees = "TURNS LEFT", NextCash = 950,
        },
        new("MivelCup, a link followed while its run is made")
        {
            Taps = "ReferenceMivelCup > 1 s > PagePlayButton", Held = "global-combat/get-session",
            Meanwhile = Rules, Sees = "PageView", Next = "Back > PagePlayButton > 2 s", NextSees = "TURNS LEFT",
        },
        new("Home's own Duel, a search left for a deposit")
        {
            Taps = "HOME DUEL > DuelEntry_250 > DuelFindMatchButton > 2 s > Back", Held = "cancel",
            Meanwhile = "Back > ReferenceDeposit > 10 s", Sees = "WalletDepositBackButton", Lacks = "DuelFindMatchButton",
        },
        new("Classic, a search left for the menu")
        {
            Taps = Classic10 + " > 2 s > Back", Held = "cancel", Meanwhile = "Back > HomeMenuButton",
            Sees = "HomeDrawerRewardsButton", Lacks = Sheet,
        },
        new("Classic, a search left for a deposit")
        {
            Taps = Classic10 + " > 2 s > Back", Held = "cancel", Meanwhile = "Back > Back > ReferenceDeposit > 20 s",
            Sees = "WalletDepositBackButton", Lacks = Sheet, Next = "Back", NextSees = "ReferenceDuel",
        },
        new("Duel, a search left for the wallet")
        {
            Taps = "ReferenceDuel > Fee0 > FIND OPPONENT > 2 s > Back", Held = "cancel",
            Meanwhile = "Back > ReferenceDeposit > 20 s", Sees = "WalletDepositBackButton", Lacks = Sheet, Next = "Back > ReferenceDuel > FIND OPPONENT",
            NextSees = Sheet, NextCash = 900,
        },
    ];

    /// <summary>
    /// Uses up the player's free entry to the cup directly at the operator, so that the visit's
    /// play button leads to MivelCupConfirm and a paid entry. That entry costs 50: the row expects
    /// 950 after the late answer, and still 950 once she has come back and played, so it is not
    /// charged twice. The MivelCup rows without this preparation keep their 1000.
    /// </summary>
    static void UseFreeRun(WholeApp app)
    {
        var entries = app.Get<ContestEntries>();
        var cup = app.Get<ContestCalendar>().Current(Operator.Contest.MivelCup, app.Player);
        // Start takes what Join returns, so the entry is joined first and then begun; a joined
        // entry alone would not have been played.
        entries.Start(entries.Join(cup, app.Player), app.Player);
        // Closes the run under the same cup Id that was joined, so that no begun run stands
        // between the play button and the question for a new entry.
        app.Get<SoloRuns>().Close(Operator.Contest.MivelCup.PlayedAs, cup.Id);
    }

    /// <summary>
    /// Hands over the search as an action because it can only be tapped once LeaveOpen has opened
    /// home.
    /// </summary>
    static void LeaveClassicOpen(WholeApp app) => LeaveOpen(app, () =>
    {
        ClassicHand.Choose();
        Hand.Tap(ClassicHand.Action);
    });

    static void LeaveEliteOpen(WholeApp app) => LeaveOpen(app, () =>
    {
        EliteHand.Choose("Duel");
        Hand.Tap(EliteHand.Action);
    });

    /// <summary>Kills the app in a search; the next start asks for the fee.</summary>
    static void LeaveOpen(WholeApp app, Action search)
    {
        // Home has to be open before the search is tapped. Nothing here ends the app: it is the
        // visit's own opening of home, right after Before, that starts it anew with this search
        // still open.
        app.Open(SceneNames.Home);
        search();
        // The sheet has to be there first: before it, there might be no search to leave behind and
        // no fee to ask back.
        Hand.WaitFor(Sheet);
        Hand.Wait(1);
        // Set before the restart, so that the request to give the fee back is held from the start
        // on. Set only at the row's last tap, it could be answered earlier, and the visit's
        // release, which must let go of at least one request, might find none. In the Classic row
        // the 990 at the end means that the old fee is back and only the new 10 is gone.
        app.Transport.Holds = request => request.Url.Contains(Ended);
    }
}
