using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

public static partial class HomeBalances
{
    /// <summary>Only the binders of the lobbies before today's.</summary>
    public static void RefreshOlder()
    {
        Find.First<LudoMivelLiveHomeBackendBinder>(inactive: true)?.RefreshNow();
        Find.First<LudoMivelHomeBackendBinder>(inactive: true)?.Refresh();
    }
}
