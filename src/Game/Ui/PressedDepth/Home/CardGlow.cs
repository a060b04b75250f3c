namespace LudoMivel.Game;

/// <summary>The colours of one glow of a mode card, by the card's state.</summary>
public readonly record struct CardGlow(Color Normal, Color Hover, Color Pressed)
{
    public Color Of(DepthState state) =>
        state switch { DepthState.Hover => Hover, DepthState.Pressed => Pressed, _ => Normal };
}
