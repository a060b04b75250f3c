/*
 * Gives each test a new folder under the system's temporary path and deletes it with everything
 * inside on Dispose.
 */
namespace LudoMivel.Engine.Tests;

sealed class TempFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("ludomivel-").FullName;

    public string File(string name) => System.IO.Path.Combine(Path, name);

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
