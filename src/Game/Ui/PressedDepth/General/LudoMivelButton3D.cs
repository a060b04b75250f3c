using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game;

/// <summary>The pressed depth of a general button. It keeps out of screens that draw their own.</summary>
[Single]
public sealed class LudoMivelButton3D() : PressedDepthControl(Rules)
{
    static readonly DepthRules Rules = new()
    {
        Normal = new(RestFace, Bronze, Amber.WithAlpha(89 / 255f), drop: 3, speed: 20),
        Hover = new(HoverFace, Color.Hex("#B98500"), Amber, drop: 5, scale: 1.008f, speed: 18),
        Pressed = new(PressedFace, Amber, Amber, drop: 1, scale: 0.985f, speed: 26),
        Tint = TintRule.Off,
    };

    /// <summary>Off, the face is the scene's own colour, lighter under the pointer and darker when pressed.</summary>
    public bool UseDarkCardPalette { get; set; } = true;

    public bool UseGoldDepthEffects { get; set; } = true;

    protected override bool HasEffects => UseGoldDepthEffects;

    protected override void Initialize()
    {
        if (ScreenOwners.Owns(Node, Styling.PressedDepth)) Enabled = false;
        else if (ScreenOwners.Of(Node, ScreenKind.Money) is null) base.Initialize();
    }

    protected override DepthLook LookOf(DepthState state)
    {
        if (UseDarkCardPalette) return base.LookOf(state);
        var light = state switch { DepthState.Hover => 1.05f, DepthState.Pressed => 0.92f, _ => 1 };
        return base.LookOf(state) with { Card = AuthoredCardColor.Times(light) };
    }
}
