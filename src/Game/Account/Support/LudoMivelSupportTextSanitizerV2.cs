namespace LudoMivel.Game;

/// <summary>Turns what was written for chats and web pages into plain lines.</summary>
public static class LudoMivelSupportTextSanitizerV2
{
    // In this order: marks of emphasis go before stars become asterisks.
    static readonly (string Old, string New)[] Replacements =
    [
        ("\r\n", "\n"), ("\r", "\n"), ("**", ""), ("__", ""), ("`", ""), ("🐲", "MivelBot"), ("⭐", "*"), ("★", "*"),
        ("☐", ""), ("☑", ""), ("□", ""), ("■", ""), ("✅", ""), ("❌", ""), ("→", "-"), ("•", "-"),
    ];

    public static string Clean(string? text) => string.Join('\n',
        Replacements.Aggregate(text ?? "", (all, swap) => all.Replace(swap.Old, swap.New))
            .Split('\n', StringSplitOptions.TrimEntries).Select(Line).Where(line => line != ""));

    static string Line(string line)
    {
        if (!line.Contains('|')) return line.StartsWith("- ") ? line[2..].TrimStart() : line;
        var cells = line.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return cells.Any(cell => cell.Trim('-', ':', ' ') != "") ? string.Join("  -  ", cells) : "";
    }
}
