namespace LudoMivel.Game;

/// <summary>
/// Asks the backend whether a player is done with the last paid match, and clears what is left of it. Only then may a
/// panel start a new one, and only one.
/// </summary>
public static class ClassicEliteNewMatchCleanupPreflight
{
    const string Path = "match/prepare-new-classic-elite-match.php";
    const string Unknown = "Could not verify previous Classic/Elite match state. Please try again.";

    static readonly PerRun<Check?> asking = new(() => null);
    static readonly PerRun<Component?> approvedOwner = new(() => null);

    /// <summary>Spends the panel's approval, if it has one.</summary>
    public static bool TryConsumeApproval(Component? owner)
    {
        if (owner == null || !ReferenceEquals(approvedOwner.Value, owner)) return false;
        approvedOwner.Value = null;
        return true;
    }

    /// <summary>
    /// Calls one of the two once: the retry with the panel approved, or the failure with a text. Who asks while an
    /// earlier request is on its way takes its answer.
    /// </summary>
    public static void Prepare(Component? owner, LudoMivelBackendClient? client, Action retry, Action<string> failed)
    {
        if (owner == null) return;
        if (client.OrNull() is not { config: not null }) failed(Unknown);
        else owner.Run(Ask(owner, client!, retry, failed));
    }

    static IEnumerator Ask(Component owner, LudoMivelBackendClient client, Action retry, Action<string> failed)
    {
        yield return MatchTurnEventReporter.TellOfLeaving();
        var check = asking.Value is { } earlier && earlier.Client == client ? earlier : Send(client);
        while (check.Answer is null && client != null) yield return null;
        if (check.Answer is { Success: true })
        {
            yield return CleanUp();
            approvedOwner.Value = owner;
            retry();
            yield break;
        }
        Log.Warning($"[NewMatchPreflight] Blocked. http={check.Answer?.StatusCode} error={check.Answer?.Error}");
        failed(UnfinishedMatch.TakeUp(check.Answer?.Body ?? "", owner.Node) ?? Unknown);
    }

    static Check Send(LudoMivelBackendClient client)
    {
        var check = asking.Value = new(client);
        client.PostJson(Path, "{}", answer =>
        {
            check.Answer = answer;
            if (asking.Value == check) asking.Value = null;
        });
        return check;
    }

    static IEnumerator CleanUp()
    {
        var match = Words.FirstNonEmpty(GameplaySessionData.MatchId,
            App.Settings.GetText("CurrentMatchId"), App.Settings.GetText("resume_match_id"),
            App.Settings.GetText("active_match_id"));
        var leftOver = new List<Scene>();
        foreach (var launcher in Find.All<GameplaySessionLauncher>(inactive: true))
        {
            if (!launcher.PrepareTerminalClassicEliteRuntimeForNewMatch(match)) continue;
            if (launcher.Node.Scene is not { IsLoaded: true } scene || leftOver.Contains(scene)) continue;
            if (IsRecognizedGameplayScene(scene.Name) && scene != App.Scenes.Active) leftOver.Add(scene);
            else Log.Warning($"[NewMatchPreflight] The ended match is stopped, but its scene {scene.Name} stays.");
        }
        ClearLocalTerminalState();
        foreach (var scene in leftOver) yield return App.Scenes.Unload(scene);
        Log.Info($"[NewMatchPreflight] Ready for a new match. previous={match} scenesUnloaded={leftOver.Count}");
    }

    static bool IsRecognizedGameplayScene(string name) =>
        name.StartsWith(SceneNames.Gameplay, StringComparison.OrdinalIgnoreCase)
        || name.Word() is "gameplayscenec" or "arenascene";

    static void ClearLocalTerminalState()
    {
        MatchExit.MakeRoomForNewMatch();
        LudoMivelClassicEliteMatchContext.Clear();
        ModeEntryGameplayHandoff.Clear();
        MatchmakingSelectionSession.Clear();
        foreach (var key in (string[])["CurrentMatchModeKey", "SelectedModeKey"])
            if (App.Settings.GetText(key).Word() is "classic" or "elite") App.Settings.Delete(key);
        App.Settings.Save();
    }

    /// <summary>A request dies unanswered with its client.</summary>
    sealed class Check(LudoMivelBackendClient client)
    {
        public LudoMivelBackendClient Client => client;

        public LudoMivelBackendResult? Answer { get; set; }
    }
}
