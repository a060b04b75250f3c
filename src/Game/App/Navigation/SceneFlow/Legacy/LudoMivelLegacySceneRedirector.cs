namespace LudoMivel.Game.Legacy;

/// <summary>
/// Sits in a retired scene and sends whoever still comes there on. The app has no such scene any more; shown in
/// "Legacy.Retired.Scene".
/// </summary>
public sealed class LudoMivelLegacySceneRedirector : Component
{
    const string Tag = "[LudoMivelLegacySceneRedirector]";

    public string targetSceneName = SceneNames.Home;
    public float delaySeconds = 0.05f;
    public bool clearTimeScale = true, logRedirect = true;

    double startedAt;

    public void RedirectNow()
    {
        Enabled = false;
        if (targetSceneName.IsBlank()) Log.Warning($"{Tag} Target scene is empty.");
        else if (!App.Scenes.CanLoad(targetSceneName))
            Log.Warning($"{Tag} Target scene '{targetSceneName}' is not in Build Settings.");
        else
        {
            if (logRedirect) Log.Info($"{Tag} Redirecting legacy scene '{App.Scenes.Active}' to '{targetSceneName}'.");
            this.LeaveFor(targetSceneName);
        }
    }

    protected override void OnWake()
    {
        startedAt = App.Clock.UnscaledTime;
        if (clearTimeScale) App.Clock.Scale = 1;
    }

    protected override void OnUpdate()
    {
        if (App.Clock.UnscaledTime - startedAt >= delaySeconds) RedirectNow();
    }
}
