using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine.Tests;

/// <summary>One picture with every feature of texts, written to out/text.png for the eye.</summary>
public class TextSheet
{
    private const string Prose = "Two players roll, four may join. The first to bring all tokens home takes the prize of ₦12,500.";

    private static readonly string Root = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../.."));

    private static readonly SKColorF White = new(1, 1, 1), Gold = new(0.96f, 0.81f, 0.46f), Brown = new(0.44f, 0.17f, 0);

    private static readonly (string Text, TextStyle Style, TextInk Ink)[] Cells =
    [
        ("Regular, wrapped. " + Prose, new() { Size = 26 }, new(White)),
        (Prose, new() { Size = 26, Overflow = TextOverflow.Ellipsis, Font = Font.Medium }, new(White)),
        (Prose, new() { Size = 26, Overflow = TextOverflow.Cut, Wrap = false, Font = Font.SemiBold }, new(White)),
        (Prose, new() { AutoSize = true, MinSize = 10, MaxSize = 60, Align = TextAlign.Center }, new(White)),
        ("GOLD", new() { Size = 110, Font = Font.Black, Align = TextAlign.Center },
            new(White) { Gradient = new(White, Gold, Gold, new SKColorF(1, 0.3f, 0.2f)) }),
        ("Ridero\nVar", new() { Size = 80, Font = Font.Black, LineSpacing = -18, CharacterSpacing = -2, Align = TextAlign.Midline },
            new(White)
            {
                Gradient = new(White, Gold),
                Look = new TextLook { OutlineColor = Brown, OutlineWidth = 0.05f, ShadowColor = new(0, 0, 0, 0.6f), ShadowOffset = new Vector2(0.03f, -0.06f), ShadowSoftness = 0.03f },
            }),
        ("<b><i><color=#F4CF75>Ludo</color><color=#A2C8F1>Mivel</color></i></b> <size=60%>small</size> <u>under <color=#EE9AA1>line</color></u> <b>bold</b> <i>slanted</i> <link=\"terms\"><u>Terms</u></link> 1 < 2 <x>",
            new() { Size = 34 }, new(White)),
        ("<b>Player</b> with <color=#ff0000>tags</color>", new() { Size = 30, Markup = false }, new(White)),
        ("Emoji 🏆 and signs ✓ ★ ♛ ₵, é à ñ ŋ ɓ ṣ ọ́, 漢字, 👨‍👩‍👧.", new() { Size = 30, Margins = new Margins(20, 10, 20, 10) }, new(White)),
        ("upper case, spaced", new() { Size = 26, Style = FontStyle.UpperCase, CharacterSpacing = 12, WordSpacing = 40, Align = TextAlign.BottomRight }, new(Gold)),
        ("First paragraph, two lines long here.\nSecond paragraph.", new() { Size = 24, ParagraphSpacing = 60, LineSpacing = 10, Font = new Font(Font.OpenSans) }, new(White)),
        ("Three lines at most. " + Prose + Prose, new() { Size = 26, MaxLines = 3, Overflow = TextOverflow.Ellipsis, Align = TextAlign.Left }, new(White)),
    ];

    [Fact]
    public void Draws()
    {
        const int width = 420, height = 200, gap = 20, columns = 3;
        InlinePictures.AddFolder(Path.Combine(Root, "src/Game/Resources/Emoji"));
        using var surface = SKSurface.Create(new SKImageInfo(columns * (width + gap) + gap, 4 * (height + gap) + gap));
        var canvas = surface.Canvas;
        canvas.Clear(new SKColor(12, 28, 48));
        using var frame = new SKPaint { Color = new SKColor(40, 70, 100), Style = SKPaintStyle.Stroke };
        for (var i = 0; i < Cells.Length; i++)
        {
            var (text, style, ink) = Cells[i];
            canvas.Save();
            canvas.Translate(gap + i % columns * (width + gap), gap + i / columns * (height + gap));
            canvas.DrawRect(0, 0, width, height, frame);
            TextLayout.Of(text, style, width, height).Draw(canvas, ink);
            canvas.Restore();
        }
        using var picture = surface.Snapshot().Encode(SKEncodedImageFormat.Png, 90);
        var file = Path.Combine(Root, "out/text.png");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, picture.ToArray());
        Assert.True(picture.Size > 10_000);
    }
}
