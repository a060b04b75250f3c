using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game;

/// <summary>A raised button that sinks and darkens when pressed, and knows no hover.</summary>
[Single]
public sealed class Button3D() : PressedDepthControl(Rules)
{
    static readonly DepthRules Rules = new()
    {
        Normal = new(RestFace, Bronze, Amber, drop: 5, speed: 18),
        Pressed = new(RestFace, Bronze, Amber, drop: 1, scale: 0.985f, speed: 24),
        Tint = TintRule.Off,
        IgnoresGroups = true,
    };

    /// <summary>Off, the face keeps the colour the scene gave it.</summary>
    public bool ApplyFaceColor { get; set; } = true;

    public float PressedDarken { get; set; } = 0.08f;

    protected override DepthLook LookOf(DepthState state)
    {
        var face = ApplyFaceColor ? Normal.Card : AuthoredCardColor;
        return state == DepthState.Pressed
            ? Pressed with { Card = face.Times(1 - Math.Clamp(PressedDarken, 0, 1)) }
            : Normal with { Card = face };
    }
}
