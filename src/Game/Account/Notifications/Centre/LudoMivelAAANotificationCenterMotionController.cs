namespace LudoMivel.Game;

/// <summary>What moves in the centre: its sections and new cards enter, its two sheets slide.</summary>
[Single]
public sealed class LudoMivelAAANotificationCenterMotionController : Component
{
    static readonly string[] SectionNames =
    [
        "NotificationCenterHero", "NotificationCenterToolbar", "NotificationCategoryScroll",
        "NotificationCenterSectionHeader",
    ];

    readonly HashSet<string> animatedCards = [];
    SlidingSheet? filter, detail;

    StaggeredEntrance Sections => field ??= new(this, stagger: 0.035f, small: 0.992f);

    StaggeredEntrance Cards => field ??= new(this, stagger: 0.025f, small: 0.985f);

    public void Prepare()
    {
        Resolve();
        if (Node.MaybeBelow(NoticeWords.DimName) is not { } dim) return;
        dim.Active = true;
        dim.MoveFirst();
    }

    public void PlayPanelSectionsOnOpen()
    {
        if (IsActiveAndEnabled)
            Sections.Play(SectionNames.Select(Node.MaybeBelow).OfType<Node>().Where(it => it.IsActive));
    }

    public void PlayFilterOpen() => Resolve().filter?.Open();

    public void PlayFilterClose(Action? completed = null) => Close(Resolve().filter, completed);

    public void PlayDetailOpen() => Resolve().detail?.Open();

    public void PlayDetailClose(Action? completed = null) => Close(Resolve().detail, completed);

    /// <summary>
    /// Each card enters once in a visit, or came on a page not shown and never does; a refresh without a new one
    /// lets those go on that are entering.
    /// </summary>
    public void AnimateCards(Node? grid)
    {
        if (!IsActiveAndEnabled || grid is not { IsActive: true }) return;
        var fresh = Array.FindAll(grid.NoticeCards, card => animatedCards.Add(card.Name) && card.IsActive);
        if (fresh is not []) Cards.Play(fresh);
    }

    protected override void OnLateUpdate() => filter?.FollowGuard();

    protected override void OnDisable()
    {
        filter?.Restore();
        detail?.Restore();
        Sections.Restore();
        Cards.Restore();
        animatedCards.Clear();
    }

    static void Close(SlidingSheet? sheet, Action? completed)
    {
        if (sheet is null) completed?.Invoke();
        else sheet.Close(completed);
    }

    LudoMivelAAANotificationCenterMotionController Resolve()
    {
        if (filter is null && Node.FilterOverlay is { } backdrop
            && (backdrop.MaybeChild("HistoryFilterSheet") ?? backdrop.MaybeChild("Sheet")
                ?? Node.MaybeBelow("HistoryFilterSheet") ?? Node.MaybeBelow("Sheet")) is { } sheet)
            filter = new(this, backdrop, sheet.Box, small: 0.992f);
        if (detail is null && Node.MaybeBelow(NoticeWords.DetailName) is { } overlay
            && Node.MaybeBelow("NotificationDetailPage") is { } page)
            detail = new(this, overlay, page.Box, small: 0.994f);
        return this;
    }
}
