using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lays out the plain list under a header. The centre replaced it; shown in "Legacy.Notifications.List".
/// </summary>
public static class LudoMivelAAANotificationsPanelLayoutUtility
{
    const float ContentSpacing = 12, RowHeight = 68, RowSpacing = 9, LeastWidth = 180;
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

    /// <summary>The group sets its children's width and height; a column also stretches their width.</summary>
    internal static void Control(LineGroup? group)
    {
        if (group == null) return;
        (group.ControlWidth, group.ControlHeight, group.ExpandHeight) = (true, true, false);
        group.ExpandWidth = group is ColumnGroup;
    }

    static void LayOut(Node panel, bool scrollToTop)
    {
        panel.Get<LudoMivelAAANotificationsPanelLayout>()?.DisableRuntimeApply();
        var inner = panel.MaybeBelow("Inner");
        var scroll = inner?.MaybeChild("Scroll");
        if (inner?.MaybeChild(Chrome) is { } chrome && scroll is not null) PlaceChrome(chrome, scroll);
        var view = scroll?.Get<ScrollView>();
        NormalizeContentStackChildren(panel);
        FixFunctionalHeaderTitleWrap(panel.MaybeBelow("NotificationsPanelTitleWrap")?.Box, Nf(LeastWidth));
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
        Strip(list, Nf(Math.Max(rows.Length, 1) * (RowHeight + RowSpacing) - RowSpacing));
        Control(list.Get<ColumnGroup>());
        list.Get<ColumnGroup>()?.Spacing = Nf(RowSpacing);
        foreach (var row in rows) RepairRow(row);
    }

    static void RepairRow(Node row)
    {
        Strip(row, Nf(RowHeight));
        Control(row.Get<RowGroup>());
        if (row.Get<RowGroup>() != null) row.MaybeChild("LiSide")?.Wide(Nf(56), least: Nf(46), flexible: 0);
        if (row.MaybeChild("LiMain") is { } main)
        {
            Control(main.Get<ColumnGroup>());
            var hint = main.GetOrAdd<LayoutHint>();
            (hint.FlexibleWidth, hint.MinWidth) = (1, Nf(LeastWidth));
        }
        foreach (var text in row.AllBelow<Label>(inactive: true).Where(text => RowTexts.Contains(text.Node.Name)))
        {
            Strip(text.Node, text.Get<LayoutHint>()?.PreferredHeight is > 0.01f and var own ? own : Nf(16));
            (text.Box.Pivot, text.Wrap) = (Anchor.TopLeft, false);
            text.Overflow = text.Node.Name == "LiSub" ? TextOverflow.Ellipsis : TextOverflow.Free;
        }
        if (row.Slot("LiIcon/Glyph")?.Get<Label>() is not { } glyph) return;
        glyph.Text = LudoMivelAAATextEmojiSupport.ResolveGlyphIcon(glyph.Text) ?? "";
        LudoMivelAAATextEmojiSupport.Apply(glyph);
    }

    static void Strip(Node node, float height)
    {
        ResetTopStretchChild(node.Box, height);
        node.FixedHeight(height).Get<LayoutHint>()!.FlexibleWidth = 1;
    }
}
