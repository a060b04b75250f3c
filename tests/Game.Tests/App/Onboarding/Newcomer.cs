namespace LudoMivel.Game.Tests;

/// <summary>What a new player taps on the first pages.</summary>
static class Newcomer
{
    public static void ChooseCountry(WholeApp app, string code)
    {
        Hand.Tap(code switch { "GM" => "GambiaCard", "NG" => "NigeriaCard", _ => "OtherCard" });
        if (code is not ("GM" or "NG"))
        {
            Hand.Fill("SearchCountry", code);
            Hand.Tap("Country_" + code);
        }
        Continue(app, SceneNames.Language);
    }

    public static void ChooseLanguage(WholeApp app, string code)
    {
        Hand.Tap(code == "fr" ? "FrenchCardBorder" : "EnglishCardBorder");
        Continue(app, SceneNames.Login);
        Hand.Wait(1);
    }

    /// <summary>The short way, as "Awa".</summary>
    public static void ReachProfileForm(WholeApp app, string country = "GM", string language = "en")
    {
        app.Choose(country, language);
        StartupRoute.MarkOnboardingDone();
        app.Open(SceneNames.Login);
        Hand.Wait(1.1);
        AccountChooser.Create("Awa");
        app.WaitForScene(SceneNames.ProfileSetup);
        Hand.Wait(0.2);
    }

    static void Continue(WholeApp app, string next)
    {
        Hand.Tap("ContinueButton");
        app.WaitForScene(next);
        Hand.Wait(0.1);
    }
}
