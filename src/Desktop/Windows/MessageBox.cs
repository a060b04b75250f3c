using SDL;

namespace LudoMivel.Desktop;

/// <summary>A sentence in a box of the window system, for who started by the icon. Needs no own window.</summary>
static unsafe class MessageBox
{
    /// <summary>Not every system breaks the lines by itself.</summary>
    const int LineLength = 70;

    public static void Show(string text)
    {
        List<string> lines = [""];
        foreach (var word in text.Split(' '))
            if (lines[^1].Length + word.Length < LineLength) lines[^1] += $" {word}";
            else lines.Add(word);

        // Where the system's own locale is not installed, each line would end at its first accent.
        SDL3.SDL_setenv_unsafe("LC_ALL", "C.UTF-8", 1);
        SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "LudoMivel",
            string.Join('\n', lines).Trim(), null);
    }
}
