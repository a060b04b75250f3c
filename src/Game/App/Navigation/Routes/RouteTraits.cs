using static LudoMivel.Game.LudoMivelSceneNavigator;

namespace LudoMivel.Game;

/// <summary>All that sets one feature route apart from the others.</summary>
/// <param name="Title">As the transition overlay names it.</param>
/// <param name="Panel">The panel of home that stands in when the scene cannot serve.</param>
public sealed record RouteTraits(
    PendingInteractiveRoute Id, string SceneName, string Title, HomePanelId Panel, string PanelName)
{
    readonly PerRun<bool> usesScene = new(() => true), keepsLoaded = new(() => true);
    readonly PerRun<bool?> preloads = new(() => null);

    /// <summary>Locked from the start of a load until the route closes.</summary>
    public required string[] LobbyButtons { get; init; }

    /// <summary>What older callers call it, normalised.</summary>
    public required string[] Words { get; init; }

    public bool OpensOverWallet { get; init; }

    public bool PreloadsAtFirst { get; init; }

    /// <summary>After a failed preload the chain waits until it is asked again.</summary>
    public bool FailedPreloadPausesChain { get; init; }

    /// <summary>While it is not to be kept, a hidden scene is loaded afresh in place of being focused.</summary>
    public bool ReloadsUnlessKept { get; init; }

    /// <summary>Served by its scene and not by home's panel.</summary>
    public bool UsesScene { get => usesScene.Value; set => usesScene.Value = value; }

    /// <summary>A close hides the scene and does not unload it.</summary>
    public bool KeepsLoaded { get => keepsLoaded.Value; set => keepsLoaded.Value = value; }

    /// <summary>The idle lobby may load it in the background.</summary>
    public bool Preloads { get => preloads.Value ?? PreloadsAtFirst; set => preloads.Value = value; }

    public bool CanLoad => App.Scenes.CanLoad(SceneName);

    internal string Tag => $"[{SceneName}Nav]";
}
