/*
 * Checks that the renderer leaves out needless work and that the kept pixels still match a full
 * drawing. KeptScreen.Step runs frames and gives the parts touched by the last of them, so an
 * empty result speaks for that frame alone. Differences draws everything afresh and compares,
 * which is why it often follows a check that something was spared. Counted tells how often a
 * graphic was really drawn, as opposed to copied from a kept picture.
 */
using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine.Tests.Drawing;

/// <summary>What the renderer spares itself, and what must not suffer for it.</summary>
public sealed class SparingTests : IDisposable
{
    sealed class Counted : Graphic
    {
        /// <summary>
        /// One paint serves every instance, so its colour has to be set right before each use.
        /// </summary>
        static readonly SKPaint Ink = new();

        public int Draws { get; private set; }

        /// <summary>
        /// Graphics with equal values here may share one kept drawing, so what tells two of them
        /// apart belongs in it; in these tests that is the colour.
        /// </summary>
        protected override int? SharedLook => Color.GetHashCode();

        protected override void Draw(SKCanvas canvas, in Ink ink)
        {
            Draws++;
            Ink.ColorF = ink.Of(Color);
            canvas.DrawRect(0, 0, Box.Width, Box.Height, Ink);
        }
    }

    static readonly Sprite Solid = new(Texture.Paint(4, 4, (_, _) => Color.White));
    readonly Board board = new();
    readonly KeptScreen screen = new();

    public void Dispose()
    {
        screen.Dispose();
        board.Dispose();
    }

    [Fact]
    public void What_is_written_and_written_back_in_one_frame_is_not_drawn()
    {
        var picture = Board.Fill(board.Root, 10, 10, 30, 30, Board.Red);
        var label = Board.At(board.Root, 50, 50, 40, 30).Add<Label>(label => (label.Text, label.Size) = ("Six", 20));
        screen.Step();

        (picture.Color, picture.Node.Active, label.Text, label.Size) = (Board.Green, false, "One", 10);
        (picture.Color, picture.Node.Active, label.Text, label.Size) = (Board.Red, true, "Six", 20);
        Assert.Empty(screen.Step());

        (label.Text, label.Size) = ("One", 10);
        // Only the text goes back. The size stays at 10, so the label does differ from what was
        // drawn.
        label.Text = "Six";
        Assert.NotEmpty(screen.Step());
    }

    [Fact]
    public void What_moves_under_an_opaque_page_is_not_drawn_until_it_comes_out()
    {
        var mover = Board.Fill(board.Root, 10, 10, 20, 20, Board.Red);
        var page = Board.Fill(board.Root, 0, 0, 40, 100, Board.Green);
        screen.Step();
        Action move = () => mover.Box.Position += new Vector2(3, 0);

        // After two moves the picture spans 16 to 36, still under the page that ends at 40. Three
        // more bring it to 45, so it sticks out and must be drawn.
        Assert.Empty(screen.Step(2, move));
        Assert.NotEmpty(screen.Step(3, move));
        Assert.Equal(0, screen.Differences().Max());

        page.Color = Color.White;
        Assert.NotEmpty(screen.Step());
        Assert.Equal(0, screen.Differences().Max());
    }

    [Fact]
    public void Only_a_page_that_fills_the_screen_hides_what_lies_below()
    {
        var below = Board.Fill(board.Root, 10, 10, 20, 20, Board.Red).Node;
        var card = Board.Fill(board.Root, 0, 0, 90, 100, Board.Green);
        var over = Board.Fill(board.Root, 10, 10, 20, 20, Board.Red).Node;
        screen.Step();
        // The card covers this picture completely, yet it counts as seen, because the card is 10
        // short of the screen's width.
        Assert.True(below.IsSeen);

        card.Box.At(Vector2.Zero, Vector2.Zero, new(100), Vector2.Zero);
        screen.Step();
        Assert.Equal((false, true, true), (below.IsSeen, card.Node.IsSeen, over.IsSeen));
        card.Color = Board.Green.WithAlpha(0.9f);
        screen.Step();
        Assert.True(below.IsSeen);

        card.Color = Board.Green;
        screen.Step();
        Assert.False(below.IsSeen);
        // Nothing need be drawn for it to count as gone.
        card.Node.Active = false;
        Assert.True(below.IsSeen);
    }

    [Fact]
    public void Two_blinkers_far_apart_leave_all_between_them_alone_and_no_garbage()
    {
        var first = Board.Fill(board.Root, 2, 2, 4, 4, Board.Red).Node;
        var between = Board.At(board.Root, 20, 20, 60, 60).Add<Counted>();
        var last = Board.Fill(board.Root, 90, 90, 4, 4, Board.Red).Node;
        Action blink = () => first.Active = last.Active = !first.Active;
        screen.Step(5, blink);

        // The first five frames let buffers grow to their size. The counter is per thread, so work
        // on other threads does not disturb it, and the delegate is made beforehand so that it is
        // not counted.
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        screen.Step(5, blink);
        Assert.Equal(bytes, GC.GetAllocatedBytesForCurrentThread());
        // The blinkers sit in opposite corners. Joining their areas into one rectangle would take
        // in the middle and draw this graphic again.
        Assert.Equal(1, between.Draws);
    }

    [Fact]
    public void Changes_of_inactive_objects_ask_for_no_drawing_but_show_later()
    {
        var hidden = Board.At(board.Root, 0, 0, 50, 50);
        var picture = Board.Fill(hidden, 10, 10, 30, 30, Board.Red);
        screen.Step();
        hidden.Active = false;
        screen.Step();

        (picture.Color, picture.Box.Position) = (Board.Blue, new Vector2(60));
        // This is asked before the next step, since a step ends the frame and the answer would
        // then be about another one.
        Assert.False(App.Frame.NeedsDrawing);
        hidden.Active = true;
        screen.Step();
        Assert.Equal(0, screen.Differences().Max());
    }

    [Theory]
    [InlineData(1f, 0)]
    [InlineData(0.9f, 1)]
    public void What_lies_under_something_opaque_is_not_drawn(float alpha, int draws)
    {
        var under = Board.At(board.Root, 20, 20, 40, 40).Add<Counted>();
        Board.Fill(board.Root, 10, 10, 80, 80, Board.Red.WithAlpha(alpha));
        screen.Step();
        Assert.Equal(draws, under.Draws);
    }

    [Fact]
    public void A_scrolled_graphic_is_drawn_only_a_few_times()
    {
        var row = Board.At(board.Root, 10, 0, 80, 20).Add<Counted>();
        // The row travels 200 * 0.37 = 74 and stays on the screen. At most 15 draws in 200 frames
        // means that it is mostly moved as a kept picture.
        screen.Step(200, () => row.Box.Position += new Vector2(0, 0.37f));
        Assert.InRange(row.Draws, 1, 15);
        Assert.Equal(0, screen.Differences().Max());
    }

    [Fact]
    public void Graphics_that_look_alike_share_one_drawing()
    {
        var list = Board.At(board.Root, 0, 0, 100, 100);
        var cards = Enumerable.Range(0, 8).Select(i => Board.At(list, 10, i * 10, 80, 8).Add<Counted>()).ToList();
        cards[3].Color = Board.Red;
        screen.Step(5, () => list.Box.Position += Vector2.UnitY);
        // Eight cards drawn one by one in three frames make 24; the 2 are one shared drawing for
        // each colour, white and red. Separate kept drawings would add 8 instead.
        Assert.Equal(8 * 3 + 2, cards.Sum(card => card.Draws));
        Assert.Equal(0, screen.Differences().Max());
    }

    [Fact]
    public void Slow_motion_moves_by_fractions_of_a_pixel()
    {
        var dot = new Sprite(Texture.Paint(9, 9, (x, y) => x == 4 && y == 4 ? Color.White : Color.Clear));
        var box = Board.Fill(board.Root, 20, 20, 9, 9, Color.White, dot).Box;
        for (var frame = 1; frame <= 60; frame++)
        {
            box.Position += new Vector2(0.05f, 0);
            screen.Step();
            // Pixels holds four bytes for each pixel, row after row, so i % 100 is the column. The
            // dot is white, so one channel is enough to measure its light.
            var light = screen.Pixels.Chunk(4).Select((pixel, i) => (X: i % 100, Light: pixel[0])).ToList();
            // The mean column weighted by light finds the dot between pixels: it starts at 20 + 4
            // = 24 and gains 0.05 a frame. Snapping to whole pixels would be up to 0.5 off, well
            // past the tolerance.
            var middle = (double)light.Sum(p => p.X * p.Light) / light.Sum(p => p.Light);
            Assert.Equal(24 + frame * 0.05, middle, tolerance: 0.13);
        }
    }

    [Fact]
    public void Pictures_that_touch_show_no_seam_wherever_they_stand()
    {
        var strip = Board.At(board.Root, -5, 0, 120, 100);
        // Sixteen strips of 7.3 reach from -5 to 111.8 and drift by 1.37 in all, so they cover the
        // screen throughout. A gap or a soft edge between two of them would pull some channel
        // below 255.
        for (var i = 0; i < 16; i++) Board.Fill(strip, i * 7.3f, -1, 7.3f, 102, Color.White, Solid);
        for (var frame = 0; frame < 100; frame++)
        {
            strip.Box.Position += new Vector2(0.0137f, 0);
            screen.Step();
            Assert.Equal(255, screen.Pixels.Min());
        }
    }

    [Fact]
    public void The_caret_of_a_field_blinks_in_a_kept_picture()
    {
        board.Root.Add<InputRouter>();
        var field = Board.At(board.Root, 0, 20, 100, 60).MakeInputField("");
        field.Select();
        var drawn = 0;
        screen.Step(3);
        // Twenty frames of 0.1 seconds make two seconds. Few touched parts in that time mean that
        // drawing happens when the caret changes, not in each frame; the range leaves the exact
        // rhythm open.
        for (var frame = 0; frame < 20; frame++)
            drawn += screen.Step(before: () => App.Clock.Advance(0.1)).Count;
        Assert.InRange(drawn, 2, 6);
    }
}
