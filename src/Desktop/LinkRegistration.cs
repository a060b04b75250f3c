using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.Versioning;
using LudoMivel.Game;
using Microsoft.Win32;

namespace LudoMivel.Desktop;

/// <summary>Tells the system that this program opens the app's links, for this user alone.</summary>
static class LinkRegistration
{
    const string Scheme = LudoMivelWebViewDeepLinkRouter.Scheme, Entry = Scheme + ".desktop";

    /// <summary>This program as it was started: by itself, or as a library of "dotnet".</summary>
    static string[] Command => Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet"
        ? [Environment.ProcessPath!, typeof(LinkRegistration).Assembly.Location]
        : [Environment.ProcessPath!];

    public static int Register()
    {
        try
        {
            if (OperatingSystem.IsWindows()) WriteRegistry();
            else if (OperatingSystem.IsLinux()) WriteDesktopEntry();
            else throw new IOException("This system takes links only from an installed app bundle.");
            return MessageBox.End(0, $"Links that begin with {Scheme}:// now open {Command[^1]}.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or Win32Exception)
        {
            return MessageBox.End(1, $"The links could not be registered. {error.Message}");
        }
    }

    static void WriteDesktopEntry()
    {
        var shared = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
        var folder = Directory.CreateDirectory(Path.Combine(shared, "applications"));
        File.WriteAllText(Path.Combine(folder.FullName, Entry), $"""
            [Desktop Entry]
            Type=Application
            Name=LudoMivel
            Exec={string.Join(' ', Command.Select(Quoted))} %u
            MimeType=x-scheme-handler/{Scheme};
            NoDisplay=true

            """);
        using var choosing = Process.Start("xdg-mime", ["default", Entry, $"x-scheme-handler/{Scheme}"]);
        choosing.WaitForExit();
        if (choosing.ExitCode != 0) throw new IOException($"xdg-mime ended with {choosing.ExitCode}.");
    }

    /// <summary>Escaped twice, as an argument and as a value of the file; in quotes only where it must be.</summary>
    static string Quoted(string path) => path.All(letter => char.IsLetterOrDigit(letter) || "/._-".Contains(letter))
        ? path
        : '"' + string.Concat(path.Select(letter => letter switch
        {
            '\\' => @"\\\\",
            '"' or '`' or '$' => $@"\\{letter}",
            '%' => "%%",
            _ => $"{letter}",
        })) + '"';

    [SupportedOSPlatform("windows")]
    static void WriteRegistry()
    {
        using var scheme = Registry.CurrentUser.CreateSubKey($@"Software\Classes\{Scheme}");
        scheme.SetValue("", "URL:LudoMivel");
        scheme.SetValue("URL Protocol", "");
        using var command = scheme.CreateSubKey(@"shell\open\command");
        command.SetValue("", string.Join(' ', Command.Append("%1").Select(part => $"\"{part}\"")));
    }
}
