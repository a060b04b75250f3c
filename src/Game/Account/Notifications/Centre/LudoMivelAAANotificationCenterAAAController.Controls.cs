using static LudoMivel.Game.LudoMivelAAANotificationsPanelController;
using static LudoMivel.Game.NoticeWords;

namespace LudoMivel.Game;

// The centre's buttons: what they do and how they look.
public sealed partial class LudoMivelAAANotificationCenterAAAController
{
    public const string TabStem = "NotificationTab_";
    public const string StatusStem = "NotificationFilterStatus_", TimeStem = "NotificationFilterTime_";

    const string FilterButton = "NotificationCenterFilterButton", MarkAllButton = "NotificationsPanelMarkReadButton";

    public static readonly string[] Tabs = ["All", "Match", "Reward", "Wallet", "System", "Support"];
    public static readonly string[] Statuses = ["All", "Unread", "Read", "Action"];
    public static readonly string[] Times = ["All", "Today", "Week", "Month"];

    static readonly Color Yellow = Color.Hex("#FFDA79"), Ink = Color.Hex("#09090D");
    static readonly Color IdleFill = Color.Hex("#142844"), IdleText = Color.Hex("#B0BFD8");

    static void ShowSelected(Node? node, bool selected, Color fill, bool inksLabel = true)
    {
        if (node is null) return;
        if ((node.Get<LudoMivelNotificationFilterControl3D>() as SelectableDepthControl
            ?? node.Get<LudoMivelNotificationControl3D>()) is { } look)
        {
            look.SetSelected(selected);
            return;
        }
        node.Get<Picture>()?.Color = selected ? fill : IdleFill;
        if (inksLabel) node.GetBelow<Label>(inactive: true)?.Color = selected ? Ink : IdleText;
        node.Get<LudoMivelAAAPanelInteractiveFX>()?.RefreshBaseMotion();
    }

    void WireStaticControls()
    {
        Search?.Changed.AddOnce(OnSearchChanged);
        foreach (var key in Tabs) Node.Claim(TabStem + key, () => SetCategory(key));
        foreach (var key in Statuses) Node.Claim(StatusStem + key, () => SetPendingStatus(key));
        foreach (var key in Times) Node.Claim(TimeStem + key, () => SetPendingTime(key));
        if (Get<INoticeScrolls>() is null && Node.MaybeBelow("NotificationCategoryScroll") is { } tabs)
            LetScrollSideways(tabs);
        (string Name, Action Tapped)[] buttons =
        [
            (FilterButton, OpenFilterSheet), ("NotificationFilterCloseButton", CloseFilterSheet),
            ("NotificationFilterCancelButton", CloseFilterSheet),
                ("NotificationFilterApplyButton", ApplyPendingFilters),
            ("NotificationFilterResetButton", ResetFilters), ("HistoryFilterDimButton", CloseFilterSheet),
            ("NotificationFilterSheet", CloseFilterSheet), (MarkAllButton, () => Panel?.MarkAllRead()),
            ("NotificationsDetailCloseButton", CloseDetailAnimated), (DimName, CloseDetailAnimated),
            (ReadButton, MarkActiveReadAndClose), (DeleteButton, DeleteActiveAndClose),
            (ActionButton, RunActiveActionAndClose),
        ];
        foreach (var (name, tapped) in buttons) Node.Claim(name, tapped);
        ShowChoices();
        ShowMarkAll();
        RefreshInteractiveBases();
    }

    static void LetScrollSideways(Node tabs)
    {
        var scroll = tabs.GetOrAdd<ScrollView>();
        (scroll.Enabled, scroll.Horizontal, scroll.Vertical, scroll.Inertia) = (true, true, false, true);
        (scroll.Movement, scroll.Deceleration, scroll.Sensitivity) = (ScrollMovement.Elastic, 0.135f, 28);
        scroll.Viewport ??= (tabs.MaybeChild("Viewport") ?? tabs.MaybeBelow("Viewport"))?.Box;
        scroll.Content ??= (scroll.Viewport?.Node.MaybeChild("Content") ?? tabs.MaybeBelow("Content"))?.Box;
        scroll.Content?.Node.Get<RowGroup>()?.ExpandWidth = false;
        if (scroll.Content?.Node.GetOrAdd<FitContent>() is { } fit) (fit.Width, fit.Height) = (Fit.Preferred, Fit.Off);
        scroll.Viewport?.Node.Get<Picture>()?.TakesHits = true;
        scroll.Viewport?.Node.Get<ClipShape>()?.ShowsGraphic = false;
        tabs.Get<Picture>()?.TakesHits = true;
    }

    /// <summary>The chips show what is chosen in the sheet, the filter button what is in force.</summary>
    void ShowChoices()
    {
        Show(TabStem, Tabs, filter.Category);
        Show(StatusStem, Statuses, pendingStatus);
        Show(TimeStem, Times, pendingTime);
        ShowSelected(Node.MaybeBelow(FilterButton), filter is not { Status: "all", Time: "all" },
            Color.Hex("#FFD52A").WithAlpha(0.18f), inksLabel: false);

        void Show(string stem, string[] keys, string chosen)
        {
            foreach (var key in keys) ShowSelected(Node.MaybeBelow(stem + key), key.SameAs(chosen), Yellow);
        }
    }

    void ShowMarkAll()
    {
        var (button, isUsable) = (Node.MaybeBelow(MarkAllButton), Binder is { UnreadCount: > 0, IsLoading: false });
        button?.Get<Button>()?.Interactable = isUsable;
        button?.Get<FadeGroup>()?.Alpha = isUsable ? 1 : 0.62f;
    }

    void RefreshInteractiveBases()
    {
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);
        foreach (var effect in Node.EachBelow<LudoMivelAAAPanelInteractiveFX>(inactive: true))
            if (effect.Node.Name is "HistoryFilterBackdrop" or "NotificationFilterSheet" or DetailName or DimName)
                (effect.Enabled, effect.Box.Scale) = (false, Vector2.One);
            else if (effect.Enabled) effect.RefreshBaseMotion();
    }
}
