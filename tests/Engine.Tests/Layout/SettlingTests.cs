/*
 * Checks when the layout is worked out and how much work that takes, more than where things land.
 * Most tests use the same nested screen, in which the inner groups are not direct children of a
 * group, so a change of size has to travel down through plain boxes. Some let App frames settle
 * the layout, others call Layout.Settle or Layout.Rebuild themselves. Letters counts how often its
 * width is asked for, which shows what was measured again.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests;

public sealed class SettlingTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>A column of rows below plain objects, as screens have them.</summary>
    static Node Screen(int rows)
    {
        var column = new Node("Content", Bench.Box(400, 600));
        column.Box.Stretch();
        column.Add<ColumnGroup>(g => g.ExpandHeight = false);
        for (var i = 0; i < rows; i++)
        {
            // The outer node has only a hint and no group; the row's group sits one level below
            // and gets its width from stretching, 400 - 2 * 10 = 380.
            var inner = new Node("Inner", column.Hinted(h => h.PreferredHeight = 30));
            inner.Box.Stretch(left: 10, right: 10);
            inner.Add<RowGroup>();
            new Node("Text", inner).Add<Letters>(l => l.Count = 4);
            new Node("Text", inner).Add<Letters>(l => l.Count = 6);
        }
        return column;
    }

    [Fact]
    public void Groups_below_plain_rectangles_follow_in_the_same_frame()
    {
        var column = Screen(2);
        app.Step();
        var inner = column.Children[1].Children[0];
        // The letters prefer 40 and 60, so 280 of the 380 are spare and each gets 140 more. At 300
        // the row is 280 wide and each gets 90 more.
        Assert.Equal("0 0 180 30 | 180 0 200 30", inner.Places());
        column.Parent!.Box.SizeDelta = new Vector2(300, 600);
        app.Step();
        Assert.Equal("0 0 130 30 | 130 0 150 30", inner.Places());
    }

    [Fact]
    public void A_still_screen_measures_nothing_and_a_changed_text_only_its_own_row()
    {
        var column = Screen(20);
        app.Step(2);
        var texts = column.AllBelow<Letters>();
        // The counts are copied after the screen has come to rest, so any later difference is work
        // done by the frames that follow.
        var asked = texts.ConvertAll(t => t.Asked);
        app.Step(3);
        Assert.Equal(asked, texts.ConvertAll(t => t.Asked));
        // This text already has four letters, so setting it marks nothing. It is measured again
        // only because its neighbour in the row changes from six to five.
        texts[6].Count = 4;
        texts[7].Count = 5;
        app.Step();
        Assert.Equal([6, 7], Enumerable.Range(0, 40).Where(i => texts[i].Asked != asked[i]));
        Assert.Equal("0 0 185 30 | 185 0 195 30", texts[7].Node.Parent!.Places());
    }

    [Fact]
    public void A_layout_written_again_every_frame_is_put_right_without_allocating()
    {
        var column = Screen(20);
        void Write()
        {
            // Throws every row out of the place and size the column gave it, so that each Settle
            // has real work to do.
            for (var i = 0; i < 20; i++) column.Child(i).Box.At(new Vector2(0, 1), default, new Vector2(50, 50));
        }
        // These rounds run before the first reading, so whatever is allocated only at the start,
        // such as lists that grow, is not counted.
        for (var i = 0; i < 50; i++)
        {
            Write();
            Layout.Settle();
        }
        var before = GC.GetAllocatedBytesForCurrentThread();
        Write();
        Layout.Settle();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal("0 570 400 30", column.Children[19].Place());
    }

    [Fact]
    public void Can_be_measured_and_rebuilt_while_a_scene_is_built()
    {
        float measured = 0;
        string places = "";
        TestApp.Show(_ =>
        {
            var column = Screen(3);
            // No frame is stepped in this test: Rebuild alone has to bring the whole tree below
            // the column into place, while the scene is still being built.
            Layout.Rebuild(column.Box);
            measured = Layout.PreferredHeight(column.Box);
            places = column.Children[2].Children[0].Places();
        });
        Assert.Equal(90, measured);
        Assert.Equal("0 0 180 30 | 180 0 200 30", places);
    }

    [Fact]
    public void A_hidden_panel_can_be_rebuilt_and_is_right_when_it_is_shown()
    {
        var column = Screen(1);
        var panel = column.Parent!;
        panel.Active = false;
        panel.Box.SizeDelta = new Vector2(300, 100);
        // Rebuild has to work on an inactive panel too, as the places are read before it is shown.
        Layout.Rebuild(panel.Box);
        Assert.Equal("0 0 300 30", column.Places());
        // This row is added while the panel is hidden, and a frame passes before it is shown. The
        // change must not get lost in that frame.
        column.Hinted(h => h.PreferredHeight = 50);
        app.Step();
        panel.Active = true;
        app.Step();
        Assert.Equal("0 0 300 30 | 0 30 300 50", column.Places());
    }

    [Fact]
    public void Sizes_that_contradict_each_other_come_to_an_end()
    {
        var node = Bench.Box(100, 50);
        node.Add<RestlessSize>();
        node.Add<FitContent>(f => f.Width = Fit.Preferred);
        app.Step(3);
        // The lower bound shows that the width was fitted at least once from 100, the upper one
        // that each frame gives up after a limited number of rounds. Without such a limit Step
        // would not return.
        Assert.InRange(node.Box.Width, 101, 1000);
    }

    /// <summary>Always wants a little more than it has.</summary>
    sealed class RestlessSize : Component, ISized
    {
        /// <summary>
        /// Every fit moves the goal: at 100 it asks for 101, at 101 for 102, so no width ever
        /// satisfies it.
        /// </summary>
        public float PreferredWidth => Box.Width + 1;
    }
}
