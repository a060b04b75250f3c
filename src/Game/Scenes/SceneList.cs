namespace LudoMivel.Game;

/// <summary>All scenes that a player can meet.</summary>
public static class SceneList
{
    /// <summary>Where the app begins while it has no start-up screens.</summary>
    public const string First = SceneNames.MrMivelPractice;

    public static readonly SceneEntry[] All = [.. AreaTable.All.SelectMany(area => area.Scenes)];
}
