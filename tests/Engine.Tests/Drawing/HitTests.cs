/*
 * Checks which graphic HitTest.At gives for a point when graphics overlap, turn, sit in groups and
 * masks or lie on nested canvases. Each test builds its scene on its own board and then changes
 * one property after another, so its steps depend on their order. The constructor puts a HitTester
 * on the root; a nested canvas ranked by its own order needs one too, as the inner-canvas test
 * shows.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests.Drawing;

public sealed class HitTests : IDisposable
{
    readonly Board board = new();

    public HitTests() => board.Root.Add<HitTester>();

    [Fact]
    public void The_topmost_one_that_takes_hits_wins_even_unseen()
    {
        var below = Board.Fill(board.Root, 0, 0, 100, 100, Board.Red);
        var above = Board.Fill(board.Root, 20, 20, 60, 60, Color.Clear);
        Assert.Same(above, HitTest.At(new(50, 50)));
        Assert.Same(below, HitTest.At(new(10, 50)));
        above.TakesHits = false;
        Assert.Same(below, HitTest.At(new(50, 50)));
    }

    [Fact]
    public void A_turned_picture_is_hit_where_it_is_seen()
    {
        var bar = Board.Fill(board.Root, 0, 40, 100, 20, Board.Red);
        // (75, 75) lies about 35 along the turned bar, within its half length of 50. (95, 50) is
        // inside the unturned box but about 32 off the turned bar's middle line, and the bar
        // reaches just 10 to either side.
        bar.Box.Turn = 45;
        Assert.Same(bar, HitTest.At(new(75, 75)));
        Assert.Null(HitTest.At(new(95, 50)));
        // A quarter turn about the upright axis leaves the bar edge-on, with no width to hit even
        // at its centre.
        bar.Box.Rotation = new Vector3(0, 90, 0);
        Assert.Null(HitTest.At(new(50, 50)));
    }

    [Fact]
    public void Groups_and_masks_above_decide()
    {
        var outer = Board.At(board.Root, 0, 0, 50, 100);
        var inner = Board.At(outer, 0, 0, 50, 100);
        var picture = Board.Fill(inner, 0, 0, 100, 100, Board.Red);
        var group = outer.Add<FadeGroup>();
        group.TakesHits = false;
        Assert.Null(HitTest.At(new(25, 50)));
        inner.Add<FadeGroup>().IgnoresAbove = true;
        Assert.Same(picture, HitTest.At(new(25, 50)));
        // x = 75 is outside both parents, which end at 50: a parent's box cuts nothing off until
        // it has a ClipRect.
        Assert.Same(picture, HitTest.At(new(75, 50)));
        outer.Add<ClipRect>();
        Assert.Null(HitTest.At(new(75, 50)));
        picture.IsMasked = false;
        Assert.Same(picture, HitTest.At(new(75, 50)));
    }

    [Fact]
    public void An_inner_canvas_answers_for_itself_and_in_its_own_order()
    {
        var inner = Board.At(board.Root, 0, 0, 100, 100);
        var low = Board.Fill(inner, 0, 0, 100, 100, Board.Red);
        var cover = Board.Fill(board.Root, 0, 0, 100, 100, Board.Blue);
        var canvas = inner.Add<Canvas>();
        Assert.Same(cover, HitTest.At(new(50, 50)));
        (canvas.HasOwnOrder, canvas.Order) = (true, 1);
        // The canvas now ranks above the cover, but without a HitTester its picture does not
        // answer, so the cover still does.
        Assert.Same(cover, HitTest.At(new(50, 50)));
        inner.Add<HitTester>();
        Assert.Same(low, HitTest.At(new(50, 50)));
        canvas.Enabled = false;
        Assert.Same(cover, HitTest.At(new(50, 50)));
    }

    [Fact]
    public void A_closed_group_takes_no_taps_on_any_canvas_within()
    {
        var closed = Board.At(board.Root, 0, 0, 100, 100);
        var inner = Board.At(closed, 0, 0, 100, 100);
        var picture = Board.Fill(inner, 0, 0, 100, 100, Board.Red);
        var canvas = inner.Add<Canvas>();
        inner.Add<HitTester>();
        var group = closed.Add<FadeGroup>();
        foreach (var hasOwnOrder in (bool[])[false, true])
        {
            canvas.HasOwnOrder = hasOwnOrder;
            group.TakesHits = true;
            Assert.Same(picture, HitTest.At(new(50, 50)));
            group.TakesHits = false;
            Assert.Null(HitTest.At(new(50, 50)));
        }
    }

    public void Dispose() => board.Dispose();
}
