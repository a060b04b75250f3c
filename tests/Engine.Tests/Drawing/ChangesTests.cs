using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine.Tests.Drawing;

/// <summary>Drawing only what changed must leave the same picture as drawing everything.</summary>
public sealed class ChangesTests : IDisposable
{
    /// <summary>Stretched sprites come out a little different when another part of the canvas is drawn.</summary>
    const int Rounding = 24;

    static readonly SKImageInfo Info = new(100, 100, SKColorType.Bgra8888, SKAlphaType.Premul);

    readonly Board board = new();
    readonly SKSurface kept = SKSurface.Create(Info), fresh = SKSurface.Create(Info);
    readonly Renderer renderer = new();
    readonly Random random = new(7);

    [Fact]
    public void A_kept_picture_follows_every_change()
    {
        var stripes = Texture.Paint(16, 16, (x, y) => (x + y) % 5 < 3 ? Color.White : Color.Clear);
        var sprite = new Sprite(stripes, new Border(5));
        for (var i = 0; i < 12; i++) Grow(sprite);
        renderer.Draw(kept.Canvas, 100, 100);
        for (var step = 0; step < 400; step++)
        {
            var change = Change(sprite);
            App.Frame.Step();
            renderer.Draw(kept.Canvas, 100, 100, showsLast: App.Frame.BeginDrawing());
            new Renderer().Draw(fresh.Canvas, 100, 100);
            var difference = Pixels(kept).Zip(Pixels(fresh), (a, b) => Math.Abs(a - b)).Max();
            Assert.True(difference <= Rounding, $"step {step}: {change} leaves a difference of {difference}");
        }
    }

    public void Dispose()
    {
        kept.Dispose();
        fresh.Dispose();
        board.Dispose();
    }

    Node Grow(Sprite sprite)
    {
        var all = board.Root.SelfAndBelow().ToList();
        var parent = all[random.Next(all.Count)];
        var node = Board.At(parent, random.Next(70), random.Next(70), random.Next(10, 60), random.Next(10, 60));
        if (random.Next(4) == 0)
        {
            var label = node.Add<Label>();
            (label.Text, label.Size) = ("Ludo", 20);
            return node;
        }
        var picture = node.Add<Picture>();
        if (random.Next(2) == 0) (picture.Sprite, picture.Mode) = (sprite, PictureMode.Sliced);
        else picture.Color = Tone();
        return node;
    }

    string Change(Sprite sprite)
    {
        var all = board.Root.SelfAndBelow().Skip(1).ToList();
        var node = all[random.Next(all.Count)];
        var kind = random.Next(14);
        switch (kind)
        {
            case 0: node.Box.Position += new Vector2(random.Next(-9, 9), random.Next(-9, 9)); break;
            case 1: node.Box.SizeDelta = new Vector2(random.Next(5, 60)); break;
            case 2: node.Box.Turn = random.Next(90); break;
            case 3 when node.Get<Picture>()?.Sprite is null: node.Get<Graphic>()!.Color = Tone(); break;
            case 3: node.Get<Graphic>()!.Color = Color.White.WithAlpha(Tone().R); break;
            case 4: node.Active = !node.Active; break;
            case 5: node.GetOrAdd<FadeGroup>().Alpha = random.NextSingle(); break;
            case 6: node.GetOrAdd<ClipRect>().Enabled = random.Next(2) == 0; break;
            case 7: node.GetOrAdd<ClipShape>().Enabled = random.Next(2) == 0; break;
            case 8: node.GetOrAdd<Shadow>().Distance = new Vector2(random.Next(-9, 9), 4); break;
            case 9: node.GetOrAdd<Outline>().Enabled = random.Next(2) == 0; break;
            case 10: node.SiblingIndex = random.Next(5); break;
            case 11: node.Get<Graphic>()!.IsMasked = random.Next(2) == 0; break;
            case 12: Grow(sprite); break;
            case 13 when all.Count > 10 && node.ChildCount == 0: node.Destroy(); break;
        }
        return $"change {kind}";
    }

    Color Tone() => new(random.NextSingle(), random.NextSingle(), random.NextSingle(), 0.8f);

    static byte[] Pixels(SKSurface surface)
    {
        surface.Canvas.Flush();
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }
}
