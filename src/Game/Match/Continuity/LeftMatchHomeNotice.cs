namespace LudoMivel.Game;

/// <summary>Tells a player at home why a match was left.</summary>
public static class LeftMatchHomeNotice
{
    public static void MarkPending(string message) { }
}
