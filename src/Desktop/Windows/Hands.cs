using System.Numerics;
using LudoMivel.Engine;
using SDL;

namespace LudoMivel.Desktop;

/// <summary>Translates what a window hears of mouse and keys into the app's terms.</summary>
public static class Hands
{
    static readonly Dictionary<SDL_Keycode, Key> Keys = new()
    {
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_SPACE] = Key.Space,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_A] = Key.A,
        [SDL_Keycode.SDLK_C] = Key.C,
        [SDL_Keycode.SDLK_V] = Key.V,
        [SDL_Keycode.SDLK_X] = Key.X,
    };

    /// <summary>
    /// Null for events of another kind, and for what is done beside the phone. The density is the window's pixels to
    /// one of its points, in which it tells where a mouse is.
    /// </summary>
    public static RawInput? Read(in SDL_Event heard, PhonePlace phone, float density)
    {
        var (x, y) = heard.Type switch
        {
            SDL_EventType.SDL_EVENT_MOUSE_MOTION => (heard.motion.x, heard.motion.y),
            SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP =>
                (heard.button.x, heard.button.y),
            SDL_EventType.SDL_EVENT_MOUSE_WHEEL => (heard.wheel.mouse_x, heard.wheel.mouse_y),
            _ => default,
        };
        var pixel = new Vector2(x, y) * density;
        var isBeside = !phone.Area.Contains((int)pixel.X, (int)pixel.Y);
        return Read(heard, phone.ToScreen(pixel), isBeside);
    }

    /// <summary>What began on the phone may go on, and end, beside it.</summary>
    static RawInput? Read(in SDL_Event heard, Vector2 point, bool isBeside) => heard.Type switch
    {
        SDL_EventType.SDL_EVENT_MOUSE_MOTION when isBeside && heard.motion.state == 0 => RawInput.Leave(),
        SDL_EventType.SDL_EVENT_MOUSE_MOTION => RawInput.Move(point),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when !isBeside && Button(heard.button) is { } button =>
            RawInput.Press(point, 0, button, heard.button.clicks),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when Button(heard.button) is { } button =>
            RawInput.Release(point, 0, button),
        SDL_EventType.SDL_EVENT_MOUSE_WHEEL when !isBeside =>
            RawInput.Turn(point, new Vector2(heard.wheel.x, heard.wheel.y)),
        SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE => RawInput.Leave(),
        SDL_EventType.SDL_EVENT_KEY_DOWN when Keys.TryGetValue(heard.key.key, out var key) =>
            RawInput.Down(key, Modifiers(heard.key.mod)),
        SDL_EventType.SDL_EVENT_KEY_UP when Keys.TryGetValue(heard.key.key, out var key) => RawInput.Up(key),
        SDL_EventType.SDL_EVENT_TEXT_INPUT => RawInput.Letters(heard.text.GetText() ?? ""),
        _ => null,
    };

    static PointerButton? Button(in SDL_MouseButtonEvent heard) => heard.Button switch
    {
        SDLButton.SDL_BUTTON_LEFT => PointerButton.Primary,
        SDLButton.SDL_BUTTON_RIGHT => PointerButton.Secondary,
        SDLButton.SDL_BUTTON_MIDDLE => PointerButton.Middle,
        _ => null,
    };

    static KeyModifiers Modifiers(SDL_Keymod held)
    {
        // AltGr, which writes letters such as "á", is Ctrl and Alt on Windows.
        if ((held & SDL_Keymod.SDL_KMOD_ALT) != 0) held &= ~SDL_Keymod.SDL_KMOD_CTRL;
        var (command, word) = OperatingSystem.IsMacOS()
            ? (SDL_Keymod.SDL_KMOD_GUI, SDL_Keymod.SDL_KMOD_ALT)
            : (SDL_Keymod.SDL_KMOD_CTRL, SDL_Keymod.SDL_KMOD_CTRL);
        return ((held & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0)
            | ((held & command) != 0 ? KeyModifiers.Command : 0)
            | ((held & word) != 0 ? KeyModifiers.Word : 0);
    }
}
