/*
 * Sets up a button buried under an invisible layer, so that the scanner can be tried out. The
 * order of creation matters: the layer covers the counting button made before it, and the scan
 * button made after it stays within reach. A text field at the bottom carries LastComplaint,
 * limited to six lines.
 */
namespace LudoMivel.Gallery;

/// <summary>A button under something that nobody sees, and the scanner that finds it and lets the taps through.</summary>
static class BlockedTaps
{
    public static void Build(Node page)
    {
        var taps = 0;
        var button = page.Centred("BuriedButton", 760, 140, up: 420).Button(SurfaceLook.GoldButton, "Taps: 0");
        // The count lives in the captured local, so it starts again at 0 when the page is rebuilt.
        button.Clicked.Add(() => button.Node.GetBelow<Label>()!.Text = $"Taps: {++taps}");
        page.Filled("TapCatcher").Tint(Color.Clear, takesHits: true);
        page.Centred("ScanButton", 760, 140, up: 220).Button(SurfaceLook.NavyButton, "Find what takes the taps")
            .Clicked.Add(() =>
            {
                // Any earlier scanner is removed at once, so a repeated tap starts with a single,
                // fresh one.
                page.Get<LudoMivelUiClickBlockerScanner>()?.DestroyNow();
                page.Add<LudoMivelUiClickBlockerScanner>(scanner =>
                    scanner.AutoDisableInvisibleFullScreenBlockers = scanner.LogUiRayHitsOnClick = true);
            });
        var told = page.Centred("Told", 960, 700, up: -300)
            .Write("", 30, Font.Regular, AppVisualPalette.Text, TextAlign.TopLeft);
        (told.Wrap, told.Verbatim) = (true, true);
        told.Node.Add<LastComplaint>().MostLines = 6;
    }
}
