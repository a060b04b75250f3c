namespace LudoMivel.Game;

/// <summary>For whoever has moved the player's money.</summary>
public static partial class HomeBalances
{
    /// <summary>Has every lobby that is loaded read the wallet again.</summary>
    public static void Refresh()
    {
        Find.First<LudoMivelAAAHomeLiveDataBackendBinder>()?.Refresh();
        RefreshOlder();
    }
}
