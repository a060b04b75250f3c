namespace LudoMivel.Game;

/// <summary>The names of product events; none leaves the app. The other events: Not built yet.</summary>
public static class LWAnalytics
{
    public static void TrackScreen(string? name) { }
}
