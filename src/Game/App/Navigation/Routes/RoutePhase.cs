namespace LudoMivel.Game;

/// <summary>What a route is doing. While its scene unloads it stays in the phase it was closed from.</summary>
public enum RoutePhase
{
    /// <summary>Not loaded, or loaded and hidden.</summary>
    Resting,

    /// <summary>On its way for the player, behind the transition overlay.</summary>
    Loading,

    /// <summary>On its way in the background.</summary>
    Preloading,

    Visible,
}
