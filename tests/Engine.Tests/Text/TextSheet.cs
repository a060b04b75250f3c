/*
 * Draws a grid of sample texts into one picture and saves it for someone to look at. Cells holds
 * each sample with its style and colours; Draws walks through them, lays each out in a box of the
 * same size, and encodes the whole as PNG. The test itself checks little more than that a picture
 * came out, so a wrong look has to be seen by eye. To show a further feature, add a cell and mind
 * the fixed number of rows.
 */
using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine.Tests;

/// <summary>One picture with every feature of texts, written to out/text.png for the eye.</summary>
public class TextSheet
{
    const string Prose =
        "Two players roll, four may join. The first to bring all tokens home takes the prize of ₦12,500.";

    /// <summary>
    /// Five steps up lead from the build's output folder, through bin and the project and tests
    /// folders, to the top of the repository. The emoji folder and the written picture both hang on
    /// this depth.
    /// </summary>
    static readonly string Root = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../.."));

    static readonly Color White = Color.White, Gold = new(0.96f, 0.81f, 0.46f), Brown = new(0.44f, 0.17f, 0);

    static readonly TextLook Rimmed = new()
    {
        OutlineColor = Brown, OutlineWidth = 0.05f,
        ShadowColor = new Color(0, 0, 0, 0.6f), ShadowOffset = new Vector2(0.03f, -0.06f), ShadowSoftness = 0.03f,
    };

    /// <summary>
    /// The place in this list is the place in the picture, three to a row from the top left. The
    /// fifteen cells fill five rows.
    /// </summary>
    static readonly (string Text, TextStyle Style, TextColors Colors)[] Cells =
    [
        ("Regular, wrapped. " + Prose, new() { Size = 26 }, new(White)),
        (Prose, new() { Size = 26, Overflow = TextOverflow.Ellipsis, Font = Font.Medium }, new(White)),
        (Prose, new() { Size = 26, Overflow = TextOverflow.Cut, Wrap = false, Font = Font.SemiBold }, new(White)),
        (Prose, new() { AutoSize = true, MinSize = 10, MaxSize = 60, Align = TextAlign.Center }, new(White)),
        ("GOLD", new() { Size = 110, Font = Font.Black, Align = TextAlign.Center },
            new(White) { Gradient = new(White, Gold, Gold, new Color(1, 0.3f, 0.2f)) }),
        ("Ridero\nVar",
            new() { Size = 80, Font = Font.Black, LineSpacing = -18, CharacterSpacing = -2, Align = TextAlign.Midline },
            new(White) { Gradient = new(White, Gold), Look = Rimmed }),
        ("<b><i><color=#F4CF75>Ludo</color><color=#A2C8F1>Mivel</color></i></b> <size=60%>small</size> "
            + "<u>under <color=#EE9AA1>line</color></u> <b>bold</b> <i>slanted</i> "
            + "<link=terms><u>Terms</u></link> 1 < 2 <x>", new() { Size = 34 }, new(White)),
        ("<b>Player</b> with <color=#ff0000>tags</color>", new() { Size = 30, Markup = false }, new(White)),
        ("Emoji 🏆 and signs ✓ ★ ♛ ₵, é à ñ ŋ ɓ ṣ ọ́, 漢字, 👨‍👩‍👧.",
            new() { Size = 30, Margins = new Margins(20, 10, 20, 10) }, new(White)),
        ("upper case, spaced", new()
        {
            Size = 26, Style = FontStyle.UpperCase, CharacterSpacing = 12, WordSpacing = 40,
            Align = TextAlign.BottomRight,
        }, new(Gold)),
        ("First paragraph, two lines long here.\nSecond paragraph.",
            new() { Size = 24, ParagraphSpacing = 60, LineSpacing = 10, Font = new Font("OpenSans") }, new(White)),
        ("Three lines at most. " + Prose + Prose,
            new() { Size = 26, MaxLines = 3, Overflow = TextOverflow.Ellipsis, Align = TextAlign.Left }, new(White)),
        ("🏆 Won ₵50 <color=#82D9AE>✓</color>",
            new() { Size = 56, Font = Font.Bold, Align = TextAlign.Center }, new(Gold) { Look = Rimmed }),
        ("A shadow copy 🎁 <u>in</u> <color=#ff0000>one</color> colour",
            new() { Size = 40, Align = TextAlign.Center }, new(White)),
        ("Half <b>transparent</b> 🎮 <color=#F4CF75>♛ gold</color>",
            new() { Size = 40, Align = TextAlign.Center }, new(White.WithAlpha(0.5f))),
    ];

    [Fact]
    public void Draws()
    {
        const int width = 420, height = 200, gap = 20, columns = 3;
        // The emoji pictures are registered before the first layout, so that the cells with emoji
        // can use them.
        InlinePictures.AddFolder(Path.Combine(Root, "src/Game/Resources/Emoji"));
        // Three columns and five rows give 1340 by 1120. The five is written out, so a sixteenth
        // cell would start at y 1120, below the edge, and not be seen.
        using var surface = SKSurface.Create(new SKImageInfo(columns * (width + gap) + gap, 5 * (height + gap) + gap));
        var canvas = surface.Canvas;
        canvas.Clear(new SKColor(12, 28, 48));
        using var frame = new SKPaint { Color = new SKColor(40, 70, 100), Style = SKPaintStyle.Stroke };
        for (var i = 0; i < Cells.Length; i++)
        {
            var (text, style, colors) = Cells[i];
            canvas.Save();
            // Cell 4, for example, is in column 1 of row 1 and starts at 460, 240. The move is
            // undone by Restore; otherwise each cell's offset would add to the last.
            canvas.Translate(gap + i % columns * (width + gap), gap + i / columns * (height + gap));
            // The frame shows the rectangle given to the layout, so one can see whether a text
            // wraps, cuts and aligns within it.
            canvas.DrawRect(0, 0, width, height, frame);
            var layout = TextLayout.Of(text, style, width, height);
            // The cell is known by its first words, so rewording it would lose the shadow. The
            // shadow goes first, to lie beneath the text.
            if (text.StartsWith("A shadow")) DrawShadow(canvas, layout, colors);
            layout.Draw(canvas, colors, new Ink(White));
            canvas.Restore();
        }
        using var picture = surface.Snapshot().Encode(SKEncodedImageFormat.Png, 90);
        var file = Path.Combine(Root, "out/text.png");
        // Does nothing when the folder is already there.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, picture.ToArray());
        // An almost empty picture would compress to far less; this does not tell whether the texts
        // look right.
        Assert.True(picture.Size > 10_000);
    }

    /// <summary>
    /// Draws the same layout a second time, 4 to the right and 6 down, in a single blue through the
    /// Shade ink, whatever colours the text has. It saves and restores the canvas itself, so the
    /// caller's position is kept.
    /// </summary>
    static void DrawShadow(SKCanvas canvas, TextLayout layout, TextColors colors)
    {
        canvas.Save();
        canvas.Translate(4, 6);
        layout.Draw(canvas, colors, new Ink(new Color(0.2f, 0.4f, 0.9f), InkKind.Shade));
        canvas.Restore();
    }
}
