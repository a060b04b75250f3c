namespace LudoMivel.Game;

/// <summary>How one panel of home is opened.</summary>
public sealed record HomePanelRegistryEntry(HomePanelId Id)
{
    /// <summary>Never cloned; only panels that have one are warmed, or opened as a satellite by their id.</summary>
    public Node? Prefab { get; init; }

    public HomePanelCachePolicy CachePolicy { get; init; }

    public bool CloseWhenOpeningAnotherPanel { get; init; } = true;

    /// <summary>Blank suits every name.</summary>
    public string ExpectedRootName { get; init; } = "";

    public bool Suits(string panelName) => ExpectedRootName.IsBlank() || ExpectedRootName == panelName;
}
