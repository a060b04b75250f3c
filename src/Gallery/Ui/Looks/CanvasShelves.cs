namespace LudoMivel.Gallery;

/// <summary>
/// Rows of one authored height, which a tall phone shows higher and a wide one lower. The gold frame keeps off a notch,
/// the blue one only off the other edges.
/// </summary>
static class CanvasShelves
{
    public static void Build(Node list)
    {
        Frame(list, AppVisualPalette.BlueRim).Add<Corvanel.LudoMivel.Core.SafeAreaFitter>().ApplyTop = false;
        Frame(list, AppVisualPalette.GoldRim).Add<LWSafeArea>();
        for (var i = 1; i <= 16; i++)
            list.Item($"Row{i}").High(140).Surface(SurfaceLook.Navy).With(row =>
                row.Filled("Text").Write($"Row {i}, authored 140 high", 36, Font.Regular, AppVisualPalette.Text));
    }

    static Node Frame(Node list, Color rim) => list.Root.Filled("Frame")
        .Surface(new(Color.Clear, Color.Clear, rim, AppVisualPalette.CornerRadius)).Node;
}
