namespace LudoMivel.Game;

/// <summary>Tells the settings sheet, once, whether it opens as "Settings" or as "More".</summary>
public static class MoreSettingsRoute
{
    static readonly PerRun<int> pending = new(() => -1);

    /// <summary>-1 for no request, 0 for Settings, 1 for More.</summary>
    public static int Pending { get => pending.Value; set => pending.Value = value; }

    public static void Reset() => Pending = -1;

    public static void Open(LudoMivelAAAHomeController? home, bool more)
    {
        if (home == null) return;
        Pending = more ? 1 : 0;
        home.OpenSettings();
    }
}
