using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>The language in which a visitor reads: <c>tongue.Say("Pay", "Payer")</c>.</summary>
public sealed record Tongue(string Code)
{
    public static readonly Tongue English = new("en"), French = new("fr");

    public static Tongue Of(IHeaderDictionary headers) =>
        headers.AcceptLanguage.ToString().StartsWith("fr", StringComparison.OrdinalIgnoreCase) ? French : English;

    public string Say(string english, string french) => this == French ? french : english;

    /// <summary>What the app says, too.</summary>
    public string Say(string english) => this == French ? LudoMivelFrenchText.TranslateText(english) : english;

    public Html Write(Html english, Html french) => this == French ? french : english;
}
