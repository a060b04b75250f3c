/*
 * Does all its work in the constructor, in a fixed order: the size is chosen, the lines are broken
 * at that size, surplus lines are dropped, wide ones shortened, and the rest placed. Each step
 * rewrites the static list Lines that the next one reads. TakeLines copies that list, so it has to
 * be called before another Typesetter is made.
 */
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Sets a text into a rectangle: chooses the size, breaks and cuts the lines, places them.</summary>
internal readonly struct Typesetter
{
    // One text is set at a time, on the main thread.
    static readonly List<TextLine> Lines = [];

    readonly ShapedText text;
    readonly TextStyle style;
    readonly SKSize box, room;

    public readonly float Size;
    public readonly bool IsCut;
    public readonly SKSize Extent;

    public Typesetter(ShapedText text, in TextStyle style, SKSize box)
    {
        this.text = text;
        this.style = style;
        this.box = box;
        room = new SKSize(Room(box.Width - style.Margins.Width), Room(box.Height - style.Margins.Height));
        // The trials of FittingSize leave Lines broken at the last size tried, which need not be
        // the chosen one, so the lines are broken again below.
        Size = style.AutoSize ? FittingSize() : style.Size;
        Breaker.Break(room.Width, style.Wrap, Lines);
        // The single bar runs both steps even when lines were dropped, since a line that stays may
        // still be too wide.
        IsCut = DropLines() | ShortenLines();
        Extent = Place();
    }

    /// <summary>
    /// Reads Size, so it serves only once that is set; Fits makes its own breaker for each trial
    /// size.
    /// </summary>
    LineBreaker Breaker => new(text, style, Size);

    public TextLine[] TakeLines() => [.. Lines];

    static float Room(float length) => length > 0 ? length : float.PositiveInfinity;

    /// <summary>
    /// Halves the range until it is at most 0.1 wide: from 10 to 40 that takes nine rounds. The
    /// result is a size that fitted or MinSize, which is not tried by itself; what does not fit
    /// there is cut later.
    /// </summary>
    float FittingSize()
    {
        var (low, high) = (style.MinSize, Math.Max(style.MinSize, style.MaxSize));
        if (Fits(high)) return high;
        while (high - low > 0.1f)
        {
            var middle = (low + high) / 2;
            if (Fits(middle)) low = middle;
            else high = middle;
        }
        return low;
    }

    /// <summary>
    /// Break has to come first, because it fills the lines that the other two conditions count and
    /// measure.
    /// </summary>
    bool Fits(float size) =>
        new LineBreaker(text, style, size).Break(room.Width, style.Wrap, Lines)
        && (style.MaxLines <= 0 || Lines.Count <= style.MaxLines)
        && Height(Lines.Count, size) <= room.Height + LineBreaker.Slack;

    float Height(int count, float size)
    {
        var height = 0f;
        for (var i = 0; i < count; i++)
            height += Lines[i].Height + (i + 1 < count ? Gap(Lines[i], size) : 0);
        return height;
    }

    /// <summary>
    /// Spacings are percentages of the font size: with both at 100 and a size of 30, the gap is 30
    /// within a paragraph and 60 after its end.
    /// </summary>
    float Gap(TextLine above, float size) =>
        (style.LineSpacing + (above.EndsParagraph ? style.ParagraphSpacing : 0)) / 100 * size;

    /// <summary>The first line stays even in a rectangle that is too low for it.</summary>
    bool DropLines()
    {
        var count = style.MaxLines > 0 ? Math.Min(style.MaxLines, Lines.Count) : Lines.Count;
        // Free overflow ignores the height, but MaxLines still cuts.
        if (style.Overflow != TextOverflow.Free) count = FittingLines(count);
        if (count == Lines.Count) return false;
        Lines.RemoveRange(count, Lines.Count - count);
        if (style.Overflow == TextOverflow.Ellipsis) Lines[^1] = Shorten(Lines[^1], true);
        return true;
    }

    int FittingLines(int most)
    {
        var height = 0f;
        for (var i = 0; i < most; i++)
        {
            if (i > 0 && height + Lines[i].Height > room.Height + LineBreaker.Slack) return i;
            height += Lines[i].Height + Gap(Lines[i], Size);
        }
        return most;
    }

    bool ShortenLines()
    {
        if (style.Overflow == TextOverflow.Free) return false;
        var cut = false;
        for (var i = 0; i < Lines.Count; i++)
        {
            // A line that already has dots was shortened by DropLines, which has reported the cut.
            if (Lines[i].Width <= room.Width + LineBreaker.Slack || Lines[i].Dots) continue;
            Lines[i] = Shorten(Lines[i], style.Overflow == TextOverflow.Ellipsis);
            cut = true;
        }
        return cut;
    }

    /// <summary>Leaves as many whole characters as there is room for, with the dots after them.</summary>
    TextLine Shorten(TextLine line, bool dots)
    {
        var end = line.First;
        // Runs just past the room to find a starting point; the loop below then only steps back,
        // measuring anew each time.
        for (var x = 0f; end < line.End && x <= room.Width; end++) x += Breaker.Advance(end, true);
        while (true)
        {
            while (dots && end > line.First && text.Text[text.Glyphs[end - 1].Character] == ' ') end--;
            var width = Breaker.Width(line.First, end) + (dots ? DotsWidth(line.First, end) : 0);
            // With no glyph left the line is returned even if the dots alone are too wide.
            if (end == line.First || width <= room.Width + LineBreaker.Slack)
                return line with { End = end, Width = width, Dots = dots };
            // Steps back to where a character starts, so that one made of several glyphs goes as a
            // whole.
            do end--;
            while (end > line.First && !Breaker.StartsCharacter(end));
        }
    }

    float DotsWidth(int first, int end)
    {
        var run = text.Runs[end > first ? text.Glyphs[end - 1].Run : 0];
        return run.Face.Sign('…').Advance * run.Mark.SizeIn(Size);
    }

    SKSize Place()
    {
        var margins = style.Margins;
        // Align counts row by row in threes: 5 gives column 2 and row 1, the right edge at middle
        // height. Rows from 3 on centre by the capitals.
        var (column, row) = ((int)style.Align % 3, (int)style.Align / 3);
        var total = Height(Lines.Count, Size);
        var y = margins.Top + (float.IsFinite(box.Height) ? Above(row, box.Height - margins.Height, total) : 0);
        var widest = 0f;
        for (var i = 0; i < Lines.Count; i++)
        {
            var line = Lines[i];
            // Without a finite width there is nothing to align to, and each line starts at the
            // left margin.
            var free = float.IsFinite(box.Width) ? box.Width - margins.Width - line.Width : 0;
            Lines[i] = line with { X = margins.Left + free * column / 2, Baseline = y + line.Ascent };
            y += line.Height + Gap(line, Size);
            widest = Math.Max(widest, line.Width);
        }
        return new SKSize(widest + margins.Width, total + margins.Height);
    }

    float Above(int row, float height, float total)
    {
        if (row < 3) return (height - total) * row / 2;
        // From the top of the first line's capitals to the last baseline, with equal room above and below.
        var over = Lines[0].Ascent - text.Runs[0].Face.CapHeight * Size;
        // With height 100, total 40, over 6 and a last descent of 8, the measured part is 26 high.
        // That leaves 37 on either side, so the first line's top stands at 37 - 6 = 31.
        return (height - (total - over - Lines[^1].Descent)) / 2 - over;
    }
}
