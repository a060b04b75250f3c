namespace LudoMivel.Game;

/// <summary>Scenes whose route was closed while they were on their way: they arrive unseen and go again.</summary>
sealed class CancelledLoads
{
    readonly Dictionary<string, SceneLoad> loads = [];

    public bool IsEmpty => loads.Count == 0;

    public void Add(string sceneName, SceneLoad load)
    {
        loads[sceneName] = load;
        load.Completed += scene =>
        {
            scene.SwitchOff();
            App.Scenes.Unload(scene);
        };
    }

    public void OnUnloaded(Scene scene)
    {
        if (loads.GetValueOrDefault(scene.Name)?.Scene == scene) loads.Remove(scene.Name);
    }

    public void Abandon()
    {
        foreach (var load in loads.Values) load.Cancel();
    }
}
