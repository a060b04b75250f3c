namespace LudoMivel.Game.Legacy;

/// <summary>The two golds of the first start-up and loading screens.</summary>
public static class LWColors
{
    public static readonly Color GoldPrimary = Hex("#C8901A"), GoldLight = Hex("#D4A830");

    /// <summary>Six or eight digits; white for anything else.</summary>
    public static Color Hex(string? hex) =>
        hex.Or("").TrimStart('#') is { Length: 6 or 8 } digits && Color.TryHex("#" + digits, out var color)
            ? color
            : Color.White;
}
