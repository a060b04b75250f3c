namespace LudoMivel.Game.Tests;

/// <summary>Who has chosen French reads no English.</summary>
static class Speech
{
    public static void Check()
    {
        if (LudoMivelOnboardingPrefs.GetLanguageCode() == "fr" && Visitor.Untranslated is [_, ..] texts)
            throw new Finding("Lacks French: " + string.Join(" | ", texts));
    }
}
