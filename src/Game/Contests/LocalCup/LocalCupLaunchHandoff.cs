namespace LudoMivel.Game;

/// <summary>A Local Cup run is launched from its record alone, so nothing is kept here.</summary>
public static class LocalCupLaunchHandoff
{
    public static void Clear() { }
}
