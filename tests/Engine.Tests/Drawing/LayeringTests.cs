/*
 * Checks which colour reaches a pixel once canvases, masks, effects, text and the canvas scaler
 * have had their say. board.Draw() gives a function from a position, counted from the lower left,
 * to a hex colour, and a pixel that nothing covers reads 000000. The tests build a scene, draw it,
 * change one property and draw again, so each expected colour rests on the changes made before it.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests.Drawing;

public sealed class LayeringTests : IDisposable
{
    readonly Board board = new();

    [Fact]
    public void Canvases_are_ranked_by_order_wherever_they_sit()
    {
        var inner = Board.At(board.Root, 0, 0, 100, 100);
        Board.Fill(inner, 0, 0, 100, 100, Board.Red);
        Board.Fill(board.Root, 0, 0, 100, 100, Board.Green);
        var other = TestApp.Show(_ => new Node("Other").Add<Canvas>(c => c.Order = 5));
        Board.Fill(other, 0, 0, 100, 100, Board.Blue);
        var canvas = inner.Add<Canvas>();
        Assert.Equal("0000FF", board.Draw()(50, 50));
        (canvas.HasOwnOrder, canvas.Order) = (true, 6);
        Assert.Equal("FF0000", board.Draw()(50, 50));
        canvas.Order = 4;
        Assert.Equal("0000FF", board.Draw()(50, 50));
        other.Get<Canvas>()!.Enabled = false;
        Assert.Equal("FF0000", board.Draw()(50, 50));
        // At 0 the canvas still covers the root's green picture, though it sits before it among
        // the children; at -1 it falls behind.
        canvas.Order = 0;
        Assert.Equal("FF0000", board.Draw()(50, 50));
        canvas.Order = -1;
        Assert.Equal("00FF00", board.Draw()(50, 50));
    }

    [Fact]
    public void Masks_nest_and_single_elements_leave_them()
    {
        var window = Board.At(board.Root, 0, 0, 80, 100);
        window.Add<ClipRect>();
        // The disc's own colour is clear, so it is the alpha of the sprite, a circle of radius 50,
        // that masks. (90, 50) is inside the circle but past the window's 80, so both masks must
        // let a pixel through. (5, 5) and (5, 95) are both outside the circle; the first is green
        // because that picture leaves the masks.
        var disc = Board.Fill(window, 0, 0, 100, 100, Color.Clear, new Sprite(Texture.Paint(100, 100,
            (x, y) => (x - 49.5f) * (x - 49.5f) + (y - 49.5f) * (y - 49.5f) < 2500 ? Color.White : Color.Clear)));
        disc.Node.Add<ClipShape>();
        var content = Board.Fill(disc.Node, 0, 0, 100, 100, Board.Red);
        var over = Board.Fill(disc.Node, 0, 0, 10, 10, Board.Green);
        over.IsMasked = false;
        Board.Fill(disc.Node, 40, 40, 60, 20, Board.Blue);
        var pixel = board.Draw();
        Assert.Equal(("FF0000", "0000FF", "000000"), (pixel(50, 20), pixel(60, 50), pixel(90, 50)));
        Assert.Equal(("00FF00", "000000"), (pixel(5, 5), pixel(5, 95)));
        disc.Get<ClipShape>()!.Enabled = false;
        Assert.Equal("FF0000", board.Draw()(5, 95));
    }

    [Fact]
    public void A_masking_picture_shows_when_it_is_told_to()
    {
        var mask = Board.Fill(board.Root, 0, 0, 100, 100, Board.Green);
        var clip = mask.Node.Add<ClipShape>();
        Assert.Equal("00FF00", board.Draw()(50, 50));
        clip.ShowsGraphic = false;
        Assert.Equal("000000", board.Draw()(50, 50));
    }

    [Fact]
    public void Soft_masks_fade_inwards()
    {
        var window = Board.At(board.Root, 0, 0, 100, 100);
        // The fade runs from the edge to 40 inside it, so 20 from either side gives about half of
        // 255, and the middle stays full.
        window.Add<ClipRect>().Softness = new Vector2(40, 0);
        Board.Fill(window, 0, 0, 100, 100, Board.Red);
        var pixel = board.Draw();
        int Red(int x) => Convert.ToInt32(pixel(x, 50)[..2], 16);
        Assert.InRange(Red(20), 120, 136);
        Assert.InRange(Red(80), 120, 136);
        Assert.Equal(255, Red(50));
    }

    [Fact]
    public void Effects_copy_what_those_before_them_made()
    {
        var picture = Board.Fill(board.Root, 40, 40, 20, 20, Board.Red);
        var outline = picture.Node.Add<Outline>();
        (outline.Color, outline.Distance) = (Board.Green, new Vector2(4, 4));
        // The outline widens the picture's 40 to 60 into 36 to 64. The shadow moves picture and
        // outline together by 10 and so reaches 74, not just 70: (72, 50) is blue and (75, 50) is
        // empty. Adding the effects in the other order would change this.
        var shadow = picture.Node.Add<Shadow>();
        (shadow.Color, shadow.Distance) = (Board.Blue, new Vector2(10, 0));
        var pixel = board.Draw();
        Assert.Equal(("FF0000", "00FF00", "00FF00"), (pixel(50, 50), pixel(37, 50), pixel(62, 62)));
        Assert.Equal(("0000FF", "0000FF", "000000"), (pixel(72, 50), pixel(66, 37), pixel(75, 50)));
        picture.Color = Board.Red.WithAlpha(0);
        Assert.Equal("000000", board.Draw()(72, 50));
        // x = 65 is past the outline's 64, so what shows there can come from the shadow alone.
        // Until now the shadow had faded with the picture's alpha of 0.
        shadow.FollowsAlpha = false;
        Assert.Equal("0000FF", board.Draw()(65, 50));
        shadow.Enabled = false;
        Assert.Equal("000000", board.Draw()(65, 50));
    }

    [Fact]
    public void A_text_is_seen_where_it_leaves_its_box()
    {
        // The box ends at x = -10, off the screen, and the unwrapped letters run out of it to the
        // right. Leaving out graphics by their box alone would lose them.
        var text = Board.At(board.Root, -60, 0, 50, 100).Add<Label>();
        (text.Text, text.Size, text.Wrap, text.Align) = ("MMMMMM", 60, false, TextAlign.Left);
        var pixel = board.Draw();
        Assert.Contains(Enumerable.Range(0, 40), x => pixel(x, 50) != "000000");
    }

    [Fact]
    public void A_canvas_fills_the_screen_in_the_units_of_its_scaler()
    {
        App.Screen.Size = new Vector2(540, 1920);
        var scaler = board.Root.Add<CanvasScaler>();
        Assert.Equal(new Vector2(1080, 3840), board.Root.Box.Size);
        // By width alone one unit is 0.5 pixels here, by height alone 1. Half way is the geometric
        // mean, 0.5 to the power 0.5 or about 0.707, so the width is 540 / 0.707, about 764 units.
        scaler.Match = 0.5f;
        Assert.Equal(540 * MathF.Sqrt(2), board.Root.Box.Width, 0.01f);
        board.Root.Box.Stretch();
        Assert.Equal(540, board.Root.Box.ToScreen(board.Root.Box.Rect.Max).X, 0.01f);
        App.Screen.Size = new Vector2(1080, 1920);
        Assert.Equal(new Vector2(1080, 1920), board.Root.Box.Size);
    }

    public void Dispose() => board.Dispose();
}
