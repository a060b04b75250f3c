using SDL;

namespace LudoMivel.Engine;

/// <summary>This computer's battery.</summary>
public sealed unsafe class DesktopBattery : IBattery
{
    public float Level
    {
        get
        {
            int percent;
            SDL3.SDL_GetPowerInfo(null, &percent);
            return percent < 0 ? -1 : percent / 100f;
        }
    }
}
