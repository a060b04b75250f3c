namespace LudoMivel.Operator;

/// <summary>Where the database lies: for its owner's eyes only, and held by one operator at a time.</summary>
sealed class DataFolder : IDisposable
{
    const UnixFileMode OwnFile = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    readonly FileStream held;

    public DataFolder(string path)
    {
        DatabaseFile = Path.Combine(path, "operator.db");
        var lockFile = Path.Combine(path, "operator.lock");
        try
        {
            Engine.OwnerFolder.Make(path);
            foreach (var file in new[] { DatabaseFile, lockFile }.Where(file => !File.Exists(file)))
                File.Open(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.ReadWrite).Dispose();
            KeepOthersOut(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new CannotStart(
                $"The data folder {path} cannot be used: {error.Message} Make it yours, or use another.", error);
        }
        held = Hold(lockFile);
    }

    public string DatabaseFile { get; }

    public void Dispose() => held.Dispose();

    static FileStream Hold(string file)
    {
        try
        {
            return File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None);
        }
        catch (IOException error)
        {
            var message = $"Another operator works in {Path.GetDirectoryName(file)}. End it, or use another folder.";
            throw new CannotStart(message, error) { Patience = TimeSpan.FromSeconds(30) };
        }
    }

    static void KeepOthersOut(string folder)
    {
        if (OperatingSystem.IsWindows()) return;
        foreach (var file in Directory.GetFiles(folder, "operator.db*")) File.SetUnixFileMode(file, OwnFile);
    }
}
