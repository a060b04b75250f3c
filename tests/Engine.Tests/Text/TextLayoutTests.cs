/*
 * Checks the layout engine without any nodes: measuring, breaking, fitting, cutting, aligning,
 * markup, and the answers about carets, links and selections. Most expected values are sums of the
 * three measures Letter, Blank and Line, which hold for the size in Style; tests vary that one
 * style with "with" and leave it unchanged. Another font or size would make these sums wrong.
 * Positions run from the top left corner, with y growing downwards.
 */
using System.Diagnostics;
using SkiaSharp;

namespace LudoMivel.Engine.Tests;

/// <summary>
/// At size 20.48 one unit is a hundredth of the font's own grid: "A" is 13.36 wide, a blank 5.08, a line 24 high.
/// </summary>
public class TextLayoutTests
{
    const float Letter = 13.36f, Blank = 5.08f, Line = 24;

    static readonly TextStyle Style = new() { Size = 20.48f };

    /// <summary>
    /// Blanks at the end of a line add no width: "AAAA AA  " is 6 × 13.36 + 5.08 = 85.24. With
    /// several lines the widest counts, wherever it stands.
    /// </summary>
    [Theory]
    [InlineData("AAAA", 4 * Letter)]
    [InlineData("AAAA AA  ", 6 * Letter + Blank)]
    [InlineData("AA\nAAAA\nA", 4 * Letter)]
    [InlineData("", 0)]
    public void Prefers_the_width_of_its_longest_line(string text, float width) =>
        Assert.Equal(width, TextLayout.PreferredWidth(text, Style), 0.01f);

    /// <summary>
    /// A word too long for the width is split: at 26.72 two letters fit, so "AAAA AAAA" takes four
    /// lines, 96 high. Empty lines count, and so does the one after a last line break, which gives
    /// "A\n\nA\n" four. An empty text is still one line high.
    /// </summary>
    [Theory]
    [InlineData("AAAA AAAA", 200, 1)]
    [InlineData("AAAA AAAA", 4 * Letter, 2)]
    [InlineData("AAAA AAAA", 2 * Letter, 4)]
    [InlineData("AAA-AAA", 4 * Letter, 2)]
    [InlineData("A -5", Letter + 2 * Blank, 2)]
    [InlineData("AA D 5 AAA", 4 * Letter + Blank, 3)]
    [InlineData("A\n\nA\n", 200, 4)]
    [InlineData("", 200, 1)]
    public void Prefers_the_height_of_its_lines_at_a_width(string text, float width, int lines) =>
        Assert.Equal(lines * Line, TextLayout.PreferredHeight(text, Style, width), 0.01f);

    [Fact]
    public void Spacings_are_hundredths_of_the_size_and_margins_are_added()
    {
        var style = Style with
        {
            CharacterSpacing = 100,
            WordSpacing = 50,
            LineSpacing = -25,
            ParagraphSpacing = 100,
            Margins = new Margins(1, 2, 3, 4),
        };
        // Three characters have two gaps between them, so the spacing is 2 × 100 + 50 hundredths,
        // or 2.5 sizes, and nothing follows the last letter. With 1 + 3 for the side margins the
        // width is 87.
        Assert.Equal(2 * Letter + Blank + 2.5f * 20.48f + 4, TextLayout.PreferredWidth("A A", style), 0.01f);
        // Line and paragraph spacing add up at a line break: -25 + 100 is 0.75 of the size, or
        // 15.36. With both lines and margins of 2 + 4 the height is 69.36.
        Assert.Equal(2 * Line + 0.75f * 20.48f + 6, TextLayout.PreferredHeight("A\nA", style, 100), 0.01f);
    }

    [Fact]
    public void A_text_fits_the_size_it_asked_for()
    {
        const string text = "Two players roll, four may join.";
        var style = Style with { Overflow = TextOverflow.Ellipsis };
        // Rounding can take away up to half a unit, and the text must still fit on its one line
        // without an ellipsis.
        var width = MathF.Round(TextLayout.PreferredWidth(text, style));
        var height = MathF.Round(TextLayout.PreferredHeight(text, style, width));
        var layout = TextLayout.Of(text, style, width, height);
        Assert.Equal((1, false), (layout.LineCount, layout.IsCut));
    }

    /// <summary>
    /// Tag names may be in either case and br becomes a line break. A closing tag without its
    /// opening is left out too, while an unknown tag or a colour that cannot be read stays as
    /// written.
    /// </summary>
    [Theory]
    [InlineData("<b>A</b><color=#ff0000>B</color><size=50%>C</SIZE><br><link=\"x\"><u>D</u></link>", "ABC\nD")]
    [InlineData("1 < 2 <x> </b> <color=nothing>", "1 < 2 <x>  <color=nothing>")]
    public void Markup_leaves_only_known_tags_out(string text, string shown)
    {
        Assert.Equal(shown, TextLayout.Of(text, Style, 500, 100).Text);
        Assert.Equal(text, TextLayout.Of(text, Style with { Markup = false }, 500, 100).Text);
    }

    /// <summary>These once took half a minute.</summary>
    [Theory]
    [InlineData("<", 100_000)]
    [InlineData("<br>", 60_000)]
    public void A_strangers_text_does_not_stop_the_app(string piece, int count)
    {
        var started = Stopwatch.StartNew();
        // The only lone closing sign stands at the very end. Searching for it anew from each of
        // 100,000 openings would take about five billion steps.
        var text = string.Concat(Enumerable.Repeat(piece, count)) + ">";
        _ = TextLayout.Of(text, Style with { Overflow = TextOverflow.Ellipsis }, 500, 100).Extent;
        Assert.InRange(started.Elapsed.TotalSeconds, 0, 5);
    }

    /// <summary>
    /// The three letters are one, two and one Letter wide: a percentage scales the size around it,
    /// and a plain number sets the size itself.
    /// </summary>
    [Fact]
    public void Sized_text_is_measured_in_its_own_size() =>
        Assert.Equal(4 * Letter, TextLayout.PreferredWidth("A<size=200%>A</size><size=20.48>A</size>", Style), 0.01f);

    [Fact]
    public void Automatic_size_is_the_largest_that_fits()
    {
        var style = Style with { AutoSize = true, MinSize = 10.24f, MaxSize = 40.96f };
        Assert.Equal(40.96f, TextLayout.Of("AA", style, 500, 500).Size);
        // At 20.48 four letters fill the width exactly, so the search must end close to it; the
        // tolerance allows for its steps.
        Assert.Equal(20.48f, TextLayout.Of("AAAA", style, 4 * Letter, 500).Size, 0.3f);
        Assert.Equal(20.48f, TextLayout.Of("AA AA", style, 500, Line).Size, 0.5f);
        // Splitting a word does not count as fitting. There is ample height for the broken lines,
        // yet the smallest size is taken.
        Assert.Equal(10.24f, TextLayout.Of("AAAAAAAAAAAAAAAAA", style, 20, 500).Size);
        // With no rectangle to fit, the width is that of the largest size, 40.96, where letters
        // are twice as wide.
        Assert.Equal(2 * Letter * 2, TextLayout.PreferredWidth("AA", style), 0.01f);
    }

    [Fact]
    public void Cut_texts_keep_characters_whole()
    {
        // An accent made of three signs, and a pair, after each letter.
        const string text = "Ao\u0323\u0301𝒳Ao\u0323\u0301𝒳Ao\u0323\u0301𝒳Ao\u0323\u0301𝒳";
        for (var width = 1f; width < 150; width += 3)
        {
            var layout =
                TextLayout.Of(text, Style with { Wrap = false, Overflow = TextOverflow.Ellipsis }, width, Line);
            // Each group has six chars: A at 0, o at 1 with its accents at 2 and 3, and the pair
            // at 4 and 5. A remainder of 2, 3 or 5 would mean a point had landed inside a
            // character.
            for (var x = 0f; x < 150; x += 2) Assert.Contains(layout.CharacterAt(x, 5) % 6, new[] { 0, 1, 4 });
        }
        Assert.True(TextLayout.Of(text, Style with { Overflow = TextOverflow.Cut }, 30, 2 * Line).IsCut);
    }

    [Fact]
    public void Cut_texts_keep_the_space_between_lines()
    {
        var spaced = Style with { LineSpacing = 50, Overflow = TextOverflow.Cut };
        // The box is three bare lines high, 72, but 10.24 lies between lines. Two need 58.24 and
        // three need 92.48, so the third is cut.
        var layout = TextLayout.Of("A\nA\nA\nA", spaced, 100, 3 * Line);
        Assert.Equal((2, true), (layout.LineCount, layout.IsCut));
        Assert.Equal(2 * Line + 10.24f, layout.Extent.Height, 0.01f);
    }

    [Fact]
    public void Aligns_in_its_rectangle()
    {
        var corner = TextLayout.Of("AA", Style with { Align = TextAlign.BottomRight }, 100, 100).CaretAt(0);
        // The text is 26.72 wide and 24 high, so it starts at 73.28 and 76 from the top left.
        Assert.Equal((100 - 2 * Letter, 76f), (corner.X, corner.Top), Near);
        var middle = TextLayout.Of("AA", Style with { Align = TextAlign.Center }, 100, 100).CaretAt(2);
        Assert.Equal((50 + Letter, 38f), (middle.X, middle.Top), Near);
    }

    [Fact]
    public void Carets_and_points_answer_each_other()
    {
        // Four and a half letters make the lines "AAAA", "AA" and "A", so the loop covers a
        // wrapped blank, a line break and the end of the text.
        var layout = TextLayout.Of("AAAA AA\nA", Style, 4.5f * Letter, 100);
        for (var i = 0; i <= layout.Text.Length; i++)
        {
            var caret = layout.CaretAt(i);
            Assert.Equal(i, layout.CharacterAt(caret.X + 0.1f, caret.Top + 1));
        }
        var boxes = new List<SKRect>();
        // Characters 2 to 5 are two letters, the blank at the wrap and the first letter below. The
        // blank adds no width, so the first box ends at four letters.
        layout.Selection(2, 6, boxes);
        Assert.Equal([new SKRect(2 * Letter, 0, 4 * Letter, Line), new SKRect(0, Line, Letter, 2 * Line)], boxes, Near);
    }

    [Fact]
    public void Finds_the_link_under_a_point()
    {
        var layout = TextLayout.Of("AA<link=\"terms\">AA</link>A", Style, 500, 100);
        Assert.Equal(
            [null, "terms", "terms", null, null],
            new[] { 1.5f, 2.5f, 3.5f, 4.5f, 9f }.Select(letters => layout.LinkAt(letters * Letter, 5)));
        // A height of 30 is below the only line, which ends at 24.
        Assert.Null(layout.LinkAt(2.5f * Letter, 30));
    }

    [Fact]
    public void Repeated_questions_and_drawing_allocate_nothing()
    {
        var texts = Enumerable.Range(0, 500).Select(i => $"Player <b>{i}</b> 🏆 waits for three others").ToArray();
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        var look = new TextLook { ShadowColor = Color.Black, ShadowSoftness = 0.1f };
        var colors = new TextColors(Color.White) { Look = look };
        var golden = colors with { Gradient = new TextGradient(Color.White, Color.Grey) };
        // The first pass may allocate as it lays out and draws. The second finds nothing to
        // allocate only if the answers for all 500 texts are still remembered.
        Measure();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Measure();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Measure()
        {
            foreach (var text in texts)
            {
                TextLayout.PreferredWidth(text, Style);
                TextLayout.PreferredHeight(text, Style, 100);
                TextLayout.Of(text, Style, 100, 100).Draw(surface.Canvas, colors, new Ink(Color.White));
                TextLayout.Of(text, Style, 100, 100).Draw(surface.Canvas, golden, new Ink(Color.White));
            }
        }
    }

    /// <summary>
    /// Compares within 0.01, as sums of floats are seldom exactly equal. Both forms are handed to
    /// Assert.Equal as its comparer.
    /// </summary>
    static bool Near((float, float) a, (float, float) b) =>
        Math.Abs(a.Item1 - b.Item1) < 0.01f && Math.Abs(a.Item2 - b.Item2) < 0.01f;

    static bool Near(SKRect a, SKRect b) =>
        Near((a.Left, a.Top), (b.Left, b.Top)) && Near((a.Right, a.Bottom), (b.Right, b.Bottom));
}
