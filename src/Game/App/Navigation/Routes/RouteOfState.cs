/*
 * Ties a route to a scene controller of one state type: Bind finds it in the loaded scene, the
 * other overrides hand it State when it opens, and KeepState takes the state back before a close.
 */
namespace LudoMivel.Game;

/// <summary>A route with the record that it keeps for its scene, also over an unload.</summary>
public class Route<TState>(LudoMivelSceneNavigator navigator, RouteTraits traits) : Route(navigator, traits)
    where TState : new()
{
    IRouteScene<TState>? controller;

    public TState State { get; internal set; } = new();

    /// <summary>
    /// Null as soon as the scene is no longer loaded, even before Bind(null) has run.
    /// </summary>
    internal IRouteScene<TState>? SceneController => IsLoaded ? controller : null;

    private protected override IRouteScene? Controller => SceneController;

    private protected override bool Bind(Scene? scene) =>
        (controller = scene?.FirstIn<IRouteScene<TState>>()) is not null;

    /// <summary>
    /// Route calls this only after Bind has found a controller.
    /// </summary>
    private protected override bool Initialize() => controller!.Initialize(Navigator, Navigator.Home, State, TapTime);

    private protected override void PreloadForCache() => controller!.PreloadForCache(Navigator, Navigator.Home, State);

    private protected override bool Focus() => controller!.Focus(State, TapTime);

    private protected override void KeepState() => State = controller!.CaptureState();
}
