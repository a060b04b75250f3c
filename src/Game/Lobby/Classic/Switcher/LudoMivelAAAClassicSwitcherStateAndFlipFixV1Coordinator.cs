namespace LudoMivel.Game;

/// <summary>Keeps the tabs dark and the heroes' boards flipping in place of spinning.</summary>
[Single, Order(10000)]
public sealed class LudoMivelAAAClassicSwitcherStateAndFlipFixV1Coordinator : Component
{
    const double ResolveEvery = 0.75;

    readonly ShownHero hero = new("Classic");
    readonly List<Node> boards = [];
    LudoMivelAAAClassicSwitcherVisualStateV1? duelVisual, arenaVisual;
    double nextResolveTime;

    public void ConfigureNow()
    {
        (duelVisual, arenaVisual) = (VisualOf("ClassicDuelSwitch"), VisualOf("ClassicArenaSwitch"));
        boards.Clear();
        PanelTools.CollectNamed(Node, "ClassicHeroBoard", boards);
        foreach (var board in boards) board.GetOrAdd<LudoMivelAAAClassicHeroFlipFXV1>();
        Apply();
    }

    protected override void OnEnable() => ConfigureNow();

    protected override void OnLateUpdate()
    {
        if (!Node.IsShown) return;
        if ((duelVisual == null || arenaVisual == null) && App.Clock.UnscaledTime >= nextResolveTime)
        {
            nextResolveTime = App.Clock.UnscaledTime + ResolveEvery;
            ConfigureNow();
        }
        else Apply();
    }

    LudoMivelAAAClassicSwitcherVisualStateV1? VisualOf(string tab) =>
        Node.MaybeBelow(tab)?.GetOrAdd<LudoMivelAAAClassicSwitcherVisualStateV1>();

    void Apply()
    {
        Show(duelVisual, ClassicMode.Duel);
        Show(arenaVisual, ClassicMode.Arena);
        foreach (var board in boards)
            board.OrNull()?.Get<LudoMivelAAAClassicHeroBoardMotionFX>()?.RotateContinuously = false;
    }

    void Show(LudoMivelAAAClassicSwitcherVisualStateV1? tab, ClassicMode mode)
    {
        if (tab == null) return;
        tab.Get<Button>()?.ShowsState = false;
        if (tab.Node.MaybeChild("ClassicSwitchActiveFill")?.Get<Graphic>() is { } fill)
            fill.Enabled = fill.TakesHits = false;
        if (tab.Get<LudoMivelAAAClassicButtonMotionFX>() is { } fx)
            fx.SelectionUsesHoverMotion = fx.DriveEntryCardColors = fx.AnimateAuthoredChrome = fx.MoveOnHover =
                fx.OutlineHoverFx = false;
        tab.ActiveMode = hero.IsArena(Node) == (mode == ClassicMode.Arena);
        tab.Apply();
    }
}
