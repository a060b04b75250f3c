/*
 * Checks colours read from hex text, and textures encoded, decoded, cropped and scaled, without
 * drawing a board. Input that cannot be used is reported by a false or null result, not by an
 * exception, and the tests hold the code to that.
 */
using SkiaSharp;

namespace LudoMivel.Engine.Tests.Drawing;

public class TextureTests
{
    [Theory]
    [InlineData("#0F2542", 15, 37, 66, 255)]
    [InlineData("486B9A80", 72, 107, 154, 128)]
    [InlineData("#f80", 255, 136, 0, 255)]
    [InlineData("#f808", 255, 136, 0, 136)]
    public void Colours_are_read_from_hex(string hex, int r, int g, int b, int a) =>
        Assert.Equal(Color.Bytes(r, g, b, a), Color.Hex(hex));

    [Theory]
    [InlineData("")]
    [InlineData("#12345")]
    [InlineData("#GGGGGG")]
    public void What_is_no_colour_is_told(string hex) => Assert.False(Color.TryHex(hex, out _));

    [Fact]
    public void Pixels_survive_a_file_and_count_from_below()
    {
        Color[] colors = [Color.White, Color.Bytes(255, 0, 0), Color.Bytes(0, 255, 0, 128), Color.Clear];
        var texture = Texture.Decode(Texture.FromPixels(2, 2, colors).ToPng())!;
        Assert.Equal(colors, texture.ReadPixels());
        Assert.Null(Texture.Decode("no picture"u8));
    }

    [Fact]
    public void A_small_file_does_not_unpack_to_a_huge_picture()
    {
        using var plain = new SKBitmap(new SKImageInfo(7500, 7500, SKColorType.Gray8, SKAlphaType.Opaque));
        using var file = plain.Encode(SKEncodedImageFormat.Png, 100);
        // Makes sure that the file really is small, so that the null below comes from the 56
        // million pixels it would unpack to.
        Assert.InRange(file.Size, 1, 200_000);
        Assert.Null(Texture.Decode(file.AsSpan()));
    }

    [Fact]
    public void The_middle_is_cut_out_and_scaled()
    {
        var wide = Texture.Paint(60, 20, (x, _) => x is >= 20 and < 40 ? Color.White : Color.Black);
        // The largest middle square of 60 by 20 is columns 20 to 39, exactly the white part. One
        // black or grey pixel in the result would mean a wrong cut or colour drawn in from outside
        // it.
        var square = wide.CopyMiddle(10, 10);
        Assert.Equal((10, 10), (square.Width, square.Height));
        Assert.All(square.ReadPixels(), pixel => Assert.Equal(Color.White, pixel));
        Assert.Equal(10, Texture.Decode(square.ToJpeg(82))!.Width);
    }
}
