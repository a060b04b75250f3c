using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game.Legacy;

/// <summary>The pressed depth of a dropdown's field; its face and tint stay the scene's.</summary>
[Single]
public sealed class LudoMivelDropdown3D() : PressedDepthControl(Rules)
{
    static readonly DepthRules Rules = new()
    {
        Normal = new(RestFace, Bronze.WithAlpha(0.6f), Amber.WithAlpha(64 / 255f), drop: 3, speed: 20),
        Hover = new(HoverFace, Brass, Amber.WithAlpha(0.8f), drop: 5, scale: 1.008f, speed: 18),
        Pressed = new(PressedFace, Amber, Amber, drop: 1, scale: 0.985f, speed: 26),
        ColorsCard = false,
    };
}
