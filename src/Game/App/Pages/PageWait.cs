namespace LudoMivel.Game;

/// <summary>
/// The one page that the player waits for, which may be long on its way. Whoever asks for another, presses Back or goes
/// on to something else has given it up.
/// </summary>
sealed class PageWait
{
    static readonly PerRun<PageWait?> latest = new(() => null);

    readonly int backPresses = App.Back.Presses;
    readonly (int, Route?, Scene?, object?) place = Place;
    readonly bool wasBusy = Interruption.IsPlaying;

    PageWait() { }

    /// <summary>The page is not to be opened any more.</summary>
    public bool IsOver => latest.Value != this || App.Back.Presses != backPresses || Place != place
        || (Interruption.IsPlaying && !wasBusy);

    /// <summary>Who waits, and before what: a feature, a page of the account, a panel of home.</summary>
    static (int, Route?, Scene?, object?) Place => (LudoMivelSession.UserId,
        LudoMivelSceneNavigator.Active?.Topmost is { IsClosing: false } route ? route : null,
        SettingsQuickCache.IsVisible ? SettingsQuickCache.Scene : LudoMivelUtilitySceneCache.VisibleScene,
        HomeLobby.Current?.ShownPanel);

    public static PageWait Begin() => latest.Value = new();

    public static void GiveUp() => latest.Value = null;
}
