namespace LudoMivel.Game.Legacy;

/// <summary>
/// Gives the older logout card and browsers' screen their look, wherever they appear. The live ones are built in
/// theirs, so only "Legacy.Settings.Logout" and "Legacy.Settings.BrowserCards" start it.
/// </summary>
public sealed class SettingsOverlayDiscovery : Component
{
    const string Logout = "SettingsLogoutConfirmPanel", Browsers = "LinkedBrowsersV51Screen";

    double next;

    public static void StartWatcher() => Resident.Ensure<SettingsOverlayDiscovery>("SettingsOverlayVisualPolish");

    protected override void OnUpdate()
    {
        if (App.Clock.UnscaledTime < next) return;
        next = App.Clock.UnscaledTime + 0.5;
        Dress(Logout);
        Dress(Browsers);
    }

    static void Dress(string name)
    {
        foreach (var overlay in Find.Named(name, inactive: true))
            if (overlay.GetBelow<DesignCard>(inactive: true) is null)
                overlay.GetOrAdd<SettingsOverlayPresentation>().logout = name == Logout;
    }
}
