namespace LudoMivel.Game;

/// <summary>
/// The way back into an interrupted solo run, open for a minute. It holds only for the run and the player it was
/// written for: a forgotten one must not end the next run.
/// </summary>
/// <param name="openRun">The number of the run that can still be played, if any.</param>
sealed class SoloResumeMarker(string prefix, Func<int?> openRun)
{
    readonly string pending = prefix + "PENDING", scene = prefix + "SCENE", run = prefix + "RUN_ID";
    readonly StoredDeadline until = new(prefix + "UNTIL_TICKS");
    readonly StoredOwner owner = new(prefix + "USER_ID");

    public bool HasPendingResume => App.Settings.GetInt(pending) == 1 && !owner.IsAnother
        && (openRun() is not { } open || App.Settings.GetInt(run, open) == open);

    /// <summary>There is a run to go back to, in time or not.</summary>
    public bool IsDue => HasPendingResume && openRun() is not null;

    public string ResumeSceneName => App.Settings.GetText(scene);
    public bool CanResumeNow => IsDue && until.IsAhead;
    public bool IsExpired => HasPendingResume && until.IsPast;

    public void MarkPending(string? sceneName)
    {
        if (openRun() is not { } open) return;
        App.Settings.SetInt(pending, 1);
        App.Settings.SetText(scene, sceneName.Or(App.Scenes.Active?.Name ?? ""));
        App.Settings.SetInt(run, open);
        until.SetIn(GameplayReconnectPolicy.GraceSeconds);
        owner.Claim();
        App.Settings.Save();
    }

    public void Clear()
    {
        foreach (var key in (string[])[pending, scene, run]) App.Settings.Delete(key);
        until.Forget();
        owner.Forget();
        App.Settings.Save();
    }
}
