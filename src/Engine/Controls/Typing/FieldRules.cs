namespace LudoMivel.Engine;

/// <summary>Keeps out of a field what does not belong there.</summary>
static class FieldRules
{
    const string EmailSigns = "@.!#$%&'*+-/=?^_`{|}~";

    /// <summary>What remains of a typed or pasted piece between the texts before and after it.</summary>
    public static string Filter(FieldKind kind, bool manyLines, string before, string piece, string after)
    {
        var kept = new System.Text.StringBuilder();
        foreach (var sign in piece.ReplaceLineEndings("\n"))
            if (Keep(sign) is { } letter) kept.Append(letter);
        return kept.ToString();

        char? Keep(char sign)
        {
            if (sign == '\n') return manyLines ? sign : ' ';
            if (char.IsControl(sign) && sign != '\t') return null;
            return kind switch
            {
                FieldKind.WholeNumber => IsDigit(sign) || StartsNumber(sign) ? sign : null,
                FieldKind.DecimalNumber when sign is '.' or ',' => Has('.') ? null : '.',
                FieldKind.DecimalNumber => IsDigit(sign) || StartsNumber(sign) ? sign : null,
                FieldKind.LettersAndDigits => char.IsLetterOrDigit(sign) ? sign : null,
                FieldKind.Email when sign == '@' => Has('@') ? null : sign,
                FieldKind.Email => char.IsLetterOrDigit(sign) || EmailSigns.Contains(sign) ? sign : null,
                _ => sign,
            };
        }

        bool StartsNumber(char sign) => sign == '-' && before.Length == 0 && kept.Length == 0 && !after.StartsWith('-');

        bool Has(char sign) => before.Contains(sign) || after.Contains(sign) || kept.ToString().Contains(sign);
    }

    /// <summary>The beginning of a text, so many letters at most, with no sign cut in half.</summary>
    public static string Cut(string text, int length)
    {
        if (text.Length <= length) return text;
        return length <= 0 ? "" : text[..(char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];
    }

    static bool IsDigit(char sign) => sign is >= '0' and <= '9';
}
