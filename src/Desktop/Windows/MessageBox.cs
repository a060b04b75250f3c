using SDL;

namespace LudoMivel.Desktop;

/// <summary>A sentence in a box of the window system, for who started by the icon. Needs no own window.</summary>
static unsafe class MessageBox
{
    const int LineLength = 70;

    /// <summary>The last word of a start without a window. The package for Windows has no console to read it in.</summary>
    public static int End(int code, string text)
    {
        (code == 0 ? Console.Out : Console.Error).WriteLine(text);
        if (Console.OpenStandardError() == Stream.Null) Show(text, isFailure: code != 0);
        return code;
    }

    public static void Show(string text, bool isFailure = true)
    {
        // Where the system's own locale is not installed, each line would end at its first accent.
        SDL3.SDL_setenv_unsafe("LC_ALL", "C.UTF-8", 1);
        var kind = isFailure
            ? SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR
            : SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION;
        SDL3.SDL_ShowSimpleMessageBox(kind, "LudoMivel", OperatingSystem.IsWindows() ? text : InLines(text), null);
    }

    /// <summary>Not every system breaks the lines by itself, as Windows does.</summary>
    static string InLines(string text)
    {
        List<string> lines = [""];
        foreach (var word in text.Split(' '))
            if (lines[^1].Length + word.Length < LineLength) lines[^1] += $" {word}";
            else lines.Add(word);
        return string.Join('\n', lines).Trim();
    }
}
