namespace LudoMivel.Operator;

/// <summary>Where the database lies: for its owner's eyes only, and held by one operator at a time.</summary>
sealed class DataFolder : IDisposable
{
    public const string FileName = "operator.db";

    const UnixFileMode OwnFile = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    readonly FileStream held;

    public DataFolder(string path)
    {
        DatabaseFile = Path.Combine(path, FileName);
        try
        {
            Engine.OwnerFolder.Make(path);
            held = Hold(Path.Combine(path, "operator.lock"));
            File.Open(DatabaseFile, FileMode.OpenOrCreate, FileAccess.Write, FileShare.ReadWrite).Dispose();
            KeepOthersOut(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            held?.Dispose();
            throw new CannotStart(
                $"The data folder {path} cannot be used: {error.Message} Make it yours, or use another.", error);
        }
    }

    public string DatabaseFile { get; }

    public void Dispose() => held.Dispose();

    static FileStream Hold(string file)
    {
        try
        {
            return File.Open(file, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException error) when (File.Exists(file))
        {
            var message = $"Another operator works in {Path.GetDirectoryName(file)}. End it, or use another folder.";
            throw new CannotStart(message, error) { Patience = TimeSpan.FromSeconds(30) };
        }
    }

    static void KeepOthersOut(string folder)
    {
        if (OperatingSystem.IsWindows()) return;
        foreach (var file in Directory.GetFiles(folder, FileName + "*")) File.SetUnixFileMode(file, OwnFile);
    }
}
