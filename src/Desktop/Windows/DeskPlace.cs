using SDL;

namespace LudoMivel.Desktop;

/// <summary>
/// Where on the screen a player's window opens: Windows would lay all of them on top of each other, in the middle.
/// </summary>
static unsafe class DeskPlace
{
    const int Edge = 8;

    /// <summary>Shares of the way to the right edge: the first window stands in the middle.</summary>
    static readonly float[] Places = [0.5f, 1, 0, 0.75f, 0.25f];

    /// <summary>Held while the program runs. Windows frees it however that ends.</summary>
    static Mutex? taken;

    public static void Take(SDL_Window* window)
    {
        int left, top;
        SDL_Rect free;
        SDL3.SDL_GetWindowPosition(window, &left, &top);
        SDL3.SDL_GetDisplayUsableBounds(SDL3.SDL_GetDisplayForWindow(window), &free);
        var way = 2 * (left - free.x - Edge);
        foreach (var place in Places)
            if (TryTake(place))
            {
                SDL3.SDL_SetWindowPosition(window, free.x + Edge + (int)(way * place), top);
                return;
            }
    }

    static bool TryTake(float place)
    {
        try
        {
            taken = new Mutex(false, $"LudoMivel {place}", out var isFree);
            if (!isFree) taken.Dispose();
            return isFree;
        }
        catch (UnauthorizedAccessException)
        {
            // A window that was started as an administrator has it.
            return false;
        }
    }
}
