/*
 * Checks which scene the app ends up in: after a start with or without a sign-in and a profile,
 * after a login, from a retired scene, and from routes that have no scene. Settings, delays and
 * registered scenes are put in place before the start or request that reads them. OnTop or the
 * list of loaded scenes gives the result.
 */
namespace LudoMivel.Game.Tests.AppArea;

public sealed class SceneFlowTests : OverHome
{
    [Theory, InlineData(false, false, SceneNames.Login), InlineData(true, true, SceneNames.ProfileSetup)]
    [InlineData(true, false, Lobby)]
    public void A_start_in_home_needs_a_sign_in_and_a_profile(bool signedIn, bool needsProfile, string shown)
    {
        if (signedIn) SignedIn.As(7);
        App.Settings.SetInt("NEEDS_PROFILE_SETUP", needsProfile ? 1 : 0);
        Start(signedIn: false);
        Assert.Equal(shown, OnTop);
    }

    [Theory, InlineData(0.5), InlineData(30)]
    public void After_a_sign_in_home_is_loaded_once_even_when_its_load_stalls(double seconds)
    {
        Start(SceneNames.Login);
        var loaded = new List<string>();
        App.Scenes.Loaded += (scene, _) => loaded.Add(scene.Name);
        App.Scenes.Delays[Lobby] = seconds;
        LudoMivelPostLoginRouter.Request(" ", "first");
        // The blank target above stands for home; this second request comes while the first is
        // under way and must be dropped.
        LudoMivelPostLoginRouter.Request(Elsewhere, "second");
        App.Scenes.Delays.Clear();
        // These 22 seconds are fewer than the 30 of the stalled load, so home must come without
        // waiting for it. The 20 after them pass that mark, and a late second home would show in
        // the list.
        app.Step(220, seconds: 0.1);
        Assert.Equal(Lobby, OnTop);
        app.Step(200, seconds: 0.1);
        LudoMivelPostLoginRouter.Request(Elsewhere, "later");
        Settle();
        Assert.Equal([Lobby, Elsewhere], loaded);
    }

    [Theory, InlineData("Legacy.Retired.Scene", null), InlineData("Legacy.Retired.Match", "Play again")]
    [InlineData("Legacy.Retired.Match", "HomeButton")]
    public void A_retired_scene_leads_home(string scene, string? button)
    {
        App.Scenes.Register(NavigationGallery.Entries);
        Start(scene);
        if (button is not null) Hand.Tap(button);
        Hand.WaitUntil(() => OnTop == Lobby);
    }

    [Fact]
    public void In_the_real_app_a_route_without_a_scene_says_so_and_stays_at_home()
    {
        SignedIn.As(7);
        App.Scenes.Register(HomeScene.Entry);
        App.Start(LoadHooks.All, Lobby);
        foreach (var route in Routes.All) ThroughLobby.Open(route.Id);
        Hand.WaitFor(LudoMivelAAAHomeController.NotAvailable);
        Assert.False(LudoMivelSceneNavigator.AnyAdditiveModeOwnsBack);
        Assert.Empty(Errors);
    }
}
