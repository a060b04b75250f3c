namespace LudoMivel.Game;

/// <summary>What one area brings to the app: its scenes, and what runs by itself at the start and at a load.</summary>
public sealed record AreaTable
{
    /// <summary>In the order in which their hooks run.</summary>
    public static readonly AreaTable[] All =
    [
        CoreArea.Table, AccountArea.Table, AppArea.Table, UiArea.Table, LobbyArea.Table, MatchArea.Table,
        ContestsArea.Table, LiveHomeArea.Table, MoneyArea.Table, LegacyArea.Table,
    ];

    public SceneEntry[] Scenes { get; init; } = [];

    /// <summary>What home's wiring puts on the objects of these names; see <see cref="PanelWiring"/>.</summary>
    public Dictionary<string, Type[]> Wiring { get; init; } = [];

    public Action[] Registration { get; init; } = [];

    public Action[] BeforeFirstScene { get; init; } = [];

    public Action[] AfterFirstScene { get; init; } = [];

    public Action<Scene, SceneMode>[] OnSceneLoaded { get; init; } = [];
}
