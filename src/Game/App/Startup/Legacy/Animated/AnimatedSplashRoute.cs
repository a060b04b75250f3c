/*
 * Chooses the scene that follows the splash and moves the splash's bar while it does so. Resolve
 * first lets the sign-in coordinator finish, then has the stored session validated, and does a
 * device look-up only when no session is stored. ResolveTargetScene turns the verdict, the saved
 * onboarding version and the player's choices into one scene name through an ordered table of
 * rules. An iterator has no result of its own, so the name goes out through the callback.
 */
using static LudoMivel.Game.LudoMivelOnboardingPrefs;
using Coordinator = LudoMivel.Game.LudoMivelGoogleAuthCallbackCoordinator;
using Verdict = LudoMivel.Game.SplashManager.SavedSessionValidationResult;

namespace LudoMivel.Game.Legacy;

/// <summary>Which scene follows the animated splash. <see cref="StartupRoute"/> replaced it.</summary>
/// <param name="raise">Lifts the bar to at least this.</param>
public sealed class AnimatedSplashRoute(SplashSettings settings, Action<float> raise)
{
    const string Tag = "[StartupRouteV2]";

    public IEnumerator Resolve(Action<string> resolved)
    {
        Coordinator.CheckCurrentDeepLinkNow("AnimatedSplash.ResolveTargetSceneFromBackend");
        while (Coordinator.IsBusy || Coordinator.IsRoutingAuthoritative) yield return null;
        raise(0.08f);
        var session = new AnimatedSessionCheck(settings);
        yield return session.Validate();
        raise(AuthService.HasStoredSession ? 0.85f : 0.45f);
        // Asks for the stored session again after validation, so what counts is the state that
        // validation left behind.
        if (!AuthService.HasStoredSession) yield return new AnimatedDeviceCheck(settings).LookUp(raise);
        var target = ResolveTargetScene(session.Result, session.NeedsProfile);
        raise(0.85f);
        resolved(target);
    }

    /// <summary>Empty when this build has none of the scenes.</summary>
    public string ResolveTargetScene(Verdict session, bool needsProfile)
    {
        var (country, language) = (settings.CountrySceneName, settings.LanguageSceneName);
        var (login, home) = (settings.LoginSceneName, settings.HomeSceneName);
        var version = App.Settings.GetInt(StartupRoute.ONBOARDING_FLOW_VERSION_KEY);
        var (isStale, signedIn) =
            (version < StartupRoute.REQUIRED_ONBOARDING_FLOW_VERSION, AuthService.HasStoredSession);
        Log.Info($"{Tag} flowVersion={version} requiresOnboarding={isStale} hasCountry={HasValidCountry} "
            + $"hasLanguage={HasValidLanguage} authenticated={signedIn} sessionValidation={session} "
            + $"canCountry={Can(country)} canLanguage={Can(language)} canLogin={Can(login)}");

        // The pattern takes in both verdicts, so signedIn is needed for either. Unavailable counts
        // as trusted: a stored session that could not be checked still leads on, and only Invalid
        // leads to the login.
        var trusted = signedIn && session is Verdict.Valid or Verdict.Unavailable;
        var rejected = signedIn && session == Verdict.Invalid;
        // Saves the new version, but isStale keeps its old value. That does not matter to the
        // rules, since a trusted session ends at home at the latest, before any rule that asks for
        // isStale.
        if (trusted && isStale) CompleteOnboarding();
        (bool Applies, string Scene, string Why)[] rules =
        [
            (trusted && needsProfile && Can(settings.ProfileSetupSceneName), settings.ProfileSetupSceneName,
                "trusted session"),
            (trusted, home, "trusted session"),
            (rejected && isStale && Can(country), country, "invalid stored session + stale onboarding"),
            (rejected, login, "invalid stored session"),
            (isStale && Can(country), country, "logged-out flowVersion<2"),
            (!HasValidCountry && Can(country), country, "no country"),
            (!HasValidLanguage && Can(language), language, "no language"),
            (!signedIn && Can(login), login, "onboarding complete, no session"),
            (Can(home), home, "fallback"),
            (Can(login), login, "fallback"),
            (Can(country), country, "fallback"),
        ];
        // The first rule that applies wins, so order is priority: signed out with a current
        // version and neither country nor language, the player gets the country scene first. With
        // no match, Find gives a default tuple whose Applies is false, hence the empty name.
        var (found, scene, why) = Array.Find(rules, rule => rule.Applies);
        if (found) Log.Info($"{Tag} {why} => {scene}");
        else Log.Error($"{Tag} no loadable destination scene");
        return found ? scene : "";
    }

    static bool Can(string scene) => App.Scenes.CanLoad(scene);

    static void CompleteOnboarding()
    {
        App.Settings.SetInt(StartupRoute.ONBOARDING_FLOW_VERSION_KEY, StartupRoute.REQUIRED_ONBOARDING_FLOW_VERSION);
        App.Settings.Save();
        Log.Info($"{Tag} trusted stored session => onboarding V2 complete");
    }
}
