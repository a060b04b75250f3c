namespace LudoMivel.Game.Tests;

/// <summary>What the monkey writes: mostly what a field asks for, else what nobody should.</summary>
static class Typing
{
    static readonly (string[] Names, string[] Texts)[] Sensible =
    [
        (["mail"], ["amie@example.com"]),
        (["phone", "mobile", "number", "recipient"], ["7012345", "3456789", "08031234567", "0123456789"]),
        (["amount", "limit", "custom"], ["10", "50", "100", "250.50", "500", "1000"]),
        (["search"], ["a", "gam", "nig", "fr", "duel"]),
        (["code", "otp"], ["123456", "MVABCDEF"]),
        (["name"], ["Amie", "Ba Jallow", "Chidi"]),
        ([""], ["100", "Amie Jallow", "7012345", "My deposit has not arrived in my wallet yet."]),
    ];

    static readonly string[] Hostile =
    [
        "", " ", "0", "-1", "0.001", "1e9", "NaN", "1,5", "1.2.3", ".", "2147483648", new('9', 17), new('9', 40),
        "79228162514264337593543950335", "٣٤٥", "１２", "'; DROP TABLE player; --", "\"}\\", "{0} {1} {",
        "<b><size=900>big", "<color=#f00", "<sprite=99999>", "<script>alert(1)</script>", "%s%00&a=b#?", "../../x",
        "😀👨‍👩‍👧‍👦🇬🇲", "a" + string.Concat(Enumerable.Repeat("😀", 150)), "\u202Eمرحبا",
        "e\u0301\u0301\u200B", "a\tb\nc", new('W', 600), "null",
    ];

    public static string For(Node field, Random random)
    {
        if (random.Next(3) == 0) return random.Pick(Hostile);
        var name = $"{field.Parent?.Name}/{field.Name}";
        return random.Pick(Sensible.First(kind =>
            kind.Names.Any(part => name.Contains(part, StringComparison.OrdinalIgnoreCase))).Texts);
    }
}
