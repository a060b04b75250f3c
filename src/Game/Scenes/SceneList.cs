namespace LudoMivel.Game;

/// <summary>All scenes that a player can meet.</summary>
public static class SceneList
{
    /// <summary>Where the app begins.</summary>
    public const string First = SceneNames.Splash;

    public static readonly SceneEntry[] All = [.. AreaTable.All.SelectMany(area => area.Scenes)];
}
