using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The plain pieces of which the older settings are put together.</summary>
static class OlderSettingsWords
{
    /// <summary>A title with a back button; what comes back is the column under them.</summary>
    public static Node Page(Node root, string prefix, string title)
    {
        root.Topped("Title", 110, down: 70).Write(title, 58, Font.Bold, Text);
        root.Placed(prefix + "BackButton", 32, 76, 100, 100).Button(SurfaceLook.Navy, "‹", size: 60);
        return root.Filled(prefix + "Scroll", 32, 24, 32, 224).Scrolling(20);
    }

    /// <summary>For rows that something else places.</summary>
    public static Node Still(Node list)
    {
        list.Get<ColumnGroup>()!.Enabled = list.Get<FitContent>()!.Enabled = false;
        return list;
    }

    public static Node Row(Node list, string name, string caption, string? value = null) =>
        Captioned(list.Item(name), caption, value);

    public static Node Captioned(Node row, string caption, string? value = null)
    {
        row.High(124).Button(SurfaceLook.Navy);
        row.Filled("Caption", 36, 0, 36).Write(caption, 38, Font.SemiBold, Text, TextAlign.Left);
        if (value is not null)
            row.Filled("Side", 36, 0, 36).Filled(value).Write("", 32, Font.Bold, GoldRim, TextAlign.Right);
        return row;
    }

    /// <summary>The place for a switch at the end of a new row.</summary>
    public static Node SwitchPlace(Node row, string name, Vector2 size) =>
        Captioned(row, name).Hung($"Settings{name}Switch", Anchor.Right, new(-36, 0), size);

    public static void PlainSwitch(Node row, string name)
    {
        var track = SwitchPlace(row, name, new(86, 46));
        track.Tint(Color.Grey, corner: 22).Node.Carrying<Outline>().Tappable();
        track.Hung("Knob", Anchor.Left, default, new(36), Anchor.Middle).Tint(Color.White, corner: 18);
    }
}
