/*
 * Lines children up along one axis and aligns each of them across it. Measuring and placing both
 * take a child's wishes from RoomOf, so the sums in Measure match the slots given out later. Along
 * the line, PlaceAlong shares the size among the children; across it, PlaceAcross treats each
 * child alone.
 */
namespace LudoMivel.Engine;

/// <summary>Children one after the other.</summary>
public abstract class LineGroup : LayoutGroup
{
    readonly Axis line;

    private protected LineGroup(Axis line) => this.line = line;

    public float Spacing { get; set => Set(ref field, value); }

    /// <summary>Gives the children their widths, between what they need at least and what they prefer.</summary>
    public bool ControlWidth { get; set => Set(ref field, value); } = true;

    public bool ControlHeight { get; set => Set(ref field, value); } = true;

    /// <summary>Shares out room to spare also among children that do not ask for it.</summary>
    public bool ExpandWidth { get; set => Set(ref field, value); } = true;

    public bool ExpandHeight { get; set => Set(ref field, value); } = true;

    private protected sealed override Room Measure(Axis axis)
    {
        // Gaps start one Spacing short, so three children with Spacing 10 end at 20.
        float min = 0, preferred = 0, flexible = 0, gaps = -Spacing;
        foreach (var child in Node.ChildList)
        {
            if (!child.TakesRoom) continue;
            var room = RoomOf(child, axis);
            if (axis == line)
            {
                min += room.Min;
                preferred += room.Preferred;
                flexible += room.Flexible;
                gaps += Spacing;
                continue;
            }
            // Across the line the neediest child decides, so nothing is summed.
            min = MathF.Max(min, room.Min);
            preferred = MathF.Max(preferred, room.Preferred);
            flexible = MathF.Max(flexible, room.Flexible);
        }
        // Without children gaps still stands at -Spacing and must not shrink the padding.
        var around = Padding.Along(axis) + (axis == line && gaps != -Spacing ? gaps : 0);
        return new Room(min + around, preferred + around, flexible);
    }

    private protected sealed override void PlaceChildren(Axis axis, float size)
    {
        if (axis == line) PlaceAlong(axis, size);
        else PlaceAcross(axis, size);
    }

    void PlaceAlong(Axis axis, float size)
    {
        var all = Wanted(axis);
        var spare = MathF.Max(0, size - all.Preferred);
        // How far children grow from minimum to preferred: with 100 and 200 wanted, a size of 150
        // gives 0.5. If both are equal and the size is smaller, the division yields negative
        // infinity, which Max turns into 0.
        var content = size >= all.Preferred ? 1 : MathF.Max(0, (size - all.Min) / (all.Preferred - all.Min));
        // Room to spare per unit of flexibility: 60 spare for children with 1 and 2 gives 20 and
        // 40.
        var share = all.Flexible > 0 ? spare / all.Flexible : 0;
        // Flexible children use up the spare room, so alignment shifts the line just when there
        // are none.
        var at = Padding.Before(axis) + (all.Flexible > 0 ? 0 : spare * Aligned(axis));
        foreach (var child in Node.ChildList)
        {
            if (!child.TakesRoom) continue;
            var room = RoomOf(child, axis);
            var slot = room.Min + (room.Preferred - room.Min) * content + room.Flexible * share;
            Place(child, axis, at, slot, room);
            // Moves on by the slot, not by the child's size, which may be smaller.
            at += slot + Spacing;
        }
    }

    void PlaceAcross(Axis axis, float size)
    {
        var inner = size - Padding.Along(axis);
        foreach (var child in Node.ChildList)
        {
            // A stretched child whose size is not controlled keeps following its anchors across
            // the line.
            if (!child.TakesRoom || (!Controls(axis) && IsStretched(child, axis))) continue;
            var room = RoomOf(child, axis);
            // The minimum wins over the room: 100 needed in 80 stays 100 and, centred, sticks out
            // by 10 on both sides.
            var slot = MathF.Max(room.Min, room.Flexible > 0 ? inner : MathF.Min(inner, room.Preferred));
            Place(child, axis, Padding.Before(axis) + (inner - slot) * Aligned(axis), slot, room);
        }
    }

    void Place(Node child, Axis axis, float at, float slot, Room room)
    {
        // A child of fixed size is aligned inside its slot instead of filling it: 60 in 100,
        // centred, moves by 20.
        var size = room.IsFixed ? room.Preferred : slot;
        child.Box.Lay(axis, at + (slot - size) * Aligned(axis), size);
    }

    Room RoomOf(Node child, Axis axis)
    {
        // A size the object gives itself comes first, then its wishes if it is controlled or
        // stretched, else its present size.
        var room = Layout.OwnSize(child, axis) is { } own ? Room.Exactly(own)
            : Controls(axis) || IsStretched(child, axis) ? Layout.Wanted(child, axis)
            : Room.Exactly(child.Box.Size[(int)axis]);
        // IsFixed survives the copy, so expanding widens a fixed child's slot but not the child.
        return Expands(axis) ? room with { Flexible = MathF.Max(1, room.Flexible) } : room;
    }

    bool Controls(Axis axis) => axis == Axis.Horizontal ? ControlWidth : ControlHeight;

    bool Expands(Axis axis) => axis == Axis.Horizontal ? ExpandWidth : ExpandHeight;

    /// <summary>Hung between two anchors, so without a size of its own.</summary>
    static bool IsStretched(Node child, Axis axis) =>
        child.Box.AnchorMin[(int)axis] != child.Box.AnchorMax[(int)axis];
}
