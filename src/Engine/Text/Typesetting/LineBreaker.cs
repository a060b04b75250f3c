using System.Globalization;

namespace LudoMivel.Engine;

/// <summary>Cuts a shaped text into lines at one size and width.</summary>
internal readonly struct LineBreaker(ShapedText text, in TextStyle style, float size)
{
    /// <summary>Layout rounds sizes to whole units; a text must still fit the width it asked for.</summary>
    public const float Slack = 0.51f;

    readonly Glyph[] glyphs = text.Glyphs;
    readonly float characterSpacing = style.CharacterSpacing / 100, wordSpacing = style.WordSpacing / 100;

    /// <summary>False when a word had to be broken or a line is too wide.</summary>
    public bool Break(float width, bool wrap, List<TextLine> lines)
    {
        lines.Clear();
        var whole = true;
        var (first, breakAt, x) = (0, 0, 0f);
        for (var i = 0; i < glyphs.Length; i++)
        {
            var sign = text.Text[glyphs[i].Character];
            if (ShapedText.IsLineEnd(sign))
            {
                whole &= Close(first, i, width, true, lines);
                (first, breakAt, x) = (i + 1, i + 1, 0);
                continue;
            }
            var space = sign is ' ' or '\t';
            if (wrap && !space && i > first && StartsCharacter(i) && x + Advance(i, false) > width + Slack)
            {
                whole &= breakAt > first;
                if (breakAt <= first) breakAt = i;
                whole &= Close(first, breakAt, width, false, lines);
                first = i = breakAt;
                x = 0;
                space = text.Text[glyphs[i].Character] is ' ' or '\t';
            }
            x += Advance(i, true);
            var at = glyphs[i].Character;
            if (space ? !HoldsOn(at + 1) && !IsInAmount(at) : BreaksAfter(at)) breakAt = i + 1;
        }
        return whole & Close(first, glyphs.Length, width, true, lines);
    }

    /// <summary>How far the next glyph stands from this one; the last of a line has no spacing after it.</summary>
    public float Advance(int i, bool spaced)
    {
        var glyph = glyphs[i];
        var advance = glyph.Advance;
        if (spaced && (i + 1 == glyphs.Length || StartsCharacter(i + 1)))
            advance += characterSpacing + (text.Text[glyph.Character] == ' ' ? wordSpacing : 0);
        return advance * text.Runs[glyph.Run].Mark.SizeIn(size);
    }

    public bool StartsCharacter(int i) => i == 0 || glyphs[i].Character != glyphs[i - 1].Character;

    /// <summary>The width without the blanks at the end.</summary>
    public float Width(int first, int end)
    {
        while (end > first && text.Text[glyphs[end - 1].Character] is ' ' or '\t') end--;
        var width = 0f;
        for (var i = first; i < end; i++) width += Advance(i, i < end - 1);
        return width;
    }

    /// <summary>French sets these apart by a space, but never at the start of a line.</summary>
    bool HoldsOn(int at) => at < text.Text.Length && text.Text[at] is '?' or '!' or ':' or ';' or '»' or '%';

    /// <summary>The space in "D 500" or "$ 20".</summary>
    bool IsInAmount(int at) => at > 0 && at + 1 < text.Text.Length && char.IsAsciiDigit(text.Text[at + 1])
        && (char.IsAsciiLetterUpper(text.Text[at - 1])
            || char.GetUnicodeCategory(text.Text[at - 1]) == UnicodeCategory.CurrencySymbol)
        && (at == 1 || !char.IsLetterOrDigit(text.Text[at - 2]));

    /// <summary>A hyphen ends a line only inside a word, so that an amount keeps its minus sign.</summary>
    bool BreaksAfter(int at) => text.Text[at] is '–' or '—' or '\u200b'
        || (text.Text[at] == '-' && at > 0 && char.IsLetterOrDigit(text.Text[at - 1]));

    bool Close(int first, int end, float room, bool endsParagraph, List<TextLine> lines)
    {
        var (ascent, descent) = (0f, 0f);
        var last = -1;
        for (var i = first; i <= end && i < glyphs.Length; i++)
        {
            // The line's end counts only on an empty line, where it is all there is.
            if (i == end && end > first) break;
            if (glyphs[i].Run == last) continue;
            last = glyphs[i].Run;
            Grow(last, ref ascent, ref descent);
        }
        if (last < 0) Grow(text.Runs.Length - 1, ref ascent, ref descent);
        var width = Width(first, end);
        lines.Add(new TextLine(first, end, width, ascent, descent) { EndsParagraph = endsParagraph });
        return width <= room + Slack;
    }

    void Grow(int run, ref float ascent, ref float descent)
    {
        var (face, mark, _) = text.Runs[run];
        var own = mark.SizeIn(size);
        ascent = Math.Max(ascent, face.Ascent * own);
        descent = Math.Max(descent, face.Descent * own);
    }
}
