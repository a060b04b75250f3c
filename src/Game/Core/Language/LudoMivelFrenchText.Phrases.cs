using System.Text.RegularExpressions;

namespace LudoMivel.Game;

// Whole texts as a screen shows them. The rows stand in Resources/French, a file for each area.
public static partial class LudoMivelFrenchText
{
    public const string Folder = "French";

    static readonly Lazy<PhraseBook> Phrases = new(() => new(PhraseBook.RowsIn(Folder)));

    static readonly (Regex English, string French)[] Patterns =
    [
        Pattern(@"(\d+)\s*/\s*(\d+)\s+players found\.\s+Looking for\s+(\d+)\s+more players\.?",
            "$1/$2 joueurs trouvés. Recherche de $3 autres joueurs."),
        Pattern(@"(\d+)\s*/\s*(\d+)\s+READY", "$1/$2 PRÊTS"),
        Pattern(@"Network READY\s+(\d+)\s*/\s*(\d+)\.\s*Waiting for all players to connect\.?",
            "Réseau PRÊT $1/$2. En attente de la connexion de tous les joueurs."),
        Pattern(@"Duel\s*[·-]\s*(.+?)\s+Entry", "Duel · Entrée $1"),
        Pattern(@"Arena\s*[·-]\s*(.+?)\s+Entry", "Arena · Entrée $1"),
        Pattern(@"Find Match\s*[—-]\s*(.+)", "Trouver un match — $1"),
        Pattern(@"Suggested: (.+)", "Suggéré : $1"),
        Pattern(@"DAY\s+(\d+)", "JOUR $1"),
        Pattern(@"WEEK\s+(\d+)", "SEMAINE $1"),
        Pattern(@"(\d+)\s+Moves", "$1 coups"),
        Pattern(@"(\d+)\s+Runs", "$1 parties"),
        Pattern(@"(\d+) wins", "$1 vict."),
        Pattern(@"Today - (.+)", "Aujourd'hui - $1"),
    ];

    /// <summary>What joins texts that are translated one by one, the widest first.</summary>
    public static readonly string[] Joints = ["\n", " | ", " · ", " • "];

    /// <summary>The French of a text, between the same blanks; the text itself when nothing knows it.</summary>
    public static string TranslateText(string? raw)
    {
        if (raw is null) return "";
        var text = raw.Trim();
        if (Translate(text) is not { } french) return raw;
        var start = raw.Length - raw.AsSpan().TrimStart().Length;
        return raw[..start] + french + raw[(start + text.Length)..];
    }

    /// <summary>Whether the table has an answer for all of a text, be it the same words.</summary>
    public static bool Knows(string raw) => !HasWords(raw) || Whole(raw.Trim()) is not null
        || Array.Find(Joints, raw.Contains) is { } joint && raw.Split(joint).All(Knows);

    static string? Translate(string text) => !HasWords(text) ? null : Whole(text)
        ?? (Array.Find(Joints, text.Contains) is { } joint
            ? string.Join(joint, text.Split(joint).Select(TranslateText))
            : null);

    static string? Whole(string text)
    {
        if ((Phrases.Value.Phrase(text) ?? FrenchDates.Of(text)) is { } phrase) return phrase;
        foreach (var (english, french) in Patterns)
            if (english.IsMatch(text)) return english.Replace(text, french);
        if (Phrases.Value.Form(text, TranslateText) is { } filled) return filled;
        if (Before(" Entry") is { } entry) return $"Entrée {entry}";
        return Before(" selected") is { } choice ? $"{TranslateText(choice)} sélectionné" : null;

        string? Before(string ending) =>
            text.EndsWith(ending, StringComparison.OrdinalIgnoreCase) ? text[..^ending.Length].Trim() : null;
    }

    /// <summary>Clocks, scores and amounts change often and have none.</summary>
    static bool HasWords(string text) => text.AsSpan().ContainsAnyInRange('a', 'z')
        || text.AsSpan().ContainsAnyInRange('A', 'Z');

    static (Regex, string) Pattern(string english, string french) =>
        (new($"^{english}$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant), french);
}
