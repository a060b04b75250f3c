namespace LudoMivel.Gallery;

/// <summary>What the kit's passes make of plain objects; everything can be hovered, pressed and entered.</summary>
public static class LooksGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Looks.PressedDepth", _ => DepthShelves.Build(Page("Pressed depth", "Hover, hold and choose"))),
        new("Looks.Buttons", _ => ButtonShelves.Build(Page("Buttons", "Type, colours and motion"))),
        new("Looks.Motion", _ => MotionShelves.Build(Page("Motion", "What breathes, floats and gives"))),
        new("Looks.Canvas", _ => CanvasShelves.Build(Page("Canvas", "Try it with --notch and --size"))),
        new("Looks.ClassicFit", _ => ClassicFit.Build()),
    ];

    /// <summary>No background, so the stars show; its header is found by name and put on the common line.</summary>
    static Node Page(string title, string subtitle)
    {
        SceneSound.Carry();
        Stage.Input();
        var safe = Stage.Canvas("LooksCanvas").Filled("SafeAreaRoot");
        safe.Filled("SettingsPanelHeader").With(header =>
        {
            header.Centred("Title", 700, 70).Write(title, 56, Font.Bold, AppVisualPalette.Text);
            header.Centred("Subtitle", 900, 44).Write(subtitle, 32, Font.Regular, AppVisualPalette.Muted);
        });
        return safe.Filled("List", top: 220).Scrolling(spacing: 14).Padded(left: 40, bottom: 60, right: 40);
    }

    extension(Node node)
    {
        /// <summary>A rounded picture with a caption, as the older screens author their buttons.</summary>
        internal Button PlainButton(string name, string text, Color face, Color? ink = null)
        {
            var button = node.Filled(name);
            button.Tint(face, corner: 22);
            button.Filled("Text").Write(text, 34, Font.Regular, ink ?? Color.White);
            return button.Tappable();
        }
    }
}
