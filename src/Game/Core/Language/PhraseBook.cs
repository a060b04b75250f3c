namespace LudoMivel.Game;

/// <summary>
/// Rows "English => French", one a line; "\n" is a line break and "#" begins a remark. A word with several meanings has
/// a row for each, with its <see cref="TextGraphic.Sense"/>: "Open [button]".
/// </summary>
public sealed class PhraseBook
{
    readonly Dictionary<string, string> phrases = [];
    readonly PhraseForm[] forms;

    public PhraseBook(IEnumerable<(string English, string French)> rows)
    {
        foreach (var (english, french) in rows) phrases.TryAdd(english, french);
        forms =
        [
            .. phrases.Where(row => row.Key.Contains("{0")).Select(row => new PhraseForm(row.Key, row.Value))
                .OrderByDescending(form => form.Letters),
        ];
    }

    /// <summary>The rows of all areas, a file for each below the folder.</summary>
    public static IEnumerable<(string English, string French)> RowsIn(string folder) =>
        App.Resources.Texts(folder).SelectMany(RowsOf);

    public static IEnumerable<(string English, string French)> RowsOf(string path) =>
        from line in App.Resources.Text(path)!.Split('\n', StringSplitOptions.TrimEntries)
        where line != "" && line[0] != '#'
        let sides = line.Replace("\\n", "\n").Split(" => ", 2)
        select (sides[0], sides[^1]);

    public string? Phrase(string english, string? sense = null) =>
        (sense is null ? null : phrases.GetValueOrDefault($"{english} [{sense}]"))
            ?? phrases.GetValueOrDefault(english);

    /// <summary>By the fullest row with gaps that fits.</summary>
    /// <param name="translate">What fills a gap, in its turn; nothing for words that it does not know.</param>
    public string? Form(string english, Func<string, string?> translate)
    {
        foreach (var form in forms)
            if (form.Fill(english, translate) is { } french) return french;
        return null;
    }
}
