namespace LudoMivel.Engine;

/// <summary>Everything the app may ask of the machine it runs on.</summary>
public sealed record Device(
    IBrowser Browser,
    IAppLinks Links,
    IClipboard Clipboard,
    IShareSheet ShareSheet,
    INotice Notice,
    IVibration Vibration,
    INetwork Network,
    IBattery Battery,
    IDeviceIds Ids,
    IHardware Hardware,
    IRegions Regions,
    IPhotoPicker Photos,
    IPushMessages Push,
    IPermissions Permissions,
    ICrashReports Crashes)
{
    public IInstallReferrer InstallReferrer { get; init; } = new GivenInstallReferrer();
}
