namespace LudoMivel.Game;

/// <summary>The colours of the four seats' decorations: green, blue, yellow, red.</summary>
public static class SeatColors
{
    static readonly Color[] PlateTops = [Plate("#0C5D1E"), Plate("#0D3C8B"), Plate("#8A5E08"), Plate("#8C121D")];

    static readonly Color[] Rings =
        [Color.Hex("#3DBE57"), Color.Hex("#297EFF"), Color.Hex("#FFCF37"), Color.Hex("#EF424D")];

    /// <summary>The ring round a player's picture; blue-grey without a seat.</summary>
    public static Color Ring(int logicalSeat) =>
        logicalSeat is >= 1 and <= 4 ? Rings[logicalSeat - 1] : AppVisualPalette.BlueRim;

    /// <summary>The top of a name plate; any other seat's is red.</summary>
    public static Color PlateTop(int logicalSeat) => PlateTops[logicalSeat is >= 1 and <= 4 ? logicalSeat - 1 : 3];

    public static Color PlateBottom(int logicalSeat) => (PlateTop(logicalSeat) * 0.65f).WithAlpha(1);

    static Color Plate(string hex) => Color.Hex(hex).WithAlpha(250 / 255f);
}
