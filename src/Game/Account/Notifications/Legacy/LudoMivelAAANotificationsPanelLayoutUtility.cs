using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lays out the plain list under a header. The centre replaced it; shown in "Legacy.Notifications.List".
/// </summary>
public static class LudoMivelAAANotificationsPanelLayoutUtility
{
    const float ContentSpacing = 12;
    const string Chrome = "NotificationsPanelChrome", Header = "NotificationsPanelHeader";

    static readonly string[] RowTexts =
        ["LiTitle", "LiSub", "NotificationsPanelKicker", "NotificationsPanelTitleText", "Value"];

    static readonly OnePass Pass = new();

    public static float Nf(float size) => Scaled(size);

    public static void Join() => PanelHooks.Current.Layouts["NotificationsPanel"] =
        new(ApplyNotificationsLayout) { When = HasFunctionalNotificationsLayout };

    public static bool HasFunctionalNotificationsLayout(Node? panelRoot) => panelRoot != null && !panelRoot.IsAuthored
        && Array.TrueForAll(["NotificationsFunctionalRoot", NoticeWords.GridName, Chrome],
            name => panelRoot.MaybeBelow(name) != null);

    public static void ApplyNotificationsLayout(Node? panelRoot, bool scrollToTop)
    {
        if (HasFunctionalNotificationsLayout(panelRoot)) Pass.Run(() => LayOut(panelRoot!, scrollToTop));
    }

    static void LayOut(Node panel, bool scrollToTop)
    {
        panel.Get<LudoMivelAAANotificationsPanelLayout>()?.DisableRuntimeApply();
        var inner = panel.MaybeBelow("Inner");
        var scroll = inner?.MaybeChild("Scroll");
        if (inner?.MaybeChild(Chrome) is { } chrome && scroll is not null) PlaceChrome(chrome, scroll);
        var view = scroll?.Get<ScrollView>();
        NormalizeContentStackChildren(panel);
        FixFunctionalHeaderTitleWrap(panel.MaybeBelow("NotificationsPanelTitleWrap")?.Box, Nf(MenuRows.LeastTextWidth));
        FixFunctionalHeaderIconButtons(panel.MaybeBelow(Header), Nf(42));
        ResetScrollContentRoot(view?.Content, Nf(ContentSpacing));
        RepairList(panel.MaybeBelow(NoticeWords.GridName)!);
        if (view?.Content is { } content) Layout.Rebuild(content);
        if (scrollToTop && view is { Vertical: true }) view.VerticalPosition = 1;
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(panel);
        LudoMivelScrollRectEnsureUtility.EnsurePanelScrollsOnOpen(panel);
    }

    static void PlaceChrome(Node chrome, Node scroll)
    {
        ResetTopStretchChild(chrome.Box);
        (chrome.Box.Position, chrome.Box.SizeDelta) = (new(0, -PadTop), new(-2 * PadX, HeaderChromeHeight));
        chrome.MaybeChild(Header)?.Box.Stretch();
        scroll.Box.Stretch(PadX, PadBottom, PadX, HeaderChromeHeight + PadTop + ChromeScrollGap);
        EnsureScrollRectConfigured(scroll.Get<ScrollView>());
        chrome.MoveLast();
    }

    static void RepairList(Node list)
    {
        var rows = list.Children.Where(row => row.Active && !row.Name.StartsWith('_')).ToArray();
        var height = Nf(Math.Max(rows.Length, 1) * (MenuRows.Height + MenuRows.Spacing) - MenuRows.Spacing);
        ResetTopStretchChild(list.Box, height);
        list.Box.AskForRow(height);
        list.Stacking(Nf(MenuRows.Spacing));
        foreach (var row in rows) MenuRows.Repair(row, RowTexts);
    }
}
