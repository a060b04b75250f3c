using System.Globalization;

namespace LudoMivel.Engine;

/// <summary>A text with a caret and a selection, as keys change it.</summary>
sealed class TextEditor
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The end of the selection that stays when the caret moves on.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public string Selected => Text[Start..End];

    /// <summary>Takes another text; the caret stays where it can.</summary>
    public void Replace(string text)
    {
        Text = text;
        Caret = Math.Min(Caret, text.Length);
        Anchor = Math.Min(Anchor, text.Length);
    }

    public void Insert(string piece)
    {
        var start = Start;
        Text = string.Concat(Text.AsSpan(0, start), piece, Text.AsSpan(End));
        Caret = Anchor = start + piece.Length;
    }

    /// <summary>Deletes what is selected, else up to the given place.</summary>
    public void DeleteTo(int place)
    {
        if (Start == End) Caret = place;
        Insert("");
    }

    public void MoveTo(int place, bool selecting)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!selecting) Anchor = Caret;
    }

    public void Select(int from, int to)
    {
        Anchor = Math.Clamp(from, 0, Text.Length);
        Caret = Math.Clamp(to, 0, Text.Length);
    }

    /// <summary>Whole characters as a reader sees them, accents and joined emoji included.</summary>
    public int Next(int place, bool word = false)
    {
        if (place >= Text.Length) return Text.Length;
        if (!word) return place + StringInfo.GetNextTextElementLength(Text, place);
        while (place < Text.Length && !IsWord(place)) place++;
        while (place < Text.Length && IsWord(place)) place++;
        return place;
    }

    public int Previous(int place, bool word = false)
    {
        if (word)
        {
            while (place > 0 && !IsWord(place - 1)) place--;
            while (place > 0 && IsWord(place - 1)) place--;
            return place;
        }
        var at = 0;
        for (int next; at < place && (next = Next(at)) < place; at = next) { }
        return at;
    }

    public void SelectWordAt(int place)
    {
        var (start, end) = (place, place);
        while (start > 0 && IsWord(start - 1)) start--;
        while (end < Text.Length && IsWord(end)) end++;
        Select(start, end);
    }

    bool IsWord(int place) => char.IsLetterOrDigit(Text[place]) || char.IsSurrogate(Text[place]);
}
