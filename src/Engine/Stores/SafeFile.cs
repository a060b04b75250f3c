namespace LudoMivel.Engine;

/// <summary>A small file that is whole at every moment: after a crash it holds the old content or the new.</summary>
public static class SafeFile
{
    public static byte[] Read(string path)
    {
        byte[] content = [];
        BusyFile.Retry(() => content = File.ReadAllBytes(path));
        return content;
    }

    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var fresh = path + ".new";
        File.Delete(fresh);
        using (var file = OwnerFile.Create(fresh))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        Move(fresh, path);
    }

    /// <summary>Leaves less in the file itself, which needs no room. Not whole at every moment.</summary>
    public static void Shrink(string path, ReadOnlySpan<byte> content)
    {
        using var file = File.Open(path, FileMode.Open, FileAccess.Write, FileShare.None);
        file.Write(content);
        file.SetLength(content.Length);
        file.Flush(flushToDisk: true);
    }

    /// <summary>Keeps an unreadable file beside the new one, for whoever wants to rescue it.</summary>
    public static void SetAside(string path) => Move(path, path + ".damaged");

    static void Move(string path, string target) => BusyFile.Retry(() => File.Move(path, target, overwrite: true));
}
