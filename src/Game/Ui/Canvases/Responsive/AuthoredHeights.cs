/*
 * Remembers an object's first heights and sets them to a given density without piling one scaling
 * on another. LayoutMetrics calls Note on the objects it finds, which records what is not yet
 * recorded, and later Scale with the canvas's density. Scale works from the recorded heights, and
 * touches a value only if it still equals what the last density made of it. Density holds that
 * last factor and must change together with the values.
 */
namespace LudoMivel.Game;

/// <summary>
/// The heights of an object as they were first seen. They lie on the object so that its copies have them too and are
/// never scaled twice. A height that other code has set since is left to that code.
/// </summary>
[Single]
public sealed class AuthoredHeights : Component
{
    const float Highest = 800, LowestBar = 8, Edge = 0.15f;

    static readonly string[]
        Containers = ["Template", "Viewport", "Content", "DataRoot"],
        SmallParts =
        [
            "Text", "Label", "Title", "Kicker", "Copy", "Icon", "Glyph", "Badge", "Value", "Divider", "Arrow",
            "Chevron", "Knob",
        ];

    public (float Min, float Preferred)? Hint { get; set; }
    public (float Y, float Height)? Bar { get; set; }
    /// <summary>
    /// Null until noted. Cell is 0 unless the group is a grid, and Spacing is 0 if it is neither
    /// grid nor column, so only its padding scales.
    /// </summary>
    public (int Top, int Bottom, float Spacing, float Cell)? Group { get; set; }

    /// <summary>The one that the object shows now.</summary>
    public float Density { get; set; } = 1;

    internal static void Note(Node node)
    {
        var noted = node.Get<AuthoredHeights>();
        if (noted?.Group is null && node.Get<LayoutGroup>() is { Padding: var padding } group)
        {
            var grid = group as GridGroup;
            var spacing = grid?.Spacing.Y ?? (group as ColumnGroup)?.Spacing ?? 0;
            Noted().Group = (padding.Top, padding.Bottom, spacing, grid?.CellSize.Y ?? 0);
        }
        // From here on a hint is required: an object without one, or with one that is ignored, is
        // noted as a group at most.
        if (node.Get<LayoutHint>() is not { Ignore: false } hint) return;
        if (noted?.Hint is null && IsRow(hint)) Noted().Hint = (hint.MinHeight, hint.PreferredHeight);
        if (noted?.Bar is null && IsBar(node.Box)) Noted().Bar = (node.Box.Position.Y, node.Box.SizeDelta.Y);

        AuthoredHeights Noted() => noted ??= node.Add<AuthoredHeights>();
    }

    internal void Scale(float density)
    {
        if (Hint is var (min, preferred) && Get<LayoutHint>() is { } hint)
        {
            // Heights of zero or less, or above 800, stay as they are.
            if (IsScaled(min)) hint.MinHeight = Scaled(hint.MinHeight, min);
            if (IsScaled(preferred)) hint.PreferredHeight = Scaled(hint.PreferredHeight, preferred);
        }
        if (Bar is var (y, height))
        {
            Box.Position = Box.Position with { Y = Scaled(Box.Position.Y, y) };
            Box.SizeDelta = Box.SizeDelta with { Y = Scaled(Box.SizeDelta.Y, height) };
        }
        if (Group is var (top, bottom, spacing, cell) && Get<LayoutGroup>() is { Padding: var padding } group)
        {
            group.Padding = padding with { Top = Whole(padding.Top, top), Bottom = Whole(padding.Bottom, bottom) };
            if (group is ColumnGroup column) column.Spacing = Scaled(column.Spacing, spacing);
            if (group is GridGroup grid)
            {
                grid.Spacing = grid.Spacing with { Y = Scaled(grid.Spacing.Y, spacing) };
                grid.CellSize = grid.CellSize with { Y = Scaled(grid.CellSize.Y, cell) };
            }
        }
        // Must come last: Scaled and Whole compare with the old density to see whether a value is
        // still theirs.
        Density = density;

        // An authored 100 at density 1.1 shows 110; a change to 0.9 finds 110 and sets 90. Had
        // other code set 120, it would stay 120.
        float Scaled(float now, float authored) => now == authored * Density ? authored * density : now;

        // Compares rounded with rounded: 12 at 1.1 is 13.2 and is stored as 13, which would never
        // equal 13.2.
        int Whole(int now, int authored) =>
            now == MathF.Round(authored * Density) ? (int)MathF.Round(authored * density) : now;
    }

    static bool IsScaled(float height) => height is > 0 and <= Highest;

    /// <summary>
    /// One usable height is enough. Containers, and direct children of a template, are left out by
    /// name.
    /// </summary>
    static bool IsRow(LayoutHint hint) => (IsScaled(hint.MinHeight) || IsScaled(hint.PreferredHeight))
        && !hint.Node.Name.HoldsAny(Containers) && hint.Node.Parent?.Name.HoldsAny("Template") != true;

    /// <summary>
    /// A bar hangs near the top or bottom of a parent that does not lay it out. Both anchors must
    /// lie within 0.15 of the same edge: 1 and 1 pass, while 0 and 1, a box stretched over the full
    /// height, do not.
    /// </summary>
    static bool IsBar(Box box) => box.Parent is { } parent && parent.Node.Get<LayoutGroup>() is null
        && MathF.Abs(box.SizeDelta.Y) is >= LowestBar and <= Highest
        && (box.AnchorMin.Y, box.AnchorMax.Y) is ( > 1 - Edge, > 1 - Edge) or ( < Edge, < Edge)
        && !box.Node.Name.HoldsAny(SmallParts);
}
