namespace LudoMivel.Game;

/// <summary>
/// An entry that may be paid, of which the player has neither heard the end nor holds a ticket into its match. Home
/// gives back one whose search is gone.
/// </summary>
public static class OpenEntry
{
    const string Key = "LW_OPEN_ENTRY";

    static readonly StoredOwner Owner = new("LW_OPEN_ENTRY_USER_ID");
    static readonly PerRun<Component?> searching = new(() => null);

    /// <summary>Names the entry in an address.</summary>
    public static string Query => App.Settings.GetText(Key);

    public static bool IsAbandoned => Query != "" && searching.Value == null && !Owner.IsAnother;

    /// <summary>To be called before the queue is joined.</summary>
    public static void Begin(Component search, string query)
    {
        searching.Value = search;
        Owner.Claim();
        App.Settings.SetText(Key, query);
        App.Settings.Save();
    }

    /// <summary>The same for one search, whose entry may have made way for another's.</summary>
    public static void Close(Component search)
    {
        if (searching.Value == null || searching.Value == search) Close();
    }

    /// <summary>Nothing was paid, the player knows of the refund, or a ticket has taken over.</summary>
    public static void Close()
    {
        if (Query == "" || Owner.IsAnother) return;
        Owner.Forget();
        App.Settings.Delete(Key);
        App.Settings.Save();
    }
}
