/*
 * Completes and sizes an older support screen in place. PolishSupportRuntimeUi runs the steps in
 * order: the chat scroll comes before the chat templates, because these go into the content node
 * that the scroll step ensures. The methods that change a screen first ask IsOlder, except
 * EnsureTicketRowTemplate, which checks only for null. Parts are found by node name, so renaming a
 * node in a scene makes its step skip it or build another. The measures of rows and panel come
 * from SupportSizes, and new parts are built by SupportTemplates.
 */
using System.Diagnostics.CodeAnalysis;
using static LudoMivel.Game.LudoMivelScrollViewportRaycastUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Makes what an older support screen lacks and sizes what it has; a second run changes nothing.
/// <see cref="SupportPrototypeLayout"/> replaced it; shown in the "Legacy.Support" scenes.
/// </summary>
public static class LudoMivelAAASupportPanelUiFactory
{
    const string ChatScroll = "SupportChatMessagesScroll", RowTemplate = "SupportTicketRowTemplate";

    static readonly string[] DraggedScrolls =
    [
        ChatScroll, "SupportTopicScroll", "SupportCenterV3OuterScroll", "SupportCenterV3FaqPanelScroll",
        SupportPages.List + "Scroll", SupportPages.Form + "Scroll", "SupportTicketDetailScroll", "BodyScroll",
    ];

    static readonly (string Prefix, bool IsUser)[] Sides =
        [("SupportChatMessage_User", true), ("SupportChatMessage_Bot", false)];

    public static void EnsurePanelUi(Node? panel) => PolishSupportRuntimeUi(panel);

    public static void PolishSupportRuntimeUi(Node? panel)
    {
        if (!IsOlder(panel)) return;
        EnsureChatScrollConfigured(panel);
        panel.MaybeBelow("SupportCenterV3MivelBotCard")?.GetOrAdd<LudoMivelSupportMivelBotDropdownV1>();
        PolishChatInputRow(panel);
        EnsureSupportScrollDragReceivers(panel);
        // Without a chat scroll ContentOf yields null, and EnsureChatTemplates then does nothing.
        EnsureChatTemplates(ContentOf(panel.MaybeBelow(ChatScroll)));
        EnsureTicketsEmptyState(FindTicketGrid(panel));
        // No count is known here, so -1 leaves the decision to the text already on the badge.
        PolishTicketBadge(panel, -1);
    }

    public static void EnsureChatScrollConfigured(Node? panel)
    {
        if (!IsOlder(panel) || panel.MaybeBelow(ChatScroll) is not { } node) return;
        var scroll = node.GetOrAdd<ScrollView>();
        // The child of that name comes first, then the viewport the scroll already points to, and
        // only then a new one. The content follows the same order, so a scroll wired under other
        // names does not get a second pair.
        var viewport = node.MaybeChild("Viewport") ?? scroll.Viewport?.Node ?? node.Item("Viewport").Clipped();
        var content = viewport.MaybeChild("Content") ?? scroll.Content?.Node ?? viewport.Item("Content");
        viewport.Box.Stretch();
        content.Box.HangFromTop();
        // Only the width offset is cleared; the height is left to the FitContent that
        // EnsureContentLayout ensures.
        content.Box.SizeDelta = content.Box.SizeDelta with { X = 0 };
        EnsureContentLayout(content);
        (scroll.Viewport, scroll.Content, scroll.Movement) = (viewport.Box, content.Box, ScrollMovement.Clamped);
        (scroll.Horizontal, scroll.Vertical, scroll.Inertia) = (false, true, true);
        // A sensitivity of 12 or more is kept, and anything lower becomes 24.
        if (scroll.Sensitivity < 12) scroll.Sensitivity = 24;
        if (node.Get<LayoutHint>() is { } hint)
        {
            // Only values that look unset are filled: a minimum height of 0 becomes 160, while an
            // authored 200 stays.
            if (hint.FlexibleHeight < 0.01f) hint.FlexibleHeight = 1;
            if (hint.MinHeight < 1) hint.MinHeight = 160;
        }
        EnsureScrollDragReceivers(scroll);
        Layout.Rebuild(content.Box);
    }

    public static void EnsureContentLayout(Node? content)
    {
        if (!IsOlder(content)) return;
        var column = content.GetOrAdd<ColumnGroup>();
        column.Steer(expandWidth: true).Enabled = true;
        // The same rule for spacing: 0 becomes 14, and an authored 8 stays.
        if (column.Spacing < 1) column.Spacing = 14;
        content.GetOrAdd<FitContent>().FitHeightOnly();
    }

    public static void PolishChatInputRow(Node? panel)
    {
        if (IsOlder(panel) && panel.MaybeBelow("SupportChatInputRow") is { } row) SupportSizes.InputRow(row);
    }

    public static void EnsureSupportScrollDragReceivers(Node? panel)
    {
        if (IsOlder(panel)) EnsureNamedScrollDragReceivers(panel, DraggedScrolls);
    }

    /// <summary>A count below 0 goes by what the badge shows.</summary>
    public static void PolishTicketBadge(Node? panel, int count)
    {
        if (!IsOlder(panel) || panel.MaybeBelow("SupportCenterV3TicketBadge") is not { } badge) return;
        var label = badge.MaybeChild("Label")?.Get<Label>() ?? badge.GetBelow<Label>(inactive: true);
        // A count of 3 writes "3" and shows the badge. A count of 0 hides it and leaves the old
        // text in place.
        if (count > 0) label?.Text = $"{count}";
        // Below 0, a missing label, a blank, a dash or "0" hides the badge; any other text leaves
        // its active state as it was.
        if (count >= 0) badge.Active = count > 0;
        else if (label?.Text.Trim() is null or "" or "—" or "-" or "–" or "0") badge.Active = false;
        label?.Color = SupportTemplates.TextOnYellow;
        label?.Font = Font.Bold;
    }

    public static void RepairPanelLayout(Node? panel)
    {
        if (IsOlder(panel)) SupportSizes.Panel(panel);
    }

    public static void EnsureChatTemplates(Node? content)
    {
        if (!IsOlder(content)) return;
        foreach (var (prefix, isUser) in Sides)
        {
            var name = prefix + "Template";
            // An existing template is kept and only sized again, so its authored look survives.
            var template = content.MaybeChild(name) ?? SupportTemplates.ChatRow(content.Item(name), isUser);
            RepairChatMessageRow(template.Hidden(), isUser);
            // Rows already in the chat are sized like their template. The underscore after the
            // prefix keeps the template itself out, since its name goes on with "Template".
            foreach (var row in content.Children)
                if (row.Name.StartsWith(prefix + "_", StringComparison.Ordinal)) RepairChatMessageRow(row, isUser);
        }
    }

    public static void RepairChatMessageRow(Node? row, bool user)
    {
        if (IsOlder(row)) SupportSizes.ChatRow(row, user);
    }

    public static Node? EnsureTicketRowTemplate(Node? grid)
    {
        if (grid == null) return null;
        var found = grid.MaybeChild(RowTemplate);
        // A template counts as usable only if it has both the icon and a title under "Copy".
        if (found?.MaybeChild("TicketIcon") != null && found.MaybeChild("Copy")?.MaybeChild("Title") != null)
            return found;
        // Frees the name for the new template; otherwise a later lookup could meet the incomplete
        // one again. The old node stays in the grid.
        found?.Name = "SupportTicketRowLegacy";
        return SupportTemplates.TicketRow(grid.Item(RowTemplate).Hidden());
    }

    public static void EnsureTicketsEmptyState(Node? grid)
    {
        const string Name = "SupportTicketsEmptyState";
        if (IsOlder(grid) && grid.MaybeChild(Name) is null) SupportTemplates.EmptyState(grid.Item(Name).Hidden());
    }

    /// <summary>
    /// Falls back on the content of the list sheet's body scroll when no grid has the expected
    /// name.
    /// </summary>
    public static Node? FindTicketGrid(Node panel) => panel.MaybeBelow("SupportTicketsListGrid")
        ?? ContentOf(panel.MaybeBelow(SupportSheets.List)?.MaybeBelow("BodyScroll"));

    static Node? ContentOf(Node? scroll) =>
        scroll?.MaybeChild("Viewport")?.MaybeChild("Content") ?? scroll?.MaybeChild("Content");

    /// <summary>
    /// The attribute tells the compiler that a true result means not null, which is why callers use
    /// the node without another check.
    /// </summary>
    static bool IsOlder([NotNullWhen(true)] Node? node) => node != null && SupportPrototypeLayout.For(node) is null;
}
