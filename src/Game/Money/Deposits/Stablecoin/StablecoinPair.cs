namespace LudoMivel.Game;

/// <summary>A coin on a network.</summary>
public sealed record StablecoinPair(string? chain, string? asset, int decimals)
{
    internal bool IsWhole => !chain.IsBlank() && !asset.IsBlank();

    public StablecoinPair Tidy() => new(chain.Word(), asset.Word().ToUpperInvariant(), Math.Clamp(decimals, 0, 12));
}
