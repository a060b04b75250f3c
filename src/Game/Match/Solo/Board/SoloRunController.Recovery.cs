namespace LudoMivel.Game;

// A board that does not come up, and the ways out of the scene.
public abstract partial class SoloRunController
{
    /// <summary>Does nothing once the run is over, or the player is on the way out.</summary>
    public void ShowConnectionRecovery(string? reason)
    {
        if (phase is not (Phase.Playing or Phase.Recovering)) return;
        Recover($"Connection interrupted.\n{reason.Or("Connection was interrupted.")}\n\nYour {contest.Name} entry is "
            + "safe. Tap Retry to reload the board, or return to "
            + (contest.Name == GlobalCombatSessionData.ModeDisplayName ? "the Global Combat lobby." : "Home."));
    }

    void WaitForBoard()
    {
        boardMissingSeconds += App.Clock.UnscaledStep;
        if (phase == Phase.Playing && boardMissingSeconds >= BoardMissingRecoverySeconds && IsInPlayersHands)
            ShowConnectionRecovery("The gameplay board did not become ready in time.");
    }

    void Recover(string message)
    {
        phase = Phase.Recovering;
        LocalCupTransitionOverlay.Hide();
        Overlay.ShowModal($"{contest.Name} Recovery", message, new("Retry", ReloadBoard),
            new("Lobby", OnReturnButtonClicked));
    }

    void ReloadBoard()
    {
        if (!TryLeave()) return;
        Overlay.ShowModal(contest.Name, $"Reloading {contest.Name} board...");
        var title = contest.Name.ToUpperInvariant();
        if (contest.IsLocalCup) LocalCupTransitionOverlay.Show(title, "Reloading board...");
        else GlobalCombatTransitionOverlay.Show(title, "Reloading board...");
        Run(Go(() => Recover($"Could not reload {contest.Name} because the gameplay scene is not in Build Settings: "
            + SceneNames.Gameplay), App.Scenes.Active?.Name, SceneNames.Gameplay));
    }

    void OnReturnButtonClicked()
    {
        if (!TryLeave()) return;
        GlobalCombatLaunchHandoff.Clear();

        // Home takes up a run that has begun, and would lead straight back to one that has not.
        var record = contest.Read();
        if (LudoMivelSoloContestCheckpointState.GetLastLocalMove(contest.Mode, record.Run.RunId) == 0)
            contest.Marker.Clear();
        Overlay.ShowModal(contest.Name, $"Returning to {contest.Name} lobby...");
        Run(Go(() => Recover("Could not open Home. Add HomeScene to Build Settings."), LobbyOf(record),
            SceneNames.Home));
    }

    /// <summary>The contest's own scene only lies over home.</summary>
    static string LobbyOf(SoloRunRecord record) =>
        record.ReturnScene.Word() == "globalcombatscene" ? SceneNames.Home : record.ReturnScene;

    /// <summary>The first tap wins.</summary>
    bool TryLeave()
    {
        if (phase == Phase.Leaving) return false;
        phase = Phase.Leaving;
        return true;
    }

    static IEnumerator Go(Action failed, params string?[] scenes)
    {
        yield return null;
        if (!RunScenes.TryLoad(scenes)) failed();
    }
}
