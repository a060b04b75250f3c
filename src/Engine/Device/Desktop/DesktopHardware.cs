using System.Runtime.InteropServices;
using SDL;

namespace LudoMivel.Engine;

/// <summary>What this computer says of itself.</summary>
public sealed class DesktopHardware : IHardware
{
    public string Maker { get; } = Describe("sys_vendor") ?? "Unknown";
    public string Model { get; } = Describe("product_name") ?? "Desktop";
    public string Processor { get; } = $"{RuntimeInformation.OSArchitecture} x {Environment.ProcessorCount}";
    public int MemoryMegabytes { get; } = SDL3.SDL_GetSystemRAM();

    /// <summary>What Linux knows about the machine; elsewhere, and in most containers, nothing.</summary>
    static string? Describe(string fact)
    {
        var path = $"/sys/class/dmi/id/{fact}";
        try
        {
            return File.Exists(path) && File.ReadAllText(path).Trim() is { Length: > 0 } text ? text : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
