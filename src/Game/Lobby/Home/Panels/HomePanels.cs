/*
 * Keeps at most one base panel with one sheet over it. Open notes the way back and calls Show,
 * which first tries the routes that lead out of home, then finds the panel, presents it and
 * prepares it the first time. Present does the switching: it closes what must go, moves the panel
 * to the front and hides the overlays. CurrentSheet is shared state, which MatchFlowHost also sets
 * for its own sheet. CloseTop returns to the base panel below a sheet, or else to the lobby.
 */
namespace LudoMivel.Game;

/// <summary>Opens and closes the panels that live in home itself: a base panel, and one sheet over it.</summary>
sealed class HomePanels(LudoMivelAAAHomeController home)
{
    /// <summary>
    /// Holds nodes rather than names, so a panel that is created anew under the same name is
    /// prepared again.
    /// </summary>
    readonly HashSet<Node> prepared = [];

    /// <summary>
    /// Reads as null once the stored node is gone or inactive, so a sheet that was switched off
    /// elsewhere needs no reset here.
    /// </summary>
    public Node? CurrentSheet { get => field.OrNull() is { Active: true } ? field : null; set; }

    public Node? ActiveBasePanel => HomeNames.BasePanels.Select(home.Objects.Find).FirstOrDefault(IsShown);

    /// <summary>
    /// Falls back to the first shown panel in the order of HomeNames.Sheets when no current sheet
    /// is noted.
    /// </summary>
    public Node? Top => CurrentSheet ?? HomeNames.Sheets.Select(home.Objects.Find).FirstOrDefault(IsShown);

    HomePanelLoader? Loader => home.Objects.Loader;

    public bool Has(string name) => home.Objects.Find(name) is not null || Registered(name) is not null;

    /// <summary>Opens it and notes the way back; false when home has no such panel.</summary>
    public bool Open(string name, PanelWish? wish = null)
    {
        // The way back is noted only for a panel that exists, so a missing one leaves no step in
        // the navigation.
        if (Has(name)) home.PreparePanelNavigation(name);
        return Show(name, wish);
    }

    /// <summary>Nothing is hidden until the panel is found, so a missing one leaves no empty screen.</summary>
    public bool Show(string name, PanelWish? wish = null)
    {
        // All three conditions must hold to leave by the route; if TryOpenRoute fails, home's own
        // panel is tried below.
        if (LudoMivelAdditiveRouteOwnership.TryGetAdditiveRootRoute(name, out var route)
            && LudoMivelAdditiveRouteOwnership.ShouldBlockLegacyRootOpen(route)
            && home.TryOpenRoute(Routes.OfPanel(route)!)) return true;
        if (name == "HistoryCenterPanel" && LudoMivelHistoryStandaloneRoute.CanLoad)
            return LudoMivelHistoryStandaloneRoute.OpenCurrent();
        if (RequirePanel(name) is not { } panel)
        {
            home.SayMissing(name);
            return false;
        }
        LudoMivelAdditiveRouteOwnership.ConsumeLegacyFallbackAuthorization(route);
        Present(panel);
        // Add returns true only for a node not seen before, so buttons are wired and the theme
        // applied once per node.
        if (prepared.Add(panel)) Prepare(name, panel);
        // Runs with a longer delay than the layout refresh in Prepare, 2 against 1, so the parts
        // are told of the opening after that refresh.
        home.After(2, () => RefreshAfterOpen(panel, wish ?? new()));
        return true;
    }

    public void Present(Node panel)
    {
        var isBase = HomeNames.BasePanels.Contains(panel.Name);
        // Read before SetNavActive below can change the active entry. The lobby stays visible only
        // behind an instant utility opened from it.
        var overLobby = HomeNames.InstantUtilities.Contains(panel.Name) && home.Nav.Active == HomeNames.Lobby;
        home.CloseHomeMenu();
        // Sheets are closed for every panel, base panels only for another base panel. A base panel
        // therefore stays active under a new sheet, and CloseTop finds it there.
        HideAll(HomeNames.Sheets, but: panel);
        if (isBase) HideAll(HomeNames.BasePanels, but: panel);
        if (isBase) home.SetNavActive(HomeNames.PanelNameToNav(panel.Name));
        // Set only after HideAll, which uses the old value to close the previous sheet.
        CurrentSheet = isBase ? null : panel;
        home.Layers.SetHomeLobbyVisible(overLobby);
        panel.MoveLast();
        panel.LiftOverScenes();
        panel.Switch(true);
        home.Overlays.HideAllOverlaysInstant();
    }

    /// <summary>Back to the base panel under the sheet, else to the lobby.</summary>
    public void CloseTop()
    {
        // A base panel with no sheet over it is its own Top, so it must not be presented again as
        // the way back.
        if (Top is not null && ActiveBasePanel is { } under)
        {
            home.Router.SetNavigationRoot(under.Name);
            Present(under);
        }
        else home.ShowLobby();
    }

    public void CloseAll()
    {
        HideAll(HomeNames.BasePanels, but: null);
        HideAll(HomeNames.Sheets, but: null);
        CurrentSheet = null;
    }

    /// <summary>
    /// The sheet is asked first, and the base panel only if the sheet did not handle Back.
    /// </summary>
    public bool TryInnerBack() => HandlesBack(Top) || HandlesBack(ActiveBasePanel);

    public void Prepare(string name, Node panel)
    {
        LudoMivelHomeSystemPanelRegistry.EnsurePanelOnObject(name, panel);
        PanelChrome.WireRuntimePanelChrome(home, panel, name);
        LudoMivelAAAPanelPrefabInitializer.ClearPanelDim(panel);
        if (!LudoMivelAAAHomeSceneHierarchyMode.PrefersAuthoredHierarchyPanels)
            LudoMivelAAAPanelPrefabInitializer.ApplyTheme(name, panel);
        home.After(1, () =>
        {
            // The panel may have been closed during the delay, in which case its layout is left
            // alone.
            if (IsShown(panel)) LudoMivelAAAHomePanelLayoutRuntime.RefreshOnOpen(panel, name, scrollToTop: true);
        });
    }

    /// <summary>
    /// A panel without a FadeGroup counts as shown while it is active; one faded to alpha 0 does
    /// not.
    /// </summary>
    static bool IsShown(Node? panel) =>
        panel.OrNull() is { Active: true } && panel!.Get<FadeGroup>() is not { Alpha: 0 };

    static bool HandlesBack(Node? panel) => panel?.Get<ILudoMivelAAAPanelBackHandler>()?.TryHandleBack() == true;

    static void RefreshAfterOpen(Node panel, PanelWish wish)
    {
        if (!IsShown(panel)) return;
        foreach (var scroll in panel.AllBelow<ScrollView>())
            LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(scroll);
        foreach (var part in panel.AllBelow<IOpenedPanel>()) part.AfterOpen(wish);
        // A screen made for a utility scene is readied as that scene would.
        if (panel.Get<IUtilityPanel>() is { } utility and not IOpenedPanel) utility.Prepare(refresh: true);
    }

    /// <summary>
    /// Yields an id only if the name is mapped, the loader has a registry and a host, the entry
    /// suits the name and the scene holds the panel. Otherwise the panel is looked up by name.
    /// </summary>
    HomePanelId? Registered(string name) =>
        HomeNames.TryGetMigratedPanelId(name, out var id) && Loader is { Registry: { } registry, PanelHost: not null }
        && registry.TryGet(id, out var entry) && entry.Suits(name) && Loader.GetScenePanel(id) is not null ? id : null;

    Node? RequirePanel(string name) => TryOpenMigratedPanel(name) ?? home.Objects.Find(name);

    /// <summary>Home's own panels, which the loader tells of their life.</summary>
    Node? TryOpenMigratedPanel(string name)
    {
        if (Registered(name) is not { } id) return null;
        // The loader is not null here, because Registered gives an id only when it is present. If
        // no loaded panel comes back, RequirePanel falls back to the lookup by name.
        Loader!.OpenPanel(id, (float)App.Clock.RealTime);
        return Loader.GetLoadedPanel(id);
    }

    void HideAll(string[] names, Node? but)
    {
        foreach (var name in names)
            if (home.Objects.Find(name) is { Active: true } panel && panel != but) Close(panel);
        // Catches a current sheet that the given names don't include.
        if (CurrentSheet is { } sheet && sheet != but) Close(sheet);
    }

    void Close(Node panel)
    {
        // The loader is told before the node is switched off, so that it doesn't go on holding a
        // closed panel.
        if (HomeNames.TryGetMigratedPanelId(panel.Name, out var id)) Loader?.ClearPanel(id);
        panel.Active = false;
    }
}
