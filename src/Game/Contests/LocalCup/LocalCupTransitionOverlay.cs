namespace LudoMivel.Game;

/// <summary>What a Local Cup run shows between its scenes. Not built yet.</summary>
public static class LocalCupTransitionOverlay
{
    public static void Hide() { }
}
