namespace LudoMivel.Game;

/// <summary>Tells the gameplay scene that the player has already waited on the way to it.</summary>
public static class ModeEntryGameplayHandoff
{
    const string Ready = "MODE_ENTRY_GAMEPLAY_READY";
    const string AlreadyLive = "MODE_ENTRY_ALREADY_LIVE_RESUME";

    public static bool IsAlreadyLiveResume => App.Settings.GetInt(AlreadyLive) == 1;

    public static bool ShouldBypassGameplayWaiting => App.Settings.GetInt(Ready) == 1 || IsAlreadyLiveResume;

    public static void MarkReadyForGameplay()
    {
        App.Settings.SetInt(Ready, 1);
        App.Settings.Save();
    }

    /// <summary>The match runs already; the player comes back into it.</summary>
    public static void MarkAlreadyLiveResume()
    {
        App.Settings.SetInt(AlreadyLive, 1);
        MarkReadyForGameplay();
    }

    /// <summary>The match has started and the note has served.</summary>
    public static void Consume()
    {
        App.Settings.Delete(Ready);
        App.Settings.Delete(AlreadyLive);
        App.Settings.Save();
    }

    public static void Clear() => Consume();
}
