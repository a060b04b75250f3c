/*
 * Turns a string, a style and a rectangle into placed lines, and answers questions about carets,
 * links and selections from them. Of looks the layout up in a cache; on a miss the constructor
 * shapes the text, picks a size, breaks it into lines, cuts what does not fit and places the rest,
 * in that order. The lines stay as they are afterwards, which lets callers share one layout.
 * Questions walk the glyphs of a line and add up their advances, starting from the line's X.
 */
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>A text set into a rectangle; y runs down from its upper left corner. Equal questions get the same layout.</summary>
public sealed class TextLayout
{
    private static readonly BoundedCache<LayoutKey, TextLayout> Cache = new(4096, key => new TextLayout(key));

    /// <summary>
    /// Working list for the constructor, one a thread and reused from layout to layout. Its content
    /// is copied into an array at the end, so nothing may hold on to it.
    /// </summary>
    [ThreadStatic] private static List<TextLine>? scratch;

    private readonly ShapedText shaped;
    private readonly TextStyle style;
    /// <summary>
    /// Holds at least one line, even for an empty text: breaking closes a last line in any case,
    /// and cutting leaves one. Other methods index it without asking.
    /// </summary>
    private readonly TextLine[] lines;
    /// <summary>
    /// Made at the first drawing, so a layout that is only measured does without.
    /// </summary>
    private TextDrawing? drawing;

    private TextLayout(LayoutKey key)
    {
        style = key.Style;
        shaped = ShapedText.Of(key.Text, style);
        var room = new SKSize(Room(key.Width - style.Margins.Width), Room(key.Height - style.Margins.Height));
        var broken = scratch ??= [];
        Size = style.AutoSize ? FittingSize(room, broken) : style.Size;
        // The search for a size leaves the lines of its last try in the list, which need not be
        // the size chosen, so they are broken anew.
        Breaker.Break(room.Width, style.Wrap, broken);
        IsCut = CutToFit(room, broken);
        // Comes after the cut, because the vertical place depends on the height of the lines that
        // remain.
        Place(broken, key.Width, key.Height);
        lines = [.. broken];
    }

    /// <summary>The text without its tags; places in it are counted in its characters.</summary>
    public string Text => shaped.Text;

    /// <summary>The font's size, chosen when it is automatic.</summary>
    public float Size { get; }

    public int LineCount => lines.Length;

    /// <summary>Something did not fit and was left out.</summary>
    public bool IsCut { get; }

    /// <summary>The room the lines take, margins included.</summary>
    public SKSize Extent { get; private set; }

    /// <summary>
    /// Reads Size, so it is of use only once the constructor has set that.
    /// </summary>
    private LineBreaker Breaker => new(shaped, style, Size);

    /// <summary>Sets a text into a rectangle; infinite or no width and height leave the text all the room it likes.</summary>
    public static TextLayout Of(string text, in TextStyle style, float width, float height) =>
        Cache[new LayoutKey(text, style, width, height)];

    /// <summary>
    /// Without wrapping only the text's own line ends make lines, so the widest of them counts.
    /// </summary>
    public static float PreferredWidth(string text, in TextStyle style) =>
        Free(text, style with { Wrap = false }, float.PositiveInfinity).Extent.Width;

    public static float PreferredHeight(string text, in TextStyle style, float width) =>
        Free(text, style, width).Extent.Height;

    /// <summary>Draws with the rectangle's upper left corner at the canvas's origin.</summary>
    public void Draw(SKCanvas canvas, in TextInk ink) => (drawing ??= new TextDrawing(shaped, style, Size, lines)).Draw(canvas, ink);

    /// <summary>Where the caret stands before a character, or after the last one.</summary>
    public TextCaret CaretAt(int character)
    {
        // Finds the last line that starts at or before the character: with lines starting at 0 and
        // 6, character 5 is in row 0 and character 6 in row 1.
        var row = 0;
        while (row + 1 < lines.Length && FirstCharacter(row + 1) <= character) row++;
        var line = lines[row];
        var x = line.X;
        for (var i = line.First; i < line.End && shaped.Glyphs[i].Character < character; i++) x += Breaker.Advance(i, true);
        return new TextCaret(x, line.Top, line.Ascent + line.Descent, row);
    }

    /// <summary>The place between two characters that is nearest to a point.</summary>
    public int CharacterAt(float x, float y)
    {
        var row = RowAt(y);
        var line = lines[row];
        var left = line.X;
        for (var i = line.First; i < line.End; i++)
        {
            var advance = Breaker.Advance(i, true);
            // The left half of a glyph means the place before it, the right half the place after:
            // with a glyph at 10 that is 8 wide, 13 gives this character and 14 the next. Further
            // glyphs of the same character offer no place of their own.
            if (x < left + advance / 2 && Breaker.StartsCharacter(i)) return shaped.Glyphs[i].Character;
            left += advance;
        }
        if (row == lines.Length - 1) return Text.Length;
        // After a wrapped line's last blank the caret would jump to the next line.
        return line.EndsParagraph ? shaped.Glyphs[line.End].Character : shaped.Glyphs[line.End - 1].Character;
    }

    /// <summary>The id of the link under a point, or nothing.</summary>
    public string? LinkAt(float x, float y)
    {
        foreach (var line in lines)
        {
            // Unlike the search for a character, a point outside the lines finds nothing here
            // instead of the nearest line.
            if (y < line.Top || y >= line.Bottom) continue;
            var left = line.X;
            for (var i = line.First; i < line.End; i++)
            {
                var right = left + Breaker.Advance(i, true);
                if (x >= left && x < right) return shaped.Runs[shaped.Glyphs[i].Run].Mark.Link;
                left = right;
            }
        }
        return null;
    }

    /// <summary>The boxes behind a selected piece of the text, one a line.</summary>
    public void Selection(int start, int end, List<SKRect> boxes)
    {
        boxes.Clear();
        if (start >= end) return;
        var (from, to) = (CaretAt(start), CaretAt(end));
        for (var row = from.Line; row <= to.Line; row++)
        {
            var line = lines[row];
            // The first row begins at the start's caret and the last ends at the end's caret; rows
            // between are covered in full.
            var left = row == from.Line ? from.X : line.X;
            boxes.Add(new SKRect(left, line.Top, row == to.Line ? to.X : line.X + line.Width, line.Bottom));
        }
    }

    /// <summary>Pictures came or went; texts already set keep what they show.</summary>
    internal static void Forget()
    {
        // Both caches must go, as a new layout would otherwise pick up the old shaping.
        ShapedText.Forget();
        Cache.Clear();
    }

    /// <summary>
    /// Measures at the full size with nothing shortened. A limit on the number of lines still
    /// holds, so lines beyond it add no height.
    /// </summary>
    private static TextLayout Free(string text, in TextStyle style, float width) => Of(
        text, style with { AutoSize = false, Size = style.FullSize, Overflow = TextOverflow.Free }, width, float.PositiveInfinity);

    /// <summary>
    /// Zero or less counts as no limit, also when the margins use up the whole length.
    /// </summary>
    private static float Room(float length) => length > 0 ? length : float.PositiveInfinity;

    /// <summary>
    /// Halves the range until it is at most 0.1 wide; from 10 to 40 that takes nine steps. The high
    /// end is known not to fit. The smallest size is returned untested when nothing larger fits,
    /// and cutting deals with the rest.
    /// </summary>
    private float FittingSize(SKSize room, List<TextLine> broken)
    {
        var (low, high) = (style.MinSize, Math.Max(style.MinSize, style.MaxSize));
        if (Fits(high, room, broken)) return high;
        while (high - low > 0.1f)
        {
            var middle = (low + high) / 2;
            if (Fits(middle, room, broken)) low = middle;
            else high = middle;
        }
        return low;
    }

    /// <summary>
    /// Breaking must come first, as it fills the list that the other two conditions read. It also
    /// fails when a word had to be split, so automatic size shrinks a text before it splits a word.
    /// </summary>
    private bool Fits(float size, SKSize room, List<TextLine> broken) =>
        new LineBreaker(shaped, style, size).Break(room.Width, style.Wrap, broken)
        && (style.MaxLines <= 0 || broken.Count <= style.MaxLines)
        && Height(broken, broken.Count, size) <= room.Height + LineBreaker.Slack;

    private float Height(List<TextLine> broken, int count, float size)
    {
        var height = 0f;
        for (var i = 0; i < count; i++)
            height += broken[i].Ascent + broken[i].Descent + (i + 1 < count ? Gap(broken[i], size) : 0);
        return height;
    }

    /// <summary>
    /// With a line spacing of -20, a paragraph spacing of 50 and size 40, lines move 8 closer
    /// within a paragraph and 12 apart after it.
    /// </summary>
    private float Gap(TextLine above, float size) =>
        (style.LineSpacing + (above.EndsParagraph ? style.ParagraphSpacing : 0)) / 100 * size;

    private bool CutToFit(SKSize room, List<TextLine> broken)
    {
        var count = style.MaxLines > 0 ? Math.Min(style.MaxLines, broken.Count) : broken.Count;
        // One line stays even when it is too tall by itself.
        if (style.Overflow != TextOverflow.Free)
            while (count > 1 && Height(broken, count, Size) > room.Height + LineBreaker.Slack)
                count--;
        var cut = count < broken.Count;
        broken.RemoveRange(count, broken.Count - count);
        if (style.Overflow == TextOverflow.Free) return cut;
        for (var i = 0; i < count; i++)
        {
            // The last line kept gets dots when lines below it were dropped, even if it is short
            // itself.
            var dots = style.Overflow == TextOverflow.Ellipsis && ((cut && i == count - 1) || broken[i].Width > room.Width + LineBreaker.Slack);
            if (!dots && broken[i].Width <= room.Width + LineBreaker.Slack) continue;
            cut = true;
            broken[i] = Shorten(broken[i], room.Width, dots);
        }
        return cut;
    }

    /// <summary>Takes whole characters off the end until the line, with its dots, has room.</summary>
    private TextLine Shorten(TextLine line, float room, bool dots)
    {
        var end = line.End;
        while (true)
        {
            while (dots && end > line.First && Text[shaped.Glyphs[end - 1].Character] == ' ') end--;
            var width = Breaker.Width(line.First, end) + (dots ? DotsWidth(line.First, end) : 0);
            // Also ends when no glyph is left, so the dots may stand alone and be wider than the
            // room.
            if (end == line.First || width <= room + LineBreaker.Slack)
                return line with { End = end, Width = width, Dots = dots };
            // Steps back to where a character starts, so that its glyphs are not parted: with
            // glyphs of characters 0, 1, 1, 2 the end goes from 4 to 3 and then to 1.
            do end--;
            while (end > line.First && !Breaker.StartsCharacter(end));
        }
    }

    /// <summary>
    /// The dots take font and size from the last glyph kept, or from the first run when none is.
    /// </summary>
    private float DotsWidth(int first, int end)
    {
        var run = shaped.Runs[end > first ? shaped.Glyphs[end - 1].Run : 0];
        return run.Face.Sign('…').Advance * run.Mark.SizeIn(Size);
    }

    private void Place(List<TextLine> broken, float width, float height)
    {
        var margins = style.Margins;
        // Relies on the order of TextAlign, three to a row: BottomRight is 8, so column 2 and row
        // 2, and the midline kinds are row 3.
        var (column, row) = ((int)style.Align % 3, (int)style.Align / 3);
        var total = Height(broken, broken.Count, Size);
        // Negative when the text is taller than its room; a centred text then stands out equally
        // above and below.
        var free = float.IsFinite(height) ? height - margins.Height - total : 0;
        var capitals = shaped.Runs[0].Face.CapHeight * Size;
        // The midline case centres the span from the first line's capitals to the last baseline.
        // In a room of 100, one line with ascent 30, descent 10 and capitals 20 gets y = 40 + 20 -
        // 30 = 30. Its baseline is at 60 and the capitals reach from 40 to 60.
        var y = margins.Top + row switch
        {
            1 => free / 2,
            2 => free,
            3 => (free + total - (total - broken[0].Ascent - broken[^1].Descent + capitals)) / 2 + capitals - broken[0].Ascent,
            _ => 0,
        };
        var widest = 0f;
        for (var i = 0; i < broken.Count; i++)
        {
            var line = broken[i];
            var side = float.IsFinite(width) ? width - margins.Width - line.Width : 0;
            // Column 0, 1 or 2 takes none, half or all of the free width: of 30 that is 0, 15 or
            // 30.
            broken[i] = line with { X = margins.Left + side * column / 2, Baseline = y + line.Ascent };
            y += line.Ascent + line.Descent + Gap(line, Size);
            widest = Math.Max(widest, line.Width);
        }
        Extent = new SKSize(widest + margins.Width, total + margins.Height);
    }

    /// <summary>
    /// An empty last line starts behind the last glyph, so the text's length stands in for a
    /// character.
    /// </summary>
    private int FirstCharacter(int row) =>
        lines[row].First < shaped.Glyphs.Length ? shaped.Glyphs[lines[row].First].Character : Text.Length;

    /// <summary>
    /// A point above the lines gets the first row, one below them the last.
    /// </summary>
    private int RowAt(float y)
    {
        var row = 0;
        while (row + 1 < lines.Length && y >= lines[row].Bottom) row++;
        return row;
    }
}
