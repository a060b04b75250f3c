using static LudoMivel.Game.NoticeWords;

namespace LudoMivel.Game;

/// <summary>The notification centre: tabs, filters, search and pages over the binder's cards.</summary>
[Single, Order(32500)]
public sealed partial class LudoMivelAAANotificationCenterAAAController : Component, ILudoMivelAAAPanelBackHandler
{
    NoticeFilter filter = new();
    string pendingStatus = "all", pendingTime = "all";
    NoticePager? pager;
    bool isStale;

    public string ActiveCategoryForPresentation => filter.Category;

    LudoMivelAAANotificationsPanelBackendBinder? Binder => Get<LudoMivelAAANotificationsPanelBackendBinder>();

    LudoMivelAAANotificationsPanelController? Panel => Get<LudoMivelAAANotificationsPanelController>();

    LudoMivelAAANotificationCenterMotionController Motion =>
        Node.GetOrAdd<LudoMivelAAANotificationCenterMotionController>();

    Node? Grid => field ??= Node.MaybeBelow(GridName);

    Node? Sheet => field ??= Node.FilterOverlay;

    InputField? Search => field ??= Node.MaybeBelow("NotificationCenterSearchInput")?.Get<InputField>();

    public void EnsureReady()
    {
        Motion.Prepare();
        WireStaticControls();
        Unsubscribe();
        Binder?.ItemsChanged += ScheduleRefresh;
        Binder?.UnreadCountChanged += ScheduleRefresh;
        Binder?.LoadingStateChanged += ScheduleRefresh;
        ScheduleRefresh();
    }

    public bool TryHandleBack()
    {
        if (Sheet is not { Active: true }) return Panel?.TryHandleBack() == true;
        CloseFilterSheet();
        return true;
    }

    public void SetCategory(string? key) => Filter(filter with { Category = Key(key) });

    public void SetPendingStatus(string? key) => Pend(Key(key), pendingTime);

    public void SetPendingTime(string? key) => Pend(pendingStatus, Key(key));

    public void OpenFilterSheet()
    {
        Pend(filter.Status, filter.Time);
        Sheet?.Active = true;
        Motion.PlayFilterOpen();
    }

    public void CloseFilterSheet() => Motion.PlayFilterClose(() => Sheet?.Active = false);

    public void ApplyPendingFilters()
    {
        CloseFilterSheet();
        Filter(filter with { Status = pendingStatus, Time = pendingTime });
        HomeLobby.Tell("Filters applied");
    }

    public void ResetFilters()
    {
        Pend("all", "all");
        Filter(filter with { Status = "all", Time = "all" });
        HomeLobby.Tell("Filters reset");
    }

    public void PlayDetailOpen()
    {
        Motion.Prepare();
        Motion.PlayDetailOpen();
    }

    public void CloseDetailAnimated() => Motion.PlayDetailClose(() => Panel?.CloseDetailOverlayImmediate());

    public void MarkActiveReadAndClose() => Panel?.ToggleActiveNoticeReadAndClose();

    public void DeleteActiveAndClose() => Panel?.DeleteActiveNoticeAndClose();

    public void RunActiveActionAndClose()
    {
        if (Panel is { } panel && panel.ExecuteActiveDetailAction()) panel.CloseDetailOverlayImmediate();
        else
        {
            CloseDetailAnimated();
            HomeLobby.Tell(LudoMivelAAANotificationsPanelController.Unavailable);
        }
    }

    protected override void OnEnable()
    {
        Sheet?.Active = false;
        EnsureReady();
        Panel?.CloseDetailOverlayImmediate();
        Motion.PlayPanelSectionsOnOpen();
    }

    protected override void OnDisable() => Unsubscribe();

    /// <summary>Once for all of a frame's news, and before it is drawn: new cards come unfiltered.</summary>
    protected override void OnLateUpdate()
    {
        if (!isStale) return;
        isStale = false;
        LabelCards();
        ApplyFilters();
        RefreshInteractiveBases();
        Motion.AnimateCards(Grid);
    }

    static string Key(string? key) => key.Or("all").Word();

    void ScheduleRefresh() => isStale = true;

    void ScheduleRefresh<T>(T news) => isStale = true;

    void Unsubscribe()
    {
        Binder?.ItemsChanged -= ScheduleRefresh;
        Binder?.UnreadCountChanged -= ScheduleRefresh;
        Binder?.LoadingStateChanged -= ScheduleRefresh;
    }

    void Pend(string status, string time)
    {
        (pendingStatus, pendingTime) = (status, time);
        ShowChoices();
    }

    void OnSearchChanged(string text) => Filter(filter);

    void Filter(NoticeFilter wanted)
    {
        filter = wanted;
        pager?.CurrentPage = 0;
        ShowChoices();
        ApplyFilters();
    }

    void TurnPage()
    {
        ApplyFilters();
        Run(AfterLayout());

        IEnumerator AfterLayout()
        {
            yield return Frames.Pass(1);
            pager!.StayInSight();
        }
    }

    void LabelCards()
    {
        foreach (var card in Grid?.NoticeCards ?? [])
        {
            if (Binder is null || !Binder.TryGetItem(card.Name, out var item)) continue;
            card.InscribeSlot("Copy/TypePill", NoticeFilter.CategoryOf(item).ToUpperInvariant());
            card.Get<Button>()?.ShowsState = false;
            var look = card.GetOrAdd<LudoMivelAAANotificationCardStateVisual>();
            look.Enabled = true;
            look.SetReadState(item.is_read);
        }
    }

    void ApplyFilters()
    {
        if (Grid is null || Binder is not { } binder) return;
        var (cards, wanted) = (Grid.NoticeCards, filter with { Query = (Search?.Text).Word() });
        var found = Array.FindAll(cards, card => binder.TryGetItem(card.Name, out var item) && wanted.Passes(item));
        var shown = (pager ??= new(Node, Grid, TurnPage)).Show(found).ToArray();
        foreach (var card in cards) card.Active = shown.Contains(card);

        var (isEmpty, trouble) = (binder.TotalCount == 0, binder.StateMessage);
        Node.Inscribe("NotificationCenterVisibleCount",
            binder.IsLoading ? isEmpty ? "Loading…" : "Refreshing…"
            : !isEmpty && trouble != "" ? trouble
            : !binder.IsKnown ? ""
            : found.Length == 1 ? "1 notification"
            : $"{found.Length} notifications");
        Node.Inscribe(EmptyStateName,
            found.Length > 0 ? ""
            : isEmpty && trouble != "" ? trouble
            : "No notifications found\nTry another category, filter, or search term.")?.Node.Active = found is [];
        ShowMarkAll();
    }
}
