namespace LudoMivel.Game;

/// <summary>Takes the reply to the start of a Local Cup run, stores the run and opens the board.</summary>
public sealed class LudoMivelSceneFlowRouter : Component
{
    const string Tag = "[LudoMivelSceneFlowRouter]";

    public bool loadSceneOnStartRunSuccess = true, logRouting = true;
    public string defaultLocalCupGameplayScene = SceneNames.Gameplay, localCupSceneOverride = "";

    /// <summary>Offered, as are the next two.</summary>
    public void SetDefaultLocalCupGameplayScene(string? scene) =>
        defaultLocalCupGameplayScene = scene.Or(defaultLocalCupGameplayScene);

    public void SetLocalCupSceneOverride(string? scene) => localCupSceneOverride = scene ?? "";

    public void SetLoadSceneOnStartRunSuccess(bool load) => loadSceneOnStartRunSuccess = load;

    public void HandleLocalCupStartRun(LocalCupEventDto? cup, LocalCupActionResultDto? result)
    {
        if (LudoMivelLocalCupLaunchTimeoutGuard.HandleStartRunResult(result)) return;
        var scene = localCupSceneOverride.Or(result!.scene_name.Or(defaultLocalCupGameplayScene.Trim()));
        if (!LudoMivelLocalCupRunState.Save(cup, result, scene))
        {
            LudoMivelLocalCupRunState.Clear();
            LudoMivelLocalCupLaunchTimeoutGuard.HandleStartRunResult(null);
        }
        else if (!loadSceneOnStartRunSuccess) ShowOverlay("Gameplay scene loading is disabled on SceneFlowRouter.");
        else if (scene == "") ShowOverlay("No gameplay scene configured.");
        else if (!App.Scenes.CanLoad(scene)) ShowOverlay($"Scene '{scene}' is not in Build Settings yet.");
        else
        {
            if (logRouting) Log.Info($"{Tag} Loading Local Cup scene: {scene}");
            App.Scenes.Load(scene);
        }
    }

    static void ShowOverlay(string status)
    {
        Log.Warning($"{Tag} Local Cup / Run ready / {status}");
        Find.First<MatchmakingOverlayController>(inactive: true)?.Show("Local Cup", "Run ready", status);
    }
}
