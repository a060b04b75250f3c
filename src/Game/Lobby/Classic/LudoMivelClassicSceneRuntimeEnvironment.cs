namespace LudoMivel.Game;

/// <summary>Switches the scene's own input on only when Classic is opened alone.</summary>
[Single, Order(-10000)]
public sealed class LudoMivelClassicSceneRuntimeEnvironment : Component
{
    public Node? StandaloneEventSystem { get; set; }

    protected override void OnWake() =>
        StandaloneEventSystem?.Active = App.Scenes.All.Count() < 2 && FindAnotherEventSystem() is null;

    InputRouter? FindAnotherEventSystem() =>
        Find.All<InputRouter>().Find(router => router.Node != StandaloneEventSystem);
}
