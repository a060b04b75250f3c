using Rectangle = LudoMivel.Engine.Box;

namespace LudoMivel.Game;

/// <summary>Measures, places and colours what the history and the notification centre put on their page.</summary>
public sealed partial class ActivityPrototypeLayout
{
    /// <summary>Off, the page keeps the layout it was authored with.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>The page is the notification centre.</summary>
    public bool Notifications { get; set; }

    /// <summary>Names are looked up below it; an <see cref="IActivityContent"/> on it is asked for the rest.</summary>
    public Node? Root { get; set; }

    public Graphic? Background { get; set; }

    /// <summary>The rectangle kept within the safe part of the screen.</summary>
    public Rectangle? SafeRect { get; set; }

    public IReadOnlyList<Box> Boxes { get; set; } = [];

    public IReadOnlyList<Type> Types { get; set; } = [];

    public IReadOnlyList<Control> Controls { get; set; } = [];

    public Rectangle? Header, Summary, Toolbar, Tabs, Section, List, Pager, Footer;
    public Rectangle? DetailSafe, DetailHero, DetailFields, DetailRows, DetailActions, FilterSheet;
    public ScrollView? MainScroll, DetailScroll, FilterScroll;
    public Node? DetailOverlay, FilterOverlay;

    /// <summary>The layout that places an object, none when it is on no such page.</summary>
    public static ActivityPrototypeLayout? For(Node? node)
    {
        for (; node is not null; node = node.Parent)
            for (var i = 0; i < node.Components.Count; i++)
                if (node.Components[i] is IActivityPage { Prototype: { Enabled: true } layout }) return layout;
        return null;
    }

    public static bool Owns(Node? node) => For(node) is not null;

    public Font FontFor(Label text)
    {
        for (var i = 0; i < Types.Count; i++)
            if (Types[i].Text == text) return FontOf(Types[i].Weight);
        return text.Node.Name is "Title" or "Amount" ? Font.SemiBold : Font.Regular;
    }

    public static Font FontOf(int weight) => weight switch
    {
        >= 700 => Font.Bold,
        >= 600 => Font.SemiBold,
        >= 500 => Font.Medium,
        _ => Font.Regular,
    };

    /// <summary>Lays the filter sheet along the lower edge; it rests where the second value says.</summary>
    public void FitFilterBase(Rectangle sheet, out Vector2 rest)
    {
        var unit = SafeRect is null ? 1 : SafeRect.Width / PrototypeWidth;
        var size = new Vector2(PrototypeWidth * unit, Math.Min(433 * unit, 0.94f * sheet.Parent!.Height));
        sheet.At(new Vector2(0.5f, 0), rest = Vector2.Zero, size);
    }

    /// <summary>Lets the detail sheet fill its parent.</summary>
    public void FitDetailBase(Rectangle sheet, out Vector2 rest)
    {
        sheet.Pivot = new Vector2(0.5f);
        sheet.Stretch();
        rest = Vector2.Zero;
    }
}
