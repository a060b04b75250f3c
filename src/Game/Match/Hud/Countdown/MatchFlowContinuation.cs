using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>Drives the last two stages of the lobby's match-flow sheet, which stays on screen over the board.</summary>
sealed class MatchFlowContinuation(FlowMode mode, string entryLabel)
{
    const double RetrySeconds = 0.25;

    StartProgress? written, tried;
    double nextAttemptAt;

    public FlowMode Mode => mode;
    public string EntryLabel => entryLabel;
    public bool IsArena => mode is FlowMode.Arena or FlowMode.EliteArena;

    /// <summary>None unless the player has come through the sheet into a fresh paid match.</summary>
    public static MatchFlowContinuation? ForStoredMatch()
    {
        var source = LudoMivelClassicEliteMatchContext.CurrentSource;
        if (!LudoMivelAAAMatchFlowSceneRuntime.IsAvailable || source is not ("" or "classic" or "elite")
            || !GameplaySessionData.UsesBackendAuthoritativeClassicEliteContract
            || ModeEntryGameplayHandoff.IsAlreadyLiveResume
            || LocalCupSessionData.HasData || GlobalCombatSessionData.HasData) return null;
        var isArena = GameplaySessionData.MaxPlayers >= 4 || GameplaySessionData.Mode.Word() == "arena";
        var mode = source == "elite"
            ? isArena ? FlowMode.EliteArena : FlowMode.EliteDuel
            : isArena ? FlowMode.Arena : FlowMode.Duel;
        // A sheet that was brought along keeps the entry as the lobby wrote it.
        if (LudoMivelAAAMatchFlowSceneRuntime.FindPanel() != null && DisplayEntry != "") return new(mode, DisplayEntry);
        var entry = Math.Max(0, GameplaySessionData.EntryFeeAmount);
        return new(mode, FormattableString.Invariant($"{GameplaySessionData.Currency.Trim()} {entry:0.##}").Trim());
    }

    /// <summary>Writes a change at once; the names, and a sheet that is not there yet, a few times a second.</summary>
    public void Show(StartProgress stand, LudoMatchState? match)
    {
        if (LudoMivelAAAMatchFlowSceneRuntime.TerminalPreStartReopenSuppressed) return;
        if (stand == tried && App.Clock.RealTime < nextAttemptAt) return;
        (tried, nextAttemptAt) = (stand, App.Clock.RealTime + RetrySeconds);

        if (match != null) LudoMivelAAAMatchFlowLiveRoster.CaptureGameplayState(mode, match);
        LudoMivelAAAMatchFlowLiveRoster.SetGameplaySyncState(mode, stand.Ready, stand.Required);
        var panel = LudoMivelAAAMatchFlowSceneRuntime.FindPanel();
        if (stand != written || panel == null) panel = Present(stand);
        if (panel == null) return;
        // Every time: a sheet that has just loaded is told its stage again, in the lobby's words.
        MatchFlowSheet.WriteStatus(panel, stand);
        if (match != null) MatchFlowSheet.WriteSeats(panel, match, stand.Required);
    }

    public static void Close()
    {
        LudoMivelAAAMatchFlowPresenter.Hide();
        LudoMivelAAAMatchFlowSceneRuntime.UnloadIfLoaded();
    }

    Node? Present(StartProgress stand)
    {
        var stage = stand.Seconds is null ? StageId.Sync : StageId.Start;
        LudoMivelAAAMatchFlowSceneRuntime.PrimeSeatCount(mode);
        var timer = stand.Seconds == 0 ? "GO" : $"{stand.Seconds}";
        LudoMivelAAAMatchFlowPresenter.ShowStage(mode, stage, entryLabel, timer);
        if (LudoMivelAAAMatchFlowSceneRuntime.EnsureLoaded() is not { } panel) return null;
        LudoMivelAAAMatchFlowSceneRuntime.BringToFront(panel);
        LudoMivelAAAMatchFlowModeBranding.Apply(panel, mode, (int)stage);
        written = stand;
        return panel;
    }
}
