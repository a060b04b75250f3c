/*
 * Puts children into equal cells, counting only those that take room and never asking them for a
 * size. Measure tells how much room the columns or rows need, and PlaceCells turns each child's
 * running index into a column or row. Without a limit, the number of rows follows from the current
 * width, so widths must be settled before heights are measured.
 */
using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>Children in cells of one size.</summary>
public sealed class GridGroup : LayoutGroup
{
    public Vector2 CellSize { get; set => Set(ref field, value); } = new(100);

    public Vector2 Spacing { get; set => Set(ref field, value); }

    /// <summary>What stays at <see cref="Count"/>; the other way the grid grows with its children.</summary>
    public GridLimit Limit { get; set => Set(ref field, value); }

    /// <summary>
    /// At least 1, because DivideUp divides by it.
    /// </summary>
    public int Count { get; set => Set(ref field, Math.Max(1, value)); } = 2;

    public Corner StartCorner { get; set => Set(ref field, value); }

    /// <summary>Fills row after row, or column after column.</summary>
    public Axis StartAxis { get; set => Set(ref field, value); }

    private protected override Room Measure(Axis axis)
    {
        var children = CountChildren();
        // The limited axis wants all Count cells, even with fewer children.
        if (IsLimited(axis)) return Room(axis, Count, Count);
        if (Limit != GridLimit.None) return Room(axis, DivideUp(children, Count), DivideUp(children, Count));
        // Prefers a roughly square grid: 5 children give 3 columns, and one column is the minimum.
        if (axis == Axis.Horizontal) return Room(axis, Math.Min(1, children), (int)MathF.Ceiling(MathF.Sqrt(children)));
        var rows = DivideUp(children, Fitting(Axis.Horizontal));
        return Room(axis, rows, rows);
    }

    /// <summary>The height can decide how many stand side by side, so it settles both.</summary>
    private protected override void PlaceChildren(Axis axis, float size)
    {
        // Columns are placed again in the vertical pass: filling column after column without a
        // limit, the height decides where a column ends.
        PlaceCells(Axis.Horizontal);
        if (axis == Axis.Vertical) PlaceCells(Axis.Vertical);
    }

    void PlaceCells(Axis axis)
    {
        var children = CountChildren();
        // Cells filled along StartAxis before wrapping. With 5 children in 2 rows, filled row by
        // row, that is 3; the floor of 1 keeps the division below valid when there are no
        // children.
        var line = IsLimited(StartAxis) ? Count
            : Limit == GridLimit.None ? Fitting(StartAxis)
            : Math.Max(1, DivideUp(children, Count));
        var along = axis == StartAxis;
        var used = along ? Math.Min(children, line) : DivideUp(children, line);
        // Aligns the used cells as one block: 300 wide in 400, centred and without padding, starts
        // at 50.
        var start = Padding.Before(axis) + (Box.Size[(int)axis] - Length(axis, used)) * Aligned(axis);
        var index = 0;
        foreach (var child in Node.ChildList)
        {
            if (!child.TakesRoom) continue;
            var cell = along ? index % line : index / line;
            // Mirrors within the used cells: of 3, cell 0 becomes 2.
            if (StartsAtEnd(axis)) cell = used - 1 - cell;
            child.Box.Lay(axis, start + cell * Step(axis), CellSize[(int)axis]);
            index++;
        }
    }

    bool IsLimited(Axis axis) => Limit == (axis == Axis.Horizontal ? GridLimit.Columns : GridLimit.Rows);

    bool StartsAtEnd(Axis axis) => axis == Axis.Horizontal
        ? StartCorner is Corner.TopRight or Corner.BottomRight
        : StartCorner is Corner.BottomLeft or Corner.BottomRight;

    /// <summary>How many cells the rectangle takes now; a hair too little room is none.</summary>
    int Fitting(Axis axis)
    {
        // One Spacing is added because n cells have n - 1 gaps: 320 wide with cells of 100 and
        // gaps of 10 gives 330 / 110, so 3.
        var inner = Box.Size[(int)axis] - Padding.Along(axis) + Spacing[(int)axis] + 0.001f;
        return Step(axis) > 0 ? Math.Max(1, (int)(inner / Step(axis))) : 1;
    }

    Room Room(Axis axis, int fewest, int preferred) => new(Length(axis, fewest), Length(axis, preferred), 0);

    float Length(Axis axis, int cells) =>
        Padding.Along(axis) + (cells > 0 ? cells * Step(axis) - Spacing[(int)axis] : 0);

    float Step(Axis axis) => CellSize[(int)axis] + Spacing[(int)axis];

    int CountChildren()
    {
        var count = 0;
        foreach (var child in Node.ChildList)
            if (child.TakesRoom) count++;
        return count;
    }

    /// <summary>
    /// Rounds up: 7 by 3 is (7 + 2) / 3 = 3.
    /// </summary>
    static int DivideUp(int count, int by) => (count + by - 1) / by;
}
