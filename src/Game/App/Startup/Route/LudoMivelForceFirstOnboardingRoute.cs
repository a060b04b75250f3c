namespace LudoMivel.Game;

/// <summary>Sends the player from the splash to the choice of country once, when a stored flag asks for it.</summary>
public sealed class LudoMivelForceFirstOnboardingRoute : Component
{
    public const string ForceKey = "LUDOMIVEL_FORCE_SPLASH_TO_COUNTRY_ONCE";

    public string CountrySceneName = SceneNames.Country;
    public float DelaySeconds = 0.85f;

    protected override void OnStart()
    {
        if (App.Settings.GetInt(ForceKey) == 1) Run(Force());
    }

    IEnumerator Force()
    {
        yield return Wait.RealSeconds(DelaySeconds);
        App.Settings.SetInt(ForceKey, 0);
        App.Settings.Save();
        if (!App.Scenes.CanLoad(CountrySceneName))
        {
            Log.Warning($"[ForceOnboarding] There is no scene {CountrySceneName}.");
            yield break;
        }
        Log.Info("[ForceOnboarding] Forcing SplashScene -> CountryScene once.");
        LudoMivelHomeSceneAsyncLoader.CancelPreload();
        App.Scenes.Load(CountrySceneName);
    }
}
