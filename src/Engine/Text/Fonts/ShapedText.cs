using System.Globalization;
using System.Text;

namespace LudoMivel.Engine;

/// <summary>A text as glyphs in reading order, each character with the font or the picture that can show it.</summary>
internal sealed class ShapedText
{
    static readonly BoundedCache<ShapeKey, ShapedText> Cache = new(2048, key => new ShapedText(key));

    // Letters of names, most of West Africa, that the fonts lack, by the nearest ones they have.
    static readonly Dictionary<char, char> LookAlikes = new()
    {
        ['ɓ'] = 'b', ['Ɓ'] = 'B', ['ɗ'] = 'd', ['Ɗ'] = 'D', ['ƙ'] = 'k', ['Ƙ'] = 'K', ['ƴ'] = 'y', ['Ƴ'] = 'Y',
        ['ɛ'] = 'ε', ['Ɛ'] = 'E', ['ɔ'] = 'o', ['Ɔ'] = 'O', ['ɲ'] = 'ñ', ['Ɲ'] = 'Ñ', ['ɖ'] = 'd', ['Ɖ'] = 'Đ',
        ['ɣ'] = 'γ', ['Ɣ'] = 'Y', ['ʋ'] = 'υ', ['Ʋ'] = 'U', ['ǝ'] = 'ə', ['Ǝ'] = 'Ə', ['Ƒ'] = 'F', ['ʻ'] = '‘',
    };

    // One text is shaped at a time, on the main thread.
    static readonly List<Glyph> NewGlyphs = [];
    static readonly List<TextRun> NewRuns = [];

    readonly ShapeKey key;

    public readonly string Text;
    public readonly Glyph[] Glyphs;
    public readonly TextRun[] Runs;

    ShapedText(ShapeKey key)
    {
        this.key = key;
        var (text, marks) = key.Markup ? Markup.Read(key.Text) : MarkedText.Plain(key.Text);
        NewGlyphs.Clear();
        NewRuns.Clear();
        Text = key.Style.HasFlag(FontStyle.UpperCase) ? text.ToUpperInvariant() : text;
        for (var i = 0; i < marks.Count; i++)
        {
            var end = i + 1 < marks.Count ? marks[i + 1].Start : Text.Length;
            Shape(marks[i].Start, end, marks[i].Mark);
        }
        Glyphs = [.. NewGlyphs];
        Runs = [.. NewRuns];
    }

    public static ShapedText Of(string text, in TextStyle style) => Cache[ShapeKey.Of(text, style)];

    public static void Forget() => Cache.Clear();

    public static bool IsLineEnd(char c) => c is '\n' or '\r' or '\v' or '\u2028';

    void Shape(int start, int end, Mark mark)
    {
        var own = Face(key.Family, mark);
        // An empty text still has the height of a line.
        if (start == end && Text.Length == 0) NewRuns.Add(new TextRun(own, mark));
        var from = start;
        var current = own;
        for (var i = start; i < end;)
        {
            var length = CharacterLength(i, end);
            var face = length == 1 && Text[i] is >= ' ' and < '\u007f' ? own : FaceFor(i, length, own, mark);
            if (face != current || face is null)
            {
                Flush(from, i, current, mark);
                from = i;
                current = face;
            }
            i += length;
            if (face is not null) continue;
            AddOther(from, length, own, mark);
            from = i;
        }
        Flush(from, end, current, mark);
    }

    void Flush(int from, int end, FontFace? face, Mark mark)
    {
        if (from == end || face is null) return;
        NewRuns.Add(new TextRun(face, mark));
        face.Shape(Text, from, end - from, NewRuns.Count - 1, NewGlyphs);
    }

    /// <summary>What a reader takes for one character: letters with their accents, whole emoji.</summary>
    int CharacterLength(int i, int end) =>
        Text[i] < '\u0300' && Text[i] != '\r' && (i + 1 == end || Text[i + 1] < '\u0300')
            ? 1
            : StringInfo.GetNextTextElementLength(Text.AsSpan(i, end - i));

    /// <summary>None for a line's end, a picture and what no font has.</summary>
    FontFace? FaceFor(int at, int length, FontFace own, Mark mark)
    {
        if (char.IsControl(Text[at]) || mark.Picture is not null) return null;
        if (InlinePictures.Has(Text.Substring(at, length))) return null;
        if (CanShow(own, at, length)) return own;
        foreach (var family in FontFaces.OtherFamilies(key.Family))
            if (Face(family, mark) is var other && CanShow(other, at, length)) return other;
        return null;
    }

    bool CanShow(FontFace face, int at, int length)
    {
        foreach (var rune in Text.AsSpan(at, length).EnumerateRunes())
            if (!CanShow(face, rune)) return false;
        return true;
    }

    /// <summary>The shaper builds an accented letter from its parts when the font lacks the whole.</summary>
    static bool CanShow(FontFace face, Rune rune)
    {
        if (face.Has(rune.Value)) return true;
        if (Rune.GetUnicodeCategory(rune) is UnicodeCategory.Format or UnicodeCategory.NonSpacingMark) return true;
        var parts = rune.ToString().Normalize(NormalizationForm.FormD);
        return parts.Length > rune.Utf16SequenceLength && parts.EnumerateRunes().All(part => face.Has(part.Value));
    }

    void AddOther(int at, int length, FontFace own, Mark mark)
    {
        var picture = InlinePictures.Find(mark.Picture ?? Text.Substring(at, length));
        NewRuns.Add(new TextRun(own, mark, picture));
        var run = NewRuns.Count - 1;
        if (picture is not null) NewGlyphs.Add(new Glyph(0, at, run, picture.Width));
        else if (Text[at] == '\t') NewGlyphs.Add(new Glyph(0, at, run, 4 * own.Sign(' ').Advance));
        // A name in a script we cannot show is still seen to be there; an unknown emoji is better left out.
        else if (char.IsLetterOrDigit(Text, at))
            NewGlyphs.Add(own.Sign(LookAlikes.GetValueOrDefault(Text[at], '·')) with { Character = at, Run = run });
        else NewGlyphs.Add(new Glyph(0, at, run, 0));
    }

    FontFace Face(string family, Mark mark)
    {
        var style = key.Style | mark.Style;
        var weight = style.HasFlag(FontStyle.Bold) ? Math.Max(key.Weight, 700) : key.Weight;
        return FontFaces.Find(family, weight, style.HasFlag(FontStyle.Italic));
    }
}
