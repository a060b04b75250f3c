namespace LudoMivel.Engine;

/// <summary>One device for each data folder, so that several players on one machine are several devices.</summary>
public sealed class DesktopDeviceIds : IDeviceIds
{
    public DesktopDeviceIds(string dataFolder)
    {
        var path = Path.Combine(dataFolder, "device.json");
        var ids = File.Exists(path) ? Json.Read<Ids>(SafeFile.Read(path)) : null;
        if (ids is null or { device: "" } or { install: "" })
        {
            ids = new(Guid.NewGuid().ToString("N"), Guid.NewGuid().ToString("N"));
            SafeFile.Write(path, System.Text.Encoding.UTF8.GetBytes(Json.Write(ids, indented: true)));
        }
        Device = ids.device;
        Install = ids.install;
    }

    public string Device { get; }
    public string Install { get; }

    sealed record Ids(string device, string install);
}
