/*
 * Hands country codes on to ResultCountryFlags, and finds a leader's flag picture beside the
 * country label, under the node named FlagName; without one, Apply does nothing.
 */
namespace LudoMivel.Game;

/// <summary>The flags of the cup's leaders.</summary>
public static class MivelCupCountryFlags
{
    public const string FlagName = "MivelCupCountryFlag";

    public static string Normalize(string? raw) => ResultCountryFlags.Normalize(raw);

    public static Texture? Load(string? raw) => ResultCountryFlags.Load(raw);

    public static void Apply(Label countryText, string? code)
    {
        if (countryText.Node.Parent?.Child(FlagName)?.GetBelow<TexturePicture>(inactive: true) is { } image)
            ResultCountryFlags.Apply(image, code);
    }
}
