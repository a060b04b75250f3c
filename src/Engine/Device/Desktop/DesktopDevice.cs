namespace LudoMivel.Engine;

/// <summary>The phone services as this machine offers them.</summary>
public static class DesktopDevice
{
    /// <param name="app">This program's hold on its data folder; it takes calls once the device is made.</param>
    /// <param name="backend">Reachable means that this address answers.</param>
    /// <param name="post">Runs something on the main thread, in the next frame.</param>
    /// <param name="askForAttention">What the window does where a phone would vibrate.</param>
    public static Device Make(RunningApp app, string dataFolder, string? startLink, Uri backend, HostMap hosts,
        Clock clock, Action<Action> post, Action askForAttention)
    {
        var device = new Device(
            new DesktopBrowser(hosts, app),
            new DesktopAppLinks(startLink, app, post),
            new DesktopClipboard(),
            new NoShareSheet(),
            new NoNotice(),
            new DesktopVibration(askForAttention),
            new DesktopNetwork(backend, hosts, clock),
            new DesktopBattery(),
            new DesktopDeviceIds(dataFolder),
            new DesktopHardware(),
            new DesktopRegions(),
            new DesktopPhotoPicker(post),
            new DesktopPushMessages(app),
            new DesktopPermissions(),
            new DesktopCrashReports(dataFolder));
        app.Listen();
        return device;
    }
}
