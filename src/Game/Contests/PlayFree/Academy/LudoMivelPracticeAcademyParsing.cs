using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Reads the academy's entry amount, which travels as text.</summary>
public static class LudoMivelPracticeAcademyParsing
{
    public static int ParseEntryAmount(string? text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var amount)
            ? (int)Math.Round(amount, MidpointRounding.AwayFromZero)
            : 0;
}
