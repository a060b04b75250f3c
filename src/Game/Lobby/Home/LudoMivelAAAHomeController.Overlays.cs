/*
 * Passes requests about the match-flow sheet to MatchFlow and those about cards to Overlays.
 * Finding and cancelling a match go by QueueKind, so duel, arena and elite share one path. The
 * cards are opened by name, with pairs that say which text object gets which words; the rules are
 * fixed English texts sent through ShowRules.
 */
namespace LudoMivel.Game;

// The match-flow sheet, and the cards of rules and questions.
public sealed partial class LudoMivelAAAHomeController
{
    public void OpenMatchFlowPanel() => MatchFlow.Open();

    public void OpenDuelMatchFlowOverlay() => OpenMatchFlowPanel();

    public void OpenArenaMatchFlowOverlay() => OpenMatchFlowPanel();

    /// <summary>
    /// Closing without an argument also cancels the search for a match; the overload lets the
    /// caller decide.
    /// </summary>
    public void CloseMatchFlowPanel() => MatchFlow.Close(cancel: true);

    public void CloseMatchFlowPanel(bool cancelMatchmaking) => MatchFlow.Close(cancelMatchmaking);

    /// <summary>
    /// Called when the presenter has closed by itself, so the host brings its own state in line
    /// without hiding the presenter again.
    /// </summary>
    public void SyncMatchFlowClosedFromPresenter() => MatchFlow.Close(hidePresenter: false);

    public void ForceHomeAfterMatchFlowTimeout()
    {
        // Reopening is held off before the sheet is closed, so that the presenter cannot bring it
        // back while home returns to the lobby.
        LudoMivelAAAMatchFlowPresenter.SuppressTemporaryReopen(LudoMivelAAAMatchFlowPresenter.Mode.Duel, 6);
        MatchFlow.Close(toLobby: true);
    }

    public void EnterMatchFlowChrome() => MatchFlow.SetChrome(true);

    public void ExitMatchFlowChrome() => MatchFlow.SetChrome(false);

    public void CancelDuelMatchFlow() => MatchFlowHost.Cancel(QueueKind.Duel);

    public void CancelArenaMatchFlow() => MatchFlowHost.Cancel(QueueKind.Arena);

    public void CancelEliteMatchFlow() => MatchFlowHost.Cancel(QueueKind.Elite);

    public void FindDuelMatch() => MatchFlow.Start(QueueKind.Duel);

    public void FindArenaMatch() => MatchFlow.Start(QueueKind.Arena);

    /// <summary>
    /// Home does not start the run itself: a loaded screen must take the action, else the player
    /// sees the notice. StartGlobalCombat below only opens that mode's screen.
    /// </summary>
    public void StartRideroVar() => Ask(PanelAction.PlayLocalCup);

    public void StartGlobalCombat() => OpenGlobalCombat();

    public void ShowMatchFlowOverlay(Node overlay) => Overlays.Show(overlay);

    public void OpenMatchFlowOverlay(Node overlay) => ShowMatchFlowOverlay(overlay);

    public void OpenOverlay(string name) => Overlays.Open(name);

    public void HideAllOverlays() => Overlays.HideAllOverlaysInstant();

    /// <summary>
    /// Closes whatever overlay is open and runs no further action; a purchase is confirmed through
    /// ConfirmPurchaseSummary instead.
    /// </summary>
    public void ConfirmPrimaryAction() => Overlays.HideAllOverlaysInstant();

    public void OpenLeaderboard() =>
        Overlays.Open("LeaderboardOverlay", ("LeaderboardOverlayTitleText", "Leaderboard"));

    /// <summary>
    /// Each pair holds the name of a text object and its new wording, so the names must match those
    /// in the overlay.
    /// </summary>
    public void ShowConfirm(string title, string body) =>
        Overlays.Open("ConfirmOverlay", ("ConfirmOverlayTitleText", title), ("ConfirmOverlayBodyText", body));

    public void ShowResponsiblePlayLimitModal(string message) => LudoMivelResponsiblePlayLimitPresenter.Show(message);

    public void ShowMatchmaking(string title, string subtitle, string status) => Overlays.Open("MatchmakingOverlay",
        ("MatchmakingTitleText", title), ("MatchmakingSubtitleText", subtitle), ("MatchmakingStatusText", status));

    public void ShowRules(string title, string body) =>
        Overlays.Open("RulesOverlay", ("RulesOverlayTitleText", title), ("RulesOverlayBodyText", body));

    public void OpenRulesForDuel() => ShowRules("Duel Rules",
        "1 vs 1 quick match. No 6 is required to leave home. Every step gives 1 point. Killed token loses its token "
        + "score. Finish/house doubles that token score.\nThe higher score wins. " + MatchRuleTexts.LastRound);

    /// <summary>
    /// The shares are plain text, 65% and 35% making up the whole pool. Nothing here reads them
    /// from the payout, so a new split has to be written here too.
    /// </summary>
    public void OpenRulesForArena() => ShowRules("Arena Rules",
        "Arena has 4 players and 2 winners. Top 2 share the prize pool: 1st 65%, 2nd 35%. Same timer Ludo scoring "
        + "rules apply.");

    public void OpenRulesForCup() => ShowRules("Ridero Var Rules",
        "Solo local cash score-run. Join while entries are open, play when live, and your best score appears once on "
        + "the leaderboard. If you quit or close the app after making at least one move, your last confirmed score is "
        + "recorded and you must pay again to play another run.");

    public void OpenRulesForCombat() => ShowRules("Global Combat Rules",
        "Coin entry global score-run. Complete the allowed moves, submit your best score, and win cash rewards to "
        + "withdrawable balance.");
}
