using static LudoMivel.Game.PlayerPlace;

namespace LudoMivel.Game;

/// <summary>
/// What opens without a tap, and where the player may be then. Each of them asks here, again and again while it waits:
/// <code>
/// while (!Interruption.MatchResult.MayShow()) yield return Wait.RealSeconds(Interruption.LookEvery);
/// </code>
/// </summary>
sealed record Interruption(params PlayerPlace[] Over)
{
    public const float LookEvery = 0.25f;

    public static readonly Interruption
        Champion = new(Lobby, MivelCup),
        DepositOffer = new(Lobby),
        MatchResult = new(Lobby, AfterMatch),
        // On an entry page it answers the player's own search.
        MatchUpdate = new(Lobby, AfterMatch, Entry),
        PackReview = new(Lobby),
        Checkout = new(Lobby, MivelPay),
        // The player has tapped it, here or outside the app.
        Link = new(Lobby, Entry, MivelCup, MivelPay, Page);

    /// <summary>A match or a search is never thrown away, and the start must finish its checks.</summary>
    static readonly string[] PlayScenes =
    [
        SceneNames.Splash, SceneNames.MatchFlow, SceneNames.Gameplay, SceneNames.Result, SceneNames.MrMivelPractice,
    ];

    /// <summary>By the name of what lies in the middle of the screen, the innermost first; else a page.</summary>
    static readonly Dictionary<string, PlayerPlace> Places = new()
    {
        ["ReferenceHome"] = Lobby,
        [HomePrototypeLayout.OverlayName] = Page,
        ["ReconnectRoot"] = AfterMatch,
        ["DuelEntryPageScroll"] = Entry,
        ["ArenaEntryPageScroll"] = Entry,
        ["ClassicScroll"] = Entry,
        ["EliteScroll"] = Entry,
        ["MivelCupScreenScroll"] = MivelCup,
        ["MivelPayDashboardRootScroll"] = MivelPay,
    };

    /// <summary>The player is in a match, a search or a result, or on the way there.</summary>
    public static bool IsPlaying => GameplayResumeState.CanResumeNow() || IsInPlayScene;

    static bool IsInPlayScene => App.Scenes.Active is null || LudoMivelAAAMatchFlowSceneRuntime.IsBoardLoading
        || Array.Exists(PlayScenes, name => App.Scenes.Find(name) is { } scene && IsInUse(scene));

    /// <param name="shown">What is asked about, if it is up already: whether it may stay.</param>
    public bool MayShow(Node? shown = null) => Over.Contains(WhereIsPlayer(shown));

    static PlayerPlace WhereIsPlayer(Node? ignored)
    {
        if (IsInPlayScene) return Play;
        var middle = HitTest.AllAt(App.Screen.Size / 2).Find(hit => ignored is null || !hit.Node.IsBelow(ignored));
        var place = Page;
        for (var node = middle?.Node; node is not null && !Places.TryGetValue(node.Name, out place);)
            node = node.Parent;
        if (place == Lobby && NavigationWords.IsHomeCovered) place = Page;
        return !GameplayResumeState.CanResumeNow() ? place : place is Lobby or AfterMatch ? AfterMatch : Play;
    }

    /// <summary>The sheets of a search and of a result stay loaded over home when they are closed.</summary>
    static bool IsInUse(Scene scene) => scene == App.Scenes.Active
        || scene.Roots.Any(root => root.AllBelow<Graphic>().Exists(graphic => graphic.Node.IsShown));
}
