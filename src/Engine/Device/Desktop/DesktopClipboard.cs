using SDL;

namespace LudoMivel.Engine;

/// <summary>The desktop's clipboard.</summary>
public sealed class DesktopClipboard : IClipboard
{
    public string Text
    {
        get => SDL3.SDL_GetClipboardText() ?? "";
        set
        {
            if (!SDL3.SDL_SetClipboardText(value)) Log.Warning($"Nothing was copied: {SDL3.SDL_GetError()}");
        }
    }
}
