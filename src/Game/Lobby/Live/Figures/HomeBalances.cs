namespace LudoMivel.Game;

/// <summary>For whoever has moved the player's money.</summary>
public static class HomeBalances
{
    /// <summary>Has every lobby that is loaded read the wallet again.</summary>
    public static void Refresh()
    {
        Find.First<LudoMivelAAAHomeLiveDataBackendBinder>()?.Refresh();
        foreach (var older in Find.ByClassName(name => name == "LudoMivelLiveHomeBackendBinder", inactive: true))
            older.Node.Call("RefreshNow");
        Find.First<LudoMivelHomeBackendBinder>(inactive: true)?.Refresh();
    }
}
