namespace LudoMivel.Game;

/// <summary>The controller of a feature scene, as the navigator drives it.</summary>
public interface IRouteScene
{
    /// <summary>The scene stays loaded and must neither draw nor take taps.</summary>
    void HideForCache();

    void PrepareForUnload();

    /// <summary>Closes a sheet or page of its own; on false the navigator closes the route.</summary>
    bool TryHandleBack();
}

/// <summary>The same with the record that the navigator keeps for the scene between two visits.</summary>
public interface IRouteScene<TState> : IRouteScene
{
    /// <summary>Shows the freshly loaded scene. After false or an exception it is unloaded.</summary>
    bool Initialize(LudoMivelSceneNavigator navigator, HomeLobby home, TState state, float tapTime);

    /// <summary>Readies the freshly loaded scene and leaves it hidden.</summary>
    void PreloadForCache(LudoMivelSceneNavigator navigator, HomeLobby home, TState state)
    {
        Initialize(navigator, home, state, (float)App.Clock.RealTime);
        HideForCache();
    }

    /// <summary>Shows it again, or anew while it is on show. After false or an exception it is unloaded.</summary>
    bool Focus(TState state, float tapTime);

    TState CaptureState();
}
