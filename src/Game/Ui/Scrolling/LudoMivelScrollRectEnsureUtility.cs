using static LudoMivel.Game.LudoMivelScrollViewportRaycastUtility;

namespace LudoMivel.Game;

/// <summary>Makes a panel's scroll views go up and down, take drags and grow with what is in them.</summary>
public static class LudoMivelScrollRectEnsureUtility
{
    public const float Sensitivity = 24;

    static readonly string[] PanelOpenNames =
    [
        "SupportChatMessagesScroll", "SupportTopicScroll", "NotificationsListScroll",
        "NotificationsDetailOverlayScroll", "HistoryTxnListScroll", "HistoryGameListScroll", "RewardsDailyListScroll",
        "RewardsReferListScroll", "CupListScroll", "CombatListScroll", "CupInfoBodyScroll", "CombatInfoBodyScroll",
        "WalletOverviewScroll", "WalletDepositScroll", "WalletWithdrawScroll", "SettingsCenterV3OuterScroll",
        "SettingsListScroll", "LegalV3OuterScroll", "ProfileListScroll", "ClassicScroll", "EliteScroll", "BodyScroll",
        "SheetBodyScroll", "OverlayBodyScroll",
    ];

    public static void EnsurePanelScrollsOnOpen(Node? panelRoot)
    {
        EnsureInteractiveScrollsUnder(panelRoot, expandContent: true);
        EnsureNamedVerticalScrolls(panelRoot, PanelOpenNames);
    }

    public static void EnsureInteractiveScrollsUnder(Node? root, bool expandContent)
    {
        if (root == null) return;
        foreach (var scroll in root.AllBelow<ScrollView>(inactive: true))
            if (scroll.Enabled && ShouldPreserveDragReceivers(scroll.Node))
                EnsureVerticalScrollConfigured(scroll, expandContent);
    }

    public static void EnsureNamedVerticalScrolls(Node? root, IEnumerable<string>? scrollNames)
    {
        foreach (var scroll in Named(root, scrollNames))
            if (scroll.Enabled) EnsureVerticalScrollConfigured(scroll, expandContent: true);
    }

    public static void EnsureVerticalScrollConfigured(ScrollView? scroll, bool expandContent, bool scrollToEnd = false)
    {
        if (scroll == null || ScreenOwners.Owns(scroll.Node, Styling.Scrolling)) return;
        if (ScreenOwners.Of(scroll.Node, ScreenKind.Money) is { } money)
        {
            money.Apply();
            EnsureScrollDragReceivers(scroll);
            return;
        }

        scroll.Viewport ??= scroll.Node.MaybeChild("Viewport")?.Box;
        scroll.Content ??= scroll.Viewport?.Node.MaybeChild("Content")?.Box;
        if (scroll.Viewport != scroll.Box) scroll.Viewport?.Stretch();
        (scroll.Horizontal, scroll.Vertical, scroll.Inertia) = (false, true, true);
        if (scroll.Movement == ScrollMovement.Free) scroll.Movement = ScrollMovement.Clamped;
        if (scroll.Sensitivity < Sensitivity / 2) scroll.Sensitivity = Sensitivity;
        if (expandContent) EnsureExpandingContent(scroll.Content);
        EnsureScrollDragReceivers(scroll);

        if (scroll.Content is not { } content) return;
        Layout.Rebuild(content);
        if (!scrollToEnd) return;
        Layout.Settle();
        scroll.VerticalPosition = 0;
    }

    /// <summary>A spacing below 0 keeps the one there is.</summary>
    public static void EnsureExpandingContent(Box? content, float spacing = -1)
    {
        if (content.OrNull() is not { Node: var node }) return;
        if (ScreenOwners.Owns(node, Styling.Scrolling) || ScreenOwners.Of(node, ScreenKind.Money) is not null) return;
        node.Box.HangFromTop();
        if (node.Get<LayoutGroup>() is null) node.Add<ColumnGroup>();
        if (node.Get<ColumnGroup>() is { } column)
        {
            (column.ControlWidth, column.ExpandWidth, column.ExpandHeight, column.Enabled) = (true, true, false, true);
            if (spacing >= 0) column.Spacing = spacing;
        }
        node.GetOrAdd<FitContent>().FitHeightOnly();
    }
}
