namespace LudoMivel.Game;

/// <summary>The ways from a run to another scene.</summary>
static class RunScenes
{
    public static bool CanLoadScene(string? name) => !name.IsBlank() && App.Scenes.CanLoad(name!);

    /// <summary>Loads the first of them that there is; false without one.</summary>
    public static bool TryLoad(params ReadOnlySpan<string?> names)
    {
        foreach (var name in names)
        {
            if (!CanLoadScene(name?.Trim())) continue;
            if (LudoMivelHomeSceneAsyncLoader.IsHomeScene(name)) LudoMivelHomeSceneAsyncLoader.Load(null, name);
            else App.Scenes.Load(name!.Trim());
            return true;
        }
        return false;
    }
}
