namespace LudoMivel.Game;

/// <summary>Stores and backend.</summary>
static class CoreArea
{
    public static readonly AreaTable Table = new()
    {
        BeforeFirstScene =
        [
            SecurePrefs.MigrateAllOnStartup,
        ],
    };
}
