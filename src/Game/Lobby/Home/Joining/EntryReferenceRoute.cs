namespace LudoMivel.Game;

/// <summary>The way from home's Duel and Arena cards to their entry pages. The pages: Not built yet.</summary>
public static class EntryReferenceRoute
{
    public static void Open(LudoMivelAAAHomeController? home, bool arena) => home.OrNull()?.OpenElite();
}
