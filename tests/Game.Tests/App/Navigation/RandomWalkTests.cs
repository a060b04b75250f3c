/*
 * Plays seeded random moves against the navigator, the utility scenes and settings, and looks for
 * screens that overlap wrongly or objects that are never released. A round makes a burst of moves,
 * waits until loads and the queued route are through, and lets CheckScreens compare what is shown
 * with what claims Back. LoadAllAndCount runs before and after the walk; equal texts mean that the
 * counts have not grown. BackToLobby returns to a bare lobby between rounds and counts.
 */
using System.Reflection;

namespace LudoMivel.Game.Tests.AppArea;

/// <summary>Thousands of opens, Backs and closes at any moment of loads that are quick, slow or failing.</summary>
public sealed class RandomWalkTests : OverHome
{
    static readonly string[] Utilities =
    [
        SceneNames.Profile, SceneNames.History, SceneNames.Notifications, SceneNames.RewardsRefer,
        SceneNames.LegalResponsible,
    ];

    [Theory, InlineData(1), InlineData(6), InlineData(31)]
    public void One_screen_takes_the_taps_Back_goes_to_it_and_nothing_piles_up(int seed)
    {
        Start();
        // The seed fixes the sequence of draws, so a failing walk can be repeated; one more or one
        // fewer draw in Move changes what follows.
        var dice = new Random(seed);
        var before = LoadAllAndCount();
        for (var round = 0; round < 600; round++)
        {
            for (var moves = dice.Next(1, 9); moves > 0; moves--)
            {
                // One to eight moves, with zero to three frames after each, so some meet in the
                // same frame.
                Move(dice);
                app.Step(dice.Next(4));
            }
            app.Step(25, seconds: 0.05);
            Hand.WaitUntil(() => !Navigator.IsAnyIdlePreloadOrLoadInFlight && Navigator.QueuedRoute == default);
            app.Step(3);
            if (!Navigator.IsAnyIdlePreloadInFlight) CheckScreens();
            if (round % 5 == 0) BackToLobby();
            // Else all would soon be loaded, and no load be raced any more. One home lives through the second half.
            if (round < 300 && round % 10 == 3) NewHome();
        }
        BackToLobby();
        // Failing loads are part of the walk, so their messages are allowed and no others.
        Assert.All(Errors, error => Assert.Matches("Loading .* failed|Idle preload", error));
        Assert.Equal(before, LoadAllAndCount());
    }

    static bool IsShown(Scene scene) =>
        scene.Roots.Any(root => root.IsShown && root.Get<Canvas>() is not null);

    static void CheckScreens()
    {
        var shown = App.Scenes.All.Where(IsShown).Select(scene => scene.Name).ToList();
        // SingleOrDefault throws on two shown utility scenes, which makes this line a check as
        // well.
        var utility = shown.Intersect(Utilities).SingleOrDefault();
        Assert.Equal(LudoMivelUtilitySceneCache.OwnsBack, utility is not null);
        Assert.Equal(SettingsQuickCache.IsVisible, shown.Contains(SceneNames.SettingsSupport));
        var routes = Routes.All.Where(route => shown.Contains(route.SceneName)).ToList();
        Assert.Equal(Routes.All.Where(route => Navigator[route].OwnsBack), routes);
        // Two routes may be shown only with the Wallet as the second. The pattern goes by the
        // order in Routes.All, not by depth, so it needs the Wallet listed after whatever may lie
        // over it.
        Assert.True(routes.Count < 2 || (routes is [_, var under] && under == Routes.Wallet));
        var hasBack = SettingsQuickCache.IsVisible ? SceneNames.SettingsSupport
            : utility ?? Navigator.Topmost?.Traits.SceneName ?? Lobby;
        Assert.Equal(hasBack, OnTop);
        // A lock that outlived its load would show up here as a button left disabled.
        if (hasBack == Lobby) Assert.All(Home.Node.AllBelow<Button>(), button => Assert.True(button.Interactable));
    }

    static void Move(Random dice)
    {
        var route = Routes.All[dice.Next(Routes.All.Count)];
        var utility = Utilities[dice.Next(Utilities.Length)];
        var any = dice.GetItems([route.SceneName, utility, SceneNames.SettingsSupport], 1)[0];
        switch (dice.Next(22))
        {
            case < 5: Navigator.Open(route); break;
            case < 10: App.Back.Press(); break;
            case < 12: LudoMivelUtilitySceneCache.Open(utility, nested: dice.Next(2) == 0); break;
            case 12: NativeSupportRoute.Open(dice.Next(3)); break;
            case 13: SettingsQuickCache.Open(); break;
            case 14: Navigator.Close(route); break;
            case 15: (route.KeepsLoaded, route.Preloads) = (dice.Next(2) == 0, dice.Next(2) == 0); break;
            case 16: App.Scenes.Delays[any] = dice.NextDouble() * 0.3; break;
            // At most one scene fails at a time, and two times out of three none does.
            case 17:
                App.Scenes.Failing.Clear();
                if (dice.Next(3) == 0) App.Scenes.Failing.Add(any);
                break;
            case 18: Navigator.ContinueIdlePreloadChain(); break;
            case 19: Navigator.CloseMivelShopThenOpenDepositForCoinPack("pack", "10", "GMD"); break;
            case 20: Navigator.CloseMivelPayThenOpenWallet(); break;
            default: ThroughLobby.Open(route.Id); break;
        }
    }

    /// <summary>
    /// An event's listeners can't be counted from outside, so this reads its private backing field,
    /// which has the event's name. With no listener the field is null and this throws.
    /// </summary>
    static int Listeners(string name) =>
        (typeof(Scenes).GetField(name, BindingFlags.Instance | BindingFlags.NonPublic)!
            .GetValue(App.Scenes) as Delegate)!.GetInvocationList().Length;

    void BackToLobby()
    {
        // An old "back" would end the loop before the first press. Home records one only when
        // nothing above it took the press.
        Home.Asked.Clear();
        for (var presses = 0; !Home.Asked.Contains("back"); presses++)
        {
            Assert.True(presses < 30, $"Back does not leave {OnTop}.");
            App.Back.Press();
            app.Step(12, seconds: 0.05);
        }
        Assert.False(LudoMivelSceneNavigator.AnyAdditiveModeOwnsBack || SettingsQuickCache.UtilityOwnsBack);
    }

    void NewHome()
    {
        App.Scenes.Load(Lobby);
        Settle();
    }

    string LoadAllAndCount()
    {
        // Undoes what Move may have set, so that both counts are taken with the same scenes
        // loaded.
        App.Scenes.Delays.Clear();
        App.Scenes.Failing.Clear();
        Navigator.ClearPendingMivelShopDeposit();
        foreach (var route in Routes.All) (route.KeepsLoaded, route.Preloads) = (true, false);
        Hand.Wait(1);
        foreach (var open in Routes.All.Select(route => (Action)(() => Navigator.Open(route)))
            .Concat(Utilities.Select(name => (Action)(() => LudoMivelUtilitySceneCache.Open(name))))
            .Append(() => NativeSupportRoute.Open()))
        {
            open();
            Settle();
            BackToLobby();
        }
        var nodes = App.Scenes.All.Append(App.Scenes.Kept).SelectMany(scene => scene.Roots)
            .SelectMany(root => root.SelfAndBelow()).ToList();
        return $"{nodes.Count} objects, {nodes.Sum(node => node.Components.Count)} components, "
            + $"{Find.All<Button>(inactive: true).Sum(button => button.Clicked.AddedCount)} on buttons, "
            + $"{Listeners("Loaded")} and {Listeners("Unloaded")} on scenes";
    }
}
