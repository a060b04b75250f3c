namespace LudoMivel.Game;

/// <summary>Shows and hides the scene of a contest for the navigator, or by itself when opened alone.</summary>
public abstract class CupSceneController<TState>(CupKind kind)
    : RouteSceneController<CupPanelController, TState>(kind.Family)
    where TState : EventSceneState, new()
{
    Box? list;
    (float Min, float Max, float Pivot, float Position, float Size) across;

    protected override string PanelName => kind.Panel;

    public override void OpenHistory() => kind.OpenHistory();

    protected override void InitializePanel(CupPanelController panel, TState state)
    {
        panel.InitializeForScene(state);
        if (list is not null || (list = panel.MainScroll?.Content) is null) return;
        across = (list.AnchorMin.X, list.AnchorMax.X, list.Pivot.X, list.Position.X, list.SizeDelta.X);
    }

    protected override void OpenPanel(CupPanelController panel, TState state, bool hierarchyPrepared) =>
        panel.OnSceneOpened(state);

    protected override void RepairPanelLayout(CupPanelController panel) =>
        LudoMivelAdditiveSceneCacheVisibility.RaiseFixedHeadersAboveScrolls(panel.Node);

    protected override void RefreshPanelData(CupPanelController panel) => panel.RefreshDataDeferred();

    protected override void PreparePanelForClose(CupPanelController panel) => panel.PrepareForSceneClose();

    protected override TState CapturePanel(CupPanelController panel) => panel.CaptureSceneState<TState>();

    protected override void CloseRoute(LudoMivelSceneNavigator navigator) => navigator.Close(kind.Route);

    protected override bool PanelTakesBack(CupPanelController panel) =>
        panel.TryHandleBack()
        || Find.All<CupRulesController>().Exists(rules => rules.Kind == kind && rules.TryCloseDrawer())
        || TryCloseHomePanel();

    // The kit's repairs may move the list up and down, never sideways.
    protected override void OnLateUpdate()
    {
        if (list is null || list.Node == null || !list.Node.IsShown) return;
        list.AnchorMin = list.AnchorMin with { X = across.Min };
        list.AnchorMax = list.AnchorMax with { X = across.Max };
        list.Pivot = list.Pivot with { X = across.Pivot };
        list.Position = list.Position with { X = across.Position };
        list.SizeDelta = list.SizeDelta with { X = across.Size };
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        CupPanelLayout.Of(kind).IsBaked = false;
    }

    bool TryCloseHomePanel()
    {
        if (LudoMivelAAAHomeController.Instance is not { } home) return false;
        if (!Array.Exists(kind.HomePanels, id => home.Objects.Find($"{id}Panel") is { IsActive: true })) return false;
        home.CloseTopPanel();
        return true;
    }
}
