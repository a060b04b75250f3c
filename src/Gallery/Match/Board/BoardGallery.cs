namespace LudoMivel.Gallery;

/// <summary>The screen of a match, and what can lie over it.</summary>
static class BoardGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("BoardGallery", BuildWithoutRoom),
        new("SoloRecovery", _ => GlobalCombatTransitionOverlay.ShowRecovery("Global Combat could not start",
            "Could not reconnect to Global Combat within 60s.\nYour entry is safe. Please try again or return Home.",
            null, null)),
    ];

    /// <summary>Its launcher joins no room, and so sends nobody home.</summary>
    public static void BuildWithoutRoom(Scene scene)
    {
        GameplayCleanScene.Entry.Build(scene);
        Find.First<GameplaySessionLauncher>(inactive: true)!.Settings = new() { AutoConnectOnStart = false };
    }
}
