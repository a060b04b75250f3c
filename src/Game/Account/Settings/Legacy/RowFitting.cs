/*
 * Works out one common scale for all rows from the height left under the header, stacks them
 * downwards from the top and then switches the scroll view off.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Shrinks or stretches a page's rows to the height under its header, so that it never scrolls.</summary>
public sealed record RowFitting(float Bottom, float GapShare, float WidestGap, float LargestScale)
{
    const float Header = 248, Sides = 32, NarrowestGap = 16;

    public void Fit(ScrollView? scroll, Box[] rows, float[] heights)
    {
        if (scroll is not { Content: { } content, Box.Parent: { } parent } || rows.Length != heights.Length) return;
        scroll.Box.Stretch(Sides, Bottom, Sides, Header);
        var available = Math.Max(parent.Height - Header - Bottom, 1);
        var gap = Math.Clamp(available * GapShare, NarrowestGap, WidestGap);
        // One more narrowest gap is kept free below the last row. With 1000 available and three
        // rows, the gap of 14 is raised to 16, the room is 952, and heights totalling 1000 get
        // scale 0.952.
        var room = Math.Max(available - gap * (rows.Length - 1) - NarrowestGap, 1);
        var (scale, y) = (Math.Min(room / Math.Max(heights.Sum(), 1), LargestScale), 0f);
        for (var i = 0; i < rows.Length; i++)
        {
            (rows[i].Position, rows[i].SizeDelta) = (new(0, -y), new(0, scale * heights[i]));
            y += gap + scale * heights[i];
        }
        scroll.Stop();
        // The view is disabled as well, so it no longer moves the content that is placed below.
        scroll.Horizontal = scroll.Vertical = scroll.Inertia = scroll.Enabled = false;
        content.SetHeight(available);
        content.Position = Vector2.Zero;
    }
}
