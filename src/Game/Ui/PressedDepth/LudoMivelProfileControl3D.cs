using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game;

/// <summary>The buttons of the profile. Card and labels are white: a plain picture needs its own colours.</summary>
[Single, Order(34600), Needs(typeof(Button))]
public sealed class LudoMivelProfileControl3D() : PressedDepthControl(Rules)
{
    static readonly DepthRules Rules = Locked with
    {
        Normal = new(Color.White, Sun.WithAlpha(0.25f), Flame.WithAlpha(0.28f), drop: 2),
        Hover = new(Color.White, Sun.WithAlpha(0.72f), Flame.WithAlpha(0.78f), drop: 5, scale: 1.01f),
        Pressed = new(Color.White, Flame, Flame, drop: 1, scale: 0.98f),
        Replaces = [nameof(LudoMivelAAAPanelInteractiveFX), nameof(LudoMivelButton3D)],
    };
}
