/*
 * Checks that a text key gives the same answer from LudoWyvornLocalizationRuntime, which is asked
 * directly, whether or not a LudoWyvornLocalizationManager has been created. The manager is a
 * single instance that changes, stores and announces the language. A stored language outranks the
 * device's, and the choice has to survive scene loads and a restart.
 */
namespace LudoMivel.Game.Tests.AppArea;

public sealed class LocalizationTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("COUNTRY.NAME.GAMBIA", "x", "Gambia", "Gambie")]
    [InlineData("country.title", "Choose Your Country", "Choose Your Country", "Choisissez votre pays")]
    [InlineData("language.footer_hint", "x", "You can change language later from Settings.",
        "Vous pourrez changer de langue plus tard dans les paramètres.")]
    [InlineData("no.such.key", null, "no.such.key", "no.such.key")]
    [InlineData("no.such.key", "", "", "")]
    [InlineData("", "x", "x", "x")]
    public void A_key_speaks_the_language(string key, string? fallback, string english, string french)
    {
        // A known key ignores the fallback. For an unknown one, null returns the key itself, while
        // an empty fallback is respected and returned as it is.
        Assert.Equal(english, LudoWyvornLocalizationRuntime.Get(key, fallback));
        App.Settings.SetText("selected_language_code", "fr");
        Assert.Equal(french, LudoWyvornLocalizationRuntime.Get(key, fallback));
        // Creating the manager must change nothing: it has to take up the stored French.
        LudoWyvornLocalizationManager.EnsureExists();
        Assert.Equal(french, LudoWyvornLocalizationRuntime.Get(key, fallback));
        // "wo" isn't spoken, so the texts turn to English instead of staying French.
        LudoWyvornLocalizationManager.Instance!.SetLanguage("wo");
        Assert.Equal(english, LudoWyvornLocalizationRuntime.Get(key, fallback));
    }

    [Theory, InlineData("fr", "", "fr"), InlineData("de", "", "en"), InlineData("fr", "en", "en")]
    public void Until_one_is_stored_the_devices_language_counts(string device, string stored, string spoken)
    {
        ((RegionsStandIn)App.Device.Regions).Language = device;
        if (stored != "") App.Settings.SetText("selected_language_code", stored);
        Assert.Equal(spoken, LudoWyvornLocalizationRuntime.ResolveLanguageCode());
        LudoWyvornLocalizationManager.EnsureExists();
        Assert.Equal(spoken, LudoWyvornLocalizationManager.Instance!.CurrentLanguage);
    }

    [Fact]
    public void One_language_lasts_over_scenes_and_restarts()
    {
        // The scene brings a manager of its own, so loading it puts a second one beside the first.
        // The first has to stay, with its listeners.
        App.Scenes.Register(new SceneEntry("A",
            _ => new Node("LudoWyvornLocalizationManager").Add<LudoWyvornLocalizationManager>()));
        LudoWyvornLocalizationManager.EnsureExists();
        var manager = LudoWyvornLocalizationManager.Instance!;
        List<string> heard = [];
        manager.onLanguageChanged += heard.Add;
        manager.SetFrench();
        App.Scenes.Load("A");
        app.Step(2);
        Assert.True(manager == LudoWyvornLocalizationManager.Instance);
        // Counting inactive nodes too finds a duplicate that was only switched off.
        Assert.Single(Find.All<LudoWyvornLocalizationManager>(inactive: true));
        manager.SetFrench();
        // Choosing the language already in force is announced again, while the scene load between
        // the two calls announces nothing.
        Assert.Equal(["fr", "fr"], heard);

        app.Restart();
        Assert.Null(LudoWyvornLocalizationManager.Instance);
        LudoWyvornLocalizationManager.EnsureExists();
        Assert.Equal(("fr", "French"),
            (LudoWyvornLocalizationManager.Instance!.CurrentLanguage, App.Settings.GetText("PLAYER_LANGUAGE")));
    }
}
