namespace LudoMivel.Gallery;

/// <summary>Rows of one authored height, which a tall phone shows higher and a wide one lower.</summary>
static class CanvasShelves
{
    public static void Build(Node list)
    {
        list.Root.Filled("Frame").Carrying<LWSafeArea>()
            .Surface(new(Color.Clear, Color.Clear, AppVisualPalette.GoldRim, AppVisualPalette.CornerRadius));
        for (var i = 1; i <= 16; i++)
            list.Item($"Row{i}").High(140).Surface(SurfaceLook.Navy).With(row =>
                row.Filled("Text").Write($"Row {i}, authored 140 high", 36, Font.Regular, AppVisualPalette.Text));
    }
}
