namespace LudoMivel.Game;

/// <summary>The shell of the Local Cup's panel. Its pages are the tabs', or without those its own sheets.</summary>
[Single]
public sealed class LudoMivelAAARideroVarPanelController() : CupPanelController(CupKind.LocalCup), IPanelActions
{
    protected override (Color Fill, Color Chosen, Color Idle) InfoTabColors =>
        (Color.Hex("#FFD21E"), Color.Hex("#111111"), Color.Hex("#CFC8B8"));

    public static string BuildRankValue(LocalCupEventDto? contest) => contest is null
        ? CupTexts.Missing
        : CupTexts.Rank(contest) ?? (CupTexts.HasTakenPart(contest) ? "Not ranked" : CupTexts.Missing);

    public static string BuildAttemptsLeftValue(LocalCupEventDto? contest) => contest switch
    {
        null => CupTexts.Missing,
        { max_attempts: > 0 } => contest.has_player_state || contest.attempts_used > 0 || contest.attempts_remaining > 0
            ? $"{Math.Max(contest.attempts_remaining, 0)}/{contest.max_attempts}"
            : CupTexts.Missing,
        { attempts_remaining: > 0 } => $"{contest.attempts_remaining}",
        _ => contest.attempts_label.Or(contest.attempts_used > 0 ? $"{contest.attempts_used}" : CupTexts.Missing),
    };

    /// <summary>Does nothing while another launch is under way.</summary>
    public override void ShowStartFlow(Action? onGameplayReady)
    {
        if (!LudoMivelLocalCupLaunchTimeoutGuard.TryBegin()) return;
        StartOverlay.OnGameplayReady = onGameplayReady;
        CloseAllSheetsInstant();
        LudoMivelAAAMatchFlowPresenter.ShowSoloRun(Kind.Flow, onGameplayReady, "");
    }

    public override void OpenLeaderboardSheet()
    {
        if (Tabs is { } tabs) tabs.OpenLeaderboard();
        else
        {
            OpenSheet("CupLeaderboardSheet");
            Binder?.LoadLeaderboard();
        }
    }

    public override void OpenRulesPanel() => OpenInformation(Rules, Tabs is { } tabs ? tabs.OpenRules : null);

    public override void OpenPrizeTiersPanel() => OpenInformation(Tiers, Tabs is { } tabs ? tabs.OpenPrizeTiers : null);

    public bool TryRun(PanelAction action, LudoMivelAAAHomeController home)
    {
        if (action != PanelAction.PlayLocalCup) return false;
        if (Node.IsShown) MainAction();
        else home.OpenRideroVar();
        return true;
    }

    // Else the next tap would be refused without a word.
    protected override void EndLaunch() => LudoMivelLocalCupLaunchTimeoutGuard.StopWatchdog();

    protected override (string Rank, string Attempts) Standing(LocalCupEventDto? contest) =>
        (BuildRankValue(contest), BuildAttemptsLeftValue(contest));

    void OpenInformation(string tab, Action? authored)
    {
        HideGenericModeInfoOverlay();
        if (authored is null) OpenInfoSheet(tab);
        else authored();
    }
}
