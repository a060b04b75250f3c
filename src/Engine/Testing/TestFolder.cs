namespace LudoMivel.Engine;

/// <summary>A new data folder for a test. Every save waits for the disk, so it lies in memory where it can.</summary>
public static class TestFolder
{
    const string Memory = "/dev/shm";

    public static string Create() => Directory.CreateDirectory(Path.Combine(
        Directory.Exists(Memory) ? Memory : Path.GetTempPath(), $"ludomivel-test-{Guid.NewGuid():N}")).FullName;
}
