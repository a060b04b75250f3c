namespace LudoMivel.Game;

/// <summary>What runs by itself when the app starts and when a scene has loaded.</summary>
public static class LoadHooks
{
    public static readonly LoadMoments All = new(
        [WirePanels, .. AreaTable.All.SelectMany(area => area.Registration)],
        [.. AreaTable.All.SelectMany(area => area.BeforeFirstScene)],
        [.. AreaTable.All.SelectMany(area => area.AfterFirstScene)],
        [.. AreaTable.All.SelectMany(area => area.OnSceneLoaded)]);

    static void WirePanels() => PanelWiring.Rows = AreaTable.All.SelectMany(area => area.Wiring).ToDictionary();
}
