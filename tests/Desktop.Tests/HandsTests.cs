using LudoMivel.Engine;
using SDL;

namespace LudoMivel.Desktop.Tests;

public class HandsTests
{
    [Theory]
    [InlineData(SDL_Keymod.SDL_KMOD_LCTRL, true)]
    [InlineData(SDL_Keymod.SDL_KMOD_LCTRL | SDL_Keymod.SDL_KMOD_RALT, false)]
    public void A_letter_written_with_AltGr_is_no_command(SDL_Keymod held, bool isCommand)
    {
        var heard = new SDL_Event
        {
            key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_A, mod = held },
        };
        var input = Hands.Read(heard, PhonePlace.In(450, 900), density: 1)!.Value;
        Assert.Equal(isCommand && !OperatingSystem.IsMacOS(), input.Modifiers.HasFlag(KeyModifiers.Command));
    }
}
