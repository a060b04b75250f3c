/*
 * Creates a new file whose access rights are set in the same step, through an access list on
 * Windows and mode bits elsewhere, so that it never exists with wider ones.
 */
using System.Security.AccessControl;
using System.Security.Principal;

namespace LudoMivel.Engine;

/// <summary>Creates files that only the player's own account may open.</summary>
static class OwnerFile
{
    public static FileStream Create(string path)
    {
        if (OperatingSystem.IsWindows())
        {
            var rights = new FileSecurity();
            // Drops the rules the folder would pass down, which leaves the one added below.
            rights.SetAccessRuleProtection(isProtected: true, preserveInheritance: false);
            using var owner = WindowsIdentity.GetCurrent();
            rights.AddAccessRule(new(owner.User!, FileSystemRights.FullControl, AccessControlType.Allow));
            return new FileInfo(path).Create(
                FileMode.CreateNew, FileSystemRights.FullControl, FileShare.None, 4096, FileOptions.None, rights);
        }
        // CreateNew throws when the path exists, so SafeFile.Write deletes a leftover first.
        return new(path, new FileStreamOptions
        {
            Mode = FileMode.CreateNew,
            Access = FileAccess.Write,
            Share = FileShare.None,
            UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite,
        });
    }
}
