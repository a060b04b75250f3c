/*
 * Checks how RowGroup and ColumnGroup divide their length among children and place them across it.
 * The tests build a box with a group, give the children sizes through hints or boxes of their own,
 * step the app and compare Places(), which lists x, y, width and height of the active children in
 * order. Several tests then change something and step again, so they also cover that a change is
 * noticed and laid out anew.
 */
namespace LudoMivel.Engine.Tests;

public sealed class LineGroupTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>Three children that need 20, 40, 0 and prefer 60, 40, 100; padding 10, gaps of 5.</summary>
    [Theory]
    // All have what they prefer, 20 to spare stand at the alignment.
    [InlineData(250, false, Alignment.TopLeft, "10 5 60 30 | 75 5 40 30 | 120 5 100 30")]
    [InlineData(250, false, Alignment.Center, "20 15 60 30 | 85 15 40 30 | 130 15 100 30")]
    [InlineData(250, false, Alignment.BottomRight, "30 25 60 30 | 95 25 40 30 | 140 25 100 30")]
    // Room to spare is shared evenly when all expand.
    [InlineData(260, true, Alignment.TopLeft, "10 5 70 50 | 85 5 50 50 | 140 5 110 50")]
    // 90 over what they need, 140 short of nothing: nine fourteenths of the way from least to preferred.
    [InlineData(180, false, Alignment.TopRight, "10 5 45.71 30 | 60.71 5 40 30 | 105.71 5 64.29 30")]
    // Not even the least fits: they keep it and run over the end.
    [InlineData(50, false, Alignment.Center, "10 15 20 30 | 35 15 40 30 | 80 15 0 30")]
    public void Shares_out_the_room_of_a_row(float width, bool expand, Alignment alignment, string places)
    {
        var row = Bench.Box(width, 60);
        row.Add<RowGroup>(g =>
        {
            (g.Padding, g.Spacing, g.ChildAlignment) = (new Padding(10, 10, 5, 5), 5, alignment);
            g.ExpandWidth = g.ExpandHeight = expand;
        });
        row.Hinted(h => (h.MinWidth, h.PreferredWidth, h.PreferredHeight) = (20, 60, 30));
        // Without a preferred width the least of 40 counts as preferred too. At a width of 180
        // this child therefore stays at 40, while the first grows to 20 + 40 * 9 / 14 = 45.71.
        row.Hinted(h => (h.MinWidth, h.PreferredHeight) = (40, 30));
        // Without a least width this child can shrink to nothing, which is why it ends at 0 in the
        // row of 50.
        row.Hinted(h => (h.PreferredWidth, h.PreferredHeight) = (100, 30));
        app.Step();
        Assert.Equal(places, row.Places());
    }

    [Fact]
    public void Flexible_children_share_what_is_left_by_their_shares()
    {
        var column = Bench.Box(100, 300);
        // Expanding has to be off here, or the first child, which has no flexible share, would get
        // a part of the rest as well.
        column.Add<ColumnGroup>(g => g.ExpandHeight = false);
        column.Hinted(h => h.PreferredHeight = 60);
        column.Hinted(h => (h.PreferredHeight, h.FlexibleHeight) = (30, 1));
        column.Hinted(h => h.FlexibleHeight = 2);
        app.Step();
        // The preferred heights take 60 + 30 of the 300. The other 210 go out one to two: 30 + 70
        // = 100 and 0 + 140 = 140.
        Assert.Equal("0 0 100 60 | 0 60 100 100 | 0 160 100 140", column.Places());
    }

    [Fact]
    public void Uncontrolled_children_keep_their_size_and_stand_in_their_share()
    {
        var row = Bench.Box(300, 100);
        row.Add<RowGroup>(g => (g.ControlWidth, g.ControlHeight, g.ChildAlignment) = (false, false, Alignment.Center));
        Bench.Box(50, 40, row);
        Bench.Box(90, 20, row);
        // Each child is centred in its own slot, not in the row: (130 - 50) / 2 = 40 for the first
        // and 130 + (170 - 90) / 2 = 170 for the second.
        app.Step();
        // 160 to spare: slots of 130 and 170.
        Assert.Equal("40 30 50 40 | 170 40 90 20", row.Places());
    }

    [Fact]
    public void A_child_stretched_across_an_uncontrolled_column_stays_stretched()
    {
        var column = Bench.Box(300, 200);
        column.Add<ColumnGroup>(g => (g.ControlWidth, g.ControlHeight, g.ExpandHeight) = (false, false, false));
        Bench.Box(50, 40, column);
        // With anchors at both sides, SizeDelta.X is added to the parent's width, so the child is
        // 20 narrower than the column whatever that measures. At 400 this gives 380, and the group
        // must not freeze the 280 it had at 300.
        var wide = Bench.Box(0, 30, column);
        (wide.Box.AnchorMin, wide.Box.AnchorMax, wide.Box.SizeDelta) = (new(0, 1), new(1, 1), new(-20, 30));
        app.Step();
        column.Box.SizeDelta = new(400, 200);
        app.Step();
        Assert.Equal("0 0 50 40 | 10 40 380 30", column.Places());
    }

    [Fact]
    public void Inactive_and_ignored_children_take_no_room()
    {
        var column = Bench.Box(100, 400);
        column.Add<ColumnGroup>(g => (g.Spacing, g.ExpandHeight) = (10, false));
        var first = column.Hinted(h => h.PreferredHeight = 50);
        var second = column.Hinted(h => h.PreferredHeight = 70);
        column.Hinted(h => h.PreferredHeight = 90);
        app.Step();
        // 50 + 70 + 90 and two gaps of 10.
        Assert.Equal(230, Layout.PreferredHeight(column.Box));
        first.Active = false;
        // An ignored child is left to its own anchors: 30 by 30 in the middle of 100 by 400 stands
        // at 35, 185. The third child moves to the top, with no gap kept for the other two.
        second.Get<LayoutHint>()!.Ignore = true;
        second.Box.At(new(0.5f), default, new(30, 30));
        app.Step();
        Assert.Equal("35 185 30 30 | 0 0 100 90", column.Places());
        // A hint that is switched off loses both its Ignore and its height. The child is back in
        // the column with a height of 0, but still costs a gap of 10.
        second.Get<LayoutHint>()!.Enabled = false;
        app.Step();
        Assert.Equal("0 0 100 0 | 0 10 100 90", column.Places());
        // The child returns to its old place in the order, ahead of the other two, and not to the
        // end.
        first.Active = true;
        app.Step();
        Assert.Equal("0 0 100 50 | 0 60 100 0 | 0 70 100 90", column.Places());
    }

    [Fact]
    public void A_group_that_is_switched_off_leaves_everything_where_it_is()
    {
        var row = Bench.Box(200, 50);
        var group = row.Add<RowGroup>();
        var child = Bench.Box(10, 10, row);
        app.Step();
        Assert.Equal("0 0 200 50", row.Places());
        group.Enabled = false;
        // With the group off, the child's own size counts, even after a frame. Once the group is
        // on again it has to take over without any other change to set it off.
        child.Box.SizeDelta = new(20, 20);
        app.Step();
        Assert.Equal(new(20, 20), child.Box.Size);
        group.Enabled = true;
        app.Step();
        Assert.Equal("0 0 200 50", row.Places());
    }
}
