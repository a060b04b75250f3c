using static LudoMivel.Game.NoticeWords;

namespace LudoMivel.Game;

/// <summary>
/// Ties the notifications panel together, in whichever form it comes. While a centre is enabled beside it, the
/// filters and the buttons are the centre's.
/// </summary>
[Single]
public sealed partial class LudoMivelAAANotificationsPanelController
    : Component, IUtilityPanel, IOpenedPanel, IPanelActions, ILudoMivelAAAPanelBackHandler
{
    // Cards without a notification, put away until the list is filled anew.
    readonly HashSet<Node> cleared = [];
    string activeFilter = "all";

    LudoMivelAAANotificationsPanelBackendBinder Binder =>
        field ??= Node.GetOrAdd<LudoMivelAAANotificationsPanelBackendBinder>();

    LudoMivelAAANotificationCenterAAAController? Centre => Get<LudoMivelAAANotificationCenterAAAController>();

    LudoMivelAAANotificationCenterV3Controller? V3 =>
        Node.IsCentreV3 ? Get<LudoMivelAAANotificationCenterV3Controller>() : null;

    bool CentreRules => Centre is { Enabled: true };

    Node? Grid => field ??= Node.MaybeBelow(GridName);

    internal static void LayOut(Node panel, bool scrollToTop, bool repair)
    {
        if (panel.IsAuthored) panel.Get<IAuthoredCentre>()?.RefreshLayout(scrollToTop);
        else LayOutOlderPanel(panel, scrollToTop, repair);
    }

    public void EnsurePanelReady()
    {
        WireButtons();
        Centre?.EnsureReady();
        V3?.EnsureReady();
        ApplyFilter(activeFilter, refreshLayout: true);
        CloseDetailOverlayImmediate();
        Binder.Refresh();
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);
    }

    public void ApplyFilter(string? filterId, bool refreshLayout)
    {
        activeFilter = filterId.Or("all").Word();
        if (CentreRules) return;
        foreach (var (button, filter, _) in NoticeChips.All)
            NoticeChips.ApplyChipVisual(Node.MaybeBelow(button), filter == activeFilter);
        if (Grid is null) return;
        cleared.RemoveWhere(card => card == null);
        foreach (var card in Grid.Children.ToArray())
            card.Active = !cleared.Contains(card) && NoticeChips.Matches(activeFilter, card, ItemOf(card.Name));
        V3?.SetFilteredEmptyState(!Grid.Children.Any(card => card.Active));
        if (refreshLayout) LayOut(Node, scrollToTop: false, repair: false);
    }

    public void MarkAllRead() =>
        Binder.MarkAllRead(done => HomeLobby.Tell(done ? "All marked as read" : "Could not mark all as read."));

    public void RefreshUnreadCount()
    {
        if (Grid?.Children.Count(card => card.Active && NoticeCard.IsNoticeUnread(card)) is { } count)
            Node.Inscribe("NotificationsUnreadCount", $"{count} Unread");
    }

    public bool TryHandleBack()
    {
        if (Detail is not { Active: true }) return V3?.TryHandleBack() == true;
        CloseDetailOverlay();
        return true;
    }

    public void ClosePanel()
    {
        if (TryHandleBack() || LudoMivelUtilitySceneCache.Close(Node.Scene)) return;
        var isOwnScene = (Node.Scene?.Name).SameAs(SceneNames.Notifications);
        if (isOwnScene && App.Scenes.Find(SceneNames.Home) is { } home)
        {
            Log.Info("[NotificationsBack] NotificationsScene unload started; returning to existing Home.");
            App.Scenes.Active = home;
            App.Scenes.Unload(Node.Scene!);
        }
        else if (!isOwnScene && LudoMivelAAAHomeController.Instance is { } lobby) lobby.CloseTopPanel();
        else if (App.Scenes.CanLoad(SceneNames.Home)) App.Scenes.Load(SceneNames.Home);
        else Log.Error("[NotificationsBack] No valid Home return target was found.");
    }

    void IUtilityPanel.Prepare(bool refresh) => EnsurePanelReady();

    bool IUtilityPanel.TryHandleBack() => HandleBackOutermostFirst();

    bool ILudoMivelAAAPanelBackHandler.TryHandleBack() => HandleBackOutermostFirst();

    void IOpenedPanel.AfterOpen(PanelWish wish) => EnsurePanelReady();

    bool IPanelActions.TryRun(PanelAction action, LudoMivelAAAHomeController home)
    {
        if (action == PanelAction.MarkAllRead) MarkAllRead();
        return action == PanelAction.MarkAllRead;
    }

    protected override void OnWake()
    {
        if (!Node.IsCentreV3) EquipOlderPanel();
        Binder.ItemsChanged += OnItemsChanged;
    }

    protected override void OnEnable()
    {
        LudoMivelAAATextEmojiSupport.ApplyAllInChildren(Node, cleanPrices: false);
        EnsurePanelReady();
    }

    protected override void OnDestroy() =>
        Get<LudoMivelAAANotificationsPanelBackendBinder>()?.ItemsChanged -= OnItemsChanged;

    bool HandleBackOutermostFirst() => CentreRules ? Centre!.TryHandleBack() : TryHandleBack();

    LudoMivelAAANotificationItem? ItemOf(string? cardName) => Binder.TryGetItem(cardName, out var item) ? item : null;

    void OnItemsChanged()
    {
        BindNoticeCards();
        ApplyFilter(activeFilter, refreshLayout: false);
        RefreshActiveReadAction();
    }

    void WireButtons()
    {
        Wire(ClosePanel, "NotificationsPanelBackButton");
        foreach (var (button, filter, _) in NoticeChips.All)
            Wire(() => ApplyFilter(filter, refreshLayout: true), button);
        BindNoticeCards();
        if (CentreRules) return;
        Wire(MarkAllRead, "NotificationsMarkAllButton", "NotificationsPanelMarkReadButton");
        Wire(CloseDetailOverlay, "NotificationsDetailCloseButton", DimName);
        Wire(ToggleActiveNoticeReadAndClose, ReadButton);
        Wire(DeleteActiveNoticeAndClose, DeleteButton);
        Wire(HandleDetailAction, ActionButton);
    }

    void Wire(Action tapped, params string[] names)
    {
        foreach (var node in names.Select(Node.MaybeBelow).OfType<Node>()) Cleared(node).Calling(tapped);
    }

    static Button Cleared(Node node)
    {
        var button = node.GetOrAdd<Button>();
        (button.TargetGraphic ??= node.Get<Picture>())?.TakesHits = true;
        button.Interactable = true;
        button.Clicked.RemoveAll();
        return button;
    }

    void BindNoticeCards()
    {
        foreach (var card in Grid?.Children.ToArray() ?? [])
            foreach (var target in new[] { card, card.MaybeAt(NoticeCard.ActionButton) }.OfType<Node>())
                Cleared(target).Node.GetOrAdd<LudoMivelAAANotificationNoticeClick>().Configure(card.Name);
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);
    }
}
