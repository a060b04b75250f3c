/*
 * Checks how a Picture lays its sprite into its box: sliced borders, partial fills, kept aspect,
 * tints and turns. Most tests paint a tiny texture in code, place it on the board and compare
 * single pixels with positions worked out by hand. Textures that need sharp colour edges are made
 * with smooth set to false, so that no blended colour turns up beside an edge.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests.Drawing;

public sealed class PictureTests : IDisposable
{
    readonly Board board = new();

    /// <summary>Red corners of 4 pixels, green rims between them, blue inside.</summary>
    static Sprite Framed(float pixelsPerUnit = 100) => new(Texture.Paint(12, 12, (x, y) =>
    {
        // Counts the directions in which the pixel is in an outer strip of 4: (2, 9) is in both
        // and becomes a corner, (2, 5) in one, (5, 5) in none.
        var rims = (x is < 4 or > 7 ? 1 : 0) + (y is < 4 or > 7 ? 1 : 0);
        return rims == 2 ? Board.Red : rims == 1 ? Board.Green : Board.Blue;
    }, smooth: false), new Border(4), pixelsPerUnit);

    [Fact]
    public void A_line_thinner_than_a_pixel_shows_wherever_it_lies()
    {
        // The line runs from 20.6 to 21.4 and so misses the centres of both rows, 20.5 and 21.5.
        // It would vanish if a pixel counted only when its centre is covered.
        Board.Fill(board.Root, 10, 20.6f, 60, 0.8f, Color.White);
        var pixel = board.Draw();
        Assert.All([pixel(30, 20), pixel(30, 21)], shade => Assert.NotEqual("000000", shade));
    }

    [Theory]
    [InlineData(60, 40, 100, 1, 4)]
    [InlineData(60, 40, 50, 1, 8)]
    [InlineData(60, 40, 100, 2, 2)]
    [InlineData(60, 10, 12.5f, 1, 5)]
    public void Borders_keep_their_size_until_the_box_is_too_small(
        int width, int height, float density, float thinness, int corner)
    {
        var picture = Board.Fill(board.Root, 10, 10, width, height, Color.White, Framed(density));
        picture.Mode = PictureMode.Sliced;
        picture.PixelsPerUnitMultiplier = thinness;
        var pixel = board.Draw();
        Assert.Equal("FF0000", pixel(10 + corner - 1, 10 + corner - 1));
        Assert.Equal("00FF00", pixel(10 + corner, 10));
        Assert.Equal("FF0000", pixel(10 + width - corner, 10 + height - 1));
        Assert.Equal("00FF00", pixel(10 + width - corner - 1, 10 + height - 1));
        // At twice the corner's height the upper and lower borders meet and no blue is left, as in
        // the last case.
        if (height > corner * 2) Assert.Equal("0000FF", pixel(10 + corner, 10 + corner));
    }

    [Fact]
    public void A_painted_sprite_stands_upright()
    {
        var sprite = new Sprite(Texture.FromPixels(1, 2, [Board.Red, Board.Blue], smooth: false));
        Board.Fill(board.Root, 0, 0, 100, 100, Color.White, sprite);
        var pixel = board.Draw();
        Assert.Equal(("FF0000", "0000FF"), (pixel(50, 25), pixel(50, 75)));
    }

    [Fact]
    public void Filling_goes_to_the_right_or_around()
    {
        var bar = Board.Fill(board.Root, 0, 0, 100, 20, Board.Red);
        (bar.Mode, bar.Fill) = (PictureMode.FilledAcross, 0.25f);
        var clock = Board.Fill(board.Root, 0, 40, 60, 60, Board.Green);
        (clock.Mode, clock.Fill, clock.FillStart) = (PictureMode.FilledAround, 0.25f, FillStart.Top);
        var back = Board.Fill(board.Root, 60, 40, 40, 40, Board.Blue);
        (back.Mode, back.Fill, back.FillClockwise) = (PictureMode.FilledAround, 0.25f, false);
        var pixel = board.Draw();
        Assert.Equal(("FF0000", "000000"), (pixel(24, 10), pixel(26, 10)));
        Assert.Equal(("00FF00", "000000", "000000"), (pixel(58, 72), pixel(58, 68), pixel(28, 98)));
        Assert.Equal(("0000FF", "000000", "000000"), (pixel(98, 42), pixel(62, 42), pixel(98, 62)));
    }

    [Fact]
    public void An_aspect_is_kept_at_the_pivot()
    {
        var sprite = new Sprite(Texture.Paint(20, 10, (_, _) => Board.Red));
        var picture = Board.Fill(board.Root, 0, 0, 100, 100, Color.White, sprite);
        // A 20 by 10 sprite fits the square at 100 by 50. With the pivot in the middle it spans
        // heights 25 to 75; with the pivot at the bottom, 0 to 50.
        picture.KeepAspect = true;
        Assert.Equal(("000000", "FF0000"), (board.Draw()(50, 20), board.Draw()(50, 50)));
        picture.Box.Pivot = new Vector2(0.5f, 0);
        picture.Box.Position = new Vector2(50, 0);
        Assert.Equal(("FF0000", "000000"), (board.Draw()(50, 20), board.Draw()(50, 60)));
    }

    [Fact]
    public void Tints_fades_and_groups_multiply()
    {
        var group = Board.At(board.Root, 0, 0, 100, 100).Add<FadeGroup>();
        group.Alpha = 0.5f;
        var sprite = new Sprite(Texture.Paint(4, 4, (_, _) => Color.White));
        var picture = Board.Fill(group.Node, 0, 0, 100, 100, new Color(1, 0.5f, 0), sprite);
        picture.Tint = new Color(1, 1, 1, 0.5f);
        // Group and tint give 0.5 * 0.5 = 0.25, so red is 64 (hex 40) and the half green 32 (hex
        // 20). Repeated draws must not change that. Once the group above is ignored, the tint's
        // 0.5 remains and both double.
        for (var i = 0; i < 8; i++) Assert.Equal("402000", board.Draw()(50, 50));
        picture.Node.Add<FadeGroup>().IgnoresAbove = true;
        Assert.Equal("804000", board.Draw()(50, 50));
    }

    [Fact]
    public void A_released_texture_leaves_a_plain_rectangle()
    {
        var texture = Texture.Paint(4, 4, (_, _) => Color.Clear);
        Board.Fill(board.Root, 0, 0, 100, 100, Board.Red, new Sprite(texture));
        Assert.Equal("000000", board.Draw()(50, 50));
        // The sprite still refers to the destroyed texture; the picture then fills its box with
        // its plain colour instead of failing.
        texture.Destroy();
        Assert.Equal("FF0000", board.Draw()(50, 50));
    }

    [Fact]
    public void Half_a_turn_about_the_upright_axis_mirrors()
    {
        var sprite = new Sprite(Texture.FromPixels(2, 1, [Board.Red, Board.Blue], smooth: false));
        var picture = Board.Fill(board.Root, 0, 0, 100, 100, Color.White, sprite);
        Assert.Equal("FF0000", board.Draw()(10, 50));
        picture.Box.Rotation = new Vector3(0, 180, 0);
        Assert.Equal("0000FF", board.Draw()(10, 50));
    }

    public void Dispose() => board.Dispose();
}
