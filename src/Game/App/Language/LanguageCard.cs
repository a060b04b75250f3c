namespace LudoMivel.Game;

/// <summary>A language on offer, and the name of its card in the scene.</summary>
public sealed record LanguageCard(
    string ObjectName, string LanguageName, string NativeName, string LanguageCode, string ContinueAction)
{
    static readonly (string Code, string Name)[] Known =
        [("en", "English"), ("fr", "French"), ("wo", "Wolof"), ("sw", "Swahili")];

    public LudoMivelCountryCard? Card { get; set; }

    public Button? Button { get; set; }

    public string Code => NormalizeLanguageCode(LanguageCode);

    public string Name => NormalizeLanguageName(LanguageName, LanguageCode);

    public static string NormalizeLanguageCode(string? code) => code.Word() switch
    {
        "kiswahili" => "sw",
        var word => Array.Find(Known, known => word.StartsWith(known.Code, StringComparison.Ordinal)).Code ?? word,
    };

    public static string NormalizeLanguageName(string? name, string? code) =>
        name.Or(Array.Find(Known, known => known.Code == NormalizeLanguageCode(code)).Name ?? "English");
}
