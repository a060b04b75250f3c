namespace LudoMivel.Engine;

/// <summary>A folder that only the player's own account may look into.</summary>
public static class OwnerFolder
{
    /// <summary>Makes it, or closes the one that is there.</summary>
    public static void Make(string path)
    {
        var folder = Directory.CreateDirectory(path);

        // On Windows a user's application data is private already; a folder such as /tmp is everybody's and stays so.
        if (OperatingSystem.IsWindows() || folder.UnixFileMode.HasFlag(UnixFileMode.StickyBit)) return;
        folder.UnixFileMode = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
    }
}
