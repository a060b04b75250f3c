/*
 * Fills one section of the sampler with working buttons, switches and a slider. Fill lays out
 * three lines from top to bottom. Slot divides a line by width, and the small makers put a dressed
 * control into a slot.
 */
namespace LudoMivel.Gallery;

/// <summary>The sampler's controls.</summary>
static class ControlSamples
{
    public static void Fill(Node inside)
    {
        // A share of 0 with a height of 110 keeps this line fixed, while the two lines below
        // divide the remaining height.
        var buttons = Line(inside, "Buttons", 0).High(110);
        // Captured by the click action below, so it lives on after Fill returns. The first tap
        // writes "1 ×".
        var count = 0;
        var play = Button(buttons, "Play", Sample.Gold, AppVisualPalette.Ink);
        play.Clicked.Add(() => play.Node.GetBelow<Label>()!.Text = $"{++count} ×");
        Button(buttons, "Rules", Sample.Dark, AppVisualPalette.Text);
        Button(buttons, "Locked", Sample.Dark, AppVisualPalette.Text).Interactable = false;

        var switches = Line(inside, "Switches", 1);
        Toggle(switches, "Sound").IsOn = true;
        Toggle(switches, "Music");

        var volume = Line(inside, "Volume", 1);
        // Shares of 4 and 1 give the slider four fifths of the width that is divided, and its
        // number the rest.
        var slider = Slot(volume, "Slider", 4).MakeSlider(0, 100).Dress(default, AppVisualPalette.Text);
        var shown = Slot(volume, "Value", 1).Write("", 28, Font.Bold, AppVisualPalette.Text, TextAlign.Right);
        slider.Node.Child("Background").PaintRound(Color.Hex("#050D1A"), 8);
        slider.Fill!.Node.PaintRound(AppVisualPalette.GoldBottom, 8);
        slider.Handle!.Node.PaintRound(AppVisualPalette.GoldTop, 22);
        // Whole numbers and the listener are set before the value, so that setting 65 also writes
        // "65" into the label, which starts empty.
        slider.WholeNumbers = true;
        slider.Changed.Add(value => shown.Text = $"{value}");
        slider.Value = 65;
    }

    static Node Line(Node inside, string name, float share)
    {
        var line = inside.Item(name).Share(height: share).Add<RowGroup>();
        line.Spacing = 16;
        return line.Node;
    }

    static Node Slot(Node line, string name, float share) => line.Item(name).Share(width: share);

    static Button Button(Node line, string text, SurfaceLook look, Color ink)
    {
        var node = Slot(line, text, 1);
        node.Surface(look, takesHits: true);
        return node.MakeButton(text).Dress(look, ink);
    }

    static Toggle Toggle(Node line, string text)
    {
        var node = Slot(line, text, 1);
        var toggle = node.MakeToggle(text).Dress(default, AppVisualPalette.Text);
        toggle.TargetGraphic!.Node.PaintRound(Color.Hex("#050D1A"), 12);
        toggle.Mark!.Node.ShowSign("2713", AppVisualPalette.GoldRim);
        return toggle;
    }
}
