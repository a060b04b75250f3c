/*
 * Moves a scroll view by finger, wheel, scrollbar and code, and checks where its content ends up.
 * The view is 300 high and its content 900, so the offset runs from 0 at the top to 600 at the
 * bottom. Input goes through Hand, or through Tell where single moves matter, and takes effect as
 * frames are stepped.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests.Controls;

public sealed class ScrollViewTests : IDisposable
{
    readonly Page page = new();
    readonly ScrollView view;

    public ScrollViewTests() => view = List(page.Area("List", 100, 100, 400, 300), height: 900);

    float Offset => view.Content!.Position.Y;

    /// <summary>
    /// The offset is (1 − position) × 600, so 0.25 gives 450.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, 600)]
    [InlineData(0.25f, 450)]
    public void Positions_count_from_the_bottom(float position, float offset)
    {
        view.VerticalPosition = position;
        Assert.Equal(offset, Offset, 0.01f);
        Assert.Equal(position, view.VerticalPosition, 0.0001f);
    }

    [Fact]
    public void A_dragged_content_follows_the_finger_and_stays()
    {
        // The finger goes up 120 but the content only 100, as the first 20 are used up before the
        // drag takes hold.
        Hand.DragFrom(new(300, 200), new(0, 120), seconds: 0.1);
        Assert.Equal(100, Offset, 0.01f);
        Hand.Wait(1);
        Assert.Equal(100, Offset, 0.01f);
    }

    [Fact]
    public void Its_speed_runs_out_over_the_same_way_at_any_frame_rate()
    {
        // A slowdown applied per frame without regard to its length would give different ways at
        // 60 and at 10 frames a second.
        foreach (var step in new[] { 1 / 60.0, 1 / 10.0 })
        {
            view.VerticalPosition = 1;
            view.Velocity = new(0, 1000);
            // After five seconds about e^−10 of the speed is left, so the way still missing is far
            // below the tolerance. The whole way, about 499, stays short of the end at 600, which
            // would otherwise cut it off.
            for (var time = 0.0; time < 5; time += step)
            {
                App.Clock.Advance(step);
                App.Frame.Step();
            }
            // The way is the speed divided by the logarithm of what a second leaves of it.
            Assert.Equal(1000 / 2.00248f, Offset, 0.6f);
        }
    }

    [Fact]
    public void An_elastic_content_gives_way_beyond_its_end_and_springs_back()
    {
        // The content is at its top, so pulling down takes it past the end and the offset goes
        // negative. The first move of 50 only starts the drag; the second makes the pull of 100.
        Tell(RawInput.Press(new(300)), RawInput.Move(new(300, 250)), RawInput.Move(new(300, 150)));
        // 100 units of pull on a view of 300: 300 × (1 − 1 / (1 + 0.55 / 3)).
        Assert.Equal(-46.48f, Offset, 0.01f);
        Hand.Wait(0.5);
        Tell(RawInput.Release(new(300, 150)));
        var last = Offset;
        // In every frame the offset must lie between the last one and 0: it comes back without
        // turning round and without swinging over.
        for (var frame = 0; frame < 60; frame++)
        {
            Hand.Frame();
            Assert.InRange(Offset, last, 0.001f);
            last = Offset;
        }
        Assert.Equal(0, Offset, 0.001f);
    }

    [Fact]
    public void A_clamped_content_stops_at_its_end()
    {
        view.Movement = ScrollMovement.Clamped;
        Tell(RawInput.Press(new(300)), RawInput.Move(new(300, 250)), RawInput.Move(new(300, 150)));
        Assert.Equal(0, Offset, 0.001f);
        // Starts at the bottom, at 600. With the content cut to 500 only 500 − 300 = 200 remain,
        // and the next frame must pull the offset back to that.
        view.VerticalPosition = 0;
        view.Content!.SetHeight(500);
        Hand.Frame();
        Assert.Equal(200, Offset, 0.001f);
    }

    [Fact]
    public void A_notch_of_the_wheel_moves_it_by_five_times_the_sensitivity()
    {
        // Two notches down give 240, so 120 a notch. Twenty up would be 2400 but stop at the top.
        Hand.Scroll("List", -2);
        Assert.Equal(240, Offset, 0.01f);
        Hand.Scroll("List", 20);
        Assert.Equal(0, Offset, 0.01f);
        view.Sensitivity = 0;
        Hand.Scroll("List", -2);
        Assert.Equal(0, Offset, 0.01f);
    }

    [Fact]
    public void A_bar_shows_and_moves_it_and_hides_when_all_is_seen()
    {
        var track = page.Area("Track", 520, 100, 20, 300);
        var bar = track.Add<Scrollbar>();
        bar.Handle = Page.Area(track, "Handle", 0, 0, 20, 0).Box.Stretch();
        bar.Direction = TrackDirection.BottomToTop;
        (view.VerticalBar, view.VerticalBarMode) = (bar, ScrollbarMode.WhenNeeded);
        Hand.Frame();
        // The size is the visible share, 300 / 900, which makes the handle 100 of the track's 300.
        Assert.Equal((1, 1 / 3f), (bar.Value, bar.Size));
        Assert.Equal(100, bar.Handle.Height, 0.01f);

        // The handle can travel 300 − 100 = 200, so 110 down leaves 1 − 110 / 200 = 0.45. Unlike
        // on the content, the whole way of the finger counts. The tap then hits the track below
        // the handle.
        Hand.DragFrom(new(530, 350), new(0, -110), seconds: 0.5);
        Assert.Equal(0.45f, view.VerticalPosition, 0.001f);
        Hand.TapAt(new(530, 105));
        Assert.Equal(600, Offset, 0.01f);

        view.Content!.SetHeight(200);
        Hand.Wait(0.1);
        Assert.False(track.Active);
    }

    [Fact]
    public void A_drag_goes_to_the_view_that_can_move_that_way()
    {
        var strip = Page.Area(view.Content!.Node, "Strip", 0, 600, 400, 300).Add<ScrollView>();
        strip.Vertical = false;
        strip.Content = Page.Area(strip.Node, "Cards", 0, 0, 1000, 300).Box;
        strip.Content.At(new(0, 0.5f), Vector2.Zero, new(1000, 300));
        Hand.DragFrom(new(300, 200), new(0, 120), seconds: 0.1);
        Assert.Equal((100f, 0f), (MathF.Round(Offset), strip.Content.Position.X));
        // The content has moved up by 100, so the strip now begins at y = 200 and this point still
        // lies on it.
        Hand.DragFrom(new(300, 250), new(-120, 0), seconds: 0.1);
        Assert.Equal((100f, -100f), (MathF.Round(Offset), MathF.Round(strip.Content.Position.X)));
    }

    [Fact]
    public void Rows_out_of_sight_are_brought_into_view()
    {
        var row = Page.Area(view.Content!.Node, "Row", 0, 200, 400, 50).Box;
        // The row's lower edge is 200 above the content's bottom. It comes into sight at 600 − 200
        // = 400, the smallest move that shows the whole row, and a second call changes nothing.
        view.Reveal(row);
        Assert.Equal(400, Offset, 0.01f);
        view.Reveal(row);
        Assert.Equal(400, Offset, 0.01f);
        // The row's top is now at 910, beyond the content's 900. Showing it all would need an
        // offset of −10, which is held at 0.
        row.Position = new(0, 860);
        view.Reveal(row);
        Assert.Equal(0, Offset, 0.01f);
    }

    [Fact]
    public void A_still_list_costs_no_memory()
    {
        // The first second lets everything settle, so that only the steady state is measured. Even
        // one allocation per frame on this thread fails the test.
        Hand.Wait(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Hand.Wait(1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    public void Dispose() => page.Dispose();

    static ScrollView List(Node node, float height)
    {
        var view = node.Add<ScrollView>();
        node.Add<ClipRect>();
        view.Horizontal = false;
        view.Content =
            Page.Area(node, "Content", 0, 0, 400, height).Box.At(new(0.5f, 1), Vector2.Zero, new(400, height));
        return view;
    }

    /// <summary>
    /// Steps a frame after each input, so that the moves arrive one by one and not merged into a
    /// single frame.
    /// </summary>
    static void Tell(params RawInput[] inputs)
    {
        foreach (var input in inputs)
        {
            App.Input.Hear(input);
            Hand.Frame();
        }
    }
}
