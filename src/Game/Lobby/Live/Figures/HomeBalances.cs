namespace LudoMivel.Game;

/// <summary>For whoever has moved the player's money.</summary>
public static class HomeBalances
{
    /// <summary>Has every lobby that is loaded read the wallet again.</summary>
    public static void Refresh()
    {
        Find.First<LudoMivelAAAHomeLiveDataBackendBinder>()?.Refresh();
        RefreshOlder();
    }

    /// <summary>Only the binders of the lobbies before today's.</summary>
    public static void RefreshOlder()
    {
        Find.First<Legacy.LudoMivelLiveHomeBackendBinder>(inactive: true)?.RefreshNow();
        Find.First<LudoMivelHomeBackendBinder>(inactive: true)?.Refresh();
    }
}
