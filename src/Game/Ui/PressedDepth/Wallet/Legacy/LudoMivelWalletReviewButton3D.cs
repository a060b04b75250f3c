namespace LudoMivel.Game.Legacy;

/// <summary>The wallet's review button; its face stays the scene's unless it is told to colour it.</summary>
[Single]
public sealed class LudoMivelWalletReviewButton3D() : PressedDepthControl(Rules)
{
    static readonly DepthRules Rules = DepthPalette.Action with
    {
        Normal = DepthPalette.Action.Normal with { Card = DepthPalette.Yellow },
        Hover = DepthPalette.Action.Hover with { Card = Color.Hex("#FFE038"), Scale = 1.012f },
        ColorsCard = false,
        SettlesOnScale = true,
    };
}
