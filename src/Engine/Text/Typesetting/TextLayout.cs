using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>
/// A text set into a rectangle; y runs down from its upper left corner. Equal questions get the same layout.
/// </summary>
public sealed class TextLayout
{
    static readonly BoundedCache<LayoutKey, TextLayout> Cache = new(4096, key => new TextLayout(key));

    readonly ShapedText shaped;
    readonly TextStyle style;
    readonly TextLine[] lines;
    TextDrawing? drawing;

    TextLayout(LayoutKey key)
    {
        style = key.Style;
        shaped = ShapedText.Of(key.Text, style);
        var setter = new Typesetter(shaped, style, new SKSize(key.Width, key.Height));
        (Size, IsCut, Extent) = (setter.Size, setter.IsCut, setter.Extent);
        lines = setter.TakeLines();
    }

    /// <summary>The text without its tags; places in it are counted in its characters.</summary>
    public string Text => shaped.Text;

    /// <summary>The font's size, chosen when it is automatic.</summary>
    public float Size { get; }

    public int LineCount => lines.Length;

    /// <summary>Something did not fit and was left out.</summary>
    public bool IsCut { get; }

    /// <summary>The room the lines take, margins included.</summary>
    public SKSize Extent { get; }

    LineBreaker Breaker => new(shaped, style, Size);

    /// <summary>Sets a text into a rectangle; infinite or no width or height is all the room it likes.</summary>
    public static TextLayout Of(string text, in TextStyle style, float width, float height) =>
        Cache[new LayoutKey(text, style, width, height)];

    public static float PreferredWidth(string text, in TextStyle style) =>
        Free(text, style with { Wrap = false }, float.PositiveInfinity).Extent.Width;

    public static float PreferredHeight(string text, in TextStyle style, float width) =>
        Free(text, style, width).Extent.Height;

    /// <summary>Draws with the rectangle's upper left corner at the canvas's origin.</summary>
    public void Draw(SKCanvas canvas, in TextColors colors, in Ink ink) =>
        (drawing ??= new TextDrawing(new PieceMaker(shaped, style, Size).Make(lines), Size)).Draw(canvas, colors, ink);

    /// <summary>Where the caret stands before a character, or after the last one.</summary>
    public TextCaret CaretAt(int character)
    {
        var row = 0;
        while (row + 1 < lines.Length && FirstCharacter(row + 1) <= character) row++;
        var line = lines[row];
        var x = line.X;
        for (var i = line.First; i < line.End && shaped.Glyphs[i].Character < character; i++)
            x += Breaker.Advance(i, true);
        return new TextCaret(x, line.Top, line.Height, row);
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
            var left = row == from.Line ? from.X : line.X;
            boxes.Add(new SKRect(left, line.Top, row == to.Line ? to.X : line.X + line.Width, line.Bottom));
        }
    }

    /// <summary>Pictures came or went; texts already set keep what they show.</summary>
    internal static void Forget()
    {
        ShapedText.Forget();
        Cache.Clear();
    }

    static TextLayout Free(string text, in TextStyle style, float width)
    {
        var free = style with { AutoSize = false, Size = style.FullSize, Overflow = TextOverflow.Free };
        return Of(text, free, width, float.PositiveInfinity);
    }

    int FirstCharacter(int row) =>
        lines[row].First < shaped.Glyphs.Length ? shaped.Glyphs[lines[row].First].Character : Text.Length;

    int RowAt(float y)
    {
        var row = 0;
        while (row + 1 < lines.Length && y >= lines[row].Bottom) row++;
        return row;
    }
}
