namespace LudoMivel.Engine;

/// <summary>
/// A device made of stand-ins, for tests and for pictures without a display. It records what it is asked.
/// </summary>
public sealed class DeviceStandIn
{
    public DeviceStandIn() => Device = new(Browser, Links, Clipboard, ShareSheet, Notice, Vibration, Network, Battery,
        Ids, Hardware, Regions, Photos, Push, Permissions, Crashes);

    public Device Device { get; }

    public BrowserStandIn Browser { get; } = new();
    public AppLinksStandIn Links { get; } = new();
    public ClipboardStandIn Clipboard { get; } = new();
    public ShareSheetStandIn ShareSheet { get; } = new();
    public NoticeStandIn Notice { get; } = new();
    public VibrationStandIn Vibration { get; } = new();
    public NetworkStandIn Network { get; } = new();
    public BatteryStandIn Battery { get; } = new();
    public DeviceIdsStandIn Ids { get; } = new();
    public HardwareStandIn Hardware { get; } = new();
    public RegionsStandIn Regions { get; } = new();
    public PhotoPickerStandIn Photos { get; } = new();
    public PushMessagesStandIn Push { get; } = new();
    public PermissionsStandIn Permissions { get; } = new();
    public CrashReportsStandIn Crashes { get; } = new();
}
