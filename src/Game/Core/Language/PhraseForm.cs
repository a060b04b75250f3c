using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>A phrase with gaps, numbered in the English order: "{0} of {1} games".</summary>
sealed partial class PhraseForm(string english, string french)
{
    readonly string[] words = Gap().Split(english);

    /// <summary>How much of it is no gap.</summary>
    public int Letters => words.Sum(word => word.Length);

    /// <summary>What a text has in the gaps; none when it is not of this form. No gap spans lines.</summary>
    public string[]? Gaps(string text)
    {
        if (!text.StartsWith(words[0], StringComparison.Ordinal) || !text.EndsWith(words[^1], StringComparison.Ordinal))
            return null;
        var gaps = new string[words.Length - 1];
        var (at, end) = (words[0].Length, text.Length - words[^1].Length);
        for (var i = 0; i < gaps.Length; i++)
        {
            if (at >= end) return null;
            var next = i == gaps.Length - 1 ? end
                : text.IndexOf(words[i + 1], at + 1, end - at - 1, StringComparison.Ordinal);
            if (next < 0 || text.AsSpan(at, next - at).Contains('\n')) return null;
            // A gap that touches a unit, as in "{0}s", holds a number; "Coins" is not of that form.
            if (words[i + 1] is [var unit, ..] && char.IsLetter(unit) && char.IsLetter(text[next - 1])) return null;
            gaps[i] = text[at..next];
            at = next + words[i + 1].Length;
        }
        return gaps;
    }

    public string Fill(string[] gaps) => Gap().Replace(french, gap => gaps[gap.ValueSpan[1] - '0']);

    [GeneratedRegex(@"\{[0-9]\}")]
    private static partial Regex Gap();
}
