namespace LudoMivel.Game;

/// <summary>The lobby takes taps in its first frame; the heavier work follows, one stage a frame.</summary>
sealed class HomeStart(LudoMivelAAAHomeController home)
{
    const int MostPreloadSteps = 2400, LongestLoadFrames = 600;

    static readonly string[] Shell =
    [
        HomeNames.Stack, HomeNames.Chrome, "HeroSlider", "ClassicCardButton", "EliteCardButton", "DuelCardButton",
        "ArenaCardButton", "DalasiCardButton", "GlobalCombatCardButton",
    ];

    static readonly (string Name, string Glyph, string Word)[] Glyphs =
        [("ClassicEntryCheckMark", "✓", "OK"), ("EliteHeroSymbol", "♛", "VIP"), ("CupMainButtonIcon", "↻", "Again")];

    public void Wake()
    {
        EnsureHomeSceneVisibleAfterSplash();
        EnsureHomeUiShellClickPathReadyFast();
        ShowHomeShellOnly();
        HideStartupBlockingOverlaysFast();
        HomeButtons.WireStartupButtons(home);
        home.Run(StagedHomeInitialization());
    }

    void EnsureHomeSceneVisibleAfterSplash()
    {
        for (var node = home.Node; node is not null; node = node.Parent)
            if (Math.Min(Math.Abs(node.Box.Scale.X), Math.Abs(node.Box.Scale.Y)) < 0.001f) node.Box.Scale = Vector2.One;
    }

    void EnsureHomeUiShellClickPathReadyFast()
    {
        if (Find.First<InputRouter>(inactive: true) is null)
            Log.Warning("[HomeController] EventSystem was missing; creating one.");
        LudoMivelEventSystemUtility.EnsureSingle("EventSystem_RuntimeRepair");
        home.Get<FadeGroup>()?.SetShown(true);
    }

    void ShowHomeShellOnly()
    {
        home.Layers.Content?.Switch(true);
        foreach (var name in Shell) home.Objects.FindStartupObject(name)?.Active = true;
        home.CloseHomeMenu();
    }

    void HideStartupBlockingOverlaysFast()
    {
        var overlays = home.Node.MaybeChild(HomeNames.OverlayLayer)?.Children.ToList() ?? [];
        if (home.Node.MaybeChild(HomeNames.Dim) is { } dim) overlays.Add(dim);
        overlays.RemoveAll(node => !node.Active || !HomeNames.HiddenAtStart.Contains(node.Name));
        overlays.ForEach(node => node.Switch(false));
        if (overlays.Count > 0) Log.Info($"[HomeStartup] startupBlockingOverlaysHidden={overlays.Count}");
    }

    IEnumerator StagedHomeInitialization()
    {
        Action[] stages =
        [
            () => LudoMivelSceneReadySignal.MarkReadyNow(home.Node.Scene?.Name),
            StartLiveData,
            InstallServices,
            () => Later(2, installed: true, DeferredSceneSanitizer),
            () => Later(2, installed: false, DeferredTextGlyphSanitizer),
            () =>
            {
                Later(2, installed: true, () => LudoMivelHomeSystemPanelRegistry.InstallAll());
                home.Run(DeferredCoreDestinationIdlePreload());
            },
            () =>
            {
                Later(1, installed: false, ReapplyTextGlyphSanitizer);
                home.Run(ReturnFromPlay.ToLeaderboards(home));
            },
        ];
        foreach (var stage in stages)
        {
            yield return Frames.Pass(1);
            stage();
        }
    }

    void Later(int frames, bool installed, Action pass)
    {
        if (LudoMivelHomeSystemGate.IsInstalled == installed) home.After(frames, pass);
    }

    void StartLiveData()
    {
        home.Objects.PrimeObjectCache();
        home.Promo.Start();
        if (home.LiveData is null) home.Node.Add<LudoMivelAAAHomeLiveDataBackendBinder>();
        home.LiveData?.Refresh("HomeStage1");
    }

    void InstallServices()
    {
        LudoMivelHomePanelRouter.Ensure(home);
        LudoMivelHomeMenuSheet.Ensure(home);
        home.Nav.InstallNavButtons();
        home.Node.GetOrAdd<LudoMivelAAAHomeLobbyInteractions>();
        home.TellLooks(look => look.Install());
        LobbyMotion.ConfigureHomeBackgroundMotion(home.Node);
        home.Layers.EnsureHomeLobbyLayerOrder();
    }

    void DeferredSceneSanitizer() => LudoMivelAAAHomeSceneProductionSanitizer.TrySanitize(home.Node.Scene);

    void ReapplyTextGlyphSanitizer() => LudoMivelAAATextEmojiSupport.ApplyAllInScene(home.Node.Scene!, true);

    void DeferredTextGlyphSanitizer()
    {
        foreach (var (name, glyph, word) in Glyphs)
            if (home.Objects.Find(name)?.Get<TextGraphic>() is { } text && text.Text == glyph) text.Text = word;
        LudoMivelAAATextEmojiSupport.ApplyAllInChildren(home.Layers.Content ?? home.Node, cleanPrices: true);
    }

    IEnumerator DeferredCoreDestinationIdlePreload()
    {
        yield return Wait.RealSeconds(1.5f);
        var navigator = home.Navigator;
        for (var step = 0; step < MostPreloadSteps && navigator.CanContinueIdlePreloadChain; step++)
        {
            while (NavigationWords.IsTouched) yield return null;
            navigator.ContinueIdlePreloadChain();
            for (var frame = 0; frame < LongestLoadFrames && navigator.IsAnyIdlePreloadOrLoadInFlight; frame++)
                yield return null;
            yield return Wait.RealSeconds(0.35f);
        }
    }
}
